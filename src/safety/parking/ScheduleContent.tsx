/*
 * Draws one schedule as a card: its name, the vehicle, the daily window with its length, and the
 * geofences it is limited to. It keeps no state of its own. Pressing the card and turning the
 * switch are both reported to the parent, and the card shows the result once it is given a changed
 * row.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { getHmsObj } from '../../texts/dateTime';
import { Switch, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { getTrgrList, type SafeParkingRow } from '../triggers/rows';
import type { ParkedVehicle } from './Parked';
import { windowText } from './times';

/**
 * Both times are milliseconds since midnight. From 9:00 to 18:00 is 32,400,000 ms, or 32,400
 * seconds, which makes 9 hours. A part that is missing from the result is shown as 00.
 */
function durationText({ sts = 0, ets = 0 }: SafeParkingRow): string {
  const { h = '00', m = '00' } = getHmsObj((ets - sts) / 1000);
  return `${h}${getLabel('HOURS_UNIT')} ${m}${getLabel('MINUTES_UNIT')}`;
}

function fencesText(vid: number, { gfIds }: SafeParkingRow): string {
  // Covers both a missing list and an empty one.
  if (!gfIds?.length) return getLabel('NO_GF_SEL');
  // The names come from the store, as the schedule holds only numbers. They follow the store's
  // order, and a geofence that has been deleted is left out.
  const names = getTrgrList(CUSTOM_ALERT_TYPES.GEO_FENCE, vid)
    .toJSON()
    .flatMap(({ idx, nm }) => (gfIds.includes(idx) ? [nm] : []));
  return `${getLabel('GFS')}: ${names.join(', ')}`;
}

interface ScheduleContentProps {
  vehicle: ParkedVehicle & { idx: number };
  parking: SafeParkingRow;
  isOpen: boolean;
  onPress: () => void;
  /**
   * Gets the wanted state. Until the parent passes a row with that state, the switch is drawn with
   * the old one.
   */
  onSwitch: (isEnabled: boolean) => void;
}

/** What a schedule says: when it guards the vehicle, and where. */
export function ScheduleContent({
  vehicle,
  parking,
  isOpen,
  onPress,
  onSwitch,
}: ScheduleContentProps) {
  const { theme, styles } = useTheme(makeStyles);
  // A row that does not say whether it is enabled counts as switched off.
  const { nm, isEnabled = false } = parking;
  const { idx, mo, reg } = vehicle;
  // The switch is a sibling of the pressable part, not a child, so turning it does not also press
  // the card. It is placed over the top right corner.
  return (
    <View style={styles.card}>
      <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.content}>
        <Text style={styles.name}>{nm}</Text>
        <View style={styles.rule} />
        <Text style={styles.vehicle}>{[mo, reg].filter(Boolean).join(' | ')}</Text>
        <Text style={styles.detail}>{`${windowText(parking)} (${durationText(parking)})`}</Text>
        <Text style={styles.detail}>{fencesText(idx, parking)}</Text>
      </Touchable>
      <View style={styles.switch}>
        <Switch
          accessibilityLabel={nm}
          value={isEnabled}
          onValueChange={onSwitch}
          trackColor={{ true: theme.Secondary, false: theme.DisabledButton }}
          thumbColor={isEnabled ? theme.Primary : theme.IconTertiary}
        />
      </View>
    </View>
  );
}

/**
 * The name's right margin of 56 keeps a long name from running under the switch, which takes up no
 * room in the layout because it is placed absolutely.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { borderRadius: 12, backgroundColor: theme.CardTertiary },
    content: { gap: 8, padding: 16 },
    name: { ...Typography.l, ...Typography.bold, minHeight: 24, marginRight: 56 },
    rule: { height: 1, marginVertical: 4, backgroundColor: theme.BackgroundQuaternary },
    vehicle: { ...Typography.m, color: theme.TextSecondary },
    detail: { ...Typography.m, color: theme.TextSecondary },
    switch: { position: 'absolute', top: 14, right: 16 },
  });
