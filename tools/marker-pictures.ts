/**
 * Draws the pictures of src/store/constants/pictures at three pixels to the point, most of
 * them with glyphs of the icon font: `npx tsx tools/marker-pictures.ts`
 */
import { readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { fontelloGlyphMap, type GlyphName } from '../src/base/glyphs';
import * as art from '../src/markers/art';
import { ColorsList } from '../src/markers/colors';
import type { Drawing } from '../src/markers/drawing';
import { findChromium } from './chromium';

const FOLDER = 'src/store/constants/pictures';
const GREEN = '#1f9d55';
const RED = '#d9363e';
const BLUE = '#1677d2';
const GREY = '#7a8794';
const EVENT = '#e0632e';

/** The size of a picture in points, and its shapes as SVG. */
type Picture = readonly [width: number, height: number, shapes: string];

const glyph = (name: GlyphName, x: number, y: number, size: number, color = '#fff') =>
  `<text x="${x}" y="${y + size * 0.35}" font-size="${size}" fill="${color}"
    font-family="fontello" text-anchor="middle">${fontelloGlyphMap[name]}</text>`;

const letter = (text: string) =>
  `<text x="15" y="20" font-size="14" fill="#fff" font-family="sans-serif" font-weight="bold"
    text-anchor="middle">${text}</text>`;

/** Points at its place with the middle of its lower edge. */
const pin = (color: string, sign: string): Picture => [
  30,
  39,
  `<path d="M15 38C12 32 2 24 2 15a13 13 0 0 1 26 0c0 9-10 17-13 23z" fill="${color}"
    stroke="#fff" stroke-width="2"/>${sign}`,
];
const pinWith = (color: string, name: GlyphName) => pin(color, glyph(name, 15, 15, 17));

/** Stands on its place with its middle. */
const dot = (fill: string, border = '#fff'): Picture => [
  26,
  26,
  `<circle cx="13" cy="13" r="12" fill="${fill}" fill-opacity="0.25"/>
  <circle cx="13" cy="13" r="7" fill="${fill}" stroke="${border}" stroke-width="2.5"/>`,
];
const badge = (color: string, name: GlyphName): Picture => [
  34,
  34,
  `<circle cx="17" cy="17" r="15.5" fill="${color}" stroke="#fff" stroke-width="2"/>
  ${glyph(name, 17, 17, 21)}`,
];

/** A vehicle that someone else shares, from above: the tip of its disc shows where it is heading. */
const heading = ({ document }: Drawing): Picture => [
  38,
  50,
  `<path d="M19 2l7 12H12z" fill="${BLUE}" stroke="#fff" stroke-width="2" stroke-linejoin="round"/>
  <circle cx="19" cy="31" r="17" fill="#fff" stroke="${BLUE}" stroke-width="3"/>
  ${document(ColorsList[0], {}).replace('<svg', '<svg x="7.5" y="10.5" width="23" height="34"')}`,
];

/** Stands in for a vehicle's photo, which is cut to a circle. */
const photo = (name: GlyphName): Picture => [
  80,
  80,
  `<rect width="80" height="80" fill="#dce5ec"/>${glyph(name, 40, 40, 46, '#5b7183')}`,
];

const pictures: Readonly<Record<string, Picture>> = {
  greenMarker_s: pin(GREEN, letter('A')),
  redMarker_s: pin(RED, letter('B')),
  snapshotBegin: pin(GREEN, '<circle cx="15" cy="15" r="5" fill="#fff"/>'),
  snapshotEnd: pin(RED, '<circle cx="15" cy="15" r="5" fill="#fff"/>'),

  staticMarker: dot(BLUE),
  staticMarkerGrey: dot(GREY),
  staticMarkerBlueBorder: dot('#fff', BLUE),
  staticMarkerRed: dot(RED),
  staticMarkerGreen: dot(GREEN),
  movingMarker: [
    26,
    50,
    `<path d="M13 40L2 5q11-6 22 0z" fill="${BLUE}" fill-opacity="0.25"/>
    <path d="M13 25l9 21-9-4-9 4z" fill="${BLUE}" stroke="#fff" stroke-width="2"
      stroke-linejoin="round"/>`,
  ],
  mapBike: badge(BLUE, 'bikeicon'),
  mapCar: badge(BLUE, 'caricon'),
  mapRick: badge(BLUE, 'rickicon'),
  mapTruck: badge(BLUE, 'truckicon'),
  mapCycle: badge(BLUE, 'cycleicon'),
  mapUser: badge(GREEN, 'person'),

  bikeIconShared: heading(art.bike),
  carIconShared: heading(art.sedan),
  rickIconShared: heading(art.rickshaw),
  truckIconShared: heading(art.truck),
  wirelessIconShared: heading(art.other),

  bikeHA: pinWith(EVENT, 'accel-bike'),
  bikeSB: pinWith(EVENT, 'brake-bike'),
  bikeST: pinWith(EVENT, 'turn-bike'),
  bikeOS: pinWith(EVENT, 'overspeed-bike'),
  carHA: pinWith(EVENT, 'accel-car'),
  carSB: pinWith(EVENT, 'brake-car'),
  carST: pinWith(EVENT, 'turn-car'),
  carOS: pinWith(EVENT, 'overspeed-car'),

  home: pinWith(BLUE, 'home-ic'),
  building: pinWith(BLUE, 'building'),
  person: pinWith(BLUE, 'person'),
  parking: pinWith(BLUE, 'parking'),

  photoBike: photo('bikeicon'),
  photoCar: photo('caricon'),
  photoRick: photo('rickicon'),
  photoTruck: photo('truckicon'),
};

const font = readFileSync('assets/fonts/fontello.ttf').toString('base64');
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] });
const page = await browser.newPage({ deviceScaleFactor: 3 });
for (const [name, [width, height, shapes]] of Object.entries(pictures)) {
  await page.setViewportSize({ width, height });
  await page.setContent(
    `<style>@font-face { font-family: fontello; src: url(data:font/ttf;base64,${font}) }
    body { margin: 0 } svg { display: block }</style>
    <svg width="${width}" height="${height}">${shapes}</svg>`,
  );
  await page.evaluate(() => document.fonts.ready);
  await page.screenshot({ path: `${FOLDER}/${name}.png`, omitBackground: true });
}
await browser.close();
console.log(`${Object.keys(pictures).length} pictures in ${FOLDER}`);
