/** Draws the streets' tiles (OpenMapTiles schema) in the colours that a look gives its features. */
import type { ExpressionSpecification, FilterSpecification, LayerSpecification } from 'maplibre-gl';
import type { Paint } from './rules';
import { KINDS, shieldName, signName } from './signs';

export const STREETS = 'streets';

/** Values by zoom, with even steps between them. */
const byZoom = (...stops: (number | string)[]): ExpressionSpecification =>
  ['interpolate', ['linear'], ['zoom'], ...stops] as ExpressionSpecification;
/** Widths grow as the map does. */
const widths = (...stops: number[]): ExpressionSpecification =>
  ['interpolate', ['exponential', 1.5], ['zoom'], ...stops] as ExpressionSpecification;

const anyOf = (property: string, ...values: string[]): ExpressionSpecification => [
  'in',
  ['get', property],
  ['literal', values],
];

/** Latin letters where the tiles have them; a browser may lack the others. */
const NAME: ExpressionSpecification = [
  'coalesce',
  ['get', 'name:en'],
  ['get', 'name:latin'],
  ['get', 'name'],
];

const REGULAR = ['NunitoSans-regular', 'Nunito Sans', 'sans-serif'];
const SEMI_BOLD = ['NunitoSans-semiBold', 'Nunito Sans', 'sans-serif'];
const BOLD = ['NunitoSans-bold', 'Nunito Sans', 'sans-serif'];

/** Nothing where the look hides the feature. */
type Maybe = LayerSpecification | undefined;

interface Area {
  id: string;
  from: string;
  filter?: FilterSpecification;
  feature: string;
  minzoom?: number;
  maxzoom?: number;
  opacity?: ExpressionSpecification;
}

const GREEN = ['park', 'garden', 'golf_course', 'recreation_ground', 'village_green'];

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

const areas = (paint: Paint): Maybe[] =>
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

/** From the least to the most important, each with its width in points by zoom. */
const ROADS = [
  {
    id: 'path',
    classes: ['path', 'track', 'pedestrian'],
    feature: 'road.local',
    minzoom: 14,
    width: [14, 0.6, 18, 4],
  },
  {
    id: 'minor',
    classes: ['minor', 'service'],
    feature: 'road.local',
    minzoom: 12.5,
    width: [12.5, 0.5, 14, 1.8, 16, 7, 18, 18],
  },
  {
    id: 'tertiary',
    classes: ['tertiary'],
    feature: 'road.arterial',
    minzoom: 11,
    width: [11, 0.6, 14, 3, 16, 10, 18, 24],
  },
  {
    id: 'secondary',
    classes: ['secondary'],
    feature: 'road.arterial',
    minzoom: 9,
    width: [9, 0.6, 12, 1.8, 14, 4.4, 16, 13, 18, 30],
  },
  {
    id: 'primary',
    classes: ['primary'],
    feature: 'road.arterial',
    minzoom: 7,
    width: [7, 0.6, 12, 2.8, 14, 6, 16, 16, 18, 36],
  },
  {
    id: 'trunk',
    classes: ['trunk'],
    feature: 'road.highway',
    minzoom: 5,
    width: [5, 0.5, 10, 1.8, 12, 3.4, 14, 7, 16, 18, 18, 38],
  },
  {
    id: 'motorway',
    classes: ['motorway'],
    feature: 'road.highway.controlled_access',
    minzoom: 4,
    width: [4, 0.5, 10, 2.4, 12, 4, 14, 7.6, 16, 19, 18, 40],
  },
] as const;

/** All edges lie below all surfaces, so that streets open into each other. */
function roads(paint: Paint): Maybe[] {
  const line = (
    part: 'edge' | 'surface',
    { id, classes, feature, minzoom, width }: (typeof ROADS)[number],
  ): Maybe => {
    const isEdge = part === 'edge';
    const color = paint(feature, isEdge ? 'geometry.stroke' : 'geometry.fill');
    // A street whose surface is hidden has no edge either.
    if (!color || !paint(feature, 'geometry.fill')) return undefined;
    const wider = width.map((value, index) => (isEdge && index % 2 ? value + 1.4 : value));
    return {
      id: `${id} ${part}`,
      type: 'line',
      source: STREETS,
      'source-layer': 'transportation',
      minzoom: isEdge ? Math.max(minzoom, 10) : minzoom,
      filter: anyOf('class', ...classes),
      layout: { 'line-cap': isEdge ? 'butt' : 'round', 'line-join': 'round' },
      paint: {
        'line-color': color,
        'line-width': widths(...wider),
        ...(id === 'minor' && { 'line-opacity': byZoom(12.5, 0, 13.2, 1) }),
      },
    };
  };
  return [
    ...ROADS.map((road) => line('edge', road)),
    ...ROADS.map((road) => line('surface', road)),
  ];
}

function otherLines(paint: Paint): Maybe[] {
  const river = paint('water', 'geometry.fill');
  const rail = paint('transit.line', 'geometry.fill');
  return [
    river && {
      id: 'rivers',
      type: 'line',
      source: STREETS,
      'source-layer': 'waterway',
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: { 'line-color': river, 'line-width': widths(9, 0.8, 14, 5, 18, 40) },
    },
    rail && {
      id: 'railways',
      type: 'line',
      source: STREETS,
      'source-layer': 'transportation',
      minzoom: 10,
      filter: anyOf('class', 'rail', 'transit'),
      paint: { 'line-color': rail, 'line-width': widths(10, 0.7, 14, 1.6, 18, 5) },
    },
  ] as Maybe[];
}

function buildings(paint: Paint): Maybe[] {
  const color = paint('landscape.man_made.building', 'geometry.fill');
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

const BORDERS = [
  { id: 'state borders', level: 4, feature: 'administrative.province', width: [4, 0.4, 10, 1.4] },
  { id: 'country borders', level: 2, feature: 'administrative.country', width: [2, 0.6, 10, 2.4] },
] as const;

const borders = (paint: Paint): Maybe[] =>
  BORDERS.map(({ id, level, feature, width }) => {
    const color = paint(feature, 'geometry.stroke');
    return (
      color && {
        id,
        type: 'line',
        source: STREETS,
        'source-layer': 'boundary',
        filter: ['all', ['==', ['get', 'admin_level'], level], ['!=', ['get', 'maritime'], 1]],
        paint: {
          'line-color': color,
          'line-width': widths(...width),
          ...(level === 4 && { 'line-dasharray': [3, 2] }),
        },
      }
    );
  }) as Maybe[];

/** Text in the colours of a feature's labels, or nothing when they are hidden. */
function textPaint(paint: Paint, feature: string) {
  const color = paint(feature, 'labels.text.fill');
  if (!color) return undefined;
  const halo = paint(feature, 'labels.text.stroke');
  return {
    'text-color': color,
    ...(halo && { 'text-halo-color': halo, 'text-halo-width': 1.4, 'text-halo-blur': 0.4 }),
  };
}

const STREET_NAMES = [
  {
    id: 'minor',
    classes: ['minor', 'service', 'path', 'track'],
    feature: 'road.local',
    minzoom: 15,
  },
  {
    id: 'arterial',
    classes: ['tertiary', 'secondary', 'primary'],
    feature: 'road.arterial',
    minzoom: 12.5,
  },
  { id: 'highway', classes: ['trunk', 'motorway'], feature: 'road.highway', minzoom: 11.5 },
] as const;

const streetNames = (paint: Paint): Maybe[] =>
  STREET_NAMES.map(({ id, classes, feature, minzoom }) => {
    const text = textPaint(paint, feature);
    return (
      text && {
        id: `${id} names`,
        type: 'symbol',
        source: STREETS,
        'source-layer': 'transportation_name',
        minzoom,
        filter: anyOf('class', ...classes),
        layout: {
          'symbol-placement': 'line',
          'symbol-spacing': 320,
          'text-field': NAME,
          'text-font': SEMI_BOLD,
          'text-size': byZoom(12, 10, 16, id === 'minor' ? 11 : 12.5, 18, 14),
          'text-max-angle': 30,
          'text-padding': 6,
        },
        paint: text,
      }
    );
  }) as Maybe[];

function shields(paint: Paint): Maybe[] {
  const color = paint('road.highway', 'labels.icon');
  return [
    color && {
      id: 'road numbers',
      type: 'symbol',
      source: STREETS,
      'source-layer': 'transportation_name',
      minzoom: 8,
      filter: ['all', anyOf('class', 'trunk', 'motorway'), ['has', 'ref']],
      layout: {
        'symbol-placement': 'line',
        'symbol-spacing': 420,
        'text-field': ['get', 'ref'],
        'text-font': BOLD,
        'text-size': 9.5,
        'text-rotation-alignment': 'viewport',
        'icon-rotation-alignment': 'viewport',
        'icon-image': shieldName(color),
        'icon-text-fit': 'both',
        'text-padding': 24,
      },
      paint: { 'text-color': '#ffffff' },
    },
  ] as Maybe[];
}

function waterNames(paint: Paint): Maybe[] {
  const text = textPaint(paint, 'water');
  return [
    text && {
      id: 'water names',
      type: 'symbol',
      source: STREETS,
      'source-layer': 'water_name',
      layout: {
        'text-field': NAME,
        'text-font': REGULAR,
        'text-size': byZoom(6, 11, 14, 13),
        'text-letter-spacing': 0.06,
        'text-max-width': 6,
      },
      paint: text,
    },
  ] as Maybe[];
}

/** The least important places show last. */
const RANK: FilterSpecification = [
  '<=',
  ['coalesce', ['get', 'rank'], 30],
  ['step', ['zoom'], 2, 13.5, 4, 14.5, 9, 15.5, 16, 16.5, 60],
];

const places = (paint: Paint): Maybe[] =>
  KINDS.map(({ feature, classes, glyph }) => {
    const text = textPaint(paint, feature);
    const icon = paint(feature, 'labels.icon');
    if (!text && !icon) return undefined;
    return {
      id: `places: ${classes[0]}`,
      type: 'symbol',
      source: STREETS,
      'source-layer': 'poi',
      minzoom: 12.5,
      filter: ['all', anyOf('class', ...classes), RANK],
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

const settlements = (paint: Paint): Maybe[] =>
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
          'text-padding': 8,
        },
        paint: text,
      }
    );
  }) as Maybe[];

const shown = (layers: Maybe[]) => layers.filter((layer) => layer !== undefined);

/** The ground where a look hides even that. */
const HIDDEN = '#1b2420';

/** The ground without a tile, and everything that lies on it. */
export const groundLayers = (paint: Paint): LayerSpecification[] =>
  shown([
    {
      id: 'ground',
      type: 'background',
      // Most tiles don't know where towns are; who looks closely looks at one.
      paint: {
        'background-color': byZoom(
          9,
          paint('landscape.natural', 'geometry.fill') ?? HIDDEN,
          11.5,
          paint('landscape.man_made', 'geometry.fill') ?? HIDDEN,
        ),
      },
    },
    ...areas(paint),
    ...otherLines(paint),
    ...buildings(paint),
    ...roads(paint),
    ...borders(paint),
  ]);

export const labelLayers = (paint: Paint): LayerSpecification[] =>
  shown([
    ...streetNames(paint),
    ...shields(paint),
    ...waterNames(paint),
    ...places(paint),
    ...settlements(paint),
  ]);
