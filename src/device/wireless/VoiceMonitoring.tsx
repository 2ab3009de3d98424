import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { openAddress } from '../../platform';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useSelectedVehicle } from '../../ui/hooks';
import { Button, Text, TextButton } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { VMCallImage } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VoicePage } from './VoicePage';

const { DEVICE_MOB } = REALM_KEY_VALUE_KEYS;

/** Calls the SIM card in the tracker, to hear what goes on around the vehicle. */
export function VoiceMonitoring() {
  const { theme, styles } = useTheme(makeStyles);
  const { height } = useWindowDimensions();
  const { replace } = useNavigation();
  const { contact } = useParams<'VoiceMonitoring'>();
  const vehicle = useSelectedVehicle();
  const [number] = useState(
    () => contact ?? (vehicle && Realm.getValueFromKeyValue(DEVICE_MOB(vehicle.idx))) ?? '',
  );
  const change = () => {
    CL.logCustom(CL.analyticsEvents.button_click.voice_monitor_contact_add);
    replace('VoiceMonitoringIntro');
  };
  return (
    <VoicePage vehicle={vehicle} route="VoiceMonitoring">
      <VMCallImage width="100%" height={0.3 * height} />
      <Text style={styles.info}>{getLabel('VM_CALL_INFO')}</Text>
      <View>
        <Text style={styles.note}>{getLabel('VM_SIM_NO')}</Text>
        <View style={styles.row}>
          <Text style={styles.number}>{number}</Text>
          <TextButton title={getLabel('VM_CHANGE')} titleColor={theme.Primary} onPress={change} />
        </View>
      </View>
      <Button title={getLabel('CALL_NOW')} onPress={() => openAddress(`tel:${number}`)} />
      <Text style={[styles.note, styles.info]}>{getLabel('VM_CALL_CHARGES')}</Text>
    </VoicePage>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    info: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    note: { ...Typography.m, color: theme.TextSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    number: { ...Typography.l, ...Typography.bold },
  });
