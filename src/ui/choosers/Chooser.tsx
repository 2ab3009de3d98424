import { FlatList, StyleSheet } from 'react-native';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { OverlayPage } from '../overlay/OverlayPage';
import { type ThemePalette, Typography, useTheme } from '../theme';

/** A row is whatever the caller lists; it names the fields that are shown. */
export type ChooserRow = object;

export interface RowFields {
  itemLabel: string;
  /** A leading column, for example a flag. */
  extraItemLabel?: string;
  /** A trailing column. */
  infoLabel?: string;
}

export const fieldOf = (row: ChooserRow | undefined, name: string | undefined): string =>
  name ? String((row as Record<string, unknown> | undefined)?.[name] ?? '') : '';

interface ChooserProps<Row extends ChooserRow> extends RowFields {
  title?: string;
  rows: readonly Row[];
  onChoose: (row: Row) => void;
  onBack: () => void;
}

/** A list that fills the screen, to choose one row from. */
export function Chooser<Row extends ChooserRow>({
  title,
  rows,
  onChoose,
  onBack,
  ...fields
}: ChooserProps<Row>) {
  const { styles } = useTheme(makeStyles);
  return (
    <OverlayPage title={title} onBackPress={onBack}>
      <FlatList
        accessibilityRole="menu"
        data={rows}
        keyExtractor={(_, position) => String(position)}
        initialNumToRender={16}
        renderItem={({ item, index }) => (
          <Touchable
            accessibilityRole="menuitem"
            onPress={() => onChoose(item)}
            style={[
              styles.row,
              { paddingLeft: fields.extraItemLabel ? 10 : 30 },
              index > 0 && styles.ruled,
            ]}
          >
            {fields.extraItemLabel ? <Text>{fieldOf(item, fields.extraItemLabel)}</Text> : null}
            <Text style={styles.label}>{fieldOf(item, fields.itemLabel)}</Text>
            {fields.infoLabel ? <Text>{fieldOf(item, fields.infoLabel)}</Text> : null}
          </Touchable>
        )}
      />
    </OverlayPage>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingRight: 30,
      paddingVertical: 20,
    },
    ruled: { borderTopWidth: 0.3, borderTopColor: theme.UnfilledInputStroke },
    label: { ...Typography.l, flex: 1, color: theme.TextPrimary },
  });
