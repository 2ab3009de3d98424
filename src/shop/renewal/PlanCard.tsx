/*
 * Draws one plan as a radio button in a column: the saving above, a card with months and price in
 * the middle, a name below. It holds no state; Subscription decides which plan is chosen and hears
 * of presses through onPress. Being the highest and being chosen are separate: the first brings a
 * larger price and a name, the second the accent colour.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { price } from '../../texts/units';
import { Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { Plan } from './rules';

interface PlanCardProps {
  plan: Plan;
  /**
   * 0 means that there is nothing to tell, and leaves the line blank.
   */
  saving: number;
  /** The longest plan is the one that we recommend. */
  isHighest: boolean;
  isChosen: boolean;
  onPress: () => void;
}

/** A length of a data plan, with its price and what it saves. */
export function PlanCard({ plan, saving, isHighest, isChosen, onPress }: PlanCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Months given on top are shown beside the paid ones: month 12 with grace 2 reads 12+2, and
  // without grace just 12.
  const { month, grace, amt, offer } = plan;
  // Is false for a plan that is not chosen, which React Native skips in a list of styles. It
  // stands last in those lists, so its colour wins.
  const accent = isChosen && { color: theme.Primary };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.column}
    >
      <Text numberOfLines={2} style={[styles.saving, accent]}>
        {saving ? getLabel('SAVE_MONEY', price(saving)) : ' '}
      </Text>
      <View style={[styles.card, isChosen && { borderColor: theme.Primary }]}>
        <Text style={[styles.months, accent]}>{grace ? `${month}+${grace}` : month}</Text>
        <Text style={[Typography.s, accent]}>{getLabel(month === 1 ? 'MONTH' : 'MONTHS')}</Text>
        <Text style={[isHighest ? styles.highest : Typography.m, accent]}>{price(amt)}</Text>
        {offer?.img && <Image source={{ uri: offer.img }} style={styles.picture} />}
      </View>
      <Text numberOfLines={2} style={[styles.name, accent]}>
        {isHighest ? (offer?.name ?? getLabel('POPULAR').toUpperCase()) : ' '}
      </Text>
    </Touchable>
  );
}

/**
 * Columns share the row evenly up to 120 each. The border is 2 wide whether chosen or not, so a
 * choice moves nothing. Lines with no text hold a space and keep their height, which helps
 * neighbouring cards stay level.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    column: { flex: 1, maxWidth: 120, gap: 4 },
    saving: { ...Typography.s, minHeight: 16, textAlign: 'center', color: theme.TextSecondary },
    card: {
      alignItems: 'center',
      gap: 4,
      paddingVertical: 16,
      borderWidth: 2,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.CardTertiary,
      overflow: 'hidden',
    },
    months: { ...Typography.xxl, ...Typography.bold, lineHeight: 36 },
    highest: { ...Typography.l, ...Typography.bold },
    picture: { position: 'absolute', left: 0, bottom: 0, width: 24, height: 24 },
    name: { ...Typography.s, ...Typography.bold, textAlign: 'center' },
  });
