/*
 * Draws a field for several lines of text with a line for an error below. It keeps no text itself:
 * changes go out through `onChange`.
 */
import { StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { FloatingLabel, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface CommentProps {
  onChange: (text: string) => void;
  maxLength: number;
  /** Why it could not be sent. */
  error: string;
}

/** What the user says about an issue, in a dialog. */
export function Comment({ onChange, maxLength, error }: CommentProps) {
  const { styles } = useTheme(makeStyles);
  // The error line is drawn even while empty, so the live region already exists when its text
  // changes.
  return (
    <>
      <FloatingLabel multiline maxLength={maxLength} onChangeText={onChange}>
        {getLabel('LEAVE_COM')}
      </FloatingLabel>
      <Text accessibilityLiveRegion="polite" style={styles.error}>
        {error}
      </Text>
    </>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({ error: { ...Typography.s, marginTop: 8, color: theme.Error } });
