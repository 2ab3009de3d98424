/*
 * Draws the scenes for starting the engine and for Bluetooth, each with a bike or a car, a person
 * and a line of ground. The joints of the people are given in sizes relative to their own
 * position. The phone in the hand is placed with the same position and size as its holder, so the
 * two move and grow together. Lamp, beam and word mark share one yellow.
 */
import { wordMark } from '../parts/brand';
import { crossover } from '../parts/crossover';
import { nakedBike } from '../parts/nakedBike';
import { fade } from '../parts/paint';
import { type Clothes, person } from '../parts/person';
import { at } from '../parts/place';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const YELLOW = '#FFBE00';

/**
 * The base for both kinds of people. Values spread after it win, which is how a caller changes the
 * clothes and how the reaching person gets other hair.
 */
const LOOK: Clothes = {
  skin: '#FFB6B6',
  hair: '#2F2E41',
  hairStyle: 'short',
  top: '#9ABBD9',
  trousers: '#14151A',
  shoes: '#C9C9C9',
};

/** Shows the back of a phone, with the other hand on the hip; 14 sizes high. */
export const withPhone = (
  x: number,
  y: number,
  size: number,
  look: Partial<Clothes> = {},
): Shape => ({
  group: [
    person(
      x,
      y,
      size,
      {
        breadth: 0.7,
        nearArm: [
          [-2.3, 4.5],
          [-1.2, 4.2],
        ],
        farArm: [
          [2.5, 4.1],
          [1.2, 5.6],
        ],
        nearLeg: [
          [-0.7, 9.1],
          [-0.9, 12.4],
        ],
        farLeg: [
          [0.7, 9.1],
          [0.9, 12.4],
        ],
      },
      { ...LOOK, ...look },
    ),
    at(x, y, size, [
      { rect: [-1.2, 2.7, 0.95, 1.5, 0.14], fill: '#040000' },
      { circle: [-0.96, 2.96, 0.12], fill: '#D9D9D9' },
      { ellipse: [-1, 4.14, 0.42, 0.3], fill: look.skin ?? LOOK.skin },
    ]),
  ],
});

/** Turns away and reaches to the left with one hand. */
const reaching = (x: number, y: number, size: number, hand: readonly [number, number]): Shape =>
  person(
    x,
    y,
    size,
    {
      facesLeft: true,
      breadth: 0.7,
      nearArm: [
        [1.9, 4.3],
        [1.7, 6.6],
      ],
      farArm: [[(hand[0] - 1) / 2, (hand[1] + 2.9) / 2 + 0.5], hand],
      nearLeg: [
        [0.7, 9.1],
        [0.9, 12.4],
      ],
      farLeg: [
        [-0.7, 9.1],
        [-0.9, 12.4],
      ],
    },
    { ...LOOK, hair: '#4A2F27', hairStyle: 'behind', shortSleeves: true },
  );

/**
 * Fades from yellow at x = from to nothing at x = to. Both are positions in the picture and have
 * to match the ends of the path; from is the larger one here, since the lamps shine to the left.
 */
const beam = (path: string, from: number, to: number): Shape => ({
  path,
  fill: fade([from, 0, to, 0], [0, YELLOW], [1, YELLOW, 0]),
  fillOpacity: 0.45,
});

/**
 * The stroke is 1 wide around y, so a y of 196.5 fills exactly 196 to 197.
 */
const ground = (from: number, to: number, y: number): Shape => ({
  path: `M${from} ${y}H${to}`,
  stroke: '#666666',
  strokeWidth: 1,
});

/** With its lamp lit and the name on its side; the front wheel stands at the left. */
const litBike = (x: number, y: number): Shape[] => [
  beam(`M${x + 39} ${y + 14}V${y + 30}L${x} ${y + 50}V${y + 5}z`, x + 39, x),
  nakedBike(x, y, 1.316, { lamp: YELLOW }),
  {
    transform: `translate(${x + 91} ${y + 36}) rotate(10)`,
    group: [wordMark(0, 0, 6.4, YELLOW)],
  },
];

export const EngineBike = picture({
  size: [243, 206],
  // The elbow follows from the hand: halfway to -1 2.9 and then 0.5 lower, so [-5.2, 2.6] puts it
  // at [-3.1, 3.25].
  shapes: () => [...litBike(8, 77.4), reaching(150, 52.4, 11, [-5.2, 2.6]), ground(13, 235, 196.5)],
});

export const EngineCar = picture({
  size: [336, 191],
  // The beam comes before the car so that its near end lies behind the bodywork.
  shapes: () => [
    beam('M46 126V134L9 142V118z', 46, 9),
    crossover(35, 50.4, 1.725, true),
    reaching(238, 45.4, 11, [-4.1, 6.3]),
    ground(13, 334, 189.5),
  ],
});

export const BluetoothBike = picture({
  size: [243, 206],
  // Bike and ground both lie 8 lower than in EngineBike. Keep their distance of 119.1, or the
  // wheels leave the line.
  shapes: () => [...litBike(0, 85.4), withPhone(190, 27, 13.3), ground(13, 235, 204.5)],
});

export const BluetoothCar = picture({
  size: [302, 191],
  shapes: () => [crossover(0, 50.4, 1.725), withPhone(187, 27, 12.2), ground(13, 299, 189.5)],
});
