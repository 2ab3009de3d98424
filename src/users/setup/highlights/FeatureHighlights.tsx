import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Realm } from '../../../store';
import { FEATURE_HIGHLIGHT, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { DynamicLabel, GradientText, Icon, Text, TextButton, VelmarButton } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import {
  Palette,
  THEMES,
  ThemeContext,
  type ThemePalette,
  Typography,
  themeContextValue,
  useTheme,
} from '../../../ui/theme';
import { NightSky } from './NightSky';
import { Slides } from './Slides';

/** Whatever theme the user has chosen, these pages are dark. */
const DARK = themeContextValue(THEMES.AMBER);

const NEWS = [
  'NEWS_TRACKING',
  'NEWS_SWITCHING',
  'NEWS_PROFILE',
  'NEWS_GARAGE',
  'NEWS_RIDES',
] as const;

function Introduction({ onNext }: { onNext: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.bottom}>
      <DynamicLabel
        name="TARVO_NEW_LOOK"
        dynamicArr={[getLabel('LOOK_TEXT')]}
        style={styles.title}
        dynamicContentProps={{ style: { color: theme.Primary } }}
      />
      <Text style={styles.text}>{getLabel('ELEVATE_TEXT')}</Text>
      <VelmarButton onPress={onNext}>{getLabel('WHATS_NEW')}</VelmarButton>
    </View>
  );
}

interface NewsProps {
  onNext: () => void;
  onLater?: () => void;
}

function News({ onNext, onLater }: NewsProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.bottom, { paddingTop: top + 24 }]}>
      <View style={styles.heading}>
        <GradientText
          accessibilityRole="header"
          colors={[Palette.Harp, Palette.IronsideGrey]}
          end={{ x: 0, y: 1 }}
          style={styles.title}
        >
          {getLabel('WHATS_NEW')}
        </GradientText>
        <Icon name="filledstar" size={20} color={theme.Primary} />
      </View>
      {NEWS.map((key) => (
        <View key={key} style={styles.news}>
          <Icon name="filledstar" size={12} color={theme.Primary} style={styles.mark} />
          <Text style={[styles.text, styles.line]}>{getLabel(key)}</Text>
        </View>
      ))}
      <VelmarButton onPress={onNext}>{getLabel('EXPLORE_NOW_TEXT')}</VelmarButton>
      {onLater && <TextButton title={getLabel('VIEW_LATER_TEXT')} onPress={onLater} />}
    </ScrollView>
  );
}

/** What a new version brings: a greeting, a list, and a page for each large feature. */
export function FeatureHighlights() {
  const { revisit } = useParams<'FeatureHighlights'>();
  const { goBack, has, reset } = useNavigation();
  const { width } = useWindowDimensions();
  const { styles } = useTheme(makeStyles);
  const [view, setView] = useState<'introduction' | 'news' | 'slides'>('introduction');
  const finish = () => {
    if (!revisit) Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOWN_FEATURE_HIGHLIGHTS, true);
    if (!revisit && has('LoadVehicle')) reset('LoadVehicle');
    else goBack();
  };
  return (
    <ThemeContext value={DARK}>
      <View style={{ flex: 1, backgroundColor: DARK.theme.Background }}>
        <NightSky
          width={width}
          style={[StyleSheet.absoluteFill, view === 'news' && styles.behindText]}
        />
        {view === 'introduction' && <Introduction onNext={() => setView('news')} />}
        {view === 'news' && (
          <News
            // Without slides there is nothing more to show.
            onNext={() => (FEATURE_HIGHLIGHT.length ? setView('slides') : finish())}
            onLater={revisit ? undefined : finish}
          />
        )}
        {view === 'slides' && <Slides onEnd={finish} />}
      </View>
    </ThemeContext>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bottom: { flexGrow: 1, justifyContent: 'flex-end', gap: 20, padding: 24, paddingBottom: 48 },
    title: { ...Typography.bold, fontSize: 24, lineHeight: 32, textAlign: 'center' },
    text: { ...Typography.l, lineHeight: 24, textAlign: 'center', color: theme.TextSecondary },
    behindText: { opacity: 0.3 },
    heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    news: { flexDirection: 'row', gap: 12 },
    mark: { lineHeight: 24 },
    line: { flex: 1, textAlign: 'left' },
  });
