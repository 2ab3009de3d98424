/*
 * Draws a card with a picture, a collage of several, or an icon with a text. Card chooses by the
 * type of image, and a single picture that fails to load is remembered as absent, which turns the
 * card back into the icon. Collage takes from hiddenIn how many images get no tile. The cancel
 * button and the badge lie outside the touchable body, so its clipping and its press don't reach
 * them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GlyphName } from '../../store/constants';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useAbsent } from '../records/useAbsent';

interface CardProps {
  /** The address of a picture, or several of which a few are shown. */
  image?: string | readonly (string | undefined)[];
  label?: string;
  onPress?: () => void;
  /** Takes the content of the card away. */
  onCancel?: () => void;
  cancelLabel?: string;
  /**
   * A count of 0 shows no badge, just as a missing one does; 99 is written out, and 100 becomes
   * 99+.
   */
  count?: number;
  size?: { width: number; height: number };
  /** Stands where there is no picture. */
  icon?: GlyphName;
  text?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/**
 * Two tiles with their gap take 53 + 6 + 53 = 112 of the 130, and a third would need 171, so a
 * collage wraps into two rows; these take 37 + 6 + 37 = 80 of the 110.
 */
const SIZE = { width: 130, height: 110 };

const TILES = 4;
const MOST = 99;

/** How many pictures of a collage have no tile of their own; the last tile says so. */
export const hiddenIn = (count: number): number => (count > TILES ? count - TILES + 1 : 0);

/**
 * Fills its parent and has to come after the pictures to lie over them.
 */
const Veil = () => (
  <LinearGradient colors={['#00000000', '#000000B3']} style={StyleSheet.absoluteFill} />
);

/**
 * An undefined address still takes a tile and counts as an image, so the places of the others
 * don't shift.
 */
function Collage({ images }: { images: readonly (string | undefined)[] }) {
  const { styles } = useTheme(makeStyles);
  // With 4 images nothing is hidden and each has a tile. With 5, hiddenIn gives 5 - 4 + 1 = 2, so
  // three are shown and the last tile reads +02.
  const hidden = hiddenIn(images.length);
  const shown = images.slice(0, hidden ? TILES - 1 : TILES);
  return (
    <View style={styles.collage}>
      {shown.map((uri, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tile is its place
        <View key={i} style={styles.tile}>
          {uri ? <Image source={{ uri }} style={StyleSheet.absoluteFill} /> : null}
        </View>
      ))}
      {hidden ? (
        <View style={[styles.tile, styles.rest]}>
          <Text style={styles.more}>+{String(hidden).padStart(2, '0')}</Text>
        </View>
      ) : null}
      <Veil />
    </View>
  );
}

/** A tile with a picture, several of them, or an invitation to add one. */
export function Card({
  image,
  label,
  onPress,
  onCancel,
  cancelLabel,
  count,
  size = SIZE,
  icon = 'new-file',
  text,
  style,
  accessibilityLabel = label ?? text,
}: CardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Holds the address that failed rather than a flag, so a card that is given another address
  // tries to load that one.
  const [absent, setAbsent] = useAbsent();
  const picture = typeof image === 'string' && image !== absent ? image : undefined;
  // An empty list is a collage as well: it shows no tiles, and no icon either.
  const isCollage = typeof image === 'object';
  return (
    <View style={[styles.whole, { width: size.width }]}>
      <Touchable
        accessibilityLabel={accessibilityLabel}
        onPress={onPress}
        ripple={picture || isCollage ? undefined : touchableBackground(theme.Secondary)}
        style={[styles.body, { height: size.height }, style]}
      >
        {picture ? (
          <>
            <Image
              source={{ uri: picture }}
              onError={() => setAbsent(picture)}
              style={StyleSheet.absoluteFill}
            />
            <Veil />
          </>
        ) : null}
        {isCollage && <Collage images={image} />}
        {!picture && !isCollage && (
          <>
            <Icon name={icon} size={28} color={theme.DisabledTertiary} />
            {text ? <Text style={styles.text}>{text}</Text> : null}
          </>
        )}
      </Touchable>
      {onCancel && (
        <View style={styles.cancel}>
          <Icon
            name="cancel"
            size={8}
            color="white"
            accessibilityLabel={cancelLabel}
            onPress={onCancel}
          />
        </View>
      )}
      {count ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{count > MOST ? `${MOST}+` : count}</Text>
        </View>
      ) : null}
      {label ? (
        <Text numberOfLines={2} style={styles.label}>
          {label}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The body clips its content to the rounded corners. The badge sits 8 outside that edge, so it is
 * placed in whole instead, and it lets presses through to the card.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    whole: { gap: 8 },
    body: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      padding: 8,
      overflow: 'hidden',
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: 8,
      borderColor: theme.BorderSenary,
      backgroundColor: theme.CardTertiary,
    },
    text: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    label: { ...Typography.s, textAlign: 'center' },
    collage: {
      ...StyleSheet.absoluteFill,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignContent: 'center',
      justifyContent: 'center',
      gap: 6,
    },
    tile: {
      width: 53,
      height: 37,
      overflow: 'hidden',
      borderRadius: 4,
      backgroundColor: theme.CardSenary,
    },
    rest: { alignItems: 'center', justifyContent: 'center' },
    more: { ...Typography.s, ...Typography.bold },
    badge: {
      position: 'absolute',
      top: -8,
      right: -8,
      alignItems: 'center',
      justifyContent: 'center',
      width: 25,
      height: 25,
      borderRadius: 13,
      backgroundColor: theme.Primary,
      pointerEvents: 'none',
    },
    count: { ...Typography.xs, ...Typography.bold, color: theme.TextInverted },
    cancel: {
      position: 'absolute',
      top: 6,
      right: 6,
      alignItems: 'center',
      justifyContent: 'center',
      width: 20,
      height: 20,
      borderRadius: 10,
      backgroundColor: '#000000B3',
    },
  });
