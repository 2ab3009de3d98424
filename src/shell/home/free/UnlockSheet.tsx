import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { closeDialog, showDialog } from '../../../ui/dialogs';
import { GradientText, Shine, Text, TouchableScale } from '../../../ui/kit';
import { AllTrackers } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { FreeFeature } from './FreeExplore';

const KEY = 'UNLOCK_FEATURE';

interface UnlockContentProps {
  feature: FreeFeature;
  onContinue?: () => void;
}

function UnlockContent({ feature: { label, name }, onContinue }: UnlockContentProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const title = getLabel('UNLOCK_X', getLabel(label));
  const press = () => {
    CL.logCustom(`Unlock_${name}`);
    onContinue?.();
    closeDialog(KEY);
  };
  return (
    <View style={styles.content}>
      <AllTrackers width={260} height={130} />
      <Text style={styles.text}>{getLabel('UNLOCK_FEATURE', getLabel(label))}</Text>
      <TouchableScale
        activeScale={0.98}
        accessibilityLabel={title}
        onPress={press}
        style={styles.button}
      >
        <GradientText colors={[theme.VelmarLabel1, theme.VelmarLabel2]} style={styles.title}>
          {title}
        </GradientText>
        <Shine from={-60} to={width} duration={4000} tilt="-20deg" style={styles.shine} />
      </TouchableScale>
    </View>
  );
}

/** Says that a feature needs a tracker, and leads to where there are some. */
export const showUnlockSheet = (feature: FreeFeature, onContinue?: () => void): void =>
  showDialog({
    dismissable: true,
    noButtons: true,
    body: { renderable: <UnlockContent feature={feature} onContinue={onContinue} /> },
    butConfig: { mkey: KEY },
  });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: 16 },
    text: { ...Typography.m, ...Typography.medium, textAlign: 'center' },
    button: {
      alignItems: 'center',
      alignSelf: 'stretch',
      marginTop: 8,
      padding: 10,
      borderWidth: 0.5,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
      overflow: 'hidden',
      backgroundColor: theme.CardQuaternary,
    },
    title: { ...Typography.bold, fontSize: 16, textAlign: 'center' },
    shine: { top: -5, width: 10, height: 50, backgroundColor: '#66666650' },
  });
