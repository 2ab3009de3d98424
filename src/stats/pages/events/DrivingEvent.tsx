/*
 * Lists the events of one kind over a range, in steps that follow from the length of that range.
 * Pressing a row opens this same screen again for the narrower range, until the rows are rides and
 * a press leads to the ride log. Everything it needs travels in the route params, which each
 * narrower page inherits with only the range and hideInfo changed. The sentence and the
 * explanation therefore appear on the outermost page alone.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CL } from '../../../base/services';
import { NativeBL } from '../../../host';
import { getLabel, Realm } from '../../../store';
import { isTwoWheeler } from '../../../store/constants';
import { useFetched } from '../../../ui/hooks';
import { Accordion, Fetched, Spinner, Text } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { getRidingScoreData } from '../bands';
import { ListView } from '../detail/ListView';
import { useStatsVehicle } from '../useStatsVehicle';
import { countEvents } from './countEvents';
import { explain, flavourOf, sentenceOf } from './rules';

/** How often one kind of driving event has happened, ride by ride, day by day or month by month. */
export function DrivingEvent() {
  const { theme, styles } = useTheme(makeStyles);
  const { setOptions, navigate, push, isFocused } = useNavigation();
  const params = useParams<'DrivingEvent'>();
  const { key, type, stats, count, hideInfo } = params;
  const flavour = flavourOf(params.range);
  // Keeps the vehicle of the first render, so the rows and the ride log stay with one vehicle
  // while the page is open.
  const [vehicle] = useState(useStatsVehicle());
  // A narrower page inherits count from the wider range, where it says nothing about this part. So
  // it is trusted only on the outermost page; there, rows with nothing but zeros count as no
  // answer.
  const isKnown = !hideInfo && count > 0;
  const points = useFetched(
    (frTs: number, toTs: number) =>
      countEvents({ key, vehicle, span: { frTs, toTs }, flavour, isKnown }),
    params.range.frTs,
    params.range.toTs,
  );
  // A layout effect, so the title is set before the screen is painted.
  useLayoutEffect(() => setOptions({ title: getLabel(key) }), [setOptions, key]);

  const events = CL.analyticsEvents.button_click;
  // From a range of several months, a press on May lists its days, a press on a day its rides, and
  // a press on a ride opens the log.
  const openBucket = (from: number, to: number) => {
    if (flavour !== 'ride' || !vehicle) {
      CL.logCustom(events.stat_score_events_list_ + key);
      // A push stacks a second page of the same screen, so going back returns to the wider range.
      // Its flavour is worked out afresh from the new range.
      push('DrivingEvent', { ...params, hideInfo: true, range: { frTs: from, toTs: to } });
      return;
    }
    CL.logCustom(events.stat_score_events_ride_ + key);
    const vid = vehicle.idx;
    // The end is exclusive: an event exactly at to belongs to the next row. toJSON turns the live
    // Realm objects into plain ones that can travel as route params.
    const drivingEvents = Realm.objects('DrivingEvents')
      .filtered('vid == $0 AND type == $1 AND ts >= $2 AND ts < $3', vid, type, from, to)
      .map((event) => event.toJSON());
    // Bars count in milliseconds, the ride log and the native check in seconds: 1,800,000,000,000
    // becomes 1,800,000,000.
    const [sdt, edt] = [from / 1000, to / 1000];
    NativeBL.checkDailyRidesExists(vid, sdt, edt, (exists) => {
      // The user may have gone elsewhere meanwhile.
      if (isFocused()) {
        navigate('RideLog', { vid, sdt, edt, rideAbsent: !exists, drivingEvents });
      }
    });
  };

  // One colour for all rows, taken from the ride score that came with the params and not from a
  // row's own count.
  const { color } = getRidingScoreData(stats.rideScore, theme);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {!hideInfo && (
        <Text style={styles.sentence}>{sentenceOf(key, count, stats.distance, params.range)}</Text>
      )}
      <Fetched
        of={points}
        none={getLabel('NO_DATA')}
        waiting={<Spinner color={theme.Primary} size="large" />}
      >
        {(known) => (
          <ListView
            showDates
            type={key}
            flavour={flavour}
            data={known.map(({ fromTs, toTs, y }) => ({
              fromTs,
              toTs,
              disabled: !y[key],
              data: [{ value: y[key], color }],
            }))}
            onPress={openBucket}
          />
        )}
      </Fetched>
      {!hideInfo && (
        <Accordion
          sections={[explain(key, isTwoWheeler(vehicle?.typ))]}
          handlePress={(open) =>
            CL.logCustom(`${events.stat_score_dets_}${key}_${open.length ? 'open' : 'close'}`)
          }
          style={styles.explanation}
          iconStyle={styles.icon}
        />
      )}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { paddingHorizontal: 16, paddingVertical: 24 },
    sentence: { marginBottom: 24, lineHeight: 20, color: theme.TextSecondary },
    explanation: {
      marginTop: 40,
      paddingHorizontal: 12,
      paddingBottom: 16,
      borderWidth: 1,
      borderRadius: 10,
      borderColor: theme.BorderSeptenary,
    },
    icon: { color: theme.TextSecondary },
  });
