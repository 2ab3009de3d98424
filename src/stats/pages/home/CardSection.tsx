/*
 * Draws one half of a statistics card: a tinted icon with the name, the figure in pieces of digits
 * and units, and the change since the period before. Looks and texts come from getStatUI and
 * figurePieces by the type, so the caller passes just the raw value. It is memoised, and its props
 * are plain values, so it renders again only when one of them or the theme changes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { Icon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getStatUI, type ShownStat } from '../cards';
import { inkOf } from '../charts/ink';
import { Comparison } from './Comparison';
import { figurePieces } from './figureTexts';

interface CardSectionProps {
  type: ShownStat;
  /** In the unit of the totals; absent counts as none. */
  value?: number;
  /** In percent; null when there is nothing to compare with. */
  change?: number | null;
}

/** One figure with its name, and how it has changed. */
export const CardSection = memo(function CardSection({ type, value, change }: CardSectionProps) {
  const { isDarkTheme, styles } = useTheme(makeStyles);
  // The disc behind the icon gets the colour with 33 appended as its alpha, which is 51 of 255 or
  // 20 percent; this works only for colours written as # and six hex digits.
  const { color, icon, title } = getStatUI(type);
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <View style={[styles.disc, { backgroundColor: `${color}33` }]}>
          <Icon name={icon} size={12} color={inkOf(color, isDarkTheme)} />
        </View>
        <Text style={styles.title}>{getLabel(title)}</Text>
      </View>
      <Text style={styles.value}>
        {figurePieces(type, value).map(({ text, isUnit }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
          <Text key={i} style={isUnit && styles.unit}>
            {i > 0 && ' '}
            {text}
          </Text>
        ))}
      </Text>
      {change === null || change === undefined ? (
        <View style={styles.noChange} />
      ) : (
        <Comparison change={change} />
      )}
    </View>
  );
});

/**
 * The header grows, so spare height in a section goes to the name and not below the figure. The
 * noChange spacer takes the place of a missing comparison; a change of 0 is not missing and does
 * get its line.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    section: { flex: 1, gap: 4, paddingHorizontal: 16 },
    header: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
    disc: {
      width: 20,
      height: 20,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
    },
    title: { ...Typography.s, flex: 1, color: theme.TextSecondary },
    value: { fontFamily: 'Exo2', fontSize: 24, lineHeight: 30, color: theme.TextPrimary },
    unit: { fontSize: 12 },
    noChange: { height: 10 },
  });
