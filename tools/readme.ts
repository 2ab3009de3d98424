/**
 * Takes the picture of the README anew, from the running application: `npx tsx tools/readme.ts`
 */
import { writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { chromium, type Page } from 'playwright-core';
import { button, enter, press, read } from '../e2e/hands';
import { showTheme, type Theme } from '../e2e/theme';
import { startService } from '../service';
import { build, isFresh } from './build';
import { findChromium } from './chromium';
import { DEVELOPMENT } from './development';
import { startAtMidday } from './midday';
import { serve } from './serve';

const FILE = 'tools/readme.webp';
const BUILD = 'dist/web';
const PHONE = { width: 390, height: 844 };

/** Maps and figures have then come to rest; in ms. */
const REST = 4000;

/** The pages: the theme of each, and the way there from the one before. */
const PAGES: readonly (readonly [Theme, (page: Page) => Promise<unknown>])[] = [
  ['light', (page) => read(page, /Distance: \d/)],
  ['dark', (page) => press(page, 'Open the live map')],
  [
    'dark',
    async (page) => {
      await press(page, 'Rides');
      // Yesterday.
      await press(page, /^\d+ [A-Z][a-z]+ /);
      await press(page, 'Play');
      await button(page, 'Pause').waitFor();
    },
  ],
  ['light', (page) => press(page, 'Statistics')],
];

/** Runs in a page: the pictures side by side, as WebP. */
async function joined([pictures, quality]: readonly [readonly string[], number]): Promise<string> {
  const [gap, corner] = [40, 36];
  const images = await Promise.all(
    pictures.map(async (picture) => {
      const image = new Image();
      image.src = `data:image/png;base64,${picture}`;
      await image.decode();
      return image;
    }),
  );
  const [{ width, height } = new Image()] = images;
  const canvas = document.createElement('canvas');
  canvas.width = images.length * (width + gap) - gap;
  canvas.height = height;
  const context = canvas.getContext('2d')!;
  context.beginPath();
  for (const place of images.keys()) {
    context.roundRect(place * (width + gap), 0, width, height, corner);
  }
  context.clip();
  for (const [place, image] of images.entries()) context.drawImage(image, place * (width + gap), 0);
  return canvas.toDataURL('image/webp', quality).replace(/^.*,/, '');
}

if (!isFresh(BUILD)) await build('web', BUILD, DEVELOPMENT);
const service = await startService({ ports: 0, quiet: true });
const server = await serve(BUILD, 0);
const browser = await chromium.launch({ executablePath: findChromium() });
const context = await browser.newContext({
  ...{ viewport: PHONE, hasTouch: true, isMobile: true, deviceScaleFactor: 1.25 },
  permissions: ['notifications'],
});
await context.addInitScript(startAtMidday);
await context.addInitScript(
  (servers) => localStorage.setItem('host.servers', servers),
  JSON.stringify(service.hosts),
);
const page = await context.newPage();
await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
await enter(page);

const pictures: string[] = [];
for (const [theme, goThere] of PAGES) {
  await showTheme(page, theme);
  await goThere(page);
  await page.waitForTimeout(REST);
  pictures.push((await page.screenshot()).toString('base64'));
}
const picture = Buffer.from(await page.evaluate(joined, [pictures, 0.75] as const), 'base64');
writeFileSync(FILE, picture);
console.log(`${FILE}: ${Math.round(picture.length / 1024)} KB`);
await browser.close();
await service.stop();
server.close();
