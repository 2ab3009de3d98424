/*
 * Lets the user choose a range from tabbed groups and commits it only on saving. Until then the
 * shown group, the ticks and the picked dates are local state, the first two filled from
 * Stats.instance when the page mounts. Selecting a row or a date changes only that state; save
 * checks it, writes it to Stats and leaves the page. With isAO the page also shows a floating save
 * button and borrows the back arrow through the event bus for as long as it has the focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { showToast } from '../../../host';
import { getLabel } from '../../../store';
import { Icon, Swipeable, Text, Touchable } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { CUSTOM, getRangeOptions, type Span } from '../../range/ranges';
import { Stats } from '../../Stats';
import { cutDrillDown } from '../cutDrillDown';
import { useStatsVehicle } from '../useStatsVehicle';
import { DateCard } from './DateCard';
import { RangeView } from './RangeView';

/** The option that is ticked in each group: the first, and in one group what is chosen now. */
function firstTicks(): Record<string, string> {
  const { group, range } = Stats.instance.getSelectedRange().selection;
  const groups = Object.entries(getRangeOptions());
  // The first key of each group is its default, so a group must have at least one option.
  const firsts = groups.map(([key, { options }]) => [key, Object.keys(options)[0]!]);
  // The current choice is spread last so that it replaces the default of its own group; the other
  // groups keep their first option.
  return { ...Object.fromEntries(firsts), [group]: range };
}

/** Chooses the range of time that the statistics are about. */
export function StatsRangeFilter() {
  const { theme, styles } = useTheme(makeStyles);
  const { setOptions, goBack } = useNavigation();
  const { width } = useWindowDimensions();
  const { isAO = false } = useParams<'StatsRange'>();
  const vehicle = useStatsVehicle(isAO);

  const groups = Object.entries(getRangeOptions());
  // Read once on mounting: a later change in Stats does not move the tab that the user is looking
  // at.
  const [group, showGroup] = useState(() => Stats.instance.getSelectedRange().selection.group);
  const [ticks, setTicks] = useState(firstTicks);
  // Builds on the latest ticks, so that several changes before one render do not undo each other.
  const tick = (where: string, range: string) => setTicks((now) => ({ ...now, [where]: range }));
  /** The dates chosen on this page. */
  const [picked, setPicked] = useState<Partial<Span>>({});
  // Picked dates win over the stored ones. They are kept apart because the limits of the date
  // cards depend on which dates were picked here.
  const custom = { ...Stats.instance.customRange, ...picked };
  const events = CL.analyticsEvents.button_click;

  const save = () => {
    // Only the tick of the shown group counts; ticks set under other tabs are dropped.
    const range = ticks[group]!;
    // Equal times count as reversed too, since such a range would be empty: from 2000 to 2000 is
    // refused just like from 3000 to 2000.
    const isReversed = custom.frTs >= custom.toTs;
    // Reversed dates stop the saving only when they would be used. With another option ticked the
    // saving goes on, and the stored custom dates stay as they were.
    if (isReversed && range === CUSTOM.range) {
      showToast(getLabel('RANGE_REVERSED'), true);
      return;
    }
    // Dates in the right order are kept even when another option is saved. This has to come before
    // updateSelectedRange, which gets only the keys.
    if (!isReversed) Stats.instance.customRange = custom;
    if (Stats.instance.selectedRanges.length > 1) cutDrillDown(2);
    Stats.instance.updateSelectedRange(group, range);
    CL.logCustom(events.stat_range_save);
    goBack();
  };
  // Has no dependency list on purpose: it runs after every render, so the header button holds the
  // save that knows the latest ticks and dates. Set only once, it would go on saving the first
  // ones.
  useLayoutEffect(() =>
    setOptions({
      headerRight: () => (
        <Touchable onPress={save} style={styles.save}>
          <Text style={styles.saveText}>{getLabel('SAVE_BUTTON')}</Text>
        </Touchable>
      ),
    }),
  );

  // Below the phone's tabs this page has no header, and the arrow above them would lead home.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  const borrowArrow = useCallback(() => {
    if (!isAO) return undefined;
    // Hands goBack over as the handler of the arrow; the same event without a handler gives the
    // arrow back when the page loses the focus or unmounts.
    EE.emitEvent(EVENT_TYPES.ON_NAV_BACK, goBack);
    return () => EE.emitEvent(EVENT_TYPES.ON_NAV_BACK);
  }, [isAO]);
  // Needs a callback that stays the same between renders, or the arrow would be returned and
  // borrowed again on each of them.
  useFocusEffect(borrowArrow);

  const show = (key: string) => {
    CL.logCustom(events.stat_range_tab_press_ + key);
    showGroup(key);
  };
  const swipe = (step: 1 | -1) => {
    // Beyond either end there is no entry, so a swipe stops there: on the first tab a step of -1
    // looks up index -1 and finds undefined.
    const next = groups[groups.findIndex(([key]) => key === group) + step];
    if (next) showGroup(next[0]);
  };
  // Changing a date also ticks the custom option, so that the new dates are what gets saved.
  const pick = (dates: Partial<Span>) => {
    setPicked((now) => ({ ...now, ...dates }));
    tick(CUSTOM.group, CUSTOM.range);
  };
  const firstDay = Stats.instance.getCorrectFromTS(0, vehicle);
  // The latest moment for both date cards. A picked end lowers it for the start by one
  // millisecond, so an end of 5000 allows a start up to 4999. Stored dates set no limits, which is
  // why the order can still be wrong when save checks it.
  const now = Date.now();

  return (
    <View style={styles.page}>
      <View role="tablist" style={styles.bar}>
        {groups.map(([key, { label }]) => {
          const isShown = key === group;
          return (
            <Touchable
              key={key}
              role="tab"
              aria-selected={isShown}
              onPress={() => show(key)}
              style={styles.tab}
            >
              <Text style={[styles.tabText, isShown && styles.shownText]}>{getLabel(label)}</Text>
              {isShown && <View style={[styles.indicator, { width: width / 8 }]} />}
            </Touchable>
          );
        })}
      </View>
      <Swipeable onSwipe={swipe} style={styles.page}>
        <RangeView
          group={group}
          selected={ticks[group]!}
          onSelect={(range) => tick(group, range)}
          firstDay={firstDay}
          custom={
            <View style={styles.dates}>
              <DateCard
                type="start"
                value={custom.frTs}
                earliest={firstDay}
                latest={picked.toTs ? picked.toTs - 1 : now}
                onChange={(frTs) => pick({ frTs })}
              />
              <DateCard
                type="end"
                value={custom.toTs}
                earliest={picked.frTs ?? firstDay}
                latest={now}
                onChange={(toTs) => pick({ toTs })}
              />
            </View>
          }
        />
      </Swipeable>
      {isAO && (
        <Touchable
          accessibilityLabel={getLabel('SAVE_BUTTON')}
          onPress={save}
          style={styles.floating}
        >
          <Icon name="calendar" size={20} color={theme.TextInverted} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * Width and height of the floating button; half of it as the radius, 27, makes a circle.
 */
const FLOATING = 54;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    bar: {
      flexDirection: 'row',
      borderBottomLeftRadius: 12,
      borderBottomRightRadius: 12,
      backgroundColor: theme.HeaderQuaternary,
    },
    tab: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
    tabText: { ...Typography.m, ...Typography.medium, color: theme.TextSecondary },
    shownText: { color: theme.Primary },
    indicator: { position: 'absolute', bottom: 0, height: 2, backgroundColor: theme.Primary },
    dates: { flexDirection: 'row', gap: 12, paddingBottom: 16 },
    save: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
    saveText: { ...Typography.m, ...Typography.medium, color: theme.Primary },
    floating: {
      position: 'absolute',
      right: 16,
      bottom: 16,
      width: FLOATING,
      height: FLOATING,
      borderRadius: FLOATING / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Primary,
      boxShadow: '0 2px 8px #00000040',
    },
  });
