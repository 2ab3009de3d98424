/*
 * Draws one pressable row with an icon, a translated title, a count and an arrow; what a press
 * does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { getLabel, type LabelKey } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface ScoreCardProps {
  icon: string;
  /**
   * A label key, not a finished text: it is looked up at each drawing.
   */
  title: LabelKey;
  count?: number;
  /**
   * Colours the count alone; icon, title and arrow keep the theme's secondary colour.
   */
  scoreRangeColor: string;
  onPress: () => void;
}

/** How often something has happened on the road; leads to when. */
export function ScoreCard({ icon, title, count = 0, scoreRangeColor, onPress }: ScoreCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable activeOpacity={0.6} onPress={onPress} style={styles.row}>
      <Icon name={icon} size={28} color={theme.TextSecondary} />
      <Text style={styles.title}>{getLabel(title)}</Text>
      <Text style={{ color: scoreRangeColor }}>{count}</Text>
      <Icon name="arrsmallright" size={10} color={theme.TextSecondary} />
    </Touchable>
  );
}

/**
 * The row stretches itself because the card around it centres its children. The title takes the
 * free width, which pushes count and arrow to the far edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      marginBottom: 7,
      paddingVertical: 12,
      paddingHorizontal: 8,
      borderWidth: 0.8,
      borderRadius: 8,
      borderColor: theme.BorderSeptenary,
    },
    title: { ...Typography.s, flex: 1, color: theme.TextSecondary },
  });
