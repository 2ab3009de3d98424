/*
 * Draws a card that can be pressed as a whole, with a title, an arrow, texts on the left and a
 * picture on the right. The texts come from a plain description, from a label with highlighted
 * values, or from both, and an optional closing line follows. Parts that are not given take no
 * room, so the caller decides by its props what kind of card it gets.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DynamicLabel, Icon, Text, Touchable } from '../../ui/kit';
import type { DynamicLabelProps } from '../../ui/kit/DynamicLabel';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface FeatureCardProps {
  title: string;
  /** A paragraph, or several points. */
  description?: string | readonly string[];
  /** In place of a description: a label with values, which stand out. */
  dynamicDesc?: DynamicLabelProps['name'];
  /**
   * Matters only together with `dynamicDesc`; without that label the values are not shown.
   */
  dynamicArr?: DynamicLabelProps['dynamicArr'];
  /** Follows below that. */
  dynamicSubDesc?: string;
  image: ReactNode;
  /**
   * Applied after the card's own style, so a background given here wins.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One of the ways that the user can choose. */
export function FeatureCard({
  title,
  description,
  dynamicDesc,
  dynamicArr = [],
  dynamicSubDesc,
  image,
  style,
  onPress,
}: FeatureCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // One paragraph becomes a list of one, so both forms share the loop below. Only that paragraph
  // equals `description` and stays without a bullet; `['a', 'b']` gives two bulleted lines. The
  // points are also the keys and must differ.
  const points = typeof description === 'string' ? [description] : description;
  return (
    <Touchable activeOpacity={0.8} onPress={onPress} style={[styles.card, style]}>
      <Icon name="arrright" size={14} color={theme.ConstantWhite} style={styles.arrow} />
      <Text style={styles.title}>{title}</Text>
      <View style={styles.content}>
        <View style={styles.texts}>
          {points?.map((point) => (
            <Text key={point} style={styles.text}>
              {point === description ? point : `•  ${point}`}
            </Text>
          ))}
          {dynamicDesc && (
            <DynamicLabel
              name={dynamicDesc}
              dynamicArr={dynamicArr}
              textStyle={styles.text}
              dynamicContentProps={{ style: [styles.text, Typography.bold] }}
            />
          )}
          {dynamicSubDesc && <Text style={styles.text}>{dynamicSubDesc}</Text>}
        </View>
        <View style={styles.image}>{image}</View>
      </View>
    </Touchable>
  );
}

/**
 * The title keeps clear of the arrow: it ends 20 + 24 = 44 from the card's right edge, while the
 * arrow reaches 16 + 14 = 30.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { gap: 8, padding: 20, borderRadius: 15, backgroundColor: theme.CardOctonary },
    arrow: { position: 'absolute', top: 16, right: 16 },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    texts: { flex: 2, gap: 8 },
    title: { ...Typography.bold, fontSize: 18, marginRight: 24, color: theme.ConstantWhite },
    text: { ...Typography.s, color: theme.ConstantWhite },
    image: { flex: 1, alignItems: 'center' },
  });
