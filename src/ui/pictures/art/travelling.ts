/*
 * Builds two pictures of the same scene that differ only in the vehicle standing in it. The flower
 * outline is computed once when the module loads and used for both flowers; the suitcase is a
 * fixed list of shapes. Only the flowers' fill depends on the theme, so it is chosen on drawing,
 * and the vehicle comes last, in front of everything else.
 */
import type { ThemeName } from '../../theme';
import { car } from '../parts/car';
import { motorcycle } from '../parts/motorcycle';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const PETALS = 16;
const STEP = (2 * Math.PI) / PETALS;

/** A daisy on its stem, as one outline: its colour may let the ground through. */
const FLOWER = (() => {
  // Turn 0 points up and grows clockwise, as y runs downwards: point(5.4, 0) gives 15.20 76.80.
  const point = (out: number, turn: number) =>
    `${(15.2 + out * Math.sin(turn)).toFixed(2)} ${(82.2 - out * Math.cos(turn)).toFixed(2)}`;
  const petals = Array.from({ length: PETALS }, (_, i) => {
    const [from, to] = [i * STEP, (i + 1) * STEP];
    // The control points move in by 12 percent of a step, 2.7 of 22.5 degrees, which leaves
    // notches between the petals. The curve itself only gets to about 8.3, not to the 9.4 of its
    // control points.
    const side = STEP * 0.12;
    return `${i ? 'L' : 'M'}${point(5.4, from)}C${point(9.4, from + side)} ${point(9.4, to - side)} ${point(5.4, to)}`;
  });
  return (
    `${petals.join('')}z` +
    'M15 87C15.4 96 16 103 15.4 111L16 123.8H14.2L14.6 109.6C8.4 110.4 6 107.6 5.4 104C10.4 103.4 13.4 105.2 14.7 108C14.8 101 14.6 94 14.7 87z' +
    'M15.2 98.4C16 93.6 20 91.8 24.9 92.5C23.8 97 20 99.2 15.4 98.8z'
  );
})();

const SLATE = '#3F3D56';

const seam = (path: string, strokeWidth = 0.6): Shape => ({ path, stroke: SLATE, strokeWidth });

/**
 * The far wheel and the handle come before the body, which hides the handle's lower end between y
 * 87.4 and 92.
 */
const suitcase: readonly Shape[] = [
  { circle: [175.6, 124, 2.53], fill: SLATE },
  seam('M183 92V61Q183 59.2 184.8 59.2H191.7Q193.5 59.2 193.5 61V92'),
  seam('M184.4 59.4H192.1', 1.4),
  { circle: [179, 127.9, 2.53], fill: SLATE },
  { circle: [204.3, 127.9, 2.53], fill: SLATE },
  {
    path: 'M177.1 87.4H203.4Q205.6 87.4 205.7 89.8L207.1 123.6Q207.1 125.8 204.8 126L181.6 127.4Q180 127.4 179 126.4L175.6 122.6Q174.8 121.6 174.8 120.2V89.7Q174.8 87.4 177.1 87.4z',
    fill: '#E6E6E6',
  },
  seam('M184.7 103V96.6Q184.7 94.5 186.8 94.5H201.4Q203.5 94.5 203.6 96.6L203.7 102.6'),
  seam('M184.2 124.8V109.8Q184.2 107.7 186.3 107.7H202.4Q204.5 107.7 204.6 109.8L205 123.8'),
  seam('M179.6 123.9V94.4Q179.6 91.5 182.4 91.5H203.7'),
  seam('M179.9 119.8V95Q179.8 92.4 175.7 91.7', 0.4),
];

/** Ready to leave, but still at home: two flowers, the ground and a suitcase. */
const travelling = (vehicle: Shape) =>
  picture<{ theme?: ThemeName }>({
    size: [220, 131],
    shapes({ theme }) {
      // The first colour has an alpha of 4D, about 30 percent. Separate petals and stem would look
      // darker where they overlap; a single path is painted once.
      const fill = theme === 'Ocean' || theme === 'VerdiLight' ? '#0000004D' : '#F2F2F2';
      return [
        { path: FLOWER, fill },
        { rect: [0, 123.87, 219.4, 0.71, 0.35], fill: SLATE },
        { path: FLOWER, fill, transform: 'translate(153.2 0)' },
        ...suitcase,
        vehicle,
      ];
    },
  });

export const TravellingBike = travelling(motorcycle(26, 53, 1));
export const TravellingCar = travelling(car(29, 71, 1));
