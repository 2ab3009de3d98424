import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import type { ScannedCode } from '../../ui/camera';
import { Text, TextButton } from '../../ui/kit';
import { useRun } from '../../ui/pictures/Pulse';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { usePictureSide } from '../steps/usePictureSide';
import { AllowedCamera } from './AllowedCamera';

interface ScannerProps {
  /** Nothing lies over the camera. */
  isOn: boolean;
  onCode: (code: ScannedCode) => void;
  onEnter: () => void;
}

const VEIL = '#0A080880';
/** How far the line runs down and back at most, and for how long each way, in ms. */
const RUN = 180;
const TIME = 2000;

function ScanLine({ side }: { side: number }) {
  const { theme } = useTheme();
  const way = useRun(TIME, true);
  const half = Math.min(RUN, side * 0.55) / 2;
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [-half, half] });
  return (
    <Animated.View style={[styles.line, { transform: [{ translateY }] }]}>
      <LinearGradient colors={[theme.PrimaryDark, theme.Primary]} style={styles.fill} />
    </Animated.View>
  );
}

/** The four corners of the window in the veil. */
const CORNERS = [
  { top: -2, left: -2, borderTopWidth: 4, borderLeftWidth: 4 },
  { top: -2, right: -2, borderTopWidth: 4, borderRightWidth: 4 },
  { bottom: -2, left: -2, borderBottomWidth: 4, borderLeftWidth: 4 },
  { bottom: -2, right: -2, borderBottomWidth: 4, borderRightWidth: 4 },
] as const;

/** Looks for the code on a tracker's box, or has the user type it. */
export function Scanner({ isOn, onCode, onEnter }: ScannerProps) {
  const { theme, styles: own } = useTheme(makeStyles);
  const side = usePictureSide(330);
  return (
    <>
      <View style={[own.box, { width: side, height: side }]}>
        {isOn && <AllowedCamera onCode={onCode} />}
        <View pointerEvents="none" style={styles.veil}>
          <View style={styles.window}>
            {CORNERS.map((corner, i) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a corner is nothing but its place
              <View key={i} style={[styles.corner, { borderColor: theme.Primary }, corner]} />
            ))}
          </View>
          {isOn && <ScanLine side={side} />}
        </View>
      </View>
      <TextButton
        title={getLabel('ENTER_ACT_CODE_MANUALLY')}
        titleColor={theme.Primary}
        onPress={onEnter}
      />
      <Text style={own.hint}>{getLabel('OPEN_BOX_QR')}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Its own wide border is the veil around it.
  window: {
    width: '60%',
    aspectRatio: 1,
    outlineWidth: 400,
    outlineStyle: 'solid',
    outlineColor: VEIL,
  },
  corner: { position: 'absolute', width: 28, height: 28 },
  line: { position: 'absolute', width: '56%', height: 6 },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    box: {
      alignSelf: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 8,
      backgroundColor: theme.ConstantBlack,
    },
    hint: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
