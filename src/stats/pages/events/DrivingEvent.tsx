import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { NativeBL } from '../../../host';
import { getLabel, Realm } from '../../../store';
import { vehConventions } from '../../../store/constants';
import { Accordion, Spinner, Text } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { getRidingScoreData } from '../bands';
import { ListView } from '../detail/ListView';
import { useStatsVehicle } from '../useStatsVehicle';
import { explain, flavourOf, sentenceOf } from './rules';
import { useEventCounts } from './useEventCounts';

/** How often one kind of driving event has happened, ride by ride, day by day or month by month. */
export function DrivingEvent() {
  const { theme, styles } = useTheme(makeStyles);
  const { setOptions, navigate, push, isFocused } = useNavigation();
  const params = useParams<'DrivingEvent'>();
  const { key, type, stats, count, hideInfo } = params;
  const flavour = flavourOf(params.range);
  const [vehicle] = useState(useStatsVehicle());
  const points = useEventCounts(key, vehicle, params.range, flavour);
  useLayoutEffect(() => setOptions({ title: getLabel(key) }), [setOptions, key]);

  const events = CL.analyticsEvents.button_click;
  const openBucket = (from: number, to: number) => {
    if (flavour !== 'ride' || !vehicle) {
      CL.logCustom(events.stat_score_events_list_ + key);
      push('DrivingEvent', { ...params, hideInfo: true, range: { frTs: from, toTs: to } });
      return;
    }
    CL.logCustom(events.stat_score_events_ride_ + key);
    const vid = vehicle.idx;
    const drivingEvents = Realm.objects('DrivingEvents')
      .filtered('vid == $0 AND type == $1 AND ts >= $2 AND ts < $3', vid, type, from, to)
      .map((event) => event.toJSON());
    const [sdt, edt] = [from / 1000, to / 1000];
    NativeBL.checkDailyRidesExists(vid, sdt, edt, (exists) => {
      // The user may have gone elsewhere meanwhile.
      if (isFocused()) {
        navigate('RideLog', { vid, sdt, edt, rideAbsent: !exists, drivingEvents });
      }
    });
  };

  if (!points) {
    return (
      <View style={styles.loading}>
        <Spinner color={theme.Primary} size="large" />
      </View>
    );
  }
  const { color } = getRidingScoreData(stats.rideScore, theme);
  // Without a connection nobody may know when it was: rows of zeros would be untrue.
  const isUnknown = !hideInfo && count > 0 && points.every(({ y }) => !y[key]);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {!hideInfo && (
        <Text style={styles.sentence}>{sentenceOf(key, count, stats.distance, params.range)}</Text>
      )}
      {points.length && !isUnknown ? (
        <ListView
          showDates
          type={key}
          flavour={flavour}
          data={points.map(({ fromTs, toTs, y }) => ({
            fromTs,
            toTs,
            disabled: !y[key],
            data: [{ value: y[key], color }],
          }))}
          onPress={openBucket}
        />
      ) : (
        <Text style={styles.none}>{getLabel('NO_DATA')}</Text>
      )}
      {!hideInfo && (
        <Accordion
          sections={[explain(key, vehicle?.typ === vehConventions.bike)]}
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
    loading: { flex: 1, justifyContent: 'center' },
    content: { paddingHorizontal: 16, paddingVertical: 24 },
    sentence: { marginBottom: 24, lineHeight: 20, color: theme.TextSecondary },
    none: { textAlign: 'center', color: theme.TextSecondary },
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
