/*
 * Draws a birthday cake and a burning oil lamp for festive days. The cake looks the same
 * everywhere, while the lamp takes the colors of its bowl and rim from a table by theme. Both are
 * painted from the bottom up, and both make round dots from strokes of almost no length with round
 * caps.
 */
import type { ThemeName } from '../../theme';
import { glow } from '../parts/paint';
import { picture } from '../picture';

/** For a birthday. */
export const BirthdayCake = picture({
  size: [100, 100],
  // Each tier is followed by its icing, which hides the tier's upper edge, and the upper tier then
  // covers the middle of the lower icing. The candles, their stripes and the flames come after
  // that, so the order has to stay.
  shapes: () => [
    { ellipse: [50, 91, 44, 6], fill: '#C9CED6' },
    { ellipse: [50, 89.4, 44, 5.6], fill: '#E6E9EE' },
    { path: 'M14 58H86V84Q50 94 14 84z', fill: '#F2C6A0' },
    { path: 'M14 71Q50 79 86 71V76Q50 84 14 76z', fill: '#E07A8B' },
    {
      path: 'M14 54Q50 44 86 54V62Q84 70 79 66Q74 60 70 68Q66 76 61 70Q56 64 52 71Q47 78 42 71Q38 64 33 70Q28 74 25 67Q21 62 17 66Q14 66 14 61z',
      fill: '#FFF4EA',
    },
    { path: 'M28 36H72V50Q50 56 28 50z', fill: '#F2C6A0' },
    {
      path: 'M28 34Q50 28 72 34V41Q70 47 66 44Q62 40 58 46Q54 50 50 45Q46 41 42 46Q38 50 35 44Q31 42 28 41z',
      fill: '#E07A8B',
    },
    { path: 'M36 18H39.6V34H36zM48.2 15H51.8V32H48.2zM60.4 18H64V34H60.4z', fill: '#57ABE1' },
    {
      path: 'M36 23L39.6 20.6V23.4L36 25.8zM36 29.6L39.6 27.2V30L36 32.4zM48.2 20L51.8 17.6V20.4L48.2 22.8zM48.2 27L51.8 24.6V27.4L48.2 29.8zM60.4 23L64 20.6V23.4L60.4 25.8zM60.4 29.6L64 27.2V30L60.4 32.4z',
      fill: '#FFFFFF',
    },
    {
      path: 'M37.8 17C34.6 15 35.4 11 37.8 7.6C40.2 11 41 15 37.8 17zM50 14C46.8 12 47.6 8 50 4.6C52.4 8 53.2 12 50 14zM62.2 17C59 15 59.8 11 62.2 7.6C64.6 11 65.4 15 62.2 17z',
      fill: '#FFB300',
    },
    {
      path: 'M22 82V82.01M36 85.6V85.61M50 86.6V86.61M64 85.6V85.61M78 82V82.01',
      stroke: '#FFBE00',
      strokeWidth: 4,
      strokeLinecap: 'round',
    },
  ],
});

/**
 * Each pair holds the bowl first and then the rim.
 */
const LAMP = {
  Amber: ['#891E0D', '#D75010'],
  Ocean: ['#0D5C89', '#109BD7'],
  VerdiDark: ['#87B44E', '#BDD997'],
  VerdiLight: ['#87B44E', '#BDD997'],
} as const;

/** A lit oil lamp, for a festival. */
export const DiwaliIcon = picture<{ theme: ThemeName }>({
  size: [125, 125],
  keepsScale: true,
  shapes({ theme }) {
    // The theme is required: a name that is not in the table gives undefined, and taking it apart
    // throws.
    const [bowl, rim] = LAMP[theme];
    // Makes every second dot of a garland of sixteen, so that two calls can color them in turn.
    // The step `i * 2 + odd` runs from 0 to 15 over both calls; x grows by 5 for each, and the
    // sine lets the row sag by up to 9. For `dots(1)` and i = 3 the step is 7, which gives x 52
    // and y about 105.95.
    const dots = (odd: number) =>
      Array.from(
        { length: 8 },
        (_, i) =>
          `M${17 + (i * 2 + odd) * 5} ${97 + Math.sin(((i * 2 + odd) / 15) * Math.PI) * 9}v.01`,
      ).join('');
    // The glow comes last and lies over the flame as a veil: 0.7 times 0.5 gives 0.35 near its
    // middle, and it fades to nothing outwards.
    return [
      { path: 'M4 84Q12 122 52 122Q92 122 112 78Q60 96 4 84z', fill: bowl },
      { path: 'M4 84Q6 72 52 72Q84 72 112 76Q104 90 52 94Q8 94 4 84z', fill: rim },
      { ellipse: [50, 82.6, 36, 7.4], fill: '#F5971E', stroke: '#F8E08A', strokeWidth: 1.6 },
      { ellipse: [46, 83.6, 26, 4.4], fill: '#D9761A' },
      { path: 'M44 83Q72 78 94 76', stroke: '#FFF3C9', strokeWidth: 3.4, strokeLinecap: 'round' },
      { path: dots(0), stroke: '#F5971E', strokeWidth: 3.4, strokeLinecap: 'round' },
      { path: dots(1), stroke: '#78BB3F', strokeWidth: 3.4, strokeLinecap: 'round' },
      {
        path: 'M90 9C100 30 106 44 104 56C102 68 98 74 92 76C84 74 78 66 78 54C78 40 86 28 90 9z',
        fill: glow([89.9, 9, 62], [0.4, '#FFD84A'], [0.75, '#FBB02B'], [1, '#F4801F']),
      },
      { path: 'M89 66Q92 60 95 66Q96 74 92 76Q88 74 89 66z', fill: '#D9601A' },
      {
        ellipse: [87.6, 50.8, 36.5, 49.5],
        fill: glow([87.6, 50.8, 44], [0.18, '#FFE9A8', 0.7], [1, '#FFE9A8', 0]),
        opacity: 0.5,
      },
    ];
  },
});
