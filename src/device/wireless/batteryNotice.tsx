import { StyleSheet, View } from 'react-native';
import { getLabel, Realm, type Values } from '../../store';
import { trackerIn } from '../../store/trackers';
import { showDialog } from '../../ui/dialogs';
import { Text } from '../../ui/kit';
import { LowBatteryOrDischargedWL, LowBatteryWL } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** The first level at which a wireless tracker hears a call. */
const ENOUGH = 2;

function WLBatteryLvl({ voltLvl }: Pick<Values<'Device'>, 'voltLvl'>) {
  const { styles } = useTheme(makeStyles);
  const isSilent = voltLvl === null;
  const Picture = isSilent ? LowBatteryOrDischargedWL : LowBatteryWL;
  return (
    <View style={styles.content}>
      <Picture />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel(isSilent ? 'WL_CHARGE_OR_TURNON' : 'CHARGE_WL')}
      </Text>
      <Text style={styles.text}>
        {getLabel(isSilent ? 'WL_CHARGE_TURNON_DESC' : 'WL_LOW_BATTERY_DESC')}
      </Text>
    </View>
  );
}

/** Tells the user to charge a wireless tracker whose battery is low, or which reports none. */
export function warnOfLowBattery({ idx }: Values<'Bikes'>): void {
  const [device] = Realm.objects('Device').filtered('vid == $0', idx);
  if (!device || !trackerIn(idx).isCharged || (device.voltLvl ?? 0) >= ENOUGH) return;
  showDialog({
    body: { renderable: <WLBatteryLvl voltLvl={device.voltLvl} /> },
    butConfig: {
      mkey: 'LowBatteryWL',
      buttons: [{ title: getLabel('OK_BUTTON'), positive: true }],
    },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: 12 },
    title: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
  });
