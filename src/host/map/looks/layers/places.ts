/** The names of what stands in a town, and of the towns themselves. */
import type { FilterSpecification } from 'maplibre-gl';
import type { Paint } from '../rules';
import { KINDS, signName } from '../signs';
import { anyOf, BOLD, byZoom, type Maybe, NAME, SEMI_BOLD, STREETS, textPaint } from './shared';

/**
 * The limit once every place may show; it has to stay above any rank in the tiles.
 */
const ALL = 10_000;

/** How many of the places each zoom shows: the least important come last. */
const RANKS = [
  [13.5, 4],
  [14.5, 9],
  [15.5, 16],
  [16.5, 60],
] as const;

/**
 * Builds the test "rank at most the limit of this zoom". By default the limit is 2 below zoom
 * 13.5, then 4, 9, 16 and 60, and ALL from 17. A place without a rank counts as 30, so it fails at
 * 16 and passes at 60, from zoom 16.5. With allFrom at 14.5 only the step at 13.5 is kept: a step
 * expression needs rising zooms, so entries at or above allFrom must go.
 */
const upTo = (allFrom = 17): FilterSpecification => [
  '<=',
  ['coalesce', ['get', 'rank'], 30],
  ['step', ['zoom'], 2, ...RANKS.filter(([zoom]) => zoom < allFrom).flat(), allFrom, ALL],
];

/**
 * A kind that doesn't say whether it is urgent counts as not urgent, so the two calls in
 * labelLayers share out KINDS without doubles or gaps.
 */
export const places = (paint: Paint, areUrgent: boolean): Maybe[] =>
  KINDS.filter(({ isUrgent = false }) => isUrgent === areUrgent).map((kind) => {
    const { feature, classes, subclasses, glyph, minzoom = 12.5, allFrom } = kind;
    const text = textPaint(paint, feature);
    const icon = paint(feature, 'labels.icon');
    // One of the two is enough for a layer: a look may show signs without names, or names without
    // signs.
    if (!text && !icon) return undefined;
    // The id comes from the first subclass, or else the first class, and ids must be unique in a
    // style, so no two kinds may begin with the same one. With a sign, the name hangs below it and
    // may be dropped when only the sign finds room; without one, it sits centred on the place. The
    // sort key puts low ranks first, with the same 30 for a missing rank as in upTo.
    return {
      id: `places: ${(subclasses ?? classes)[0]}`,
      type: 'symbol',
      source: STREETS,
      'source-layer': 'poi',
      minzoom,
      filter: [
        'all',
        anyOf('class', ...classes),
        ...(subclasses ? [anyOf('subclass', ...subclasses)] : []),
        upTo(allFrom),
      ],
      layout: {
        'symbol-sort-key': ['coalesce', ['get', 'rank'], 30],
        ...(icon && { 'icon-image': signName(glyph, icon), 'icon-size': 0.9 }),
        ...(text && {
          'text-field': NAME,
          'text-font': SEMI_BOLD,
          'text-size': 11,
          'text-max-width': 7,
          'text-optional': !!icon,
          ...(icon && { 'text-anchor': 'top', 'text-offset': [0, 0.85] }),
        }),
      },
      paint: text ?? {},
    };
  }) as Maybe[];

/**
 * The source layer holds nothing but airports, so no filter is needed. The name hangs on the same
 * feature as the airport's ground in AREAS, but on its text rather than its fill.
 */
export function airports(paint: Paint): Maybe[] {
  const text = textPaint(paint, 'transit.station.airport');
  return [
    text && {
      id: 'airport names',
      type: 'symbol',
      source: STREETS,
      'source-layer': 'aerodrome_label',
      minzoom: 9,
      layout: {
        'text-field': NAME,
        'text-font': SEMI_BOLD,
        'text-size': byZoom(9, 10.5, 14, 13),
        'text-max-width': 8,
      },
      paint: text,
    },
  ] as Maybe[];
}

/**
 * Runs from the least to the most important, since later layers get room first: a country's name
 * wins over a city's. The second zoom is exclusive, so countries show from 1 until just before 7,
 * where towns begin. Villages, towns and cities share one feature, so a look colours or hides them
 * together.
 */
const SETTLEMENTS = [
  {
    id: 'quarters',
    classes: ['suburb', 'quarter', 'neighbourhood'],
    feature: 'administrative.neighborhood',
    zooms: [11, 16],
    font: SEMI_BOLD,
    size: byZoom(11, 10.5, 15, 14),
    spacing: 0.08,
  },
  {
    id: 'villages',
    classes: ['village', 'hamlet'],
    feature: 'administrative.locality',
    zooms: [10, 16],
    font: SEMI_BOLD,
    size: byZoom(10, 10.5, 15, 15),
    spacing: 0,
  },
  {
    id: 'towns',
    classes: ['town'],
    feature: 'administrative.locality',
    zooms: [7, 15],
    font: SEMI_BOLD,
    size: byZoom(7, 11, 14, 17),
    spacing: 0,
  },
  {
    id: 'cities',
    classes: ['city'],
    feature: 'administrative.locality',
    zooms: [4, 14],
    font: BOLD,
    size: byZoom(4, 11, 10, 17, 13, 21),
    spacing: 0,
  },
  {
    id: 'states',
    classes: ['state', 'province'],
    feature: 'administrative.province',
    zooms: [4, 8],
    font: SEMI_BOLD,
    size: byZoom(4, 10, 8, 15),
    spacing: 0.1,
  },
  {
    id: 'countries',
    classes: ['country'],
    feature: 'administrative.country',
    zooms: [1, 7],
    font: BOLD,
    size: byZoom(1, 10, 6, 17),
    spacing: 0.05,
  },
] as const;

/**
 * Within a layer low ranks are placed first, and a settlement without a rank counts as 30.
 * Countries keep only 2 points of free space around them instead of 8, so that fewer of them are
 * crowded out on small maps.
 */
export const settlements = (paint: Paint): Maybe[] =>
  SETTLEMENTS.map(({ id, classes, feature, zooms, font, size, spacing }) => {
    const text = textPaint(paint, feature);
    return (
      text && {
        id,
        type: 'symbol',
        source: STREETS,
        'source-layer': 'place',
        minzoom: zooms[0],
        maxzoom: zooms[1],
        filter: anyOf('class', ...classes),
        layout: {
          'symbol-sort-key': ['coalesce', ['get', 'rank'], 30],
          'text-field': NAME,
          'text-font': font,
          'text-size': size,
          'text-letter-spacing': spacing,
          'text-max-width': 7,
          'text-padding': id === 'countries' ? 2 : 8,
        },
        paint: text,
      }
    );
  }) as Maybe[];
