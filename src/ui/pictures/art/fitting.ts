/*
 * Draws the pictures around fitting a tracker: wiring, the products, the two ways of installing,
 * scanning the code, exploring the application and the start of a plan. Trackers, vehicles, people
 * and phones come from shared parts and are placed by moving, turning and scaling them. The lists
 * run from back to front, so a shadow or card comes first and whatever is held or highlighted
 * comes late. Several overlays are lined up by fixed numbers with the shapes beneath them and have
 * to move together with these.
 */
import { crossover } from '../parts/crossover';
import { lettering } from '../parts/lettering';
import { nakedBike } from '../parts/nakedBike';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { at } from '../parts/place';
import { pin, simCard } from '../parts/things';
import {
  simTracker,
  wiredTracker,
  wiredTrackerWithCable,
  wirelessTracker,
} from '../parts/trackers';
import { picture } from '../picture';
import type { Shape } from '../shapes';
import { mechanic } from './installation';

const CARD = '#DFE5EC';
const EDGE = '#5B5E66';

/**
 * The same path twice: white at 9 under the colour at 6 leaves a white edge of 1.5 on either side,
 * which sets the wire off from what lies behind it.
 */
const wire = (path: string, stroke: string): Shape[] => [
  { path, stroke: '#FFFFFF', strokeWidth: 9, strokeLinecap: 'round' },
  { path, stroke, strokeWidth: 6, strokeLinecap: 'round' },
];

/** The end of a wire that stays as it is. */
const cap = (x: number, y: number, color: string): Shape[] => [
  { rect: [x, y - 6, 20, 12, 4], fill: color },
  { rect: [x + 13, y - 6, 9, 12, 3], fill: '#33363D' },
];

/** Red goes to the plus pole of the battery, black to the minus pole; other wires stay free. */
export const Wiring = picture<{ isFourWired?: boolean }>({
  size: [320, 320],
  // Without isFourWired there is one free grey wire; with it there are two, yellow and blue. Each
  // cap gets the end point of its wire and is centred on that height. Red ends at x = 101 and
  // black at x = 219, the middles of the two poles. The dark connector follows the wires to hide
  // their upper ends, and the tracker follows the connector to cover its top.
  shapes: ({ isFourWired }) => [
    { rect: [0, 0, 320, 320, 20], fill: CARD },
    // The battery
    { rect: [60, 214, 200, 88, 8], fill: '#2F3B4C' },
    { rect: [60, 214, 200, 22, 8], fill: '#42526A' },
    { rect: [86, 200, 30, 16, 3], fill: '#C43F3F' },
    { rect: [204, 200, 30, 16, 3], fill: '#1E2229' },
    {
      path: 'M92 266H110M101 257V275M210 266H228',
      stroke: '#FFFFFF',
      strokeWidth: 5,
      strokeLinecap: 'round',
    },
    lettering(160, 258, '12 V', { size: 16, color: '#8FA0B8', weight: 1.4, align: 'middle' }),
    ...(isFourWired
      ? [
          ...wire('M184 106C190 120 204 122 224 122', '#E6B800'),
          ...cap(224, 122, '#E6B800'),
          ...wire('M172 108C176 134 196 144 224 144', '#0083E2'),
          ...cap(224, 144, '#0083E2'),
        ]
      : [...wire('M178 108C182 128 200 132 224 132', '#A9AFB9'), ...cap(224, 132, '#A9AFB9')]),
    ...wire('M138 108C134 150 101 150 101 198', '#D9363E'),
    ...wire('M154 108C154 172 219 156 219 198', '#1E2229'),
    { rect: [130, 92, 62, 20, 4], fill: '#33363D' },
    at(94, 20, 2, [
      ...wiredTracker,
      { rect: [0.4, 0.4, 66.2, 38.8, 5.6], stroke: EDGE, strokeWidth: 0.8 },
    ]),
  ],
});

/**
 * The keys of PRODUCTS; a new name here doesn't compile until it has a drawing there.
 */
export type Product = 'wired' | 'obd' | 'wireless' | 'sim' | 'sim4g';

/**
 * Adds an outline in the tracker's own units. The inset of 0.4 is half the stroke, so the outer
 * edge falls exactly on the given size: a width of 67 gives a rect from 0.4 to 66.6 and a stroke
 * from 0 to 67. The list passed in stays unchanged, which matters because the trackers are shared.
 */
const rimmed = (
  shapes: readonly Shape[],
  width: number,
  height: number,
  radius: number,
): Shape[] => [
  ...shapes,
  { rect: [0.4, 0.4, width - 0.8, height - 0.8, radius], stroke: EDGE, strokeWidth: 0.8 },
];

/**
 * Made once when the module loads and laid out for the box of 200 by 200. In obd the lead comes
 * before tracker and plug, so both cover its ends. The sim4g entry repeats sim and adds a badge;
 * its text is centred on x = 140, the middle of the badge from 118 to 162.
 */
const PRODUCTS: Readonly<Record<Product, readonly Shape[]>> = {
  wired: [{ transform: 'translate(24 78) rotate(-8) scale(1.66)', group: wiredTrackerWithCable }],
  obd: [
    {
      path: 'M134 96C174 92 176 130 146 134',
      stroke: '#33363D',
      strokeWidth: 5,
      strokeLinecap: 'round',
    },
    {
      transform: 'translate(26 66) rotate(-6) scale(1.62)',
      group: rimmed(wiredTracker, 67, 39.6, 5.5),
    },
    { path: 'M96 126H146V144H96z', fill: '#33363D' },
    { path: 'M80 122H100V148H80L76 144V126z', fill: '#4A4E57' },
    {
      path: 'M84 129H96M84 135H96M84 141H96',
      stroke: '#C9CDD4',
      strokeWidth: 2,
      strokeDasharray: '2 1.6',
    },
  ],
  wireless: [at(50, 48, 2.3, wirelessTracker)],
  sim: [
    at(78, 22, 1.74, rimmed(simTracker, 32, 76, 3.6)),
    simCard(48, 96, 1.8, { card: '#A40000', chip: '#FFD660', contacts: '#FD8D09' }),
  ],
  sim4g: [
    at(78, 22, 1.74, rimmed(simTracker, 32, 76, 3.6)),
    simCard(48, 96, 1.8, { card: '#A40000', chip: '#FFD660', contacts: '#FD8D09' }),
    { rect: [118, 30, 44, 26, 13], fill: '#0083E2' },
    lettering(140, 36.6, '4G', { size: 12.6, color: '#FFFFFF', weight: 1.5, align: 'middle' }),
  ],
};

/** What came in the box. */
export const ProductPicture = picture<{ product: Product }>({
  size: [200, 200],
  // The shadow comes first so that the product stands on it. A product outside the type would find
  // no list, and spreading undefined throws.
  shapes: ({ product }) => [
    { ellipse: [100, 168, 76, 8], fill: '#000000', fillOpacity: 0.16 },
    ...PRODUCTS[product],
  ],
});

interface Body {
  /** Four wheels instead of two. */
  car?: boolean;
}

/**
 * Anything but a true car gives the motorcycle. Position and scale differ so that either one fits
 * the same ground.
 */
const vehicle = (car: boolean | undefined): Shape =>
  car ? crossover(4, 70, 1.04) : nakedBike(6, 62, 1);

/**
 * Shared by both installation scenes; it spans 6 to 214 across and 150 to 158 down, inside their
 * box of 220 by 160.
 */
const GROUND: Shape = { ellipse: [110, 154, 104, 4], fill: '#000000', fillOpacity: 0.22 };

/** Somebody fits a tracker without help. */
export const InstallYourself = picture<Body>({
  size: [220, 160],
  // The tracker comes last so that it lies over the hands. These end near 148 63 and 165 71, so
  // moving the person means moving the tracker too.
  shapes: ({ car }) => [
    GROUND,
    vehicle(car),
    person(
      176,
      30,
      9.3,
      {
        facesLeft: true,
        breadth: 0.5,
        nearArm: [
          [1.2, 4.3],
          [-1.2, 4.4],
        ],
        farArm: [
          [-1.7, 4],
          [-3, 3.6],
        ],
      },
      {
        skin: '#F2B49B',
        hair: '#3A2A22',
        hairStyle: 'short',
        top: '#FFBE00',
        shortSleeves: true,
        trousers: '#42526A',
        shoes: '#C9CDD4',
      },
    ),
    {
      transform: 'translate(136 56) rotate(-8) scale(.42)',
      group: rimmed(wiredTracker, 67, 39.6, 5.5),
    },
  ],
});

/** A mechanic fits the tracker. */
export const InstallWithMechanic = picture<Body>({
  size: [220, 160],
  // The mechanic is the drawing of the installation module at 0.6 of its size, placed in front of
  // the vehicle.
  shapes: ({ car }) => [
    GROUND,
    vehicle(car),
    { transform: 'translate(104 18) scale(.6)', group: mechanic },
  ],
});

/**
 * Takes up 36 by 36 from x, y. Under the evenodd rule the square of 8 cuts a hole into the one of
 * 14, and the square of 3 inside it is filled again, which makes the three corner marks.
 */
const qrCode = (x: number, y: number): Shape => ({
  transform: `translate(${x} ${y})`,
  group: [
    {
      path: 'M0 0h14v14h-14zM3 3v8h8v-8zM22 0h14v14h-14zM25 3v8h8v-8zM0 22h14v14h-14zM3 25v8h8v-8zM5.5 5.5h3v3h-3zM27.5 5.5h3v3h-3zM5.5 27.5h3v3h-3zM17 0h3v5h-3zM17 9h3v8h-8v-3h5zM0 17h6v3h-6zM22 17h5v6h-5zM30 17h6v3h-6zM17 22h3v8h-3zM22 27h6v3h-6zM31 23h5v6h-5zM17 33h8v3h-8zM29 32h7v4h-7z',
      fill: '#1E2229',
      fillRule: 'evenodd',
    },
  ],
});

/** A phone reads the code of a tracker. */
export const MapDevice = picture({
  size: [160, 160],
  // The phone comes after the tracker and overlaps its right end. The code runs from 92 to 128
  // across and 56 to 92 down, centred on the phone; the blue corners keep 6 around it, and the red
  // line at 74 runs through its middle.
  shapes: () => [
    { ellipse: [82, 152, 66, 5], fill: '#000000', fillOpacity: 0.22 },
    {
      transform: 'translate(12 96) rotate(-10) scale(1.1)',
      group: rimmed(wiredTracker, 67, 39.6, 5.5),
    },
    ...phone(76, 8, 68, 142, { frame: '#1E2229', screen: '#F4F6F9' }),
    qrCode(92, 56),
    {
      path: 'M86 60V54Q86 50 90 50H96M124 50H130Q134 50 134 54V60M134 88V94Q134 98 130 98H124M96 98H90Q86 98 86 94V88',
      stroke: '#00A8E2',
      strokeWidth: 3,
      strokeLinecap: 'round',
    },
    { path: 'M84 74H136', stroke: '#E74141', strokeWidth: 2 },
    { rect: [92, 112, 36, 10, 5], fill: '#00A8E2' },
  ],
});

/** There is much to see in the application. */
export const ExploreApp = picture({
  size: [160, 160],
  // The pin stands at the end of the route, so the two belong together. The const assertion keeps
  // each entry a tuple; otherwise x, y and fill would all be typed as string or number. The tiles
  // of 25 by 20 leave gaps of 4 in both directions.
  shapes: () => [
    { ellipse: [80, 152, 62, 5], fill: '#000000', fillOpacity: 0.22 },
    ...phone(44, 6, 72, 144, { frame: '#1E2229', screen: '#F4F6F9' }),
    { rect: [49, 22, 62, 62], fill: '#DDE7D8' },
    {
      path: 'M49 44L80 52L111 38M66 22L72 84M96 22L90 84M49 70L111 64',
      stroke: '#FFFFFF',
      strokeWidth: 4,
    },
    {
      path: 'M68 74L70 54L90 50L92 40',
      stroke: '#00A8E2',
      strokeWidth: 3,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    pin(92, 42, 0.44, '#E74141', '#FFFFFF'),
    ...(
      [
        [53, 90, '#FFBE00'],
        [82, 90, '#00A8E2'],
        [53, 114, '#78BB3F'],
        [82, 114, '#8C7AE6'],
      ] as const
    ).map(([x, y, fill]): Shape => ({ rect: [x, y, 25, 20, 4], fill })),
    {
      path: 'M12 40l4 8 8 4-8 4-4 8-4-8-8-4 8-4zM138 24l3 6 6 3-6 3-3 6-3-6-6-3 6-3zM142 98l3.4 7 7 3.4-7 3.4-3.4 7-3.4-7-7-3.4 7-3.4z',
      fill: '#FFBE00',
    },
  ],
});

/** A plan runs from today. */
export const SubscriptionStarted = picture({
  size: [160, 140],
  // The days form three rows of four, with x = 38 + 22i and y = 62 + 20row. The yellow square
  // marks the second day of the first row: that cell covers 60 to 70 and 62 to 72, and the square
  // adds 3 on each side. It has to follow the grid in the list to cover the grey day. The green
  // badge comes later still and hides part of the last days.
  shapes: () => [
    { ellipse: [78, 132, 62, 5], fill: '#000000', fillOpacity: 0.2 },
    { rect: [22, 22, 104, 104, 10], fill: '#F4F6F9' },
    { path: 'M22 32Q22 22 32 22H116Q126 22 126 32V50H22z', fill: '#00A8E2' },
    {
      path: 'M48 12V30M100 12V30',
      stroke: '#42526A',
      strokeWidth: 6,
      strokeLinecap: 'round',
    },
    {
      path: [0, 1, 2]
        .map((row) =>
          [0, 1, 2, 3].map((i) => `M${38 + i * 22} ${62 + row * 20}h10v10h-10z`).join(''),
        )
        .join(''),
      fill: '#C9D1DC',
    },
    { rect: [57, 59, 16, 16, 4], fill: '#FFBE00' },
    { circle: [122, 104, 24], fill: '#389B1F', stroke: '#FFFFFF', strokeWidth: 4 },
    {
      path: 'M111 104.6L119 112.6L133.6 97',
      stroke: '#FFFFFF',
      strokeWidth: 5.4,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ],
});
