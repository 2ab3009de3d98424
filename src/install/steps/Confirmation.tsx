import { StyleSheet } from 'react-native';
import { LabelledCheckbox } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface ConfirmationProps {
  text: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** The user says that something is done; the whole row can be pressed. */
export function Confirmation({ text, checked, onChange }: ConfirmationProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <LabelledCheckbox
      considerCheckedProp
      checked={checked}
      onChange={() => onChange(!checked)}
      size={22}
      textB={text}
      styleB={styles.text}
      containerStyle={styles.row}
    />
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    text: { ...Typography.m, color: theme.TextPrimary },
  });
