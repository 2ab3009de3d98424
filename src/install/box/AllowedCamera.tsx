import { useIsFocused } from '@react-navigation/native';
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { platform } from '../../host';
import { cameraPermission } from '../../platform';
import { getLabel } from '../../store';
import { CameraPreview } from '../../ui/camera';
import { Text } from '../../ui/kit';
import { Palette, Typography } from '../../ui/theme';

/**
 * What the camera sees, once the user has allowed it. An iPhone asks by itself. It fills its parent, and
 * rests while another page lies over it.
 */
export function AllowedCamera(preview: Omit<ComponentProps<typeof CameraPreview>, 'style'>) {
  const isFocused = useIsFocused();
  const [isGranted, setGranted] = useState(platform.isAndroid ? undefined : true);
  useEffect(() => {
    if (platform.isAndroid) cameraPermission().then(setGranted, () => setGranted(false));
  }, []);
  if (!isFocused) return null;
  if (isGranted) return <CameraPreview {...preview} style={StyleSheet.absoluteFill} />;
  if (isGranted === undefined) return null;
  return (
    <Text accessibilityRole="alert" style={styles.refusal}>
      {getLabel('CAMERA_PERM_DENIED_TOAST')}
    </Text>
  );
}

const styles = StyleSheet.create({
  refusal: { ...Typography.m, padding: 32, textAlign: 'center', color: Palette.PureWhite },
});
