import { picture } from '../../../ui/pictures/picture';
import type { Shape } from '../../../ui/pictures/shapes';
import type { ThemeName } from '../../../ui/theme';

interface Colors {
  primary: string;
  secondary: string;
  tertiary: string;
}

const COLORS: Readonly<Record<ThemeName, Colors>> = {
  Amber: { primary: '#FFBE00', secondary: '#635E46', tertiary: '#000000' },
  Ocean: { primary: '#40A9E2', secondary: '#ADDCFB', tertiary: '#FFFFFF' },
  VerdiDark: { primary: '#87B44E', secondary: '#BDD997', tertiary: '#000000' },
  VerdiLight: { primary: '#87B44E', secondary: '#BDD997', tertiary: '#FFFFFF' },
};

/** A closed envelope; its flap is cut out of it. */
const envelope = (x: number, color: string): Shape => ({
  path:
    `M${x + 8} 0h69a8 8 0 0 1 8 8v48a8 8 0 0 1-8 8h-69a8 8 0 0 1-8-8v-48a8 8 0 0 1 8-8z` +
    `M${x + 9} 13l33.5 24l33.5-24v5l-33.5 24l-33.5-24z`,
  fill: color,
  fillRule: 'evenodd',
});

/** A shield whose top lies at the middle of its upper edge, so much smaller on every side. */
const shield = (inset: number) => {
  const half = 15 - inset;
  const side = 20 - inset;
  return `M85 ${40 + inset}l${half} 5v${side * 0.6}c0 ${side * 0.45}-${half * 0.55} ${side * 0.7}-${half} ${side * 0.85}c-${half * 0.45}-${side * 0.15}-${half}-${side * 0.4}-${half}-${side * 0.85}v-${side * 0.6}z`;
};

export const EmailVerifyIcon = picture<{ theme: ThemeName }>({
  size: [100, 76],
  shapes({ theme }) {
    const { primary, secondary, tertiary } = COLORS[theme];
    return [
      envelope(0, secondary),
      { path: shield(0), fill: primary },
      { path: shield(3) + shield(5), fill: tertiary, fillRule: 'evenodd' },
    ];
  },
});

export const EmailSentIcon = picture<{ theme: ThemeName }>({
  size: [141, 64],
  shapes({ theme }) {
    const { primary, secondary } = COLORS[theme];
    const motion = [0, 1, 2].map((i) => `M${1 + i * 12} ${18 + i * 14}H46`).join('');
    return [
      envelope(56, secondary),
      { path: motion, stroke: primary, strokeLinecap: 'round', strokeWidth: 1 },
    ];
  },
});

export const EmailVerifiedIcon = picture<{ theme: ThemeName }>({
  size: [92, 70],
  shapes({ theme }) {
    const { primary, secondary } = COLORS[theme];
    return [
      envelope(0, secondary),
      {
        path: 'M92 54a16 16 0 1 1-32 0a16 16 0 1 1 32 0zM68.5 53l-2.6 2.6l7.6 7.6l13-13l-2.6-2.6l-10.4 10.4z',
        fill: primary,
        fillRule: 'evenodd',
      },
    ];
  },
});
