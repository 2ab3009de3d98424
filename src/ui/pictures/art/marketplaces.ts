/*
 * Draws the marks of two online shops from lettering and a few paths. The caller's colour reaches
 * the lettering and, in the second mark, the handle of the bag too; the remaining colours are
 * fixed.
 */
import { lettering } from '../parts/lettering';
import { fade } from '../parts/paint';
import { picture } from '../picture';

interface Colored {
  /** Of the lettering. */
  color?: string;
}

export const AmazonIcon = picture<Colored>({
  size: [68, 21],
  keepsScale: true,
  // The word is centred on 34, half the width, and the arrow below is a stroke with a separate
  // filled head.
  shapes: ({ color }) => [
    lettering(34, -0.6, 'amazon', { size: 12, color, weight: 1.3, align: 'middle' }),
    {
      path: 'M10 14.6Q27 22.4 42 15.6',
      stroke: '#F9A51B',
      strokeWidth: 1.9,
      strokeLinecap: 'round',
    },
    {
      path: 'M38.6 13.8Q42.6 12.8 44.2 14Q44.6 16.4 42.4 19.2Q42.6 16.6 41.8 15.4z',
      fill: '#F9A51B',
    },
  ],
});

export const FlipkartIcon = picture<Colored>({
  size: [69, 18],
  keepsScale: true,
  // The skew slants the word and pulls it left by about 0.18 for each unit of depth. It is applied
  // before the move, whose 2 units to the right make up for that, roughly 0.8 at the top of the
  // letters at 4.4.
  shapes: ({ color }) => [
    {
      group: [lettering(1.6, 4.4, 'Flipkart', { size: 8.4, color, weight: 1.6 })],
      transform: 'translate(2 0) skewX(-10)',
    },
    {
      path: 'M50.4 3H68.2L67.4 16.4Q67.2 18 65.6 18H53Q51.4 18 51.2 16.4z',
      fill: fade([59.2, 3, 59.2, 18], [0, '#F7E830'], [1, '#FDCB06']),
    },
    { path: 'M50.4 3H68.2V6Q59.3 7.2 50.4 6z', fill: '#F7D01E' },
    {
      path: 'M55 4.2Q55.2 8.6 59.2 8.6Q63.2 8.6 63.4 4.2',
      stroke: color,
      strokeWidth: 1,
      strokeLinecap: 'round',
    },
    {
      path: 'M62 9.6Q58.8 9.2 58.6 11.6L58 16.6M56.2 12.6H60.8M53.4 12.6H54.6M53.6 14.4H55.4',
      stroke: '#107BD4',
      strokeWidth: 1.4,
      strokeLinecap: 'round',
    },
  ],
});
