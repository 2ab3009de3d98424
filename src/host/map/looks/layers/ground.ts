/** What lies below the streets, and the borders above them. */
import type { ExpressionSpecification, FilterSpecification } from 'maplibre-gl';
import { CLAIMS } from '../claims';
import type { Paint } from '../rules';
import { anyOf, byZoom, IS_TUNNEL, type Maybe, STREETS, widths } from './shared';

/** The ground where a look hides even that. */
const HIDDEN = '#1b2420';

/** The ground itself: of the open country, or of a town. */
export const groundColor = (paint: Paint, kind: 'natural' | 'man_made' = 'natural') =>
  paint(`landscape.${kind}`, 'geometry.fill') ?? HIDDEN;

interface Area {
  id: string;
  from: string;
  /**
   * Without a filter the layer takes every feature of its source layer, as 'reserves' and 'water'
   * do.
   */
  filter?: FilterSpecification;
  feature: string;
  /**
   * Left out, the fill is opaque, which is MapLibre's default.
   */
  opacity?: ExpressionSpecification;
}

/**
 * Two filters in AREAS share this list, one to leave these subclasses out and one to take them, so
 * a change here moves ground from one layer to the other.
 */
const GREEN = ['park', 'garden', 'golf_course', 'recreation_ground', 'village_green'];

/**
 * The order is the drawing order: later entries cover earlier ones, so water comes last. Landcover
 * of class 'grass' and subclass 'park' fails the filter of 'landcover' and lands in 'gardens'
 * alone, where it gets the colour of parks. Airports take polygons only, which keeps the lines of
 * the same source layer from being filled.
 */
const AREAS: readonly Area[] = [
  {
    id: 'built',
    from: 'landuse',
    filter: anyOf('class', 'residential', 'suburb', 'commercial', 'industrial', 'retail'),
    feature: 'landscape.man_made',
  },
  {
    id: 'landcover',
    from: 'landcover',
    filter: ['all', anyOf('class', 'wood', 'grass', 'wetland'), ['!', anyOf('subclass', ...GREEN)]],
    feature: 'landscape.natural.landcover',
    opacity: byZoom(7, 0.5, 12, 0.85),
  },
  {
    id: 'terrain',
    from: 'landcover',
    filter: anyOf('class', 'rock', 'sand', 'ice'),
    feature: 'landscape.natural.terrain',
  },
  {
    id: 'schools',
    from: 'landuse',
    filter: anyOf('class', 'school', 'college', 'university', 'kindergarten'),
    feature: 'poi.school',
  },
  { id: 'hospitals', from: 'landuse', filter: anyOf('class', 'hospital'), feature: 'poi.medical' },
  {
    id: 'sports',
    from: 'landuse',
    filter: anyOf('class', 'stadium', 'pitch', 'playground', 'track'),
    feature: 'poi.sports_complex',
  },
  { id: 'gardens', from: 'landcover', filter: anyOf('subclass', ...GREEN), feature: 'poi.park' },
  { id: 'reserves', from: 'park', feature: 'poi.park', opacity: byZoom(6, 0.3, 12, 0.6) },
  {
    id: 'airports',
    from: 'aeroway',
    filter: ['==', ['geometry-type'], 'Polygon'],
    feature: 'transit.station.airport',
  },
  { id: 'water', from: 'water', feature: 'water' },
];

/**
 * Gives one entry for each of AREAS, in the same order. An entry without a colour stays in the
 * array as undefined, and groundLayers drops it through its helper shown. Filter and opacity are
 * spread in only where they exist, so that no key with an undefined value reaches the style.
 */
export const areas = (paint: Paint): Maybe[] =>
  AREAS.map(({ id, from, filter, feature, opacity }) => {
    const color = paint(feature, 'geometry.fill');
    return (
      color && {
        id,
        type: 'fill',
        source: STREETS,
        'source-layer': from,
        ...(filter && { filter }),
        paint: {
          'fill-color': color,
          ...(opacity && { 'fill-opacity': opacity }),
          'fill-antialias': id !== 'built',
        },
      }
    );
  }) as Maybe[];

/**
 * Goes into the filters of both waterway layers, so streams and rivers alike vanish where they run
 * underground.
 */
const OPEN_WATER = ['!', IS_TUNNEL] as const;

/**
 * The flag isRiver splits the source layer in two without overlap: a canal falls to 'rivers' and
 * shows from zoom 7, a ditch falls to 'streams' and waits until 13. Each width list alternates
 * zoom and width, so a river is 2.5 wide at zoom 14.
 */
const WATERWAYS = [
  { id: 'streams', isRiver: false, minzoom: 13, width: [13, 0.5, 16, 1.5, 18, 4] },
  // Real rivers have areas as well.
  { id: 'rivers', isRiver: true, minzoom: 7, width: [9, 0.8, 14, 2.5, 18, 12] },
] as const;

export function otherLines(paint: Paint): Maybe[] {
  // Both waterways share the fill of the water areas, so a look that hides that fill loses them
  // together. Railways hang on their own colour and stay.
  const river = paint('water', 'geometry.fill');
  const rail = paint('transit.line', 'geometry.fill');
  return [
    ...WATERWAYS.map(({ id, isRiver, minzoom, width }) => {
      const kind = anyOf('class', 'river', 'canal');
      return (
        river && {
          id,
          type: 'line',
          source: STREETS,
          'source-layer': 'waterway',
          minzoom,
          filter: ['all', isRiver ? kind : ['!', kind], OPEN_WATER],
          layout: { 'line-cap': 'round', 'line-join': 'round' },
          paint: { 'line-color': river, 'line-width': widths(...width) },
        }
      );
    }),
    rail && {
      id: 'railways',
      type: 'line',
      source: STREETS,
      'source-layer': 'transportation',
      minzoom: 10,
      filter: ['all', anyOf('class', 'rail', 'transit'), ['!', IS_TUNNEL]],
      paint: { 'line-color': rail, 'line-width': widths(10, 0.7, 14, 1.6, 18, 5) },
    },
  ] as Maybe[];
}

/**
 * The opacity starts at 0 on zoom 14, the very zoom where the layer begins, and reaches 1 at 15,
 * so houses fade in instead of popping up. Raise minzoom alone and they would appear half drawn.
 */
export function buildings(paint: Paint): Maybe[] {
  const color = paint('landscape.man_made.building', 'geometry.fill');
  // Without a stroke of its own the outline takes the colour of the fill. It is undefined only
  // when the fill is too, and then no layer is built.
  const edge = paint('landscape.man_made.building', 'geometry.stroke') ?? color;
  return [
    color && {
      id: 'buildings',
      type: 'fill',
      source: STREETS,
      'source-layer': 'building',
      minzoom: 14,
      paint: {
        'fill-color': color,
        'fill-outline-color': edge,
        'fill-opacity': byZoom(14, 0, 15, 1),
      },
    },
  ] as Maybe[];
}

/** From here on the tiles say who claims what. */
const KNOWS_CLAIMS = 5;

/** A disputed border is drawn where the country of the service sees it, and nowhere else. */
const OURS = [
  'any',
  ['<', ['zoom'], KNOWS_CLAIMS],
  ['!=', ['get', 'disputed'], 1],
  ['==', ['get', 'claimed_by'], 'IN'],
] as const;

/**
 * The position counts: claimedBorders takes the second entry for the country's colour and width.
 * Countries also come later so that their line lies on top where both run together. Level 4
 * decides more than the filter, since borders gives that level its dashes and its minzoom.
 */
const BORDERS = [
  { id: 'state borders', level: 4, feature: 'administrative.province', width: [4, 0.2, 10, 1.4] },
  { id: 'country borders', level: 2, feature: 'administrative.country', width: [2, 0.6, 10, 2.4] },
] as const;

/** On maps of large areas our own borders, in place of those that the tiles draw through the area. */
function claimedBorders(paint: Paint) {
  const country = BORDERS[1];
  const color = paint(country.feature, 'geometry.stroke');
  if (!color) return [];
  // A layer is hidden from its maxzoom on, so these two end at zoom 5, just where OURS begins to
  // sort the tiles' borders. Below 5 OURS lets a disputed line through whoever claims it, and the
  // area drawn here covers it. Both sides must keep using the same constant, or there would be a
  // gap or an overlap.
  const claimed = { source: CLAIMS, maxzoom: KNOWS_CLAIMS };
  // The area must come before its lines, or it would hide them. Its fill is the open country's
  // colour, which the background also has at these zooms.
  return [
    {
      id: 'claimed area',
      type: 'fill',
      ...claimed,
      filter: ['==', ['geometry-type'], 'Polygon'],
      paint: { 'fill-color': groundColor(paint) },
    },
    {
      id: 'claimed borders',
      type: 'line',
      ...claimed,
      filter: ['!=', ['geometry-type'], 'Polygon'],
      layout: { 'line-join': 'round' },
      paint: { 'line-color': color, 'line-width': widths(...country.width) },
    },
  ];
}

/**
 * The claimed layers come after the tiles' borders because the area has to paint over them. A
 * boundary without the property 'maritime' passes its test, since a missing value differs from 1.
 */
export const borders = (paint: Paint): Maybe[] =>
  [
    ...BORDERS.map(({ id, level, feature, width }) => {
      const color = paint(feature, 'geometry.stroke');
      return (
        color && {
          id,
          type: 'line',
          source: STREETS,
          'source-layer': 'boundary',
          ...(level === 4 && { minzoom: 4 }),
          filter: [
            'all',
            ['==', ['get', 'admin_level'], level],
            ['!=', ['get', 'maritime'], 1],
            OURS,
          ],
          paint: {
            'line-color': color,
            'line-width': widths(...width),
            ...(level === 4 && { 'line-dasharray': [3, 2] }),
          },
        }
      );
    }),
    ...claimedBorders(paint),
  ] as Maybe[];
