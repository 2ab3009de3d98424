import { type CameraCapturedPicture, CameraView, type CameraViewProps } from 'expo-camera';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Text } from '../kit';
import { Typography } from '../theme';
import { CODE_TYPES, codeOf, type ScannedCode } from './codes';
import { prepareReader } from './prepareReader';

export type Picture = CameraCapturedPicture;

export interface CameraHandle {
  /** Rejects when no picture could be taken. */
  takePicture(): Promise<Picture>;
  pause(): void;
  resume(): void;
}

export type CameraSettings = Pick<CameraViewProps, 'facing' | 'enableTorch' | 'zoom' | 'mirror'>;

interface CameraPreviewProps extends CameraSettings {
  /** Without it no codes are read. A code that stays in view comes again and again. */
  onCode?: (code: ScannedCode) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CameraHandle>;
}

const SCANNER: CameraViewProps['barcodeScannerSettings'] = {
  barcodeTypes: Object.keys(CODE_TYPES) as (keyof typeof CODE_TYPES)[],
};

const QUALITY = 0.5;

/** What the camera sees, on whatever page shows it; it rests when that page goes. */
export function CameraPreview({ onCode, style, ref, ...settings }: CameraPreviewProps) {
  const camera = useRef<CameraView>(null);
  const [isMissing, setMissing] = useState(false);
  const [canRead, setCanRead] = useState(false);
  // A browser goes on calling the first function that it was given.
  const tell = useRef(onCode);
  tell.current = onCode;

  const wantsCodes = onCode !== undefined;
  useEffect(() => {
    if (!wantsCodes) return;
    prepareReader().then(
      () => setCanRead(true),
      (error) => CL.logException('The reader for codes did not come', error),
    );
  }, [wantsCodes]);

  useImperativeHandle(ref, () => ({
    async takePicture() {
      const picture = await camera.current?.takePictureAsync({ quality: QUALITY });
      if (!picture) throw new Error('The camera gave no picture');
      return picture;
    },
    pause: () => camera.current?.pausePreview(),
    resume: () => camera.current?.resumePreview(),
  }));

  if (isMissing) {
    return (
      <View style={[styles.preview, styles.missing, style]}>
        <Text accessibilityRole="alert" style={styles.text}>
          {getLabel('NO_CAMERA')}
        </Text>
      </View>
    );
  }
  return (
    <CameraView
      {...settings}
      ref={camera}
      mute
      style={[styles.preview, style]}
      onMountError={() => setMissing(true)}
      {...(canRead && {
        barcodeScannerSettings: SCANNER,
        onBarcodeScanned: (result) => tell.current?.(codeOf(result)),
      })}
    />
  );
}

const styles = StyleSheet.create({
  preview: { backgroundColor: 'black', overflow: 'hidden' },
  missing: { alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { ...Typography.m, color: 'white', textAlign: 'center' },
});
