/*
 * Lets the user narrow a vehicle's notifications by date range and kind. NotifFilter finds the
 * selected vehicle and mounts Filters for it, which works on a draft of the criteria in its own
 * state. Ticks and ranges change only that draft. Pressing Apply, or Clear with empty criteria,
 * hands the result to the caller's callback, keeps it in the Notifications instance under the
 * vehicle's id and goes back. Leaving by any other way drops the draft.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { NOTIF_TYPE, notifKindOf } from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { useSelectedVehicle } from '../../ui/hooks';
import { Button, LabelledCheckbox, Text, Touchable } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { DateRangeDropDown } from '../../ui/pickers';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Notifications } from './Notifications';
import { rangeOptions } from './rangeOptions';
import { notifsOf } from './rows';
import { type Criteria, NO_CRITERIA, toggled, withRange } from './rules';

/**
 * Turns the name-to-type table around, so that the analytics event can log names instead of
 * numbers.
 */
const NAMES = new Map(Object.entries(NOTIF_TYPE).map(([name, type]) => [type as number, name]));

/** The kinds that a vehicle's tracker can tell of, as far as they are known here. */
const kindsFor = (vid: number) =>
  (trackerIn(vid).notifTypes ?? Object.values(NOTIF_TYPE)).flatMap((type) => {
    // A type without a known kind gives an empty array, which flatMap drops, so it gets no
    // checkbox.
    const kind = notifKindOf(type);
    return kind ? [{ type, name: getLabel(kind.name) }] : [];
  });

/** The first and the last day with a notification, in ms. */
function limitsOf(vid: number) {
  // Takes the two ends of the list as it comes, so it depends on notifsOf being sorted from old to
  // new. Without notifications it gives no limits at all.
  const all = notifsOf(vid);
  const [first, last] = [all.at(0), all.at(-1)];
  return first && last ? { minDate: first.ts * 1000, maxDate: last.ts * 1000 } : {};
}

function Filters({ vid }: { vid: number }) {
  const { styles } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const { goBack, setOptions } = useNavigation();
  const { onFiltersApplied } = useParams<'NotifFilter'>();
  const { appliedFilters } = Notifications.instance;
  // Fixed when the page mounts, so that the counts and the chosen range are reckoned from the same
  // moment, even if midnight passes meanwhile.
  const [now] = useState(() => Date.now());
  // Begins with what was last applied for this vehicle, or with no criteria.
  const [criteria, setCriteria] = useState(appliedFilters.get(vid) ?? NO_CRITERIA);
  const events = CL.analyticsEvents.button_click;

  // Takes the criteria as an argument because Clear must apply NO_CRITERIA at once; a state update
  // would not be visible until the next render.
  const apply = (wanted: Criteria) => {
    // The callback is optional: without one, the choice is still stored for the vehicle.
    onFiltersApplied?.(wanted);
    appliedFilters.set(vid, wanted);
    CL.logCustom(events.apply_press_notifFilters, {
      types: wanted.notifTypes.map((type) => NAMES.get(type)).join(),
    });
    goBack();
  };
  // Has no dependency list on purpose of staying current: it runs after each render and gives the
  // header a clear button made from the latest apply and styles.
  useLayoutEffect(() => {
    const clear = () => {
      apply(NO_CRITERIA);
      CL.logCustom(events.clear_press_notifFilters);
    };
    setOptions({
      headerRight: () => (
        <Touchable onPress={clear} style={styles.clear}>
          <Text style={styles.clearText}>{getLabel('CLEAR_BUTTON')}</Text>
        </Touchable>
      ),
    });
  });
  // Works from the state before it, so quick presses in a row build on each other instead of on an
  // outdated render.
  const toggle = (type: number) =>
    setCriteria((before) => ({ ...before, notifTypes: toggled(before.notifTypes, type) }));
  // Reckoned from the draft, so the numbers beside the ranges follow the ticked kinds before
  // anything is applied.
  const options = () => rangeOptions(vid, criteria, now);
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('DATE_RANGE')}
        </Text>
        <DateRangeDropDown
          {...limitsOf(vid)}
          pickerOptions={options()}
          pickerOptionGenerator={(show) => show(options())}
          selectedOption={criteria.selectedPickerKey}
          onChange={(choice) => setCriteria((before) => withRange(before, choice, now))}
          style={styles.range}
        />
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('NOTIF_TYPES')}
        </Text>
        {kindsFor(vid).map(({ type, name }) => (
          <LabelledCheckbox
            key={type}
            considerCheckedProp
            checked={criteria.notifTypes.includes(type)}
            onChange={() => toggle(type)}
            textA={name}
            styleA={styles.kind}
            size={20}
            containerStyle={styles.row}
          />
        ))}
      </ScrollView>
      <Button
        title={getLabel('APPLY_BUTTON')}
        onPress={() => apply(criteria)}
        style={{ marginHorizontal: 16, marginTop: 8, marginBottom: bottom + 16 }}
      />
    </View>
  );
}

/** Narrows the notifications of the selected vehicle by when they came and what they are about. */
export function NotifFilter() {
  const vid = useSelectedVehicle()?.idx;
  // The key remounts Filters when the selected vehicle changes. Without it, the draft of one
  // vehicle would stay in state and could be stored under the id of the next.
  return vid ? <Filters key={vid} vid={vid} /> : null;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    clear: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
    clearText: { ...Typography.m, ...Typography.medium, color: theme.Primary },
    content: { padding: 16 },
    heading: { ...Typography.m, ...Typography.bold, color: theme.TextSecondary },
    range: { position: 'relative', left: 0, marginTop: 12, marginBottom: 24 },
    kind: { ...Typography.l, flex: 1 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 48,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderShadow,
    },
  });
