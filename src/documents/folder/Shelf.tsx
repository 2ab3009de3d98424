import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import type { GlyphName } from '../../store/constants';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Card } from './Card';

/** What a card of a shelf stands for. */
export interface ShelfCard {
  type: number;
  title: string;
  /** The stored document. */
  idx?: number;
  img?: string;
  /** In place of a picture. */
  icon?: GlyphName;
  /** The number of bills. */
  count?: number;
}

type Background = ComponentType<{ isDarkTheme?: boolean; style?: object }>;

interface ShelfProps {
  title: string;
  description: string;
  cards: readonly ShelfCard[];
  handleCard: (card: ShelfCard) => void;
  /** More cards than these are folded into the last one. */
  limit?: number;
  extraLabel?: string;
  handleExtra?: () => void;
  /** What the plus button does, and what it says. */
  handleAdd?: () => void;
  addLabel?: string;
  BackgroundTop: Background;
  BackgroundBottom: Background;
  /** The shelf itself leads somewhere: a tap beside the cards goes there. */
  onPress?: () => void;
  /** Within a vehicle's profile. */
  profile?: boolean;
}

/** A titled panel with a row of cards. */
export function Shelf({
  title,
  description,
  cards,
  handleCard,
  limit = 3,
  extraLabel,
  handleExtra,
  handleAdd,
  addLabel,
  BackgroundTop,
  BackgroundBottom,
  onPress,
  profile = false,
}: ShelfProps) {
  const { theme, isDarkTheme, styles } = useTheme(makeStyles);
  const single = cards.length > limit ? cards.slice(0, limit - 1) : cards;
  const folded = cards.slice(single.length);
  return (
    <View style={[styles.shelf, !profile && styles.inset]}>
      <BackgroundTop isDarkTheme={isDarkTheme} style={styles.top} />
      <BackgroundBottom isDarkTheme={isDarkTheme} style={styles.bottom} />
      {onPress && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={title}
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.head}>
        <Text accessibilityRole="header" style={[styles.title, profile && styles.profileTitle]}>
          {title}
        </Text>
        {onPress && <Icon name="arrright" size={12} color={theme.TextSecondary} />}
      </View>
      <Text style={styles.description}>{description}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        style={styles.row}
      >
        {single.map((card) => (
          <Card
            key={`${card.type} ${card.idx}`}
            label={card.title}
            image={card.img}
            icon={card.icon}
            count={card.count}
            onPress={() => handleCard(card)}
            style={profile && { backgroundColor: theme.CardSenary }}
          />
        ))}
        {folded.length > 0 && (
          <Card label={extraLabel} image={folded.map(({ img }) => img)} onPress={handleExtra} />
        )}
      </ScrollView>
      {handleAdd && (
        <View style={styles.add}>
          <Icon
            name="plus"
            size={12}
            color={theme.TextInverted}
            accessibilityLabel={addLabel ?? getLabel('ADD_TEXT')}
            onPress={handleAdd}
          />
        </View>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    shelf: { overflow: 'hidden', paddingVertical: 16, backgroundColor: theme.CardSenary },
    inset: { marginHorizontal: 16, borderRadius: 12 },
    top: { position: 'absolute', top: 0, right: 0, pointerEvents: 'none' },
    bottom: { position: 'absolute', bottom: 0, right: 0, pointerEvents: 'none' },
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 8,
      paddingHorizontal: 16,
      pointerEvents: 'none',
    },
    title: { ...Typography.l, ...Typography.bold, flexShrink: 1, color: theme.TextPrimary },
    profileTitle: { ...Typography.medium, fontFamily: 'Exo2' },
    description: {
      ...Typography.s,
      width: '65%',
      marginTop: 4,
      marginLeft: 16,
      color: theme.TextSecondary,
      pointerEvents: 'none',
    },
    row: { marginTop: 8 },
    // Room for the badges on the cards.
    cards: { gap: 12, paddingTop: 8, paddingHorizontal: 16 },
    add: {
      position: 'absolute',
      top: 16,
      right: 16,
      alignItems: 'center',
      justifyContent: 'center',
      width: 28,
      height: 28,
      borderRadius: 14,
      backgroundColor: theme.Primary,
    },
  });
