/*
 * Draws a touchable row with a caption, a value and an icon. It keeps no state: the caller passes
 * the value in and decides in onPress what opens, so a new value shows once the caller renders
 * again.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey } from '../../../store/labels';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface LineProps {
  title: LabelKey;
  /**
   * Null, undefined and an empty string all show the NOT_GIVEN label.
   */
  value: string | null | undefined;
  icon: string;
  isOptional?: boolean;
  onPress: () => void;
}

/** Something that is changed elsewhere: in a dialog, or with a calendar. */
export function Line({ title, value, icon, isOptional, onPress }: LineProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The hint is part of the caption text, as in "Birthday (optional)".
  const caption = getLabel(title) + (isOptional ? ` (${getLabel('OPTIONAL')})` : '');
  return (
    <Touchable onPress={onPress} style={styles.line}>
      <View style={styles.text}>
        <Text style={styles.caption}>{caption}</Text>
        <Text style={Typography.m}>{value || getLabel('NOT_GIVEN')}</Text>
      </View>
      <Icon name={icon} size={20} color={theme.Primary} />
    </Touchable>
  );
}

/**
 * The text takes all the free width, which keeps the icon at the far edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 56,
      paddingHorizontal: 4,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderPrimary,
    },
    text: { flex: 1 },
    caption: { ...Typography.m, color: theme.TextSecondary },
  });
