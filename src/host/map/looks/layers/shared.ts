import type { ExpressionSpecification, LayerSpecification } from 'maplibre-gl';
import { contrast, farthest, isShifted, readableOn } from '../color';
import type { Paint } from '../rules';

/** The least contrast at which small text is read without effort. */
export const READABLE = 4.5;

/** The source that all streets, areas and names come from, in the OpenMapTiles schema. */
export const STREETS = 'streets';

/** Values by zoom, with even steps between them. */
export const byZoom = (...stops: (number | string)[]): ExpressionSpecification =>
  ['interpolate', ['linear'], ['zoom'], ...stops] as ExpressionSpecification;
/** Widths grow as the map does. */
export const widths = (...stops: number[]): ExpressionSpecification =>
  ['interpolate', ['exponential', 1.5], ['zoom'], ...stops] as ExpressionSpecification;

export const anyOf = (property: string, ...values: string[]): ExpressionSpecification => [
  'in',
  ['get', property],
  ['literal', values],
];

/**
 * English names, else Latin letters where the tiles have them. Those may be a transliteration that
 * nobody on the spot uses, so the name on the signs stands beside them.
 */
export const NAME: ExpressionSpecification = [
  'case',
  ['has', 'name:en'],
  ['get', 'name:en'],
  ['all', ['has', 'name:latin'], ['has', 'name:nonlatin']],
  ['concat', ['get', 'name:latin'], ' ', ['get', 'name:nonlatin']],
  ['coalesce', ['get', 'name:latin'], ['get', 'name']],
];

/** Whether something leads below the ground, or below a building. */
export const IS_TUNNEL: ExpressionSpecification = ['==', ['get', 'brunnel'], 'tunnel'];

export const REGULAR = ['NunitoSans-regular', 'Nunito Sans', 'sans-serif'];
export const SEMI_BOLD = ['NunitoSans-semiBold', 'Nunito Sans', 'sans-serif'];
export const BOLD = ['NunitoSans-bold', 'Nunito Sans', 'sans-serif'];

/** Nothing where the look hides the feature. */
export type Maybe = LayerSpecification | undefined;

/** Text in the colours of a feature's labels, or nothing when they are hidden. */
export function textPaint(paint: Paint, feature: string) {
  const color = paint(feature, 'labels.text.fill');
  if (!color) return undefined;
  const halo = paint(feature, 'labels.text.stroke');
  if (!halo) return { 'text-color': color };
  // Text that hardly differs from its ground gets a halo that does.
  const isFaint = contrast(color, halo) < READABLE;
  const ground = isFaint ? farthest(color, halo) : halo;
  return {
    // A colour that a look names stays as it is; one that it only shifts stops where it is still read.
    'text-color': isShifted(color) ? readableOn(ground, color, READABLE) : color,
    'text-halo-color': ground,
    'text-halo-width': isFaint ? 1.6 : 1.4,
    'text-halo-blur': isFaint ? 0.6 : 0.4,
  };
}
