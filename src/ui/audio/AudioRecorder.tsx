import { Pressable, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { getTimeInMinsAndSecs } from '../../texts/numbers';
import { Icon, Text } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { useVoiceNote, type VoiceNote } from './useVoiceNote';

interface AudioRecorderProps {
  /** Sends a note that was recorded. */
  onNote: (note: VoiceNote) => void;
  /** Silences whatever else is to be heard. */
  stopActivity?: () => void;
}

/** Records a voice note for as long as it is held. */
export function AudioRecorder({ onNote, stopActivity }: AudioRecorderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { elapsed, pressIn, pressOut } = useVoiceNote(onNote);
  return (
    <View>
      {elapsed !== undefined && (
        <View style={styles.time}>
          <Icon name="radio-on" size={12} color={theme.Error} />
          <Text style={styles.figures}>{getTimeInMinsAndSecs(elapsed)}</Text>
        </View>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={getLabel('RECORD_NOTE')}
        accessibilityHint={getLabel('HLD_RCD_RLS_SND')}
        // A finger that slides aside still speaks.
        pressRetentionOffset={400}
        onPressIn={() => {
          stopActivity?.();
          pressIn();
        }}
        onPressOut={pressOut}
        // Without it browsers tell nothing of a short tap.
        onPress={() => {}}
        style={styles.button}
      >
        <Icon name="mic" size={22} color={theme.TextInverted} />
      </Pressable>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      width: 48,
      height: 48,
      borderRadius: 24,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Primary,
    },
    time: {
      position: 'absolute',
      right: 0,
      bottom: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderRadius: 16,
      backgroundColor: theme.CardLight,
    },
    figures: { ...Typography.m, ...Typography.bold, fontVariant: ['tabular-nums'] },
  });
