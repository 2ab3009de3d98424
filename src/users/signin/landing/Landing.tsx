/*
 * Draws the first page as a plain view: it keeps no state of its own and reports presses through
 * `onLanguage` and `onStart`. The picture comes first among the children, so that the icon, the
 * languages and the button are drawn over it. Two flexible spaces hold the icon in the middle,
 * while the block with the texts is placed absolutely and takes no part in that division.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, getLang } from '../../../store/labels';
import { nameStyle } from '../../../ui/fonts/nameStyle';
import { Button } from '../../../ui/kit/Button';
import { Icon } from '../../../ui/kit/Icon';
import { Spinner } from '../../../ui/kit/Spinner';
import { Text } from '../../../ui/kit/Text';
import { Touchable } from '../../../ui/kit/Touchable';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { LandingPicture, TEXTS } from './LandingPicture';
import { LANGUAGES } from './languages';

/**
 * While `isWaiting` is set, a spinner takes the place of the button's title, and the accessibility
 * label keeps the button's name for screen readers.
 */
interface LandingProps {
  /** The way in is pressed, but not open yet. */
  isWaiting?: boolean;
  /**
   * Gets a key of `LANGUAGES` as text, such as '3', and is not called for the language that is
   * already in use.
   */
  onLanguage: (id: string) => void;
  onStart: () => void;
}

/** What a signed-out user sees first: the brand, the choice of a language, and the way in. */
export function Landing({ isWaiting = false, onLanguage, onStart }: LandingProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Decides which row is marked in this rendering. A press asks `getLang` again, so it is compared
  // with the language that holds at that moment.
  const current = getLang();
  return (
    <View style={styles.page}>
      <LandingPicture />
      <View style={styles.half} />
      <Icon name="tarvo-tm" size={60} color={theme.Primary} accessibilityLabel="Tarvo" />
      <View style={[styles.half, styles.kept]} />
      <View style={styles.bottom}>
        <Text style={styles.question}>{getLabel('SELECT_YOUR_LANG')}</Text>
        <View accessibilityRole="radiogroup" style={styles.strip}>
          {Object.entries(LANGUAGES).map(([id, title]) => (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={id === current}
              onPress={() => id !== getLang() && onLanguage(id)}
              style={styles.language}
            >
              <Text style={[styles.title, id === current ? styles.chosen : nameStyle]}>
                {title}
              </Text>
            </Touchable>
          ))}
        </View>
        <Button
          title={isWaiting ? '' : getLabel('LETS_START')}
          accessibilityLabel={getLabel('LETS_START')}
          onPress={onStart}
        >
          {isWaiting && <Spinner color={theme.TextInverted} />}
        </Button>
      </View>
    </View>
  );
}

/**
 * `kept` is 213 + 40 = 253 high at least. In a window of 500 with an icon of 60, equal halves
 * would be 220 each; the lower one takes 253 instead, which leaves 187 above and moves the icon
 * up.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, alignItems: 'center', backgroundColor: theme.Background },
    half: { flex: 1 },
    // In a low window the brand moves up, and leaves the texts free and the place above them.
    kept: { minHeight: TEXTS + 40 },
    bottom: { position: 'absolute', bottom: 65, left: 16, right: 16, gap: 16 },
    question: { ...Typography.m, textAlign: 'center', color: theme.ConstantWhite },
    strip: {
      flexDirection: 'row',
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      borderColor: theme.ConstantWhite,
    },
    language: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
    title: { ...Typography.m, color: theme.ConstantWhite },
    chosen: { ...Typography.bold, color: theme.Primary },
  });
