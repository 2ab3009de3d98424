import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { platform } from '../../host';
import { openPermissionSettings } from '../../platform/permissionDialogs';
import { getLabel } from '../../store';
import { Text, TextButton } from '../kit';
import { Typography } from '../theme';
import { Lens } from './Lens';
import type { CameraHandle, CameraSettings, ScannedCode } from './types';

interface CameraPreviewProps extends CameraSettings {
  /** Without it no codes are read. A code that stays in view comes again and again. */
  onCode?: (code: ScannedCode) => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CameraHandle>;
}

const FAILURES = {
  absent: 'NO_CAMERA',
  refused: 'CAMERA_PERM_DENIED_TOAST',
  busy: 'CAMERA_BUSY',
} as const;

/** What the camera sees, on whatever page shows it; it rests when that page goes. */
export function CameraPreview({ style, ...lens }: CameraPreviewProps) {
  const [failure, setFailure] = useState<keyof typeof FAILURES>();
  return (
    <View style={[styles.preview, style]}>
      {failure ? (
        <>
          <Text accessibilityRole="alert" style={styles.text}>
            {getLabel(FAILURES[failure])}
          </Text>
          {/* An iPhone asks only once. */}
          {failure === 'refused' && !platform.isAndroid && (
            <TextButton
              title={getLabel('GOTO_SETTINGS')}
              titleColor="white"
              onPress={openPermissionSettings}
            />
          )}
        </>
      ) : (
        <Lens {...lens} onFailure={setFailure} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { justifyContent: 'center', overflow: 'hidden', backgroundColor: 'black' },
  text: { ...Typography.m, padding: 32, textAlign: 'center', color: 'white' },
});
