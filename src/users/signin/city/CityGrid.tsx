/*
 * Shows cities as picture tiles that wrap into rows and hands the pressed city to onChoose. The
 * rows use space-around, which would spread a short last row out of line, so fillersFor counts
 * from the window's width how many empty tiles complete it. That count fits as long as the grid
 * spans the whole window.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text, Touchable } from '../../../ui/kit';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { TitledCity } from '../rules';
import { fillersFor, TILE } from './grid';

interface CityGridProps {
  cities: readonly TitledCity[];
  onChoose: (city: TitledCity) => void;
}

/** The most important cities with their pictures. */
export function CityGrid({ cities, onChoose }: CityGridProps) {
  const { styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  // At a width of 360 and 102 per tile there are 3 columns, so 7 cities get 2 fillers and 6 get
  // none.
  const fillers = Array.from({ length: fillersFor(cities.length, width) }, (_, place) => place);
  return (
    <View style={styles.grid}>
      {cities.map((city) => (
        <Touchable key={city.idx} onPress={() => onChoose(city)} style={styles.tile}>
          <Image source={{ uri: city.img ?? undefined }} style={styles.picture} />
          <Text style={styles.name}>{city.title}</Text>
        </Touchable>
      ))}
      {fillers.map((place) => (
        <View key={place} style={styles.tile} />
      ))}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
    tile: { width: TILE.width, marginHorizontal: (TILE.space - TILE.width) / 2, marginBottom: 20 },
    picture: {
      width: TILE.width,
      height: TILE.height,
      borderRadius: Conventions.borderRadius,
      backgroundColor: theme.TextBackground,
    },
    name: { ...Typography.s, marginTop: 6, textAlign: 'center' },
  });
