import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import { Icon } from '../kit';
import { CameraPreview } from './CameraPreview';
import type { CameraSettings, ScannedCode } from './types';

interface ScannerScreenProps {
  /** Shows a frame to hold the code in. */
  isForQr: boolean;
  settings: CameraSettings;
  onCode: (code: ScannedCode) => void;
  onTorch: () => void;
  onClose: () => void;
}

export function ScannerScreen({ isForQr, settings, onCode, onTorch, onClose }: ScannerScreenProps) {
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" animated />
      <CameraPreview {...settings} onCode={onCode} style={isForQr ? styles.strip : styles.whole} />
      {isForQr && (
        <View style={styles.aim}>
          <View style={styles.frame} />
        </View>
      )}
      <View style={[styles.disc, styles.close, { top: top + 12 }]}>
        <Icon
          name="error"
          size={Math.min(width / 14.42 + 5, 40)}
          color="white"
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={onClose}
        />
      </View>
      <View style={[styles.foot, isForQr ? styles.bare : styles.bar, { paddingBottom: bottom }]}>
        <View style={isForQr && styles.disc}>
          <Icon
            name={settings.enableTorch ? 'flashon' : 'flashoff'}
            size={isForQr ? 24 : 50}
            color="white"
            accessibilityLabel={getLabel('TORCH')}
            onPress={onTorch}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  whole: StyleSheet.absoluteFill,
  strip: { flex: 1, width: '100%', maxWidth: 328, alignSelf: 'center' },
  aim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  frame: { width: 273, height: 273, borderWidth: 1, borderRadius: 4, borderColor: 'white' },
  // White glyphs have to be seen on white things, too.
  disc: { padding: 8, borderRadius: 32, backgroundColor: '#00000080' },
  close: { position: 'absolute', left: 12 },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bar: { height: 200, backgroundColor: '#000000b3' },
  bare: { height: 88 },
});
