/*
 * Lays a card over two buttons and slides it to the left to uncover them. The parent decides
 * whether the card is open; this code only animates towards that state, with the buttons fading
 * over the same time as the card moves.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Icon } from '../../ui/kit';
import { useTheme } from '../../ui/theme';
import { Fade } from './Fade';

/** Points by which an open card moves aside. */
const ASIDE = 64;
/**
 * Milliseconds, for the slide and the fade alike; with different times the buttons would show too
 * early or too late.
 */
const SLIDE = 200;

interface SafeParkingCardProps {
  name: string;
  isOpen: boolean;
  cardContent: ReactNode;
  onEditPress: () => void;
  onDeletePress: () => void;
}

/** A card that moves aside for what can be done with it. */
export function SafeParkingCard({
  name,
  isOpen,
  cardContent,
  onEditPress,
  onDeletePress,
}: SafeParkingCardProps) {
  const { theme } = useTheme();
  // Made once and kept for the life of the card. It begins at the place that fits the first state,
  // so a card that is mounted open does not slide in.
  const [way] = useState(() => new Animated.Value(isOpen ? -ASIDE : 0));
  useEffect(() => {
    const toValue = isOpen ? -ASIDE : 0;
    // A change halfway starts from where the card is at that moment. The native driver can move it
    // because only a transform is animated, not the layout.
    Animated.timing(way, { toValue, duration: SLIDE, useNativeDriver: true }).start();
  }, [way, isOpen]);
  return (
    <View role="group" aria-label={name} style={styles.row}>
      <Fade isShown={isOpen} duration={SLIDE} style={styles.buttons}>
        <Icon
          name="edit-ic"
          size={20}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('EDIT_BUTTON')}
          onPress={onEditPress}
        />
        <Icon
          name="trash"
          size={20}
          color={theme.Error}
          accessibilityLabel={getLabel('DELETE_HEADER')}
          onPress={onDeletePress}
        />
      </Fade>
      <Animated.View style={{ transform: [{ translateX: way }] }}>{cardContent}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // An open card goes as far as the edge of the page.
  row: { overflow: 'hidden', marginHorizontal: -16, paddingHorizontal: 16 },
  buttons: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 16,
    width: ASIDE,
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
