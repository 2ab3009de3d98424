import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { ProfileRow } from '../../account';
import { Card } from './Card';

/** A section of the profile: its title with a pencil, and what is known; or an invitation to add it. */
export function Details({ rows }: { rows: readonly ProfileRow[] }) {
  const { theme, styles } = useTheme(makeStyles);
  const isEmpty = rows.length === 1;
  return (
    <Card>
      {rows.map((row) =>
        row.header ? (
          <View key={row.id} style={styles.header}>
            <Text accessibilityRole="header" style={styles.title}>
              {row.col1}
            </Text>
            {!isEmpty && (
              <Icon
                name="edit"
                size={23}
                color={theme.Primary}
                accessibilityLabel={getLabel('CHANGE', row.col1)}
                onPress={row.onEditPress}
              />
            )}
          </View>
        ) : (
          <View key={row.id} style={styles.item}>
            <Text style={styles.name}>{row.col1}</Text>
            <Text style={styles.value}>{row.col2}</Text>
          </View>
        ),
      )}
      {isEmpty && rows[0]?.header && (
        <Touchable onPress={rows[0].onEditPress} style={styles.add}>
          <Icon name="add" size={50} color={theme.Primary} />
          <Text style={{ color: theme.Primary }}>{getLabel('ADD', rows[0].col1)}</Text>
        </Touchable>
      )}
    </Card>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center' },
    title: { ...Typography.l, ...Typography.bold, flex: 1 },
    item: { flexDirection: 'row', gap: 8 },
    name: { ...Typography.m, flex: 4, color: theme.TextSecondary },
    // A long address breaks within its column.
    value: { ...Typography.m, flex: 6, minWidth: 0 },
    add: { alignItems: 'center', gap: 8, padding: 8 },
  });
