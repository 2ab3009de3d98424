import { fontelloGlyphMap, type GlyphName } from '../../../base/glyphs';

/** The kinds of places that have a sign on the map, by the class that the tiles give them. */
interface Kind {
  feature: string;
  classes: readonly string[];
  /** Where a class holds more than one kind. */
  subclasses?: readonly string[];
  glyph: GlyphName;
  minzoom?: number;
  /** From this zoom on all are shown, also where more important places stand close together. */
  allFrom?: number;
  /** Has its room before the names of streets. */
  isUrgent?: boolean;
}

/**
 * Fuel, charging and repair are businesses to the looks, which may hide those: their rules come first,
 * so these signs are there in every look that shows businesses, and in no other.
 */
export const KINDS: readonly Kind[] = [
  { feature: 'transit.station', classes: ['railway', 'aerialway'], glyph: 'train' },
  { feature: 'transit.station', classes: ['bus'], glyph: 'bus', minzoom: 16 },
  {
    feature: 'poi.attraction',
    classes: ['attraction', 'castle', 'museum', 'monument', 'art_gallery', 'zoo'],
    glyph: 'camera',
  },
  { feature: 'poi.park', classes: ['park', 'garden'], glyph: 'filledstar' },
  { feature: 'poi.medical', classes: ['hospital', 'pharmacy', 'doctors'], glyph: 'hospital' },
  {
    feature: 'poi.government',
    classes: ['town_hall', 'police', 'post', 'library'],
    glyph: 'building',
  },
  { feature: 'poi.place_of_worship', classes: ['place_of_worship'], glyph: 'home' },
  { feature: 'poi.school', classes: ['school', 'college', 'kindergarten'], glyph: 'person' },
  { feature: 'poi.sports_complex', classes: ['stadium', 'pitch', 'swimming'], glyph: 'infinity' },
  {
    feature: 'poi.business',
    classes: ['fuel'],
    subclasses: ['fuel'],
    glyph: 'petrol-pump',
    allFrom: 14,
    isUrgent: true,
  },
  {
    feature: 'poi.business',
    classes: ['fuel'],
    subclasses: ['charging_station'],
    glyph: 'electric',
    allFrom: 14,
    isUrgent: true,
  },
  {
    feature: 'poi.business',
    classes: ['car', 'motorcycle'],
    subclasses: ['car_repair', 'motorcycle_repair'],
    glyph: 'service',
    minzoom: 14,
  },
  { feature: 'transit.station', classes: ['parking'], glyph: 'parking', minzoom: 15, allFrom: 16 },
  {
    feature: 'poi.business',
    classes: [
      'shop',
      'grocery',
      'clothing_store',
      'lodging',
      'restaurant',
      'fast_food',
      'cafe',
      'bank',
    ],
    glyph: 'store',
  },
];

/** The name of a sign's picture tells how to draw it: a shield is for the number of a road. */
export const signName = (glyph: GlyphName, color: string) => `${glyph} ${color}`;
export const shieldName = (color: string) => `${SHIELD} ${color}`;

const SHIELD = 'shield';
/** Pixels to a point, and the sides of a sign in pixels. */
const DENSITY = 2;
const SIDE = 18 * DENSITY;

/** A shield grows with its text between its corners. */
const CORNER = 6 * DENSITY;
const MARGIN = 3 * DENSITY;
const STRETCH: [number, number][] = [[CORNER, SIDE - CORNER]];
const GROWING = {
  stretchX: STRETCH,
  stretchY: STRETCH,
  content: [MARGIN, MARGIN, SIDE - MARGIN, SIDE - MARGIN] as [number, number, number, number],
};

function drawPlace(context: CanvasRenderingContext2D, glyph: string) {
  context.arc(SIDE / 2, SIDE / 2, SIDE / 2 - DENSITY, 0, 2 * Math.PI);
  context.fill();
  context.stroke();
  context.fillStyle = '#ffffff';
  context.font = `${10 * DENSITY}px fontello`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillText(glyph, SIDE / 2, SIDE / 2 + 1);
}

function drawShield(context: CanvasRenderingContext2D) {
  context.roundRect(DENSITY, DENSITY, SIDE - 2 * DENSITY, SIDE - 2 * DENSITY, 4 * DENSITY);
  context.fill();
  context.stroke();
}

/** Draws the sign with a name, as a picture for the map. */
export function drawSign(name: string) {
  const [kind = '', color = ''] = name.split(' ');
  const canvas = document.createElement('canvas');
  canvas.width = SIDE;
  canvas.height = SIDE;
  const context = canvas.getContext('2d');
  if (!context) return undefined;
  context.fillStyle = color;
  context.strokeStyle = '#ffffff';
  context.lineWidth = DENSITY;
  if (kind === SHIELD) drawShield(context);
  else drawPlace(context, fontelloGlyphMap[kind as GlyphName]);
  const image = context.getImageData(0, 0, SIDE, SIDE);
  return { image, options: { pixelRatio: DENSITY, ...(kind === SHIELD && GROWING) } };
}
