/*
 * Draws one day's distance, duration, average and top speed, handed in ready-made by the parent.
 * One of the user's own vehicles shows shimmers until the phone's history of the day has been
 * read, so that a half-counted day is not taken for the whole. Own vehicles also get a link to the
 * day's rides, which looks up its count in the store by itself. Somebody else's vehicle has
 * neither the wait nor the link.
 */
import { StyleSheet, View } from 'react-native';
import { CL, RDH } from '../../base/services';
import { getLabel } from '../../store';
import { counted } from '../../texts/counted';
import { durationParts } from '../../texts/dateTime';
import { distance, speed } from '../../texts/units';
import { useSharedRows, useToday } from '../../ui/hooks';
import { Icon, Shimmer, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { isOwn, type MapVehicle } from '../mapVehicle';
import { Figure } from './Figure';
import type { Figures } from './figures';

/**
 * Takes the ride count from the stored row for this vehicle and today. Without a row, or with a
 * count of zero, it draws nothing and the title stands alone in the heading.
 */
function RidesLink({ vid }: { vid: number }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const sdt = useToday();
  const days = useSharedRows('ServerDailyRide', 'vid == $0 AND sdt == $1', vid, sdt);
  const count = days.at(0)?.rideCount;
  if (!count) return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.dashboard_rides);
    navigate('OneDayRides', { vid, sdt });
  };
  return (
    <Touchable accessibilityRole="link" hitSlop={8} onPress={open} style={styles.link}>
      <Icon name="rides-outline" size={10} color={theme.Primary} />
      <Text style={styles.linkText}>{counted(count, 'ride')}</Text>
    </Touchable>
  );
}

/** The figures of the day, as soon as the phone has caught up with it. */
export function TodayStats({ vehicle, figures }: { vehicle: MapVehicle; figures: Figures }) {
  const { styles } = useTheme(makeStyles);
  // The map is read plainly while drawing, without a subscription: the change from shimmers to
  // figures shows when something above draws this again.
  if (isOwn(vehicle) && !RDH.isHistoryFetchedMap[vehicle.idx]) {
    return (
      <View accessibilityLabel={getLabel('LOADING')} style={styles.section}>
        <Shimmer height={22} />
        <Shimmer height={38} />
      </View>
    );
  }
  // The way comes in kilometres and is multiplied back to metres for its text: 12.34 becomes
  // 12,340. The current speed is in the same object but is not drawn here.
  const { ignOnDist, dur, avs, tps } = figures;
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('TODAYS_STATS')}
        </Text>
        {isOwn(vehicle) && <RidesLink vid={vehicle.idx} />}
      </View>
      <View style={styles.figures}>
        <Figure parts={[distance(ignOnDist * 1000)]} caption={getLabel('DISTANCE_TEXT')} />
        <Figure parts={durationParts(dur)} caption={getLabel('DURATION')} />
        <Figure parts={[speed(avs, 0)]} caption={getLabel('AVG_SPEED_TEXT')} />
        <Figure parts={[speed(tps, 0)]} caption={getLabel('TOP_SPEED_TEXT')} />
      </View>
    </View>
  );
}

/**
 * The shimmers and the figures share the section style, so both fill the same room when one
 * replaces the other.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    section: { flex: 1, justifyContent: 'center', gap: 10 },
    heading: { flexDirection: 'row', justifyContent: 'space-between' },
    title: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    linkText: { ...Typography.m, color: theme.Primary },
    figures: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  });
