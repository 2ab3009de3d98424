/*
 * Draws a strip of review cards that scrolls sideways, or nothing at all when there are no
 * reviews. The list comes checked from readReviews by way of useResource, so it is read anew after
 * a fetch. Each entry becomes a ReviewCard, which spreads the review into Rating for the badge and
 * the stars. A card is made of nested gradients: the outer one from Border shows as a thin rim,
 * the inner one is the card's own ground.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { getLabel } from '../../../store';
import { RATING_PLATFORMS } from '../../../store/constants';
import { Icon, Text } from '../../../ui/kit';
import { AppStoreIcon, PlayStoreIcon } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { useResource } from '../useResource';
import { type Review, readReviews } from './resources';

/**
 * Looked up by the number that comes with a review. A number without an entry gives undefined, and
 * Rating then draws its stars without a badge.
 */
const BADGES: Readonly<Record<number, typeof PlayStoreIcon>> = {
  [RATING_PLATFORMS.PLAYSTORE]: PlayStoreIcon,
  [RATING_PLATFORMS.APPSTORE]: AppStoreIcon,
};

/**
 * The upper bound for the stars drawn and for the number that is read out.
 */
const MOST_STARS = 5;

/** A gradient that is seen only around what lies on it. */
function Border({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  // The rim is as wide as the padding in the style that is passed in; with no padding the children
  // would cover the gradient. Its first colour returns at the end, so opposite corners look alike.
  const { theme } = useTheme();
  return (
    <LinearGradient
      colors={[theme.DemoBorderStart, theme.DemoBorderEnd, theme.DemoBorderStart]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={style}
    >
      {children}
    </LinearGradient>
  );
}

/**
 * Gets a whole review but reads two fields of it. A missing rating counts as 0 and draws no stars.
 */
function Rating({ rating = 0, ratingPlatform = 0 }: Review) {
  const { theme, styles } = useTheme(makeStyles);
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for a
  // variable.
  const Badge = BADGES[ratingPlatform];
  // Rounded, then held between 0 and 5: 4.5 gives 5, 4.4 gives 4, 7 gives 5 and -1 gives 0. The
  // label and the icons share this number, so what is heard matches what is seen.
  const stars = Math.min(MOST_STARS, Math.max(0, Math.round(rating)));
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={getLabel('STARS', stars)}
      style={styles.rating}
    >
      {Badge && <Badge color={theme.TextPrimary} />}
      {Array.from({ length: stars }, (_, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: one star is like the other
        <Icon key={i} name="filledstar" size={12} color={theme.ReviewStar} />
      ))}
    </View>
  );
}

/**
 * Sizes follow the window and change when it turns: at a width of 400 the card is 300 wide, which
 * lets the next one peep in, and the picture is 60 across with a radius of 30, a circle.
 */
function ReviewCard({ review }: { review: Review }) {
  const { theme, styles } = useTheme(makeStyles);
  const { width: window } = useWindowDimensions();
  const { img, name, userAge, comment } = review;
  const picture = 0.15 * window;
  return (
    <Border style={[styles.border, { width: 0.75 * window }]}>
      <LinearGradient
        colors={[theme.DemoReviewStart, theme.DemoReviewEnd]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <View style={styles.person}>
          <Border style={styles.ring}>
            <Image
              source={{ uri: img }}
              style={{ width: picture, height: picture, borderRadius: picture / 2 }}
            />
          </Border>
          <View style={styles.texts}>
            <Text style={styles.name}>{name}</Text>
            {!!userAge && <Text style={styles.note}>{getLabel('DEMO_REVIEW_YEARS', userAge)}</Text>}
            <Rating {...review} />
          </View>
        </View>
        <Text style={styles.comment}>{comment}</Text>
      </LinearGradient>
    </Border>
  );
}

/** What people say who have a tracker. */
export function Reviews() {
  const reviews = useResource(readReviews);
  // Leaves before the heading, so that no title stands over an empty strip. The hook has to stay
  // above this line, as React needs the same hooks on each render.
  if (!reviews.length) return null;
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('HAPPY_TARVO_USERS')}
      </Text>
      <ScrollView
        horizontal
        // Nothing in it can be pressed, and so have the focus that keys scroll by.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {reviews.map((review, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids, and stay in their places
          <ReviewCard key={place} review={review} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * These need no colour of the theme, so they are made once for the module.
 */
const styles = StyleSheet.create({
  block: { gap: 16 },
  heading: { ...Typography.l, ...Typography.bold, paddingHorizontal: 16 },
  strip: { gap: 12, paddingHorizontal: 16 },
});

/**
 * The card's radius of 7 is the border's 8 less its padding of 1, which keeps the rim even around
 * the corners. flexGrow lets a card with a short comment fill its border when a longer neighbour
 * stretches the row; otherwise the rim's gradient would show below it.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    border: { padding: 1, borderRadius: 8 },
    card: { flexGrow: 1, gap: 16, padding: 16, borderRadius: 7 },
    person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    ring: { padding: 2, borderRadius: 100 },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.l, ...Typography.bold },
    note: { ...Typography.s, color: theme.TextSecondary },
    rating: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
    comment: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
  });
