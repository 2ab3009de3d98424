import { type BarcodeType, Camera, CameraView, type CameraViewProps } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { platform } from '../../host';
import { type LensProps, QUALITY } from './types';

/** What callers call each kind of code. */
const CODE_TYPES: Readonly<Record<BarcodeType, string>> = {
  qr: 'QR_CODE',
  code128: 'CODE_128',
  aztec: 'AZTEC',
  codabar: 'CODABAR',
  code39: 'CODE_39',
  code93: 'CODE_93',
  datamatrix: 'DATA_MATRIX',
  ean8: 'EAN_8',
  ean13: 'EAN_13',
  itf14: 'ITF',
  pdf417: 'PDF417',
  upc_a: 'UPC_A',
  upc_e: 'UPC_E',
};

const READER: CameraViewProps['barcodeScannerSettings'] = {
  barcodeTypes: Object.keys(CODE_TYPES) as BarcodeType[],
};

/** What a camera sees. It fills its parent. */
export function Lens({ facing = 'back', enableTorch = false, onCode, onFailure, ref }: LensProps) {
  const camera = useRef<CameraView>(null);
  const isReady = useRef(false);
  // Android has asked the user before; an iPhone asks when the camera is to be used.
  const [isAllowed, setAllowed] = useState(platform.isAndroid);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once is enough
  useEffect(() => {
    if (isAllowed) return;
    Camera.requestCameraPermissionsAsync().then(({ granted }) => {
      if (granted) setAllowed(true);
      else onFailure('refused');
    });
  }, []);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      // Before that Android never answers.
      if (!isReady.current) throw new Error('The camera is not ready');
      const picture = await camera.current?.takePictureAsync({ quality: QUALITY });
      if (!picture) throw new Error('The camera gave no picture');
      return picture;
    },
    pause: () => camera.current?.pausePreview(),
    resume: () => camera.current?.resumePreview(),
  }));
  if (!isAllowed) return null;
  return (
    <CameraView
      ref={camera}
      facing={facing}
      enableTorch={enableTorch}
      mute
      style={StyleSheet.absoluteFill}
      onCameraReady={() => {
        isReady.current = true;
      }}
      onMountError={() => onFailure('busy')}
      {...(onCode && {
        barcodeScannerSettings: READER,
        onBarcodeScanned: ({ data, type }) =>
          onCode({ data, type: CODE_TYPES[type as BarcodeType] ?? type }),
      })}
    />
  );
}
