/*
 * Draws one benefit as a tappable row: an icon, a title with an optional pill below it, and a
 * small mark at the top edge. Words, colours and file names come from the benefit, the rest of the
 * look from the theme. A tap reports the card's place in the list, not the benefit itself.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { InsuranceConstants } from '../api';

type Benefit = NonNullable<InsuranceConstants['benefits']>[number];

interface FeatureCardProps extends Benefit {
  /** Its place in the list. */
  i: number;
  /**
   * What the address of a picture begins with; as long as it is missing, neither the icon nor the
   * mark is drawn.
   */
  prefix?: string;
  onPress: (i: number) => void;
}

/** Something for the health that comes with the policy, in colours of its own. */
export function FeatureCard({ i, prefix, onPress, ...benefit }: FeatureCardProps) {
  const { title, action, icon, image, bg, fg } = benefit;
  const { styles } = useTheme(makeStyles);
  // Joins both with a slash, so `icons` and `a.png` give `icons/a.png`. Call it only once `prefix`
  // is known, as it does not check.
  const picture = (file: string) => ({ uri: `${prefix}/${file}` });
  // The box of the icon stays when there is no picture, so the titles of all cards begin at the
  // same distance from the edge.
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={() => onPress(i)}
      style={[styles.card, { backgroundColor: bg }]}
    >
      <View style={styles.icon}>
        {prefix && icon && (
          <Image source={picture(icon)} resizeMode="contain" style={styles.iconFile} />
        )}
      </View>
      <View style={styles.words}>
        <Text style={[styles.title, { color: fg }]}>{title}</Text>
        {action && (
          <View style={styles.pill}>
            <Text style={[styles.action, { color: fg }]}>{action}</Text>
          </View>
        )}
      </View>
      {prefix && image && (
        <View style={styles.tab}>
          <Image source={picture(image)} resizeMode="contain" style={styles.mark} />
        </View>
      )}
    </Touchable>
  );
}

/**
 * The mark is positioned absolutely and takes no room in the row, so the words have to leave it
 * free: 16 of the card's padding and 32 of their own make 48, just what the mark needs with its
 * offset of 16 and its width of 32.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 12 },
    icon: { width: 30 },
    iconFile: { width: 30, height: 40 },
    words: { flex: 1, gap: 8, paddingRight: 32 },
    title: { ...Typography.medium, fontFamily: 'Exo2', fontSize: 18, lineHeight: 22 },
    pill: {
      alignSelf: 'flex-start',
      minWidth: '62%',
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: 16,
      backgroundColor: theme.ConstantWhite,
    },
    action: { ...Typography.s, ...Typography.bold, textAlign: 'center' },
    tab: {
      position: 'absolute',
      top: 0,
      right: 16,
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomLeftRadius: 4,
      borderBottomRightRadius: 4,
      backgroundColor: theme.ConstantWhite,
    },
    mark: { width: 24, height: 24 },
  });
