import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { openAddress, openDialer } from '../../platform';
import { getLabel } from '../../store';
import { DynamicLabel, Text, TextButton } from '../../ui/kit';
import { useGoBack } from '../../ui/navigation';
import { MechanicRecommended } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { openFullScreenVideo } from '../../ui/video';
import { Devices } from '../../vehicles';
import { useResources } from '../mechanic/useResources';
import { OutlinedButton } from '../OutlinedButton';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { useSimFirst, useStep } from '../steps/useStep';

/** A tracker with a SIM card of its own is fitted by a mechanic; the owner says when that is done. */
export function NimboMechanic() {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const goBack = useGoBack();
  const { finish } = useStep('NimboInstallation');
  useSimFirst('NimboInstallation');
  const [isFitted, setFitted] = useState(false);
  const { nimboSupport } = Devices.instance;
  const { video, manual } = useResources();
  const { inapp_NimboVideo, inapp_NimboManual } = CL.analyticsEvents.button_click;
  const watch = () => {
    CL.logCustom(inapp_NimboVideo);
    if (video) openFullScreenVideo(video);
  };
  const download = () => {
    CL.logCustom(inapp_NimboManual);
    if (manual) openAddress(manual);
  };
  const side = Math.min(width * 0.7, 260);
  return (
    <StepScreen button={{ disabled: !isFitted, onPress: finish }} onBack={goBack}>
      <View style={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('ENSURE_MECHANIC_INSTALL')}
        </Text>
        <MechanicRecommended width={side} height={side} />
        <DynamicLabel
          name="MECH_SUPPORT_VID_CALL"
          dynamicArr={[nimboSupport]}
          trim
          style={styles.text}
          dynamicContentProps={{
            accessibilityRole: 'link',
            onPress: () => openDialer(nimboSupport),
            style: styles.link,
          }}
        />
        {video && (
          <OutlinedButton title={getLabel('INSTALLATION_VIDEO')} icon="play" onPress={watch} />
        )}
      </View>
      <Confirmation
        text={getLabel('DEV_INSTALLED_CHECK')}
        checked={isFitted}
        onChange={setFitted}
      />
      {manual && (
        <TextButton
          title={getLabel('DOWNLOAD_MANUAL')}
          titleColor={theme.Primary}
          onPress={download}
        />
      )}
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextPrimary },
    link: {
      ...Typography.m,
      ...Typography.bold,
      ...Typography.underline,
      fontStyle: 'italic',
      color: theme.Primary,
    },
  });
