/**
 * The looks of the map as rules in the Google Maps styling format. A later rule changes only what it
 * names, so their order counts.
 */
interface Stylers {
  color?: string;
  hue?: string;
  /**
   * A relative change to the colour that is already there, as is `lightness`; negative values make
   * it greyer or darker.
   */
  saturation?: number;
  lightness?: number;
  /**
   * A feature once hidden stays hidden under later rules that set only its colour; it takes an
   * `on` to bring it back.
   */
  visibility?: 'on' | 'off' | 'simplified';
}

export interface MapStyleRule {
  /** Absent means every feature. */
  featureType?: string;
  /** Absent means every element. */
  elementType?: string;
  /**
   * One property per entry: `rulesOf` turns a row's `{ color, visibility }` into two entries in
   * the same order.
   */
  stylers: Stylers[];
}

/** Points of interest are hidden in `basic` and shown in the others, in `plain` all of them. */
type Variant = 'basic' | 'detailed' | 'plain';

/** One rule, and the variants of a look that it belongs to when it is not in all of them. */
type Row = readonly [
  feature: string,
  element: string,
  stylers: Stylers,
  variants?: readonly Variant[],
];

/**
 * The general row must stand before the special one: `road` gets `#38414e` for its whole geometry,
 * and the next row then repaints only the fill with `#45566b`. Swapped, the first colour would
 * cover both. The six rows marked `basic` only hide things, so `detailed` is the same look without
 * them, 28 rows instead of 34.
 */
const DARK: readonly Row[] = [
  ['', 'geometry', { color: '#242f3e' }],
  ['', 'labels.text.fill', { color: '#abbec4', visibility: 'on' }],
  ['', 'labels.text.stroke', { color: '#242f3e' }],
  ['administrative.country', 'geometry.stroke', { color: '#9cb4ce', visibility: 'on' }],
  ['administrative.land_parcel', 'labels', { visibility: 'off' }, ['basic']],
  ['administrative.locality', 'labels.text.fill', { color: '#a7abb8' }],
  ['landscape.man_made', 'geometry.fill', { color: '#1a2636' }],
  ['landscape.man_made', 'geometry.stroke', { color: '#1a2636', visibility: 'simplified' }],
  ['landscape.man_made.building', 'geometry.fill', { color: '#253351' }],
  ['landscape.natural', 'geometry.fill', { color: '#062b37' }],
  ['landscape.natural.terrain', 'geometry.fill', { color: '#224362', visibility: 'on' }],
  ['poi', 'labels.text', { visibility: 'off' }, ['basic']],
  ['poi.attraction', 'labels.text.fill', { color: '#4e8a8d' }],
  ['poi.business', '', { visibility: 'off' }, ['basic']],
  ['poi.business', 'labels.text.fill', { color: '#7ba1d3' }],
  ['poi.government', 'labels.text.fill', { color: '#69737a' }],
  ['poi.medical', 'labels.text.fill', { color: '#a65a65' }],
  ['poi.park', 'geometry', { color: '#144043' }],
  ['poi.place_of_worship', 'labels.text.fill', { color: '#79838c' }],
  ['poi.school', 'labels.text.fill', { color: '#79838c' }],
  ['road', 'geometry', { color: '#38414e' }],
  ['road', 'geometry.fill', { color: '#45566b' }],
  ['road', 'geometry.stroke', { color: '#ff3939', visibility: 'off' }],
  ['road', 'labels.icon', { visibility: 'off' }, ['basic']],
  ['road', 'labels.text.fill', { color: '#d7d9e0' }],
  ['road.highway', 'geometry', { color: '#536c91' }],
  ['road.highway', 'geometry.stroke', { color: '#1f2835' }],
  ['road.highway', 'labels.text.fill', { color: '#f3d19c' }],
  ['road.local', 'labels', { visibility: 'off' }, ['basic']],
  ['transit', '', { visibility: 'off' }, ['basic']],
  ['transit', 'geometry', { color: '#2f3948' }],
  ['water', 'geometry', { color: '#07080c' }],
  ['water', 'labels.text.fill', { color: '#536792' }],
  ['water', 'labels.text.stroke', { hue: '#ff0000', visibility: 'off' }],
];

/**
 * The two rows for the icons of `road` exclude each other by variant, so each variant gets exactly
 * one; a new variant would need a place in one of them. The later `road.highway` row turns icons
 * on again, so highways keep theirs even in `basic`. Two rows also hide labels or businesses in
 * `detailed`, which leaves 34 rows for `basic`, 32 for `detailed` and 30 for `plain`.
 */
const LIGHT: readonly Row[] = [
  ['administrative', 'geometry.fill', { color: '#7492A8' }],
  ['administrative', 'geometry.stroke', { color: '#CFD4D5' }],
  ['administrative', 'labels.text.fill', { color: '#7492A8' }],
  ['administrative.neighborhood', 'labels.text.fill', { lightness: 25 }],
  ['landscape.man_made', 'geometry.fill', { color: '#DDE2E3' }],
  ['landscape.man_made', 'geometry.stroke', { color: '#CFD4D5' }],
  ['landscape.natural', 'geometry.fill', { color: '#DDE2E3' }],
  ['landscape.natural', 'labels.text.fill', { color: '#7492A8' }],
  ['landscape.natural.terrain', '', { visibility: 'off' }],
  ['poi', 'geometry.fill', { color: '#DDE2E3' }],
  ['poi', 'labels.icon', { color: '#8DB0CE', saturation: -45 }],
  ['poi', 'labels.text', { visibility: 'off' }, ['basic']],
  ['poi', 'labels.text.fill', { color: '#588CA4' }],
  ['poi.business', '', { visibility: 'off' }, ['basic', 'detailed']],
  ['poi.park', 'geometry.fill', { color: '#BDCFB0' }],
  ['poi.park', 'geometry.stroke', { color: '#BAE6A1' }],
  ['poi.park', 'labels.text', { visibility: 'off' }, ['basic', 'detailed']],
  ['poi.sports_complex', 'geometry.fill', { color: '#C6E8B3' }],
  ['poi.sports_complex', 'geometry.stroke', { color: '#BAE6A1' }],
  ['road', 'labels.icon', { saturation: -45, lightness: 10, visibility: 'off' }, ['basic']],
  ['road', 'labels.icon', { saturation: -45, lightness: 10 }, ['detailed', 'plain']],
  ['road', 'labels.text.fill', { color: '#41626B' }],
  ['road.arterial', 'geometry.fill', { color: '#FFFFFF' }],
  ['road.highway', 'geometry.fill', { color: '#C1D1D6' }],
  ['road.highway', 'geometry.stroke', { color: '#A6B5BB' }],
  ['road.highway', 'labels.icon', { visibility: 'on' }],
  ['road.highway.controlled_access', 'geometry.fill', { color: '#9FB6BD' }],
  ['road.local', 'geometry.fill', { color: '#FFFFFF' }],
  ['transit', '', { visibility: 'off' }, ['basic']],
  ['transit', 'labels.icon', { saturation: -70 }],
  ['transit.line', 'geometry.fill', { color: '#B4CBD4' }],
  ['transit.line', 'labels.text.fill', { color: '#588CA4' }],
  ['transit.station', 'labels.text.fill', { color: '#008CB5' }],
  ['transit.station.airport', 'geometry.fill', { saturation: -100, lightness: -5 }],
  ['water', 'geometry.fill', { color: '#A6CBE3' }],
];

/** The look of the maps' provider, with points of interest hidden. */
const DEFAULT: readonly Row[] = [
  ['poi', 'labels.text', { visibility: 'off' }],
  ['poi.business', '', { visibility: 'off' }],
  ['road', 'labels.icon', { visibility: 'off' }],
  ['transit', '', { visibility: 'off' }],
];

/**
 * A second dark look with colours of its own, used only for `mapStyleDark`; a change to `DARK`
 * does not reach it. No row names variants, so all 28 belong to each of them. The fill of
 * `landscape` is switched on first and that of `landscape.man_made` off after it, which leaves
 * buildings as outlines; in the other order the general row would show the fill again. The labels
 * of highways stay hidden although the next row colours them.
 */
const NIGHT: readonly Row[] = [
  ['', 'labels.text.fill', { color: '#c9d3de' }],
  ['', 'labels.text.stroke', { color: '#242f3e' }],
  ['administrative.country', 'geometry.stroke', { color: '#5b6a80' }],
  ['administrative.locality', 'labels.text.fill', { color: '#7289a7' }],
  ['landscape', 'geometry.fill', { visibility: 'on' }],
  ['landscape', 'geometry.stroke', { color: '#505c6d' }],
  ['landscape.man_made', 'geometry.fill', { visibility: 'off' }],
  ['landscape.man_made', 'geometry.stroke', { color: '#3b4c63', visibility: 'on' }],
  ['landscape.natural', 'geometry.fill', { color: '#242f3e', visibility: 'on' }],
  ['poi', 'geometry.fill', { color: '#303b4b', visibility: 'off' }],
  ['poi', 'geometry.stroke', { color: '#505c6d' }],
  ['poi', 'labels.icon', { color: '#60779f', saturation: -5, lightness: -30, visibility: 'on' }],
  ['poi', 'labels.text.fill', { color: '#7289a7' }],
  ['poi.park', 'geometry', { color: '#263c3f' }],
  ['poi.park', 'labels.text', { visibility: 'off' }],
  ['poi.park', 'labels.text.fill', { color: '#6b9a76' }],
  ['road', 'geometry', { color: '#364353' }],
  ['road', 'geometry.stroke', { color: '#212a37' }],
  ['road', 'labels.text.fill', { color: '#9ca5b3' }],
  ['road.highway', 'geometry', { color: '#465367' }],
  ['road.highway', 'geometry.stroke', { color: '#1f2835' }],
  ['road.highway', 'labels', { visibility: 'off' }],
  ['road.highway', 'labels.text.fill', { color: '#f3d19c' }],
  ['transit', 'geometry', { color: '#2f3948' }],
  ['transit.station', 'labels.text.fill', { color: '#d59563' }],
  ['water', 'geometry', { color: '#17263c' }],
  ['water', 'labels.text.fill', { color: '#515c6d' }],
  ['water', 'labels.text.stroke', { color: '#17263c' }],
];

/**
 * Keeps the rows of one variant in their order and gives them the shape that the map expects. For
 * a row without `variants` the optional call yields undefined, which `??` turns into true; a false
 * from `includes` stays false, so `||` would not do here. An empty feature or element spreads as
 * an empty string, which adds no property, and so the rule covers everything: `['', 'geometry', {
 * color: '#242f3e' }]` becomes `{ elementType: 'geometry', stylers: [{ color: '#242f3e' }] }`.
 */
const rulesOf = (look: readonly Row[], variant: Variant): MapStyleRule[] =>
  look
    .filter(([, , , variants]) => variants?.includes(variant) ?? true)
    .map(([featureType, elementType, stylers]) => ({
      ...(featureType && { featureType }),
      ...(elementType && { elementType }),
      stylers: Object.entries(stylers).map(([name, value]) => ({ [name]: value })),
    }));

/**
 * The looks in `MAP_STYLE_CONFIGS` are passed on as JSON text, so each is written once, when the
 * module loads.
 */
const textOf = (look: readonly Row[], variant: Variant) => JSON.stringify(rulesOf(look, variant));

export const MAP_STYLE_DARK = textOf(DARK, 'basic');
export const MAP_STYLE_DARK_POI = textOf(DARK, 'detailed');
/**
 * `MAP_STYLE_CONFIGS` uses this text for the look `simple`; its look `light` takes
 * `MAP_STYLE_DEFAULT`.
 */
export const MAP_STYLE_LIGHT = textOf(LIGHT, 'basic');
export const MAP_STYLE_LIGHT_POI = textOf(LIGHT, 'detailed');
export const MAP_STYLE_DEFAULT = textOf(DEFAULT, 'basic');
/**
 * An empty list of rules leaves the provider's look as it is. It is written out because the rows
 * of `DEFAULT` name no variants, so `textOf` would return the four hiding rows for `detailed` too.
 */
export const MAP_STYLE_DEFAULT_POI = '[]';

/**
 * An array of rules, not JSON text, and one that all importers share, so a change made to it in
 * place would reach each of them.
 */
export const mapStyleLight = rulesOf(LIGHT, 'plain');
export const mapStyleDark = rulesOf(NIGHT, 'plain');
