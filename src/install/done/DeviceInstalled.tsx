/*
 * Congratulates the user at the end of the installation and leads on to `FixGps`. On mount it
 * starts `RDH`, whose data `useFix` reads on that next page, so the call must not be dropped here.
 * It passes a lock and no way back to `StepScreen`, which leaves the button as the way on.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL, RDH } from '../../base/services';
import { getLabel } from '../../store';
import { hasFourWires } from '../../store/trackers';
import { useCurrentUser } from '../../ui/hooks';
import { DynamicLabel, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { InstallationDone } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { selectedFitting } from '../steps/fitting';
import { StepScreen } from '../steps/StepScreen';

/** The tracker is fitted, and knows its vehicle. */
export function DeviceInstalled() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // Without a user the sentence with the number is left out. With `idx` 42 the number reads `42`
  // in English, where `TH` is empty, and `42वें` in Hindi.
  const user = useCurrentUser();
  // From now on the new tracker is heard, which the next page waits for.
  useEffect(() => RDH.init(), []);
  const goOn = () => {
    CL.logCustom(CL.analyticsEvents.button_click.installation_complete);
    navigate('FixGps');
  };
  // The step is named only for a tracker that does not have four wires; otherwise `StepScreen`
  // gets none.
  return (
    <StepScreen
      speech="PROCESS_COMPLETED"
      step={hasFourWires(selectedFitting().wiredConf) ? undefined : 'DeviceInstalled'}
      isLocked
      button={{ title: getLabel('LETS_START'), onPress: goOn }}
      onBack={null}
    >
      <View style={styles.content}>
        <InstallationDone
          colorPrimary={theme.Primary}
          background={theme.CardTertiary}
          style={styles.picture}
        />
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('CONGRATS')}
        </Text>
        {user && (
          <DynamicLabel
            name="YOU_ARE_USER"
            dynamicArr={[`${user.idx}${getLabel('TH')}`]}
            style={styles.text}
            dynamicContentProps={{ style: styles.number }}
          />
        )}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
    picture: { maxWidth: '100%' },
    title: { ...Typography.xxl, ...Typography.bold, textAlign: 'center', color: theme.TextPrimary },
    text: { ...Typography.l, textAlign: 'center', color: theme.TextPrimary },
    number: { ...Typography.l, ...Typography.bold, color: theme.Primary },
  });
