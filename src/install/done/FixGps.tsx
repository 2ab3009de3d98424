/*
 * Shows whether the new tracker has found its position, and switches its picture, texts and speech
 * as soon as `useFix` says so. The button opens only with a fix, while going back is possible
 * before it. Both ways end in the same `goOn`.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Text } from '../../ui/kit';
import { GPSFixed, Locating } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { Devices } from '../../vehicles';
import { StepScreen } from '../steps/StepScreen';
import { useFix } from './useFix';

/** Waits until the new tracker knows where it is, for as long as the user wants to. */
export function FixGps() {
  const { theme, styles } = useTheme(makeStyles);
  // Also handed over as `onBack`, so whoever leaves without a fix goes on as well, but without the
  // entry that `navToExplore` makes.
  const goOn = useGoOn('FixGPS');
  const isFixed = useFix();
  // Notes the device in Realm before leaving; a vehicle without a `did` skips that and still goes
  // on.
  const navToExplore = () => {
    const did = selectedVehicle()?.did;
    if (did) Devices.instance.setClbdInRealm(did, true, true);
    goOn();
  };
  return (
    <StepScreen
      speech={isFixed ? 'GPS_FIXED' : 'GPS_NOT_FIXED'}
      button={{ disabled: !isFixed, onPress: navToExplore }}
      onBack={goOn}
    >
      <View accessibilityLiveRegion="polite" style={styles.content}>
        {isFixed ? <GPSFixed color={theme.SuccessSecondary} /> : <Locating />}
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel(isFixed ? 'LOC_FIXED' : 'TRYING_GET_LOC')}
        </Text>
        <Text style={styles.text}>{getLabel(isFixed ? 'GOT_LOC' : 'TAKE_RIDE')}</Text>
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.TextPrimary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
  });
