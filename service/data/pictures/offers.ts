/*
 * Makes the portraits, the owned motorcycle, the warranty shields and the popup pictures as SVG
 * text under one record of names. Portraits, shields and popups are templates filled with colours
 * or words, while the motorcycle is turned into text from the application's own shapes. The popups
 * come in pairs, one for each side in `SIDES`. The drawing script saves each entry as a PNG, and
 * the popup and showcase data refer to those files by name.
 */
import { motorcycle } from '../../../src/ui/pictures/parts/motorcycle';
import { svgText } from '../../../src/ui/pictures/svgText';

/** What comes as a popup, and who speaks for the trackers. */

const person = (ground: string, skin: string, hair: string, shirt: string, more = '') => `
<svg xmlns="http://www.w3.org/2000/svg" width="250" height="250" viewBox="0 0 100 100">
  <rect width="100" height="100" fill="${ground}"/>
  ${more}
  <path d="M14 104c0-24 16-34 36-34s36 10 36 34Z" fill="${shirt}"/>
  <path d="M42 58h16v14c0 10-16 10-16 0Z" fill="${skin}"/>
  <ellipse cx="50" cy="43" rx="17" ry="20" fill="${skin}"/>
  <path d="M32 42c-3-22 8-28 18-28s21 6 18 28c-3-10-6-14-10-15-8 3-18 3-22 2-2 3-3 7-4 13Z" fill="${hair}"/>
</svg>`;

/** A shield that somebody makes larger. */
const warranty = (accent: string, ink: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="380" height="380" viewBox="0 0 190 190">
  <path d="M95 14l66 22v54c0 44-30 72-66 86-36-14-66-42-66-86V36Z" fill="${accent}" opacity=".22"/>
  <path d="M95 34l48 16v42c0 32-22 52-48 63-26-11-48-31-48-63V50Z" fill="${accent}"/>
  <path d="M72 94l17 17 32-34" fill="none" stroke="${ink}" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"/>
</svg>`;

/**
 * `ink` has to be readable on `ground`; `accent` fills the disc.
 */
const SIDES = {
  dark: { ground: '#222222', ink: '#ffffff', accent: '#ffbe00' },
  light: { ground: '#ffffff', ink: '#1b1b1b', accent: '#00a8e2' },
};

/**
 * The tick takes the colour of the ground, so it looks cut out of the disc. Words are put in
 * unescaped and do not wrap: they start at 48, and the disc begins at 620 - 86 = 534, so a long
 * title would run into it.
 */
const popup = (side: keyof typeof SIDES, title: string, text: string) => {
  const { ground, ink, accent } = SIDES[side];
  return `
<svg xmlns="http://www.w3.org/2000/svg" width="760" height="380" viewBox="0 0 760 380">
  <rect width="760" height="380" rx="28" fill="${ground}"/>
  <circle cx="620" cy="120" r="150" fill="${accent}" opacity=".18"/>
  <circle cx="620" cy="120" r="86" fill="${accent}"/>
  <path d="M582 122l28 28 50-54" fill="none" stroke="${ground}" stroke-width="18" stroke-linecap="round" stroke-linejoin="round"/>
  <g font-family="'Nunito Sans', system-ui, sans-serif" fill="${ink}">
    <text x="48" y="190" font-size="60" font-weight="800">${title}</text>
    <text x="48" y="250" font-size="34" opacity=".8">${text}</text>
  </g>
</svg>`;
};

/**
 * `both('plus', …)` gives `popup-plus-dark` and `popup-plus-light`, the names that the popups'
 * `dark_img` and `light_img` expect with `.png` added.
 */
const both = (name: string, title: string, text: string) => ({
  [`popup-${name}-dark`]: popup('dark', title, text),
  [`popup-${name}-light`]: popup('light', title, text),
});

export const OFFER_PICTURES: Readonly<Record<string, string>> = {
  'person-harsh': person('#cfe3ee', '#b97f55', '#221a16', '#c8553d'),
  'person-lata': person(
    '#f3dfc1',
    '#a86f48',
    '#1f1714',
    '#3d6b58',
    '<path d="M28 80c-4-34 0-62 22-66 22 4 26 32 22 66Z" fill="#1f1714"/>',
  ),
  'owned-motorcycle': svgText({ size: [422, 245], shapes: () => [motorcycle(10, 10, 3)] }, {}),
  'warranty-amber': warranty('#ffbe00', '#0a0808'),
  'warranty-ocean': warranty('#00a8e2', '#ffffff'),
  ...both('plus', 'Tarvo Plus', 'More rides, more people'),
  ...both('compare', 'Basic or Plus?', 'See them side by side'),
};
