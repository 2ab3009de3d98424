import {
  featureFilter,
  type LineLayerSpecification,
  type SymbolLayerSpecification,
  validateStyleMin,
} from '@maplibre/maplibre-gl-style-spec';
import { expect, test } from 'vitest';
import { MAP_STYLE_CONFIGS, MAP_STYLES } from '../../../store/constants/mapStyles';
import { styleOf } from '../browser/style';
import { contrast } from './color';
import { ownColor } from './own';
import { paintOf, type Rule } from './rules';

const configs = Object.entries(MAP_STYLE_CONFIGS).flatMap(([level, looks]) =>
  Object.values(MAP_STYLES).map((look) => ({ name: `${look} ${level}`, config: looks[look] })),
);

/** What is drawn of a detailed look: names that it leaves out are there, but hidden. */
const drawn = (look: 'light' | 'dark') =>
  styleOf(MAP_STYLE_CONFIGS.DETAILED[look], []).layers.filter(
    ({ layout }) => layout?.visibility !== 'none',
  );

test.each(configs)('$name is a style that the library can draw', ({ config }) => {
  const style = styleOf({ ...config, traffic: true }, []);
  expect(validateStyleMin(style)).toEqual([]);
  expect(style.layers.length).toBeGreaterThan(3);
});

test('the looks hide and colour what their rules say', () => {
  const paint = (level: 'BASIC' | 'DETAILED', look: keyof typeof MAP_STYLE_CONFIGS.BASIC) =>
    paintOf(JSON.parse(MAP_STYLE_CONFIGS[level][look].style ?? ''), ownColor);
  const dark = paint('BASIC', 'dark');
  const simple = paint('BASIC', 'simple');
  expect({
    'hidden, and coloured only later': dark('transit.line', 'geometry.fill'),
    'shown where labels are wanted': paint('DETAILED', 'dark')('transit.line', 'geometry.fill'),
    'the special before the general': dark('road.highway', 'geometry.fill'),
    'hidden for all roads': simple('road.local', 'labels.icon'),
    'and shown again for some': simple('road.highway', 'labels.icon') !== undefined,
    'our own colour without a rule': paint('DETAILED', 'light')('water', 'geometry.fill'),
  }).toEqual({
    'hidden, and coloured only later': undefined,
    'shown where labels are wanted': '#2f3948',
    'the special before the general': '#536c91',
    'hidden for all roads': undefined,
    'and shown again for some': true,
    'our own colour without a rule': ownColor('water', 'geometry.fill'),
  });
});

test('names are read on their halos, unless a look names another colour', () => {
  const faint = configs.flatMap(({ config }) =>
    styleOf(config, []).layers.flatMap(({ paint = {} }) => {
      const { 'text-color': text, 'text-halo-color': halo } = paint as Record<string, string>;
      const isFaint = text && halo && contrast(text, halo) < 4.5;
      return isFaint && !config.style?.includes(text) ? [text] : [];
    }),
  );
  expect(faint).toEqual([]);
});

test('fuel has its room before the names of streets, and every car park shows up close', () => {
  const layers = drawn('light');
  const at = (id: string) => layers.findIndex((layer) => layer.id === id);
  for (const fuel of ['places: fuel', 'places: charging_station']) {
    expect(at(fuel)).toBeGreaterThan(at('highway names'));
    expect(at(fuel)).toBeLessThan(at('road numbers'));
  }
  const parking = layers[at('places: parking')] as SymbolLayerSpecification;
  const { filter } = featureFilter(parking.filter, 'parking.filter');
  const least = { type: 1, properties: { class: 'parking', rank: 500 } } as const;
  expect([15.9, 16].map((zoom) => filter({ zoom }, least))).toEqual([false, true]);
});

test('names of rivers are read on the ground of the dark look', () => {
  const { paint } = drawn('dark').find(
    ({ id }) => id === 'river names',
  ) as SymbolLayerSpecification;
  const { 'text-color': text, 'text-halo-color': halo } = paint as Record<string, string>;
  expect(contrast(text!, halo!)).toBeGreaterThanOrEqual(4.5);
});

test('a later rule changes only what it names, and shifts the colour that is there', () => {
  const rules: Rule[] = [
    { featureType: 'road', stylers: [{ color: '#804040' }] },
    {
      featureType: 'road',
      elementType: 'geometry',
      stylers: [{ lightness: 50 }, { saturation: -100 }],
    },
    { featureType: 'roadside', stylers: [{ visibility: 'off' }] },
  ];
  const paint = paintOf(rules, () => '#ffffff');
  expect(paint('road.local', 'geometry.fill')).toBe('hsla(0,0.0%,68.8%,1)');
  expect(paint('road.local', 'labels.text.fill')).toBe('#804040');
  expect(paint('water', 'geometry.fill')).toBe('#ffffff');
});

test('tunnels are solid, paler than open streets, and below them', () => {
  const { layers } = styleOf(MAP_STYLE_CONFIGS.DETAILED.dark, []);
  const ids = layers.map(({ id }) => id);
  const roads = ids.filter((id) => / (edge|surface)$/.test(id));
  const open = roads.findIndex((id) => !id.includes('tunnel'));
  expect(roads.findLastIndex((id) => id.includes('tunnel'))).toBe(open - 1);
  const colors = layers.flatMap((layer) =>
    layer.type === 'line' && layer.id.includes('tunnel') ? [layer.paint?.['line-color']] : [],
  );
  expect(colors.length).toBeGreaterThan(5);
  for (const color of colors) expect(color).toMatch(/^rgba\(\d+,\d+,\d+,1\.00\)$/);
});

test('on maps of large areas our own borders take the place of those in the disputed north', () => {
  const { layers } = styleOf(MAP_STYLE_CONFIGS.DETAILED.light, []);
  const ids = layers.map(({ id }) => id);
  const order = ['country borders', 'claimed area', 'claimed borders'].map((id) => ids.indexOf(id));
  expect(order).toEqual([...order].sort((a, b) => a - b));
  expect(order[0]).toBeGreaterThan(0);
  const borders = layers.find(({ id }) => id === 'country borders') as LineLayerSpecification;
  const { filter } = featureFilter(borders.filter, 'borders.filter');
  const line = { type: 2, properties: { admin_level: 2, disputed: 1, claimed_by: 'CN' } } as const;
  expect([4, 5].map((zoom) => filter({ zoom }, line))).toEqual([true, false]);
});
