import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import { Icon } from '../kit';
import { CameraPreview, type CameraSettings } from './CameraPreview';
import type { ScannedCode } from './codes';

interface ScannerScreenProps {
  /** Shows a frame to hold the code in. */
  isForQr: boolean;
  settings: CameraSettings;
  size: { width: number; height: number };
  onCode: (code: ScannedCode) => void;
  onTorch: () => void;
  onClose: () => void;
}

const QR_WIDTH = 328;

export function ScannerScreen({
  isForQr,
  settings,
  size: { width, height },
  onCode,
  onTorch,
  onClose,
}: ScannerScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const glyph = isForQr ? 24 : 50;
  return (
    <View style={styles.screen}>
      <CameraPreview
        {...settings}
        onCode={onCode}
        style={{ width: isForQr ? Math.min(QR_WIDTH, width) : width, height }}
      />
      {isForQr && <View style={styles.frame} />}
      <View style={[styles.close, { top: top + 12 }]}>
        <Icon
          name="error"
          size={width / 14.42 + 5}
          color="white"
          accessibilityLabel={getLabel('CLOSE')}
          onPress={onClose}
        />
      </View>
      <View style={[styles.foot, isForQr ? styles.bare : styles.bar, { paddingBottom: bottom }]}>
        <Icon
          name={settings.enableTorch ? 'flashon' : 'flashoff'}
          size={glyph}
          color="white"
          accessibilityLabel={getLabel('TORCH')}
          onPress={onTorch}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: 'black', alignItems: 'center' },
  frame: {
    position: 'absolute',
    top: '50%',
    marginTop: -136.5,
    width: 273,
    height: 273,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'white',
  },
  close: { position: 'absolute', left: 16 },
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
