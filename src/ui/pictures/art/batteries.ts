import { picture } from '../picture';
import type { Shape } from '../shapes';

interface Battery {
  /** How many bars are left; nothing when that is not known. */
  bars?: number | null;
}

const RED = '#E74141';

const colorOf = (bars: number) => {
  if (bars > 3) return '#46BC59';
  return bars > 1 ? '#FFBE00' : RED;
};

/** As many bars as fit, in the colour of their number. */
const filled = (bars: number | null | undefined, most: number, bar: (i: number) => Shape) => {
  const count = Math.min(Math.floor(bars || 0), most);
  if (count < 1) return [];
  return Array.from({ length: count }, (_, i) => ({ ...bar(i), fill: colorOf(count) }));
};

/** How full the battery of a wireless tracker is. */
export const BatteryIconHorizontal = picture<Battery & { batteryBorder?: string }>({
  size: [36, 32],
  shapes({ bars, batteryBorder = '#F3F3F3' }) {
    const left = filled(bars, 6, (i) => ({ rect: [6.3 + 3.7 * i, 10, 2.5, 12, 1.25] }));
    return [
      { rect: [3.35, 7.3, 26.6, 17.4, 5.6], stroke: batteryBorder, strokeWidth: 2.6 },
      { rect: [32.25, 12.67, 2.75, 6.67, 1.37], fill: batteryBorder },
      ...(left.length
        ? left
        : ([
            {
              path: 'M15.9 11.8Q15.9 11.1 16.6 11.1H17.5Q18.2 11.1 18.2 11.8L17.7 17.2H16.4z',
              fill: RED,
            },
            { circle: [17.05, 19.2, 1.15], fill: RED },
          ] as const)),
    ];
  },
});

/** The same battery standing upright; without a bar it warns. */
export const BatteryIcon = picture<Battery & { batteryBorder?: string }>({
  size: ({ bars }) => (bars ? [18, 30] : [32, 32]),
  shapes({ bars, batteryBorder }) {
    const left = filled(bars, 5, (i) => ({ rect: [3.3, 24 - 4.4 * i, 12.2, 3.25] }));
    const outline = (color: string | undefined): Shape[] => [
      { path: 'M6.3 3V1.5Q6.3 .5 7.3 .5H11.5Q12.5 .5 12.5 1.5V3z', fill: color },
      { rect: [1.2, 4.2, 16.3, 24.9, 1], stroke: color, strokeWidth: 1.4 },
    ];
    if (left.length) return [...outline('#FFFFFF'), ...left];
    return [
      { group: outline(batteryBorder), transform: 'translate(6.6 .9)' },
      { path: 'M14.9 11.6H17.1L16.8 20.3H15.2z', fill: RED },
      { circle: [16, 23, 1.15], fill: RED },
    ];
  },
});
