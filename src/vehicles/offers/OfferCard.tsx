/*
 * Draws a card that can be tapped, with a picture on the left and a title and text beside it, on a
 * ground that runs from one colour to another. The caller supplies the picture, the words and the
 * action, and may supply the colours.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TouchableScale } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface OfferCardProps {
  picture: ReactNode;
  title: string;
  text: string;
  /** From left to right, with a colour for what is written on them; a quiet ground by default. */
  look?: { ground: readonly [string, string]; ink: string };
  onPress: () => void;
}

/** Offers something for a vehicle. */
export function OfferCard({ picture, title, text, look, onPress }: OfferCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Without a `look` both ends of the gradient have the same colour, which gives a plain ground,
  // and the missing ink leaves the title and text in the colours of their own styles.
  const { ground, ink } = look ?? {
    ground: [theme.WarningCard, theme.WarningCard],
    ink: undefined,
  };
  return (
    <TouchableScale
      activeScale={0.98}
      rippleBackground="rgba(0, 0, 0, 0.15)"
      onPress={onPress}
      style={styles.card}
    >
      <LinearGradient
        colors={ground as readonly [string, string]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.content}
      >
        {picture}
        <View style={styles.texts}>
          <Text style={[styles.title, ink !== undefined && { color: ink }]}>{title}</Text>
          <Text style={[Typography.m, ink !== undefined && { color: ink }]}>{text}</Text>
        </View>
      </LinearGradient>
    </TouchableScale>
  );
}

/**
 * `overflow` cuts the gradient to the card's round corners. `texts` takes the width left beside
 * the picture, so that long texts wrap inside the card.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { borderRadius: 12, overflow: 'hidden' },
    content: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
    texts: { flex: 1, gap: 4 },
    title: { ...Typography.l, ...Typography.bold, color: theme.WarningPrimary },
  });
