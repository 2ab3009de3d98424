/*
 * Shows a full page that presents safe parking and has two ways out: the cross goes back, and the
 * button logs the tap and then moves on to the feature's page. The circles and the large icon take
 * their size from the window's height, so they scale with the screen, while the texts keep fixed
 * sizes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { GradientText, Icon, Text, VelmarButton } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** Large circles that overlap behind the top of the page, in parts of the space above the text. */
const CIRCLES = [
  { left: -0.55, top: -0.25 },
  { left: 0.15, top: -0.4 },
  { left: -0.15, top: -0.05 },
] as const;

/** Introduces safe parking, and leads there. */
export function WhatsNew() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack, replace } = useNavigation();
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The diameter of each circle, and also the unit for its place in `CIRCLES`. At a window height
  // of 800 it is 440, so the first circle starts 242 to the left of the page and 110 above it, and
  // the large icon has a size of 132.
  const size = height * 0.55;
  const explore = () => {
    CL.logCustom(CL.analyticsEvents.button_click.intro_safeParking);
    // Takes the place of this page instead of opening on top of it, so that going back from there
    // does not lead to the introduction again.
    replace('SafeParking');
  };
  // The circles come first so that what follows is drawn over them. `place.left` serves as the
  // key, so its values must stay different from each other.
  return (
    <LinearGradient colors={[theme.WindowGradient1, theme.WindowGradient2]} style={styles.page}>
      {CIRCLES.map((place) => (
        <View
          key={place.left}
          style={[
            styles.circle,
            { left: place.left * size, top: place.top * size },
            { width: size, height: size, borderRadius: size / 2 },
          ]}
        />
      ))}
      <View style={[styles.head, { marginTop: top + 16 }]}>
        <Text style={styles.ribbon}>{getLabel('NEW_UPDATE')}</Text>
        <Icon
          name="cancel-1"
          size={18}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={goBack}
        />
      </View>
      <View style={styles.picture}>
        <Icon name="safe-park" size={size * 0.3} color={theme.Primary} />
      </View>
      <Text style={styles.introducing}>{getLabel('INTRODUCING')}</Text>
      <GradientText
        accessibilityRole="header"
        colors={[theme.VelmarPrimary1, theme.VelmarPrimary2]}
        style={styles.title}
      >
        {getLabel('SAFE_PARKING')}
      </GradientText>
      <VelmarButton
        onPress={explore}
        containerStyle={{ marginTop: 48, marginBottom: bottom + 32 }}
        buttonStyle={{ paddingVertical: 8 }}
      >
        {getLabel('EXPLORE_X', getLabel('SAFE_PARKING'))}
      </VelmarButton>
    </LinearGradient>
  );
}

/**
 * `overflow` on the page cuts off the circles where they reach past its edges. The ribbon's margin
 * of -16 undoes the page's padding, so its ground starts at the screen's edge, and its own padding
 * of 16 brings the words back in line. `picture` takes the height left over and so pushes the
 * texts and the button down.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, overflow: 'hidden', paddingHorizontal: 16 },
    circle: { position: 'absolute', backgroundColor: theme.Tertiary, opacity: 0.35 },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    ribbon: {
      ...Typography.m,
      ...Typography.bold,
      marginLeft: -16,
      paddingVertical: 6,
      paddingHorizontal: 16,
      borderTopRightRadius: 16,
      borderBottomRightRadius: 16,
      overflow: 'hidden',
      color: theme.TextInverted,
      backgroundColor: theme.Primary,
    },
    picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    introducing: { fontSize: 20, textAlign: 'center', color: theme.TextSecondary },
    title: { ...Typography.bold, fontSize: 34, lineHeight: 44, textAlign: 'center' },
  });
