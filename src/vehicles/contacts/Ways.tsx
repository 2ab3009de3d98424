/*
 * Draws a column of rows to press, each with an icon and a text. It closes nothing itself, so a
 * caller that shows it in a dialog has to do that in onPress.
 */
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../store/constants';
import { Icon, Text, Touchable } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';

interface WaysProps {
  /**
   * The text also serves as the React key, so no two ways may share one.
   */
  ways: readonly { icon: GlyphName; text: string; onPress: () => void }[];
}

/** The ways to do something, a row for each. */
export function Ways({ ways }: WaysProps) {
  const { theme } = useTheme();
  return (
    <View>
      {ways.map(({ icon, text, onPress }) => (
        <Touchable key={text} onPress={onPress} style={styles.way}>
          <Icon name={icon} size={20} color={theme.Primary} />
          <Text style={Typography.l}>{text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52 },
});
