/** The great cities by what they are known for, as silhouettes before a coloured sky. */

const WIDTH = 234;
const HEIGHT = 183;
/**
 * Where buildings stand, measured from the top. The remaining 33 units below are a strip of ground
 * or water.
 */
const GROUND = 150;

/**
 * Without a height it reaches down to the ground: a `y` of 74 gives 76. The outline runs
 * clockwise, as every solid shape here must, so that the openings, which run the other way, can
 * cut holes in it.
 */
const block = (x: number, y: number, width: number, height = GROUND - y) =>
  `M${x} ${y}h${width}v${height}h${-width}Z`;
/** A doorway or window with a round top. Its outline runs the other way, so it is a hole. */
const opening = (x: number, y: number, width: number, height = GROUND - y) =>
  `M${x} ${y + height}h${width}v${width / 2 - height}a${width / 2} ${width / 2} 0 0 0 ${-width} 0Z`;
/**
 * Here `y` is the base and `r` half its width. The sides bulge a little beyond the base, and the
 * tip lies 1.9 times `r` above it: with a base at 74 and an `r` of 22 it is at about 32.
 */
const dome = (x: number, y: number, r: number) =>
  `M${x - r} ${y}C${x - r * 1.3} ${y - r} ${x - r * 0.3} ${y - r * 1.2} ${x} ${y - r * 1.9}C${x + r * 0.3} ${y - r * 1.2} ${x + r * 1.3} ${y - r} ${x + r} ${y}Z`;
/**
 * `x` is the middle of the shaft, unlike in `block`, where it is the left edge. The gallery, two
 * units wider on both sides, overlaps the shaft and stays filled since both run clockwise.
 */
const minaret = (x: number, y: number, width = 8) =>
  block(x - width / 2, y, width) +
  block(x - width / 2 - 2, y + 12, width + 4, 3) +
  dome(x, y, width / 2);
/**
 * `step` counts from one start to the next, not the gap between shapes: four from 66 in steps of
 * 34 stand at 66, 100, 134 and 168.
 */
const row = (count: number, x: number, step: number, draw: (x: number) => string) =>
  Array.from({ length: count }, (_, place) => draw(x + place * step)).join('');

/**
 * What differs from city to city; the size, the sun and the ground line are the same for all.
 */
interface Scene {
  sky: readonly [top: string, bottom: string];
  building: string;
  /**
   * One path of many closed outlines. An opening cuts through where a single solid lies beneath
   * it; where two overlap, the count is 2 − 1 = 1 and the spot stays filled. That is how the inner
   * minarets of Hyderabad remain whole at the edges of the great arch.
   */
  path: string;
  /**
   * Paints the strip below the ground line blue; without it the strip takes the building's colour
   * and both merge into one silhouette.
   */
  water?: true;
}

/**
 * The keys become part of the pictures' names. Outlines written out by hand, such as the stepped
 * front of Jaipur, start at the lower left and go up first, which keeps them clockwise like the
 * helpers' shapes.
 */
const SCENES: Readonly<Record<string, Scene>> = {
  mumbai: {
    sky: ['#f7b267', '#f4845f'],
    building: '#6b3a3a',
    path:
      block(62, 74, 110) +
      row(4, 66, 34, (x) => minaret(x, 58, 10)) +
      dome(117, 74, 22) +
      opening(98, 88, 38) +
      opening(72, 106, 18) +
      opening(144, 106, 18),
    water: true,
  },
  'new-delhi': {
    sky: ['#8ecae6', '#ffd6a5'],
    building: '#a0683f',
    path: `${block(78, 56, 78)}${block(70, 48, 94, 10)}${block(88, 38, 58, 10)}${opening(99, 78, 36)}`,
  },
  bengaluru: {
    sky: ['#a8dadc', '#f1faee'],
    building: '#5b6c5d',
    path:
      block(22, 92, 190) +
      block(82, 74, 70, 20) +
      dome(117, 74, 22) +
      dome(36, 92, 9) +
      dome(198, 92, 9) +
      row(11, 31, 16, (x) => opening(x, 106, 9)),
  },
  chennai: {
    sky: ['#ffcb77', '#fef9ef'],
    building: '#b5523b',
    path:
      'M72 150L96 38H138L162 150Z' +
      row(5, 98, 9, (x) => dome(x, 39, 4)) +
      row(3, 104, 10, (x) => opening(x, 56, 6, 12)) +
      row(4, 98, 11, (x) => opening(x, 80, 6, 12)) +
      opening(106, 112, 22),
  },
  hyderabad: {
    sky: ['#cdb4db', '#ffc8dd'],
    building: '#6d597a',
    path:
      block(80, 84, 74) +
      row(2, 78, 78, (x) => minaret(x, 44, 12)) +
      row(2, 100, 34, (x) => minaret(x, 58, 8)) +
      opening(99, 100, 36) +
      row(5, 90, 12, (x) => opening(x, 88, 6, 8)),
  },
  jaipur: {
    sky: ['#9bd1e5', '#ffe5d9'],
    building: '#d2694c',
    path:
      'M40 150V110H58V88H76V68H94V50H104C108 36 126 36 130 50H140V68H158V88H176V110H194V150Z' +
      row(8, 48, 18, (x) => opening(x, 122, 10, 18)) +
      row(6, 66, 18, (x) => opening(x, 98, 10, 16)) +
      row(4, 84, 18, (x) => opening(x, 76, 10, 14)) +
      row(2, 102, 18, (x) => opening(x, 55, 10, 14)),
  },
  pune: {
    sky: ['#bde0fe', '#d8f3dc'],
    building: '#7f5539',
    path:
      block(24, 104, 186) +
      row(12, 24, 16, (x) => block(x, 96, 10, 8)) +
      block(78, 72, 18) +
      block(138, 72, 18) +
      row(2, 78, 60, (x) => dome(x + 9, 72, 9)) +
      block(94, 86, 46, 18) +
      opening(103, 108, 28),
  },
  kolkata: {
    sky: ['#ffd166', '#f78c6b'],
    building: '#3d405b',
    path:
      block(0, 122, WIDTH, 8) +
      block(62, 48, 8) +
      block(164, 48, 8) +
      'M0 122L66 52L117 96L168 52L234 122H222L168 66L117 110L66 66L12 122Z' +
      row(15, 6, 16, (x) => block(x, 104, 2, 20)),
    water: true,
  },
  ahmedabad: {
    sky: ['#ffe8a3', '#f6bd60'],
    building: '#8c5a3c',
    path:
      `M52 150V98A65 65 0 0 1 182 98V150Z` +
      row(5, 64, 23, (x) => opening(x, 112, 14, 30)) +
      row(3, 87, 23, (x) => opening(x, 76, 14, 28)) +
      opening(110, 46, 14, 22),
  },
  agra: {
    sky: ['#a2d2ff', '#ffc8dd'],
    building: '#fdfcf7',
    path:
      row(2, 34, 166, (x) => minaret(x, 56, 8)) +
      block(24, 138, 186) +
      block(70, 92, 94) +
      dome(117, 92, 27) +
      row(2, 82, 70, (x) => dome(x, 92, 9)) +
      opening(103, 102, 28, 36) +
      row(2, 78, 64, (x) => opening(x, 112, 14, 26)),
  },
  amritsar: {
    sky: ['#89c2d9', '#e0fbfc'],
    building: '#e0a526',
    path:
      block(72, 88, 90) +
      block(64, 112, 106) +
      dome(117, 88, 18) +
      row(4, 76, 27.5, (x) => dome(x, 88, 6)) +
      row(5, 78, 17, (x) => opening(x, 122, 10)) +
      row(4, 84, 18, (x) => opening(x, 94, 10, 14)),
    water: true,
  },
};

/**
 * The order paints sky, sun, building and ground over one another, so sky and sun show through the
 * openings. The fill rule has to be `nonzero`: with `evenodd`, overlapping solids such as a
 * gallery on its shaft would cancel out.
 */
const draw = ({ sky, building, path, water }: Scene) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" style="display:block">
    <linearGradient id="sky" x2="0" y2="1">
      <stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/>
    </linearGradient>
    <rect width="100%" height="100%" fill="url(#sky)"/>
    <circle cx="186" cy="40" r="15" fill="#fff" opacity=".65"/>
    <path d="${path}" fill="${building}" fill-rule="nonzero"/>
    <rect y="${GROUND}" width="100%" height="${HEIGHT - GROUND}" fill="${water ? '#4a7c9b' : building}"/>
  </svg>`;

/**
 * Drawn once, when the module loads, as SVG text under names such as `city-new-delhi`.
 */
export const CITY_PICTURES = Object.fromEntries(
  Object.entries(SCENES).map(([name, scene]) => [`city-${name}`, draw(scene)]),
);
