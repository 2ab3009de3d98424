import { StyleSheet, View } from 'react-native';
import type { Values } from '../../store';
import { NOTIF_TYPE } from '../../store/constants';
import { findLabel } from '../../store/labels';
import { getHourMin } from '../../texts/dateTime';
import { Icon, Text } from '../../ui/kit';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';

const GLYPHS: Readonly<Record<number, string>> = {
  [NOTIF_TYPE.MOTION]: 'antitheft',
  [NOTIF_TYPE.IGNITION_OFF]: 'ignition',
  [NOTIF_TYPE.IGNITION_ON]: 'ignition',
  [NOTIF_TYPE.FALL_IG_ON]: 'fall',
  [NOTIF_TYPE.FALL_IG_OFF]: 'fall',
  [NOTIF_TYPE.POWER_OFF]: 'power',
  [NOTIF_TYPE.RELAY_OFF]: 'relay-unlock',
  [NOTIF_TYPE.RELAY_ON]: 'relay-lock',
  [NOTIF_TYPE.POWER_ON]: 'power',
  [NOTIF_TYPE.VIBRATION]: 'alarm',
  [NOTIF_TYPE.SUDDEN_BRAKING]: 'brake-bike',
  [NOTIF_TYPE.HARSH_ACCELERATION]: 'accel-bike',
  [NOTIF_TYPE.SHARP_TURN]: 'turn-bike',
  [NOTIF_TYPE.OVERSPEED]: 'overspeed-bike',
  [NOTIF_TYPE.SPEED_ALERT]: 'speed-alert',
  [NOTIF_TYPE.GEO_FENCE]: 'geo-fence-loc',
  [NOTIF_TYPE.SOS_NOTIF]: 'emergency-1',
  [NOTIF_TYPE.WL_BATTERY_LEV]: 'battery',
  [NOTIF_TYPE.SAFE_PARK]: 'safe-park',
};

/** What has happened, when, and in the words of the servers. */
export function NotifRow({ notif }: { notif: Values<'VehicleNotifs'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const { fromTs, text, typeList } = notif;
  const [type = 0] = typeList;
  const title = typeList.map((one) => findLabel(`NOTIF_TYPE_${one}`)).filter(Boolean);
  return (
    <View style={styles.row}>
      <Icon
        name={GLYPHS[type] ?? 'bell-1'}
        size={20}
        color={theme.NotifEventColor[type] ?? theme.Primary}
        style={styles.glyph}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={styles.title}>{title.join(' · ')}</Text>
          <Text style={styles.time}>{getHourMin(new Date(fromTs * 1000))}</Text>
        </View>
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { ...card(theme), flexDirection: 'row' },
    glyph: { width: 24, lineHeight: 20 },
    texts: { flex: 1, gap: 4 },
    head: { flexDirection: 'row', gap: 12 },
    title: { ...Typography.l, ...Typography.medium, flex: 1 },
    time: { ...Typography.s, lineHeight: 20, color: theme.TextSecondary },
    text: { ...Typography.m, color: theme.TextSecondary },
  });
