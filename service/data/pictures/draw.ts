/**
 * Draws the demonstration's pictures anew: `npx tsx service/data/pictures/draw.ts`. Phones show no
 * vector files, so they are kept as PNG.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { findChromium } from '../../../tools/chromium';
import { BANNER_PICTURES } from './banners';
import { CITY_PICTURES } from './cities';
import { TOUR_PICTURES } from './tour';

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
for (const [name, svg] of Object.entries({
  ...BANNER_PICTURES,
  ...CITY_PICTURES,
  ...TOUR_PICTURES,
})) {
  await page.setContent(`<body style="margin:0">${svg}`);
  const bytes = await page.locator('svg').screenshot({ omitBackground: true });
  writeFileSync(join(import.meta.dirname, `${name}.png`), bytes);
}
await browser.close();
