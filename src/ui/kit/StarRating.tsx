/*
 * Keeps the chosen rating in its own state and draws the row of stars from it. A press on a star
 * stores its number, which fills that star and those before it, and hands the same number to the
 * caller. The caller can't set or clear the rating from outside.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';
import { Icon } from './Icon';
import { Touchable, touchableBackground } from './Touchable';

const STARS = [1, 2, 3, 4, 5];

interface StarRatingProps {
  onPress: (rating: number) => void;
  fillColor?: string;
}

/** Five stars, of which the user fills as many as something is worth. */
export function StarRating({ onPress, fillColor }: StarRatingProps) {
  const { theme } = useTheme();
  // 0 lies below the first star, so nothing is filled or checked until a press. At 3, stars 1 to 3
  // are filled, but just the third counts as checked.
  const [rating, setRating] = useState(0);
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {STARS.map((star) => (
        <Touchable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={getLabel('STARS', star)}
          aria-checked={star === rating}
          ripple={touchableBackground(theme.TextSecondary, true)}
          onPress={() => {
            setRating(star);
            onPress(star);
          }}
          style={styles.star}
        >
          <Icon
            name={star <= rating ? 'filledstar' : 'blankstar'}
            size={30}
            color={star <= rating ? (fillColor ?? theme.Primary) : theme.TextSecondary}
          />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  star: { width: 50, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
