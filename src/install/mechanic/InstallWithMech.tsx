import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { openRelayModal, showCongratulationsModal } from '../../device';
import { openAddress, openDialer } from '../../platform';
import { getLabel } from '../../store';
import { isTwoWheeler, WEB_VIEW_TYPE } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { DynamicLabel, Text, TextButton } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { InstallWithMechanic } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { reachUsDetails } from '../../users';
import { Vehicles } from '../../vehicles';
import { OutlinedButton } from '../OutlinedButton';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { useSimFirst } from '../steps/useStep';
import { useResources } from './useResources';

/** A mechanic connects all four wires; then the engine can be locked from the application. */
export function InstallWithMech() {
  const { theme, styles } = useTheme(makeStyles);
  const { canGoBack, goBack, push, isFocused } = useNavigation();
  const { fromProfile = false } = useParams<'InstallWithMech'>();
  useSimFirst('InstallWithMech');
  const [isFitted, setFitted] = useState(false);
  const { manual } = useResources();
  const { helplineNumber } = reachUsDetails();
  const events = CL.analyticsEvents.button_click;

  const watch = () => {
    CL.logCustom(events.four_wire_inst_video);
    push('InAppVideo', {
      webViewType: WEB_VIEW_TYPE.BRASK_FOUR_WIRE_INSTALLATION,
      startFBKey: '4_wire_installation_watch_video',
      stopFBKey: '4_wire_installation_completed_watching',
      go_back: true,
    });
  };
  const call = () => {
    CL.logCustom(events.fourWire_inst_help);
    openDialer(helplineNumber);
  };
  const test = () => {
    CL.logCustom(events.test_relay_conn_fourWired);
    openRelayModal();
  };
  const download = () => {
    CL.logCustom(events.download_four_wire_manual);
    if (manual) openAddress(manual);
  };
  const handleNext = async () => {
    const vid = selectedVehicle()?.idx;
    if (!vid) return;
    CL.logCustom(events.mechanic_4_wire_inst_completed);
    const isOn = await Vehicles.instance.enableRelayFeature(vid);
    if (!isOn || !isFocused()) return;
    if (!fromProfile) return push('UploadImage', { hideStepHeader: true });
    goBack();
    showCongratulationsModal();
  };
  return (
    <StepScreen
      button={{ disabled: !isFitted, onPress: handleNext }}
      onBack={canGoBack() ? goBack : undefined}
    >
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('INST_VID_TO_MECH')}
      </Text>
      <InstallWithMechanic car={!isTwoWheeler(selectedVehicle()?.typ)} width="100%" height={160} />
      <OutlinedButton title={getLabel('INSTALLATION_VIDEO')} icon="play" onPress={watch} />
      <Text style={styles.or}>{getLabel('OR_TEXT')}</Text>
      <DynamicLabel
        name="INST_HELP"
        dynamicArr={[helplineNumber]}
        trim
        style={styles.text}
        dynamicContentProps={{ accessibilityRole: 'link', onPress: call, style: styles.link }}
      />
      <View style={styles.end}>
        <Confirmation text={getLabel('MECH_INST_CONF')} checked={isFitted} onChange={setFitted} />
        <OutlinedButton title={getLabel('TEST_CONNECTION')} onPress={test} />
        {manual && (
          <TextButton
            title={getLabel('DOWNLOAD_MANUAL')}
            titleColor={theme.Primary}
            onPress={download}
          />
        )}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.xl, ...Typography.bold, color: theme.TextPrimary },
    or: {
      ...Typography.s,
      textAlign: 'center',
      textTransform: 'uppercase',
      color: theme.TextSecondary,
    },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextPrimary },
    link: {
      ...Typography.m,
      ...Typography.bold,
      ...Typography.underline,
      color: theme.Primary,
    },
    end: { flex: 1, justifyContent: 'flex-end', gap: 12 },
  });
