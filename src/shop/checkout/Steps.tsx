import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** How far somebody has come in buying something. */
export function Steps({ current }: { current: 1 | 2 }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.row}>
      {([getLabel('Address'), getLabel('Summary')] as const).map((name, i) => {
        const isReached = i < current;
        return (
          <View key={name} style={[styles.step, isReached && styles.reached]}>
            {isReached && <Icon name="circletick" size={16} color={theme.TextInverted} />}
            <Text style={styles.name}>{name}</Text>
          </View>
        );
      })}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 8 },
    step: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 36,
      borderRadius: 8,
      backgroundColor: theme.TextPrimary,
    },
    reached: { backgroundColor: theme.Primary },
    name: { ...Typography.m, ...Typography.bold, color: theme.TextInverted },
  });
