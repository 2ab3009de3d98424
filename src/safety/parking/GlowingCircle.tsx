/*
 * Draws one circle that fills a 100 by 100 box, lit from its centre outwards in two colours that a
 * caller may replace.
 */
import { glow } from '../../ui/pictures/parts/paint';
import { picture } from '../../ui/pictures/picture';

interface Colors {
  startColor?: string;
  endColor?: string;
}

/** A soft light that fills its box. */
export const GlowingCircle = picture<Colors>({
  size: [100, 100],
  fitsBox: true,
  shapes: ({ startColor = '#FFFFFFCC', endColor = '#FFFFFF00' }) => [
    { circle: [50, 50, 50], fill: glow([50, 50, 50], [0, startColor, 1], [1, endColor, 0.1]) },
  ],
});
