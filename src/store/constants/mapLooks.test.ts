/*
 * Checks how the rows of each look are divided among its variants, and the shape that a row takes
 * as a rule. The texts are parsed again first, while the two plain looks are already arrays.
 */
import { expect, test } from 'vitest';
import {
  MAP_STYLE_DARK,
  MAP_STYLE_DARK_POI,
  MAP_STYLE_DEFAULT,
  MAP_STYLE_LIGHT,
  MAP_STYLE_LIGHT_POI,
  type MapStyleRule,
  mapStyleDark,
  mapStyleLight,
} from './mapLooks';

const rulesIn = (text: string): MapStyleRule[] => JSON.parse(text);

test('each look has its own part of the rules, in their order', () => {
  const texts = {
    MAP_STYLE_DARK,
    MAP_STYLE_DARK_POI,
    MAP_STYLE_LIGHT,
    MAP_STYLE_LIGHT_POI,
    MAP_STYLE_DEFAULT,
  };
  // A row moved to another variant changes these counts: of 34 dark rows six are only for `basic`,
  // which leaves 28 in `detailed`.
  const counts = Object.entries(texts).map(([name, text]) => [name, rulesIn(text).length]);
  expect(Object.fromEntries(counts)).toEqual({
    MAP_STYLE_DARK: 34,
    MAP_STYLE_DARK_POI: 28,
    MAP_STYLE_LIGHT: 34,
    MAP_STYLE_LIGHT_POI: 32,
    MAP_STYLE_DEFAULT: 4,
  });
  expect([mapStyleLight.length, mapStyleDark.length]).toEqual([30, 28]);
  expect(rulesIn(MAP_STYLE_DARK)[0]).toEqual({
    elementType: 'geometry',
    stylers: [{ color: '#242f3e' }],
  });
});

test('only the light look without points of interest hides the icons of roads', () => {
  const roadIcons = (rules: MapStyleRule[]) =>
    rules.find((rule) => rule.featureType === 'road' && rule.elementType === 'labels.icon');
  // One object per property, in the order in which the row names them.
  const shown = [{ saturation: -45 }, { lightness: 10 }];
  expect(roadIcons(rulesIn(MAP_STYLE_LIGHT))?.stylers).toEqual([...shown, { visibility: 'off' }]);
  expect(roadIcons(rulesIn(MAP_STYLE_LIGHT_POI))?.stylers).toEqual(shown);
  expect(roadIcons(mapStyleLight)?.stylers).toEqual(shown);
});
