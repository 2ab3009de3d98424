import { StyleSheet } from 'react-native';
import { Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** Something that is known of an issue; without a value there is nothing to show. */
export function IssueTileRow({
  caption,
  value,
}: {
  caption: string;
  value?: string | number | null;
}) {
  const { styles } = useTheme(makeStyles);
  if (value == null || value === '') return null;
  return (
    <Text style={styles.row}>
      <Text style={styles.caption}>{`${caption}:  `}</Text>
      {value}
    </Text>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
    caption: { ...Typography.m, ...Typography.bold, color: theme.TextSecondary },
  });
