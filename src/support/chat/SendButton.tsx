/*
 * Draws the round send button, whose taps count for nothing while the promise of the last onPress
 * is still pending.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { Icon, Touchable } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';

/** Sends once for each time that it is done with the last. */
export function SendButton({ onPress }: { onPress: () => Promise<void> }) {
  const { theme, styles } = useTheme(makeStyles);
  // A ref changes at once, where state would wait for the next render: of two quick taps the
  // second already reads true here and returns before it calls onPress.
  const isBusy = useRef(false);
  const press = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    await onPress();
    isBusy.current = false;
  };
  return (
    <Touchable accessibilityLabel={getLabel('SEND_MESSAGE')} onPress={press} style={styles.button}>
      <Icon name="send" size={22} color={theme.TextInverted} />
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      width: 48,
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: theme.Primary,
    },
  });
