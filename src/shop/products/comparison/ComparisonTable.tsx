/*
 * Lays out trackers as columns and features and prices as rows. There is no real grid: each line
 * divides its own width by the same flex shares, so columns line up only while all lines get the
 * same variants in the same order. The colours of the columns are one layer, drawn first and
 * therefore beneath the rows. Cells look up their content by the id of the feature or price row,
 * and a tap on a feature opens its description.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { price } from '../../../texts/units';
import { GradientText, Icon, Text, Touchable, touchableBackground } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Mark } from '../../Mark';
import { discounted } from '../../prices';
import { amountOf, type Catalogue, entryOf, type Feature, type Variant } from '../catalogue';
import { gradientOf } from '../rules';
import { featureName, showDescPopup } from './showDescPopup';

/**
 * The colours of the two marks stand outside the palette, so they stay the same when the theme
 * changes.
 */
const LACKS = '#E05454';
const HAS = '#5ECB4C';

interface RowProps {
  variants: readonly Variant[];
  /** What the row is about. */
  head: ReactNode;
  /**
   * Leaves out the line above. The price rows set it too, so that they read as one block with the
   * row before them.
   */
  isFirst?: boolean;
  /**
   * Called once for each variant, and what it returns fills that variant's cell; null leaves the
   * cell empty but keeps its width.
   */
  children: (variant: Variant) => ReactNode;
}

/** One line through the columns of all trackers. */
function Row({ variants, head, isFirst, children }: RowProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={[styles.row, !isFirst && styles.rule]}>
      <View style={styles.head}>{head}</View>
      {variants.map((variant) => (
        <View key={variant.idx} style={styles.cell}>
          {children(variant)}
        </View>
      ))}
    </View>
  );
}

/** The colours of the trackers, each from the top of the table to its bottom. */
function Columns({ variants }: Pick<RowProps, 'variants'>) {
  // An empty head and equal cells repeat the shares of a Row, so each colour lies exactly under
  // its column. A variant without a colour for this theme lets the background of the table show
  // through.
  const { themeName, styles } = useTheme(makeStyles);
  return (
    <View style={[StyleSheet.absoluteFill, styles.row]}>
      <View style={styles.head} />
      {variants.map(({ idx, color }) => (
        <View key={idx} style={[styles.cell, { backgroundColor: color?.[themeName] }]} />
      ))}
    </View>
  );
}

function FeatureCell({ variant, feature }: { variant: Variant; feature: Feature }) {
  const { theme, styles } = useTheme(makeStyles);
  // The order of the checks matters: no entry means the tracker lacks the feature, an icon goes
  // before a value, and an entry with neither still counts as having it. So { type: 7, value:
  // 'yes' } shows its text, and a bare { type: 7 } shows the positive mark.
  const entry = entryOf(variant, feature);
  if (!entry) return <Mark has={false} color={LACKS} />;
  if (entry.icon) return <Icon name={entry.icon} size={16} color={theme.TextPrimary} />;
  if (entry.value) return <Text style={styles.value}>{entry.value}</Text>;
  return <Mark has color={HAS} />;
}

function FeatureHead({ feature }: { feature: Feature }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable
      ripple={touchableBackground(theme.Secondary)}
      onPress={() => showDescPopup(feature)}
      style={styles.feature}
    >
      <Icon name={feature.icon} size={16} color={theme.TextSecondary} />
      <Text style={styles.name}>{featureName(feature)}</Text>
    </Touchable>
  );
}

/** What each tracker can do and costs, side by side. */
export function ComparisonTable({ variants, features, prices, discount }: Catalogue) {
  const { theme, styles } = useTheme(makeStyles);
  // The line with the discount is not a Row, because its right side spans all columns: with three
  // variants it takes flex 3, as much as three cells. Comparing the discount with 0 yields false,
  // whereas a bare 0 would be rendered as text outside a Text.
  return (
    <View style={styles.table}>
      <Columns variants={variants} />
      <Row
        isFirst
        variants={variants}
        head={<Text style={styles.title}>{getLabel('FEATURES')}</Text>}
      >
        {({ nm, gradient }) => (
          <GradientText colors={gradientOf(gradient, theme.TextPrimary)} style={styles.product}>
            {nm}
          </GradientText>
        )}
      </Row>
      {features.map((feature) => (
        <Row key={feature.idx} variants={variants} head={<FeatureHead feature={feature} />}>
          {(variant) => <FeatureCell variant={variant} feature={feature} />}
        </Row>
      ))}
      <View style={[styles.row, styles.rule]}>
        <View style={[styles.head, styles.feature]}>
          <Icon name="tarvoiotwith" size={16} color={theme.Primary} />
          <Text style={[styles.name, styles.accent]}>{getLabel('TARVO_IOT_WITH')}</Text>
        </View>
        <View style={[styles.offer, { flex: variants.length }]}>
          {discount > 0 && (
            <Text style={styles.pill}>{getLabel('DISCOUNT_ON_ALL_PRODUCTS', `${discount}%`)}</Text>
          )}
        </View>
      </View>
      {prices.map(({ idx, nm, included }) => (
        <Row
          key={idx}
          isFirst
          variants={variants}
          head={<Text style={styles.way}>{included ? getLabel('WITH_PLAN', nm) : nm}</Text>}
        >
          {(variant) => {
            // Prices are found by the id of the row: with { 1: 3499, 2: '999' } row 2 gives 999
            // and row 3 nothing, which leaves the cell empty instead of showing a price of zero.
            const amount = amountOf(variant, idx);
            if (amount === undefined) return null;
            // Rounded before the discount is taken, so that the reduced price follows from the
            // very number that is struck through.
            const full = Math.round(amount);
            if (!included) return <Text style={styles.value}>{price(full)}</Text>;
            // Only rows with a data plan get the discount. At 10 per cent a full price of 1995
            // stands struck through above 1795.
            return (
              <>
                <Text style={styles.before}>{price(full)}</Text>
                <Text style={styles.value}>{price(discounted(full, discount))}</Text>
              </>
            );
          }}
        </Row>
      ))}
    </View>
  );
}

/**
 * Widths come from head and cell together: with three trackers the head gets 2.2 of 5.2 shares,
 * about 42 per cent, and each cell about 19. The hidden overflow of the table clips the colour
 * layer to the rounded corners.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    table: {
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.CardTertiary,
      overflow: 'hidden',
    },
    row: { flexDirection: 'row' },
    rule: { borderTopWidth: 1, borderTopColor: theme.BorderSeptenary },
    head: { flex: 2.2, justifyContent: 'center' },
    cell: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      paddingVertical: 8,
      paddingHorizontal: 2,
    },
    title: { ...Typography.m, ...Typography.bold, paddingHorizontal: 8 },
    product: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    feature: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 44,
      paddingVertical: 6,
      paddingHorizontal: 8,
    },
    // The longest words are wider than the column on the smallest phones.
    name: { ...Typography.s, flex: 1, minWidth: 0 },
    accent: { ...Typography.bold, color: theme.Primary },
    way: { ...Typography.s, paddingVertical: 8, paddingHorizontal: 8, color: theme.TextSecondary },
    value: { ...Typography.s, ...Typography.bold, textAlign: 'center' },
    before: { ...Typography.xs, textDecorationLine: 'line-through', color: theme.TextSecondary },
    offer: { alignItems: 'center', justifyContent: 'center', padding: 8 },
    pill: {
      ...Typography.s,
      ...Typography.bold,
      paddingVertical: 4,
      paddingHorizontal: 12,
      borderRadius: 12,
      overflow: 'hidden',
      textAlign: 'center',
      color: theme.TextInverted,
      backgroundColor: theme.Primary,
    },
  });
