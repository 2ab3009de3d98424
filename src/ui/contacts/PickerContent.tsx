/*
 * Shows a list over the window in which rows are ticked, up to a limit, and handed back on saving.
 * The ticks are local state: a map from a row's place in the whole list to the row, so a search
 * can hide rows without losing or shifting their ticks. Saving reports a sorted copy and then
 * closes the modal. The back button only closes it, which drops the changes.
 */
import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MC } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { Button, Text, TextInput, Touchable } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { found } from './rules';

/** What is chosen, by its place in the whole list. */
export type Selection<Row> = ReadonlyMap<number, Row>;

interface PickerContentProps<Row> {
  listItems: readonly Row[];
  /** The field that is searched; without it there is nothing to search in. */
  keyToSearch?: keyof Row;
  rowRenderer: (row: Row, isSelected: boolean) => ReactNode;
  /** What a screen reader says of a row. */
  nameOf: (row: Row) => string;
  selectedMap?: Selection<Row>;
  limit?: number;
  title: string;
  onValueSelected: (selection: Selection<Row>) => void;
  onRequestClose?: () => void;
}

const MODAL = 'multi_picker_modal';

export const closeModal = (): void => MC.close(MODAL);

/** Lets the user choose from a long list, over the whole window. */
export function open<Row>(props: PickerContentProps<Row>): void {
  // The content doesn't call `onRequestClose` itself; the callback runs as the modal's cleanup.
  MC.open({
    key: MODAL,
    content: <PickerContent {...props} />,
    style: { padding: 0 },
    // However the list was closed.
    cleanup: props.onRequestClose,
  });
}

function PickerContent<Row>({
  listItems,
  keyToSearch,
  rowRenderer,
  nameOf,
  selectedMap,
  limit,
  title,
  onValueSelected,
}: PickerContentProps<Row>) {
  const { theme, styles } = useTheme(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  // Copied once on mounting, so ticking leaves the caller's map alone. Without a map the selection
  // starts empty.
  const [selection, select] = useState<Selection<Row>>(new Map(selectedMap));

  const toggle = (index: number, row: Row) => {
    // A new map is needed, since React skips the redraw when it gets the same object. `delete`
    // returns true if the row was ticked, and then unticking is already done, whatever the limit.
    const next = new Map(selection);
    if (!next.delete(index)) {
      // With a limit of 2 and places 0 and 2 ticked, a tap on place 1 ends here with a message and
      // the selection stays as it was.
      if (limit !== undefined && next.size >= limit) {
        showToast(getLabel('CONTACT_LIMIT_REACHED'), true);
        return;
      }
      next.set(index, row);
    }
    select(next);
  };
  const save = () => {
    // A map keeps the order in which entries were added. Ticking place 2 and then place 0 would
    // report 2 first; sorted by key, 0 comes first.
    onValueSelected(new Map([...selection].sort(([a], [b]) => a - b)));
    // Closing comes last, so that the caller has the choice before the cleanup tells it that the
    // list is gone.
    closeModal();
  };
  // The place from `found` is both the key of a line and the key of its tick, so a row stays the
  // same one while the search narrows the list. Taps on rows and buttons inside the list are
  // handled even while the keyboard is up.
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Touchable onPress={closeModal} style={styles.back}>
        <Text style={styles.backText}>{getLabel('BACK_TEXT')}</Text>
      </Touchable>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.tools}>
        {keyToSearch && (
          <TextInput
            value={text}
            onChangeText={setText}
            placeholder={`${getLabel('TEXT_TO_SEARCH')}...`}
            placeholderTextColor={theme.TextSecondary}
            accessibilityLabel={getLabel('TEXT_TO_SEARCH')}
            style={styles.search}
          />
        )}
        <Button
          title={getLabel('SAVE_BUTTON')}
          onPress={save}
          style={styles.save}
          titleStyle={{ color: theme.Primary }}
        />
      </View>
      <FlatList
        data={found(listItems, text, keyToSearch)}
        extraData={selection}
        keyExtractor={({ index }) => String(index)}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: { row, index } }) => (
          <Touchable
            accessibilityRole="checkbox"
            accessibilityState={{ checked: selection.has(index) }}
            aria-checked={selection.has(index)}
            accessibilityLabel={nameOf(row)}
            onPress={() => toggle(index, row)}
          >
            {rowRenderer(row, selection.has(index))}
          </Touchable>
        )}
      />
    </View>
  );
}

/**
 * In `title` the bold style is spread after the size, so it wins wherever both set the same field.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    screen: { ...StyleSheet.absoluteFill, backgroundColor: theme.Background },
    back: { alignSelf: 'flex-start', padding: 16 },
    backText: { ...Typography.xl, color: theme.TextPrimary },
    title: {
      ...Typography.xl,
      ...Typography.bold,
      color: theme.TextPrimary,
      paddingHorizontal: 16,
      paddingBottom: 16,
    },
    tools: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 16,
      paddingBottom: 12,
    },
    search: {
      ...Typography.m,
      flex: 1,
      minWidth: 0,
      height: 44,
      paddingHorizontal: 12,
      borderRadius: 4,
      color: theme.TextPrimary,
      backgroundColor: theme.CardQuaternary,
    },
    save: { height: 44, minWidth: 96, paddingHorizontal: 12, backgroundColor: theme.Transparent },
  });
