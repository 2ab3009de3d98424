/** The names and numbers of streets and waters. */
import { readableOn } from '../color';
import type { Paint } from '../rules';
import { shieldName } from '../signs';
import {
  anyOf,
  BOLD,
  byZoom,
  IS_TUNNEL,
  type Maybe,
  NAME,
  READABLE,
  REGULAR,
  SEMI_BOLD,
  STREETS,
  textPaint,
} from './shared';

/**
 * Each class stands in one entry only, so no street is named by two layers. Highways come last and
 * thereby get room before the smaller streets; they also show first, from zoom 11.5, while minor
 * ones wait until 15.
 */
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

/**
 * Sizes differ by entry only in the middle: at zoom 16 minor names have 11 and the others 12.5,
 * while all have 10 at zoom 12 and 14 at zoom 18.
 */
export const streetNames = (paint: Paint): Maybe[] =>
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

/**
 * Numbers depend on the icon colour of highways, even for primary roads, and not on any text
 * colour: the digits are white. The filter asks for 'ref', because a sign without a number would
 * have nothing to fit around. Below zoom 11 a sign sits on a point, from 11 on it repeats along
 * the line, and the viewport alignment keeps it upright there.
 */
export function shields(paint: Paint): Maybe[] {
  const color = paint('road.highway', 'labels.icon');
  return [
    color && {
      id: 'road numbers',
      type: 'symbol',
      source: STREETS,
      'source-layer': 'transportation_name',
      minzoom: 8,
      filter: ['all', anyOf('class', 'primary', 'trunk', 'motorway'), ['has', 'ref']],
      layout: {
        'symbol-placement': ['step', ['zoom'], 'point', 11, 'line'],
        'symbol-spacing': 250,
        'text-field': ['get', 'ref'],
        'text-font': BOLD,
        'text-size': 9.5,
        'text-rotation-alignment': 'viewport',
        'icon-rotation-alignment': 'viewport',
        'icon-image': shieldName(color),
        'icon-text-fit': 'both',
        'text-padding': 4,
      },
      paint: { 'text-color': '#ffffff' },
    },
  ] as Maybe[];
}

/** Names of rivers reach over the banks: without a halo of their own they get the ground's. */
function riverPaint(paint: Paint) {
  const text = textPaint(paint, 'water');
  const ground = paint('landscape.man_made', 'geometry.fill');
  // Three cases keep the paint as it is: hidden text, a halo that the look already gives, and a
  // town ground without colour to take a halo from.
  if (!text || text['text-halo-color'] || !ground) return text;
  // This replaces the paint instead of adding to it, so anything else that textPaint may set has
  // to be repeated here. The text colour goes through readableOn because it now has to stand out
  // from the ground, not from the water.
  return {
    'text-color': readableOn(ground, text['text-color'], READABLE),
    'text-halo-color': ground,
    'text-halo-width': 1.4,
  };
}

export function waterNames(paint: Paint): Maybe[] {
  // One check serves both layers. riverPaint asks textPaint the same question, so it has a paint
  // whenever this one exists. Names of lakes and seas use the paint unchanged, as they don't get
  // the halo of the ground.
  const text = textPaint(paint, 'water');
  return [
    text && {
      id: 'river names',
      type: 'symbol',
      source: STREETS,
      'source-layer': 'waterway',
      minzoom: 12,
      filter: ['all', anyOf('class', 'river', 'canal'), ['!', IS_TUNNEL]],
      layout: {
        'symbol-placement': 'line',
        'symbol-spacing': 400,
        'text-field': NAME,
        'text-font': REGULAR,
        'text-size': 12,
        'text-letter-spacing': 0.06,
      },
      paint: riverPaint(paint),
    },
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
