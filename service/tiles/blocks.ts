/** The town's blocks: streets on a bent grid, and the houses, gardens and shops between them. */
import { area, type Properties, point, street, type TownFeature } from './feature';
import { chance, isInside, pick, type Spot } from './ground';
import { broad, gardens, LAKE, OUTLINE } from './town';

/** Metres from one street to the next. */
const ACROSS = 150;
const UP = 105;
/** How far the bent grid may lie from the straight one. */
const BEND = 1600;

const NAMES = [
  'Ashok',
  'Subhash',
  'Tilak',
  'Sardar Patel',
  'Gandhi',
  'Bhagat Singh',
  'Lajpat',
  'Tagore',
  'Shivaji',
  'Nehru',
  'Azad',
  'Kabir',
  'Meera',
  'Surya',
  'Chandra',
  'Ganga',
];
const ENDINGS = ['Marg', 'Road', 'Path'];

/** What stands at a corner, with names for it. */
const CORNERS: readonly (readonly [kind: string, subclass: string, names: readonly string[]])[] = [
  ['cafe', 'cafe', ['Kulhad Chai', 'Corner Café', 'Masala House', 'Tapri']],
  ['restaurant', 'restaurant', ['Thali House', 'Dal Baati', 'Spice Court', 'Green Leaf']],
  ['grocery', 'supermarket', ['Daily Needs', 'Apna Bazaar', 'Fresh Mart']],
  ['fuel', 'fuel', ['Petrol pump']],
  ['bank', 'bank', ['City Bank', 'Marudhar Bank']],
  ['hospital', 'clinic', ['Care Clinic', 'Jeevan Clinic', 'Family Clinic']],
  ['place_of_worship', 'hindu', ['Shiv Mandir', 'Hanuman Mandir', 'Ganesh Mandir']],
  ['school', 'school', ['Modern School', 'Bal Bharti School', 'Vidya Niketan']],
  ['lodging', 'hotel', ['Hotel Aravalli', 'Hotel Rajputana']],
];

/** A crossing of the grid: it leans with the old roads to the south and turns towards the hills. */
function crossing(i: number, j: number): Spot {
  const x = i * ACROSS;
  const y = j * UP;
  const north = 1 / (1 + Math.exp(-y / 900));
  return [
    x + y * 0.21 * (1 - 0.6 * north) + 22 * Math.sin(j * 0.31 + i * 0.07),
    y + x * 0.17 * north + 18 * Math.sin(i * 0.27 - j * 0.05),
  ];
}

const isOpen = (spot: Spot) =>
  isInside(spot, OUTLINE) &&
  !isInside(spot, LAKE) &&
  !gardens.some(({ outline }) => isInside(spot, outline));

const middle = ([ax, ay]: Spot, [bx, by]: Spot): Spot => [(ax + bx) / 2, (ay + by) / 2];

const classOf = (index: number) =>
  index % 10 === 0 ? 'secondary' : index % 5 === 0 ? 'tertiary' : 'minor';

/** Neighbouring streets never share a name. */
function nameOf(direction: 0 | 1, index: number): string {
  const turn = Math.abs(index * 2 + direction);
  const ending = ENDINGS[Math.floor(turn / NAMES.length) % ENDINGS.length];
  return `${NAMES[(turn * 5) % NAMES.length]} ${ending}`;
}

interface Box {
  from: Spot;
  to: Spot;
}

/** The indices of the grid that may reach into a box. */
function* indices(from: number, to: number, size: number) {
  for (let i = Math.floor((from - BEND) / size); i <= (to + BEND) / size; i++) yield i;
}

/** One street of the grid, in pieces wherever something else lies in its way. */
function* piecesOf(direction: 0 | 1, index: number, along: Iterable<number>): Generator<Spot[]> {
  const at = (step: number) => (direction ? crossing(step, index) : crossing(index, step));
  const isSmall = classOf(index) === 'minor';
  let piece: Spot[] = [];
  for (const step of along) {
    const from = at(step);
    const to = at(step + 1);
    const isRunning =
      isOpen(from) &&
      isOpen(to) &&
      // Beside a main road there is no second one.
      !(broad.has(middle(from, to), 40) && broad.has(from, 44) && broad.has(to, 44)) &&
      !(isSmall && chance(direction, index, step) < 0.14);
    if (isRunning) {
      if (!piece.length) piece.push(from);
      piece.push(to);
    } else if (piece.length) {
      yield piece;
      piece = [];
    }
  }
  if (piece.length) yield piece;
}

function* streets(box: Box, isWanted: (kind: string) => boolean): Generator<TownFeature> {
  const lines = {
    0: [...indices(box.from[0], box.to[0], ACROSS)],
    1: [...indices(box.from[1], box.to[1], UP)],
  };
  for (const direction of [0, 1] as const) {
    for (const index of lines[direction]) {
      const kind = classOf(index);
      if (!isWanted(kind)) continue;
      const name = nameOf(direction, index);
      for (const piece of piecesOf(direction, index, lines[direction ? 0 : 1])) {
        const properties: Properties = { class: kind };
        if (kind !== 'minor' || chance(index, direction, 2) < 0.5) properties.name = name;
        yield* street(properties, piece);
      }
    }
  }
}

/** Streets that are seen from afar, all over the town. */
export const mainStreets = (): TownFeature[] => [
  ...streets({ from: [-9000, -11000], to: [8000, 10000] }, (kind) => kind !== 'minor'),
];

/** A part of a block, its sides given as parts of the block's own. */
function partOf(corners: readonly Spot[], left: number, low: number, right: number, high: number) {
  const [a, b, c, d] = corners as [Spot, Spot, Spot, Spot];
  const at = (u: number, v: number): Spot => [
    (a[0] * (1 - u) + b[0] * u) * (1 - v) + (d[0] * (1 - u) + c[0] * u) * v,
    (a[1] * (1 - u) + b[1] * u) * (1 - v) + (d[1] * (1 - u) + c[1] * u) * v,
  ];
  return [at(left, low), at(right, low), at(right, high), at(left, high)];
}

function* houses(corners: readonly Spot[], i: number, j: number): Generator<TownFeature> {
  for (const row of [0, 1]) {
    const count = 3 + Math.floor(chance(i, j, row) * 4);
    for (let n = 0; n < count; n++) {
      const random = (seed: number) => chance(i, j, row, n, seed);
      if (random(0) < 0.08) continue;
      const width = 0.84 / count;
      const left = 0.08 + n * width;
      const depth = 0.24 + 0.1 * random(1);
      const low = row ? 0.89 - depth : 0.11;
      const outline = partOf(
        corners,
        left,
        low,
        left + width * (0.72 + 0.2 * random(2)),
        low + depth,
      );
      if (outline.some((corner) => broad.has(corner, 24))) continue;
      yield area('building', { render_height: 4 + Math.round(random(3) ** 2 * 14) }, outline);
    }
  }
}

function* block(i: number, j: number): Generator<TownFeature> {
  const corners = [crossing(i, j), crossing(i + 1, j), crossing(i + 1, j + 1), crossing(i, j + 1)];
  const heart = middle(corners[0]!, corners[2]!);
  if (!corners.every(isOpen)) return;
  const kind = chance(i, j, 9);
  if (kind < 0.045 && !broad.has(heart)) {
    yield area(
      'landcover',
      { class: 'grass', subclass: 'park' },
      partOf(corners, 0.06, 0.08, 0.94, 0.92),
    );
    return;
  }
  yield* houses(corners, i, j);
  if (kind > 0.86) {
    const [poi, subclass, names] = pick(CORNERS, chance(i, j, 10));
    const rank = 5 + Math.floor(chance(i, j, 11) * 25);
    const [spot] = partOf(corners, 0.2, 0.22, 1, 1);
    yield point('poi', { class: poi, subclass, name: pick(names, chance(i, j, 12)), rank }, spot!);
  }
}

/** Everything small in a part of the town. */
export function smallThings(box: Box): TownFeature[] {
  const things = [...streets(box, (kind) => kind === 'minor')];
  const margin = 150;
  for (const i of indices(box.from[0], box.to[0], ACROSS)) {
    for (const j of indices(box.from[1], box.to[1], UP)) {
      const [x, y] = crossing(i, j);
      const isNear =
        x > box.from[0] - margin &&
        x < box.to[0] + margin &&
        y > box.from[1] - margin &&
        y < box.to[1] + margin;
      if (isNear) things.push(...block(i, j));
    }
  }
  return things;
}
