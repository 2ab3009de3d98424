/*
 * Draws the button that starts or stops a recording, from its props alone: it holds no state and
 * decides nothing about the ride. `state` picks the caption from a table and, split into two
 * groups, the look of the icon, while the caller settles what a press does and when it is blocked.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { getLabel, type LabelKey } from '../../../store';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

export type RecordState = 'idle' | 'starting' | 'recording' | 'stopping' | 'unconfirmed';

/**
 * As a full `Record`, this table does not compile until a newly added state has its caption, too.
 */
const CAPTIONS: Record<RecordState, LabelKey> = {
  idle: 'START_RECORDING',
  starting: 'STARTING_TEXT',
  recording: 'STOP_RECORDING',
  stopping: 'STOPPING_TEXT',
  unconfirmed: 'CONFIRM_STOP',
};

interface RecordButtonProps {
  state: RecordState;
  /**
   * Not derived from `state`: the caller has to block presses while a start or stop runs.
   */
  disabled: boolean;
  onPress: () => void;
}

/** Starts a recording, and stops it. */
export function RecordButton({ state, disabled, onPress }: RecordButtonProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The other three states share the stop icon and differ in their caption alone.
  const starts = state === 'idle' || state === 'starting';
  return (
    <TouchableScale
      disableBg
      activeScale={0.98}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
    >
      <LinearGradient
        colors={[theme.VelmarBackground1, theme.VelmarBackground2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.inner}
      >
        <Icon
          name={starts ? 'play' : 'stop'}
          size={starts ? 16 : 14}
          color={starts ? theme.Primary : theme.ErrorPrimary}
        />
        <Text style={styles.caption}>{getLabel(CAPTIONS[state])}</Text>
      </LinearGradient>
    </TouchableScale>
  );
}

/**
 * `overflow: 'hidden'` clips the gradient to the rounded corners of the button.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      borderWidth: 1,
      borderRadius: 24,
      borderColor: theme.BorderPrimary,
      overflow: 'hidden',
    },
    inner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      minHeight: 48,
      paddingHorizontal: 20,
    },
    caption: { ...Typography.m, ...Typography.bold, flexShrink: 1 },
  });
