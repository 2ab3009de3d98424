/**
 * Draws the pictures under which phones show the application, from the sign that browsers show:
 * `npx tsx tools/app-icons.ts`
 */
import { readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { Palette } from '../src/ui/theme/colors';
import { findChromium } from './chromium';

const SIZE = 1024;

/** How high the sign is, and what it stands on. Of `mark`, phones cut away all but a disc. */
const PICTURES = {
  icon: { height: 660, ground: Palette.Black },
  mark: { height: 500, ground: 'transparent' },
};

const sign = `data:image/svg+xml,${encodeURIComponent(readFileSync('public/favicon.svg', 'utf8'))}`;
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] });
const page = await browser.newPage({ viewport: { width: SIZE, height: SIZE } });
for (const [name, { height, ground }] of Object.entries(PICTURES)) {
  await page.setContent(
    `<body style="margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground}">
      <img src="${sign}" height="${height}">`,
  );
  await page.locator('img').evaluate((image: HTMLImageElement) => image.decode());
  await page.screenshot({ path: `assets/${name}.png`, omitBackground: true });
}
await browser.close();
