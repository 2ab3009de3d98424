/*
 * Shows the step in which the user turns the tracker on, puts it in place and learns what its
 * lamps mean. Its texts come from getLabel, and its colors from the theme through makeStyles,
 * which both components share. The button records the tap and then finishes the step, while going
 * back is left to useGoBack.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { DynamicLabel, Icon, Text } from '../../ui/kit';
import { useGoBack } from '../../ui/navigation';
import { ProductPicture } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { StepScreen } from '../steps/StepScreen';
import { useSimFirst, useStep } from '../steps/useStep';

/** A lamp of the tracker, with what it stands for. */
function Lamp({ color, children }: { color?: string; children: ReactNode }) {
  // Without a color the light keeps only its gray border, as for the battery here; a color passed
  // in overrides nothing but the background.
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.lamp}>
      <View style={[styles.light, color !== undefined && { backgroundColor: color }]} />
      {children}
    </View>
  );
}

/** A tracker that runs on its battery only has to be turned on and put somewhere. */
export function WirelessInst() {
  const { theme, styles } = useTheme(makeStyles);
  const goBack = useGoBack();
  const { finish } = useStep('WirelessInst');
  // The same step name goes to both hooks, so a renamed step has to change in both calls.
  useSimFirst('WirelessInst');
  // The event is logged before finish is called, and the result of finish goes back to the button
  // that called.
  const moveToNext = () => {
    CL.logCustom(CL.analyticsEvents.button_click.wireless_inst_completed);
    return finish();
  };
  // Read once because it appears twice, beside its lamp and inside the sentence below, where the
  // reader has to recognize the same word.
  const gps = getLabel('GPS_LABEL');
  return (
    <StepScreen button={{ title: getLabel('LETS_START'), onPress: moveToNext }} onBack={goBack}>
      <View style={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('TURN_ON_DEV')}
        </Text>
        <ProductPicture product="wireless" />
        <Text style={styles.text}>{getLabel('WIRELESS_PLACE_DESC')}</Text>
        <View style={styles.lamps}>
          <Lamp>
            <Icon
              name="battery"
              size={16}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('BATTERY_LAMP')}
            />
          </Lamp>
          <Lamp color={theme.GPSIndicator}>
            <Text style={Typography.s}>{gps}</Text>
          </Lamp>
          <Lamp color={theme.GSMIndicator}>
            <Icon
              name="signal-bar"
              size={16}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('GSM_LABEL')}
            />
          </Lamp>
        </View>
        <DynamicLabel
          name="WIRELESS_GPS_DESC"
          dynamicArr={[`${getLabel('NOTE_LABEL')}:`, gps, getLabel('GSM_LABEL')]}
          style={styles.text}
          dynamicContentProps={{ style: styles.word }}
        />
      </View>
    </StepScreen>
  );
}

/**
 * The light is a pill: its radius of 7 is half of its height of 14, so the two have to change
 * together. The word style is for the values put into the sentence, which stand out in bold from
 * the text style around them.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
    word: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    lamps: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
    lamp: { alignItems: 'center', gap: 8 },
    light: {
      width: 34,
      height: 14,
      borderRadius: 7,
      borderWidth: 1,
      borderColor: theme.TextSecondary,
    },
  });
