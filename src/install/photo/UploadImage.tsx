import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { UploadDevImage } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { StepScreen } from '../steps/StepScreen';

/** Asks for a photo of the tracker where it sits, before the camera opens. */
export function UploadImage() {
  const { theme, styles } = useTheme(makeStyles);
  const { height } = useWindowDimensions();
  const { goBack, push } = useNavigation();
  const { jumped = false, hideStepHeader = false } = useParams<'UploadImage'>();
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_UploadImage), []);
  const takePhoto = () => {
    if (jumped) showToast(getLabel('RESET_STEP_FIRST'));
    else push('UploadDevImage');
  };
  return (
    <StepScreen
      speech="DEVICE_MOUNT_PHOTO"
      step={hideStepHeader ? undefined : 'UploadImage'}
      jumped={jumped}
      heading={{ icon: 'camera-outline', text: getLabel('UP_THE_IMG') }}
      button={{ title: getLabel('TAKE_PICTURE'), onPress: takePhoto }}
      onBack={hideStepHeader ? goBack : undefined}
    >
      <View style={styles.content}>
        <UploadDevImage
          colorPrimary={theme.VectorSecondary}
          height={height * 0.3}
          style={styles.picture}
        />
        <Text style={styles.text}>{getLabel('UPLOAD_IMG_DESC')}</Text>
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
    picture: { maxWidth: '100%' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextPrimary },
  });
