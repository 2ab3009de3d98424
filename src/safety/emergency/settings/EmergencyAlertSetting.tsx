import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { failureText } from '../../../net';
import { useOnline } from '../../../net/connectivity';
import { openAddress, settledAddress } from '../../../platform';
import { openEmergencyAlertCarousel } from '../../../shop';
import { getLabel } from '../../../store';
import { useRows } from '../../../ui/hooks';
import { Switch, Text, TextButton } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getSosTermsUrl, toggleEmergencyFeature } from '../api';

const FEATURES = ['EMER_FEATURE_1', 'EMER_FEATURE_2', 'EMER_FEATURE_3'] as const;
const TERMS = '/sosterms.html';

/** Whether the user may call others for help, and be called. */
export function EmergencyAlertSetting() {
  const { theme, styles } = useTheme(makeStyles);
  const isOnline = useOnline();
  const isOff = useRows('User').at(0)?.isSosOff === true;
  const [isBusy, setBusy] = useState(false);
  const [failure, setFailure] = useState<string>();
  const events = CL.analyticsEvents.button_click;
  useEvents({ WS_ONLINE_STATE: () => setFailure(undefined) });

  const turn = async (isOn: boolean) => {
    CL.logCustom(events.toggle_emergency_setting);
    setBusy(true);
    // An earlier try whose answer was lost, or another phone, may have switched it already.
    const outcome = await toggleEmergencyFeature({ force: true, isSosOff: !isOn });
    setBusy(false);
    if (!outcome.ok) setFailure(failureText(outcome));
  };
  const present = () => {
    CL.logCustom(events.open_emergency_features_settings);
    openEmergencyAlertCarousel({ modalKey: 'EmergencyCarouselKey' });
  };
  const openTerms = async () => {
    CL.logCustom(events.open_emergency_tnc_settings);
    const outcome = await getSosTermsUrl();
    openAddress(settledAddress(outcome.ok ? outcome.data : TERMS));
  };
  const text = isOnline ? (failure ?? getLabel('EMER_ALERT_ENABLE')) : getLabel('SLOW_INTERNET');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.row}>
        <Text style={styles.title}>{getLabel('EMR_FEA')}</Text>
        <Switch
          accessibilityLabel={getLabel('EMR_FEA')}
          value={!isOff}
          disabled={isBusy || !isOnline}
          onValueChange={turn}
          trackColor={{ true: theme.Tertiary, false: theme.DisabledSecondary }}
          thumbColor={isOff ? theme.DisabledButton : theme.Primary}
        />
      </View>
      <Text accessibilityLiveRegion="polite" style={styles.message}>
        {text}
      </Text>
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('EMER_ALERT_FEATURE')}
        </Text>
        {FEATURES.map((feature, i) => (
          <Text key={feature} style={styles.feature}>{`${i + 1}. ${getLabel(feature)}`}</Text>
        ))}
      </View>
      {(
        [
          ['FEAT_DETAIL', present],
          ['TNC_LINK', openTerms],
        ] as const
      ).map(([label, open]) => (
        <View key={label} style={styles.link}>
          <TextButton title={getLabel(label)} titleColor={theme.Primary} onPress={open} />
        </View>
      ))}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { paddingVertical: 16 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
    title: { ...Typography.l, ...Typography.bold, flex: 1 },
    message: {
      ...Typography.s,
      marginTop: 8,
      marginBottom: 16,
      paddingHorizontal: 16,
      color: theme.TextSecondary,
    },
    box: {
      gap: 12,
      padding: 16,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderPrimary,
    },
    feature: { ...Typography.m, lineHeight: 20 },
    link: {
      alignItems: 'flex-start',
      paddingVertical: 4,
      paddingHorizontal: 16,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderPrimary,
    },
  });
