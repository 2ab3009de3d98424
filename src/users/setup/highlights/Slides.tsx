import { useRef, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { FEATURE_HIGHLIGHT } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { GradientText, Icon, Text, VelmarButton } from '../../../ui/kit';
import { Palette, type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface Slide {
  primaryText: string;
  secondaryText: string;
  image: ImageSourcePropType;
}
const slides = FEATURE_HIGHLIGHT as readonly Slide[];
const last = slides.length - 1;

/** One page for each large feature, to swipe or to step through. */
export function Slides({ onEnd }: { onEnd: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  const { width, height } = useWindowDimensions();
  const pages = useRef<ScrollView>(null);
  const [active, setActive] = useState(0);
  const show = (page: number) => pages.current?.scrollTo({ x: page * width });
  const next = () => (active >= last ? onEnd() : show(active + 1));
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActive(Math.min(last, Math.max(0, Math.round(nativeEvent.contentOffset.x / width))));

  return (
    <View style={styles.full}>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        onScroll={follow}
        scrollEventThrottle={50}
      >
        {slides.map(({ primaryText, secondaryText, image }, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide is its place in the row
          <View key={page} style={{ width, height }}>
            <Image source={image} resizeMode="cover" style={StyleSheet.absoluteFill} />
            <View style={styles.words}>
              <GradientText
                colors={[Palette.Harp, Palette.IronsideGrey]}
                end={{ x: 0, y: 1 }}
                style={styles.title}
              >
                {primaryText}
              </GradientText>
              <Text style={styles.text}>{secondaryText}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <View style={styles.dots}>
          {slides.map((_slide, page) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place in the row
            <View key={page} style={[styles.dot, page === active && styles.activeDot]} />
          ))}
        </View>
        {slides.length > 0 && active === last ? (
          <VelmarButton onPress={next}>{getLabel('CONTINUE')}</VelmarButton>
        ) : (
          <View style={styles.arrows}>
            <View>
              {active > 0 && (
                <Icon
                  name="arrleft"
                  size={20}
                  color={theme.TextPrimary}
                  accessibilityLabel={getLabel('BACK_TEXT')}
                  onPress={() => show(active - 1)}
                />
              )}
            </View>
            <Icon
              name="arrright"
              size={20}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('CONTINUE')}
              onPress={next}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    full: { flex: 1 },
    words: { position: 'absolute', bottom: '20%', left: 24, right: 24, gap: 8 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.l, textAlign: 'center', color: theme.TextSecondary },
    footer: { position: 'absolute', bottom: 48, left: 24, right: 24, gap: 24 },
    dots: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
    dot: { width: 8, height: 8, borderRadius: 4, borderWidth: 1, borderColor: theme.TextSecondary },
    activeDot: { backgroundColor: theme.TextSecondary },
    arrows: { flexDirection: 'row', justifyContent: 'space-between' },
  });
