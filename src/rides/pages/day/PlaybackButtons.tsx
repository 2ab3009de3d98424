/*
 * Draws one or two round buttons that float at the bottom centre of their parent. The component
 * keeps no state: the play state comes in through the props and each press goes back out through a
 * callback. The first button shows pause while playing and play otherwise, yet calls onPlay in
 * both cases, so the owner has to tell from the state what a press means.
 */
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { getLabel, type LabelKey } from '../../../store';
import { Icon, Touchable } from '../../../ui/kit';
import { type ThemePalette, useTheme } from '../../../ui/theme';

export type PlayState = 'stopped' | 'paused' | 'playing';

interface PlaybackButtonsProps {
  state: PlayState;
  /** The map is still to do what it was asked for. */
  isAsked: boolean;
  onPlay: () => void;
  onStop: () => void;
}

/** Plays the day back, holds it, and ends that. */
export function PlaybackButtons({ state, isAsked, onPlay, onStop }: PlaybackButtonsProps) {
  const { theme, styles } = useTheme(makeStyles);
  // isAsked changes only the colour of the icons; the buttons can still be pressed meanwhile.
  const draw = (icon: GlyphName, name: LabelKey, onPress: () => void) => (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={getLabel(name)}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={icon} size={18} color={isAsked ? theme.TextPrimary : theme.TextQuinary} />
    </Touchable>
  );
  const isPlaying = state === 'playing';
  return (
    <View style={styles.row}>
      {draw(isPlaying ? 'pause' : 'play', isPlaying ? 'PAUSE' : 'PLAY', onPlay)}
      {state !== 'stopped' && draw('stop', 'STOP', onStop)}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { position: 'absolute', bottom: 12, alignSelf: 'center', flexDirection: 'row', gap: 16 },
    button: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: theme.BackgroundQuaternary,
    },
  });
