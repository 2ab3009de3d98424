/**
 * Draws the demonstration's pictures anew: `npx tsx service/data/pictures/draw.ts`. Phones show no
 * vector files, so they are kept as PNG.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findChromium } from '../../../tools/chromium';
import { animated } from './animated';
import { BANNER_PICTURES } from './banners';
import { CITY_PICTURES } from './cities';
import { INSURER_PICTURES } from './insurer';
import { INTRODUCTION } from './introduction';
import { MOUNTING_PICTURES } from './mounting';
import { OFFER_PICTURES } from './offers';
import { SHOP_PICTURES } from './shop';
import { TOUR_PICTURES, VIDEO_PICTURES } from './tour';

/**
 * One browser and one page serve the whole run, so a picture is drawn only after the one before it
 * is finished.
 */
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
/**
 * Each call replaces the page's content, so calls must be awaited in turn. The locator is strict:
 * a picture has to hold exactly one `svg` element. Whatever the drawing leaves uncovered stays
 * transparent.
 */
const draw = async (svg: string) => {
  await page.setContent(`<body style="margin:0">${svg}`);
  return page.locator('svg').screenshot({ omitBackground: true });
};
const keep = (name: string, bytes: Buffer) =>
  writeFileSync(join(import.meta.dirname, `${name}.png`), bytes);

// The keys become file names. Where two sets share a key, the later spread wins.
for (const [name, svg] of Object.entries({
  ...BANNER_PICTURES,
  ...CITY_PICTURES,
  ...INSURER_PICTURES,
  ...MOUNTING_PICTURES,
  ...OFFER_PICTURES,
  ...SHOP_PICTURES,
  ...TOUR_PICTURES,
  ...VIDEO_PICTURES,
})) {
  keep(name, await draw(svg));
}
/**
 * Frames are gathered in order, since each is paired with the delay at its index.
 */
const frames: Buffer[] = [];
for (const svg of INTRODUCTION.frames) frames.push(await draw(svg));
keep('introduction', animated(frames, INTRODUCTION.delays));
await browser.close();
