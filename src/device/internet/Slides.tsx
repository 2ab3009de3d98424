/*
 * Lays out pairs of picture and caption as the pages of a carousel, each page as wide as the
 * window less a margin.
 */
import type { ComponentType } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { getLabel, type LabelKey } from '../../store/labels';
import { Text } from '../../ui/kit';
import { Carousel } from '../../ui/pager';
import type { CanvasProps } from '../../ui/pictures/picture';
import { useTheme } from '../../ui/theme';
import { makeStyles, usePictureSize } from './styles';

interface SlidesProps {
  /**
   * The label is also the React key of its slide, so no two slides of one list may share it.
   */
  slides: readonly (readonly [ComponentType<CanvasProps & { theme?: string }>, LabelKey])[];
}

/** Where to go in the settings of an iPhone, page by page. */
export function Slides({ slides }: SlidesProps) {
  const { themeName, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const size = usePictureSize();
  // Has to match the width given to the carousel, or slides and pages would drift apart: a window
  // of 390 gives 366 for both.
  const slide = [styles.slide, { width: width - 24 }];
  return (
    <View style={styles.wide}>
      <Carousel
        width={width - 24}
        screens={slides.map(([Picture, label]) => (
          <View key={label} style={slide}>
            <Picture {...size} theme={themeName} />
            <Text style={styles.text}>{getLabel(label)}</Text>
          </View>
        ))}
      />
    </View>
  );
}
