import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { MobVal } from '../../texts/validation';
import { useSelectedVehicle } from '../../ui/hooks';
import { Button, DynamicLabel, MobileInput, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { VMIntroImage } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VoicePage } from './VoicePage';

const { DEVICE_MOB } = REALM_KEY_VALUE_KEYS;

/** Asks for the number of the SIM card in the tracker, which is what voice monitoring calls. */
export function VoiceMonitoringIntro() {
  const { styles } = useTheme(makeStyles);
  const { height } = useWindowDimensions();
  const { replace } = useNavigation();
  const vehicle = useSelectedVehicle();
  const [contact, setContact] = useState('');
  const goOn = () => {
    if (!vehicle) return;
    CL.logCustom(CL.analyticsEvents.button_click.voice_monitor_contact_call);
    Realm.setKeyValue(DEVICE_MOB(vehicle.idx), contact);
    replace('VoiceMonitoring', { contact });
  };
  return (
    <VoicePage vehicle={vehicle} route="VoiceMonitoringIntro" isFirst>
      <View style={[styles.frame, { height: height / 4 }]}>
        <VMIntroImage width="100%" height="100%" />
      </View>
      <DynamicLabel
        name="VOICE_MONITOR_INTRO"
        dynamicArr={[getLabel('VM_TARVO_SIM'), getLabel('VM_CALLING_SIM')]}
        dynamicContentProps={{ style: styles.strong }}
        staticContentProps={{ style: styles.text }}
        style={styles.paragraph}
      />
      <View style={styles.rule} />
      <Text style={Typography.m}>{getLabel('VM_SIM_NUMBER')}</Text>
      <MobileInput noLabel maxLength={10} value={contact} onChange={setContact} />
      <Button title={getLabel('CONTINUE')} disabled={!MobVal(contact, true, true)} onPress={goOn} />
    </VoicePage>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    frame: { padding: 12, borderRadius: 12, backgroundColor: theme.CardTertiary },
    paragraph: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    text: { color: theme.TextSecondary },
    strong: { ...Typography.bold, color: theme.TextPrimary },
    rule: { width: 48, height: 1, alignSelf: 'center', backgroundColor: theme.BorderPrimary },
  });
