/**
 * Draws every marker in every colour and state, and its picture for screens, onto a sheet for each
 * kind of map, to be judged by eye: `npx tsx tools/markers-sheet.ts [part of a name] [scale]`
 */
import { mkdirSync } from 'node:fs';
import { chromium } from 'playwright-core';
import * as drawings from '../src/markers/art';
import { ColorsList } from '../src/markers/colors';
import { svgText } from '../src/ui/pictures/svgText';
import { findChromium } from './chromium';

const [only = '', scale = '3'] = process.argv.slice(2);

const STATES = [
  { mainPower: true, spd: 0 },
  { mainPower: true, ignition: true, spd: 40 },
  { mainPower: true, motion: true, spd: 3 },
  { mainPower: false, spd: 0 },
];

const GROUNDS = {
  dark: { land: '#1B2430', road: '#38465A', card: '#26282C' },
  light: { land: '#F1EEE8', road: '#FFFFFF', card: '#FFFFFF' },
  satellite: { land: '#4A5A3C', road: '#8B8878', card: '#FFFFFF' },
};

const image = (svg: string) => `<img src="data:image/svg+xml,${encodeURIComponent(svg)}" alt="">`;

const rows = Object.entries(drawings)
  .filter(([name]) => name.toLowerCase().includes(only.toLowerCase()))
  .map(([, { document, preview }]) => {
    const markers = STATES.flatMap((state) =>
      ColorsList.map((color) => image(document(color, state))),
    );
    const previews = ColorsList.map(({ primary, secondary }) =>
      image(svgText(preview, { primary, secondary, mp: true })),
    );
    return `<p>${markers.join('')}<span>${previews.join('')}</span></p>`;
  });

const browser = await chromium.launch({ executablePath: findChromium() });
mkdirSync('.cache', { recursive: true });
for (const [name, { land, road, card }] of Object.entries(GROUNDS)) {
  const page = await browser.newPage({
    viewport: { width: 900, height: 100 },
    deviceScaleFactor: Number(scale),
  });
  await page.setContent(`<style>
    body { margin: 0; padding: 4px; width: fit-content; background: ${land} }
    p { margin: 0; white-space: nowrap; display: flex; align-items: center }
    p { background: linear-gradient(${land} 30%, ${road} 30% 75%, ${land} 75%) }
    img { margin: 2px 3px }
    span { background: ${card}; margin-left: 8px; border-radius: 8px }
  </style>${rows.join('')}`);
  const path = `.cache/markers-${name}.png`;
  await page.locator('body').screenshot({ path });
  console.log(path);
}
await browser.close();
