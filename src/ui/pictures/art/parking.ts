/*
 * Draws the parking pictures: a city scene for each kind of vehicle, the two vehicles alone and a
 * large dark shield. `introduction` takes a finished vehicle shape and sets it into a shared scene
 * of city, clouds, sign, dome and walker. The parts of that scene are constants, built once when
 * the module loads, so a change to one shows in both introductions.
 */
import { car } from '../parts/car';
import { cloud, windows } from '../parts/city';
import { lettering } from '../parts/lettering';
import { motorcycle } from '../parts/motorcycle';
import { fade } from '../parts/paint';
import { person } from '../parts/person';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Shared by the walker's hair and the standing bike.
 */
const SLATE = '#202527';

/**
 * A dark skyline lies at the back, and the single houses stand in front of it, each followed by
 * its windows. Each house ends on the ground line at y 168.4, for example 88 + 80.4 or 72.4 + 96.
 * Whoever changes the top of a house has to change its height as well, or it floats or sinks.
 */
const city: readonly Shape[] = [
  {
    path: 'M104.7 168.4V141H112V128H119V116H126V104H137.4V69.1L150.7 62.1V88H160V96H173.8V122.6H184.6V84H192V70H198.7V37.5H213.6V72H222V64H232V80H244.9V43.8H258.6V76H263.8V33H281.3V70H288V60H297V92H306V108H314V124H322.5V168.4z',
    fill: '#333333',
  },
  {
    path:
      windows({ columns: 1, rows: 8, at: [202.1, 42.3, 4.4, 5], step: [0, 8.4] }) +
      windows({ columns: 1, rows: 8, at: [267.6, 35.6, 4.4, 5], step: [0, 8.4] }),
    fill: '#111111',
  },
  { rect: [169.8, 88, 17.4, 80.4], fill: '#444444' },
  {
    path: windows({ columns: 4, rows: 8, at: [171.1, 90.5, 2.1, 4.3], step: [4.2, 7.28] }),
    fill: '#111111',
  },
  { rect: [211.5, 78.7, 36, 89.7], fill: '#222222' },
  {
    path: windows({ columns: 4, rows: 8, at: [214.2, 81.6, 4.4, 5], step: [8.73, 8.38] }),
    fill: '#333333',
  },
  { rect: [148.6, 72.4, 14.9, 96], fill: '#222222' },
  {
    path: windows({ columns: 2, rows: 8, at: [150.8, 74.2, 4.4, 5], step: [5.84, 8.38] }),
    fill: '#111111',
  },
  { rect: [279.8, 74.1, 26.3, 94.3], fill: '#222222' },
  {
    path: windows({ columns: 2, rows: 8, at: [283.7, 78, 7.7, 5], step: [10.3, 8.38] }),
    fill: '#111111',
  },
  { rect: [251.2, 98.4, 11.4, 70], fill: '#444444' },
  {
    path: windows({ columns: 4, rows: 8, at: [252, 100.6, 1.4, 3.7], step: [2.78, 6.25] }),
    fill: '#111111',
  },
  { rect: [119.3, 108.8, 30.6, 59.6], fill: '#111111' },
  {
    path: windows({ columns: 4, rows: 7, at: [121.6, 110.6, 3.7, 3.1], step: [7.43, 5.24] }),
    fill: '#444444',
  },
  {
    path: 'M131.6 168.4C130 163 126 162 125.8 157C129.6 157.4 131 160 131.4 163C130.4 158 129 153.6 132.4 149.7C135 153.6 133.6 158 132.6 163C133.4 159 135.6 156.6 138.2 156.4C138 161.6 134 163.4 132.6 168.4z',
    fill: '#E6E6E6',
  },
];

/**
 * The post comes first and reaches 1.3 up behind the panel (105.3 against 106.6), so no gap shows
 * between them.
 */
const sign: readonly Shape[] = [
  { rect: [263.4, 105.3, 3.5, 92.1], fill: '#677074' },
  { rect: [247.9, 60.7, 36.5, 45.9, 3], fill: '#AAAAAA' },
  { rect: [249.2, 62, 33.9, 43.3, 1.8], stroke: '#111111', strokeWidth: 0.6 },
  lettering(261.6, 76.4, 'P', { size: 14.6, color: '#222222', weight: 1.9 }),
];

/**
 * The thing he holds is placed by hand beside the last point of `nearArm`, (-0.3, 4.3). It does
 * not follow the arm, so a new pose needs new numbers for both.
 */
const walker = person(
  58.6,
  80.2,
  9.7,
  {
    shoulders: [-0.4, 1.8],
    hips: [-0.9, 5.9],
    nearArm: [
      [-2.1, 4],
      [-0.3, 4.3],
    ],
    farArm: [
      [1.1, 3.9],
      [2.5, 2.1],
    ],
    nearLeg: [[-1.6, 8.8], [-3, 11.6], 30],
    farLeg: [
      [0.4, 9],
      [0, 12.4],
    ],
    holds: [{ rect: [-0.5, 3.5, 1.5, 0.75, 0.15], fill: '#263238', transform: 'rotate(-8 0 4)' }],
  },
  {
    skin: '#D39783',
    hair: SLATE,
    hairStyle: 'short',
    top: '#CCC6A3',
    shortSleeves: true,
    trousers: '#7A7762',
    shoes: '#B9B38E',
  },
);

/** Somebody leaves a vehicle in the city, under a dome that watches over it. */
const introduction = (vehicle: Shape) =>
  picture({
    size: [328, 212],
    keepsScale: true,
    // The order matters here: the dome lies over the city, the sign and the vehicle and tints
    // them, while the walker comes after it and keeps his plain colors. The tint grows weaker
    // towards the ground, where 0.24 times the fill opacity of 0.7 leaves about 0.17. The arc is
    // almost half a circle, with a radius of 159.5 over a width of 317.9.
    shapes: () => [
      {
        path: 'M0 168.4H327.5M280.8 177.2H307.2M205.7 179.4H212.6M0 171.2H24.9M32 171.2H37M53.4 174.5H128',
        stroke: '#E0E0E0',
        strokeWidth: 0.25,
      },
      ...city,
      cloud(165, 13, 37.5, '#CCCCCC'),
      cloud(70.7, 12.6, 29, '#EEEEEE'),
      cloud(137.2, 38.6, 21, '#777777'),
      cloud(29.6, 40.6, 21, '#AAAAAA'),
      { ellipse: [165.1, 205.6, 156, 2.9], fill: '#222222' },
      ...sign,
      vehicle,
      {
        path: 'M5.7 204.1A159.5 159.5 0 0 1 323.6 204.1Q164.7 217 5.7 204.1z',
        fill: fade([164.7, 55, 164.7, 210.6], [0, '#D0EBFF'], [1, '#0062D5', 0.24]),
        fillOpacity: 0.7,
      },
      walker,
    ],
  });

/**
 * The vehicle's position and size are given in the scene's own units and differ from those of the
 * picture that shows it alone.
 */
export const IntroTwoWheeler = introduction(motorcycle(76.3, 96.1, 1.339));
export const IntroFourWheeler = introduction(car(57.4, 102.2, 1.97));

/** The vehicle that stands safely. */
export const Bike = picture({
  size: [165, 95],
  keepsScale: true,
  // The flat ellipse is the shadow and has to come first, under the wheels. It ends at y 94.6,
  // just inside the height of 95.
  shapes: () => [
    { ellipse: [84.5, 92.6, 79.5, 2], fill: '#060606' },
    motorcycle(0.3, 0.3, 1.229, SLATE),
  ],
});
export const Car = picture({
  size: [219, 88],
  keepsScale: true,
  // The shadow takes up the full width, 109.5 to either side of the middle, so a narrower picture
  // would cut it.
  shapes: () => [{ ellipse: [109.5, 85.6, 109.5, 2], fill: '#060606' }, car(9, 0, 1.634)],
});

/**
 * One outline serves both the filled shield and its blue border, which keeps the two in the same
 * form.
 */
const SHIELD =
  'M180 65Q190 65 200 71C226 88 262 104 301 114Q314 118 317 128Q320 136 320 144C320 244 272 330 191 361Q181 364 170 361C92 330 41 244 41 144Q41 134 44 126Q47 118 60 114C98 104 134 88 160 71Q170 65 180 65z';

/**
 * `papers.ts` exports a small picture under the same name, so an import has to come from the right
 * module.
 */
export const Shield = picture({
  size: [360, 428],
  keepsScale: true,
  // The border is the outline shrunk around its middle, (180.5, 214). At the sides this moves it
  // in by 139.5 × 0.026, about 3.6, which is nearly half the stroke's width; the stroke thus ends
  // about where the fill does. A wider stroke needs a smaller scale.
  shapes: () => [
    { path: SHIELD, fill: fade([41, 65, 382, 244.9], [0, '#090909'], [1, '#262626']) },
    {
      path: SHIELD,
      stroke: '#2C61C9',
      strokeWidth: 7.6,
      transform: 'translate(180.5 214) scale(.974) translate(-180.5 -214)',
    },
  ],
});
