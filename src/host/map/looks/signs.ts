import { fontelloGlyphMap, type GlyphName } from '../../../store/constants/glyphs';

/** The kinds of places that have a sign on the map, by the class that the tiles give them. */
interface Kind {
  feature: string;
  classes: readonly string[];
  glyph: GlyphName;
}

export const KINDS: readonly Kind[] = [
  { feature: 'transit.station', classes: ['railway', 'bus', 'aerialway'], glyph: 'train' },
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
  { feature: 'poi.business', classes: ['fuel'], glyph: 'petrol-pump' },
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

/** The name of a sign's picture tells how to draw it. */
export const signName = (glyph: GlyphName, color: string) => `sign ${glyph} ${color}`;
export const SHIELD = 'shield';
export const shieldName = (color: string) => `${SHIELD} ${color}`;

const DENSITY = 2;
const SIZE = 18;

export interface SignPicture {
  image: ImageData;
  options: {
    pixelRatio: number;
    stretchX?: [number, number][];
    stretchY?: [number, number][];
    content?: [number, number, number, number];
  };
}

/** Draws the sign of a place, or the shield behind the number of a road. */
export function drawSign(name: string): SignPicture | undefined {
  const [kind, ...rest] = name.split(' ');
  const color = rest.pop() ?? '';
  const canvas = document.createElement('canvas');
  const side = SIZE * DENSITY;
  canvas.width = side;
  canvas.height = side;
  const context = canvas.getContext('2d');
  if (!context) return undefined;

  context.fillStyle = color;
  context.strokeStyle = '#ffffff';
  context.lineWidth = DENSITY;
  if (kind === SHIELD) {
    context.roundRect(DENSITY, DENSITY, side - 2 * DENSITY, side - 2 * DENSITY, 4 * DENSITY);
    context.fill();
    context.stroke();
    const [from, to] = [6 * DENSITY, side - 6 * DENSITY];
    const edge = 3 * DENSITY;
    return {
      image: context.getImageData(0, 0, side, side),
      options: {
        pixelRatio: DENSITY,
        stretchX: [[from, to]],
        stretchY: [[from, to]],
        content: [edge, edge, side - edge, side - edge],
      },
    };
  }
  context.arc(side / 2, side / 2, side / 2 - DENSITY, 0, 2 * Math.PI);
  context.fill();
  context.stroke();
  context.fillStyle = '#ffffff';
  context.font = `${10 * DENSITY}px fontello`;
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillText(fontelloGlyphMap[rest.join(' ') as GlyphName] ?? '', side / 2, side / 2 + 1);
  return { image: context.getImageData(0, 0, side, side), options: { pixelRatio: DENSITY } };
}
