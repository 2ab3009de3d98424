/*
 * Puts a picker, drawn by the caller's function, above a cancel and a done button. The picker gets
 * the date held here and a setter for it, so turning it changes nothing outside the card until the
 * done button hands the date to `onPick`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Button } from '../kit/Button';
import { type ThemePalette, useTheme } from '../theme';

interface ChooserCardProps {
  date: Date;
  onPick: (date: Date) => void;
  onCancel: () => void;
  /**
   * Called at every drawing with the date held so far; the picker has to show that one, and not
   * the `date` of the props, or its turns would not be seen.
   */
  children: (current: Date, turnTo: (date: Date) => void) => ReactNode;
}

/** Holds a picker that reports every turn, and keeps the last until the user is done. */
export function ChooserCard({ date, onPick, onCancel, children }: ChooserCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // `date` counts at mounting alone; a later one doesn't replace what the user has turned to.
  const [current, setCurrent] = useState(date);
  return (
    <View style={styles.card}>
      {children(current, setCurrent)}
      <View style={styles.buttons}>
        <Button
          title={getLabel('CANCEL_BUTTON')}
          onPress={onCancel}
          titleStyle={{ color: theme.ConstantBlack }}
          style={[styles.button, styles.cancel]}
        />
        <Button
          title={getLabel('DONE_BUTTON')}
          onPress={() => onPick(current)}
          titleStyle={{ color: theme.ConstantWhite }}
          style={[styles.button, styles.done]}
        />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      margin: 20,
      padding: 20,
      gap: 20,
      borderRadius: 20,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderSenary,
      backgroundColor: theme.Background,
    },
    buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
    button: { paddingHorizontal: 16, borderRadius: 10 },
    cancel: { backgroundColor: theme.ConstantLightGrey, borderColor: theme.ConstantLightGrey },
    done: { backgroundColor: theme.ConstantBlueCola, borderColor: theme.ConstantBlueCola },
  });
