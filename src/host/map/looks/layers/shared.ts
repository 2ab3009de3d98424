import type { ExpressionSpecification, LayerSpecification } from 'maplibre-gl';
import type { Paint } from '../rules';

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

/** Latin letters where the tiles have them; a browser may lack the others. */
export const NAME: ExpressionSpecification = [
  'coalesce',
  ['get', 'name:en'],
  ['get', 'name:latin'],
  ['get', 'name'],
];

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
  return {
    'text-color': color,
    ...(halo && { 'text-halo-color': halo, 'text-halo-width': 1.4, 'text-halo-blur': 0.4 }),
  };
}
