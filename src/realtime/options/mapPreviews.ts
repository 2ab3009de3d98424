import type { MapStyle } from '../../store/constants';
import { picture } from '../../ui/pictures/picture';
import type { Shape } from '../../ui/pictures/shapes';

interface Paints {
  ground: string;
  block: string;
  park: string;
  water: string;
  street: string;
  highway: string;
}

/** A few streets of a town in the colours of each look. */
const PAINTS: Readonly<Record<MapStyle, Paints>> = {
  dark: {
    ground: '#1a2636',
    block: '#253351',
    park: '#144043',
    water: '#07080c',
    street: '#45566b',
    highway: '#536c91',
  },
  light: {
    ground: '#f2efe9',
    block: '#e4dfd5',
    park: '#c8e6b5',
    water: '#aad3df',
    street: '#ffffff',
    highway: '#f8d48a',
  },
  simple: {
    ground: '#dde2e3',
    block: '#cfd4d5',
    park: '#bdcfb0',
    water: '#a6cbe3',
    street: '#ffffff',
    highway: '#c1d1d6',
  },
  satellite: {
    ground: '#4a5238',
    block: '#6d6b58',
    park: '#2f4428',
    water: '#21384a',
    street: '#8b8a7d',
    highway: '#a8a595',
  },
};

const STREETS = 'M-2 20L74 8M-2 52L74 40M18 -2L26 74M52 -2L60 74';
const HIGHWAY = 'M-2 66C20 58 34 40 40 26S60 4 74 -4';

const town = ({ ground, block, park, water, street, highway }: Paints): Shape[] => [
  { rect: [0, 0, 72, 72], fill: ground },
  { path: 'M28 20L48 17L52 36L32 39Z', fill: block },
  { path: 'M2 26L17 24L21 46L4 48Z', fill: block },
  { path: 'M58 46L74 44V74H62Z', fill: park },
  { path: 'M-2 58C10 56 20 62 24 74H-2Z', fill: water },
  { path: STREETS, stroke: street, strokeWidth: 3 },
  { path: HIGHWAY, stroke: highway, strokeWidth: 5 },
];

export const StylePreview = picture<{ look: MapStyle }>({
  size: [72, 72],
  shapes: ({ look }) => town(PAINTS[look]),
});

/** The traffic on a highway, or the names of places, on the look that is chosen. */
export const OptionPreview = picture<{ look: MapStyle; option: 'traffic' | 'poi' }>({
  size: [72, 72],
  shapes: ({ look, option }) => [
    ...town(PAINTS[look]),
    ...(option === 'traffic'
      ? [
          { path: 'M-2 66C20 58 34 40 40 26', stroke: '#3fb950', strokeWidth: 4 },
          { path: 'M40 26C43 16 50 10 58 4', stroke: '#f2a33a', strokeWidth: 4 },
          { path: 'M58 4L74 -4', stroke: '#d24343', strokeWidth: 4 },
        ]
      : [
          { circle: [22, 30, 4] as const, fill: '#f2695c' },
          {
            rect: [29, 28, 20, 4] as const,
            fill: '#ffffff',
            stroke: '#00000033',
            strokeWidth: 0.5,
          },
          { circle: [44, 52, 4] as const, fill: '#3f8fd2' },
          {
            rect: [51, 50, 15, 4] as const,
            fill: '#ffffff',
            stroke: '#00000033',
            strokeWidth: 0.5,
          },
        ]),
  ],
});
