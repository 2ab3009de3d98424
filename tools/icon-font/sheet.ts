import { mkdirSync, readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { fontelloConfig } from '../../src/base/glyphs';
import { findChromium } from '../chromium';

/** Pictures of all glyphs with their names, in both themes, to be judged by eye. */
const FOLDER = '.cache/icon-font';
const PER_PICTURE = 90;

const font = readFileSync('assets/fonts/fontello.ttf').toString('base64');
const style = `
  @font-face { font-family: fontello; src: url(data:font/ttf;base64,${font}) }
  body { margin: 0; font: 11px sans-serif; white-space: nowrap; text-align: center }
  section { display: grid; grid-template-columns: repeat(15, 1fr); gap: 12px 4px; padding: 10px }
  p { display: flex; gap: 6px; align-items: center; justify-content: center; margin: 0 0 3px }
  i { font: normal 24px/1 fontello }
  i + i { font-size: 48px }
  .light { background: #fff; color: #222 }
  .dark { background: #111; color: #eee }`;

const cells = fontelloConfig.glyphs.map(
  ({ css, code }) => `<div><p><i>&#${code};</i><i>&#${code};</i></p>${css}</div>`,
);

mkdirSync(FOLDER, { recursive: true });
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] });
const page = await browser.newPage({ viewport: { width: 1500, height: 400 } });
for (let first = 0; first < cells.length; first += PER_PICTURE) {
  const part = cells.slice(first, first + PER_PICTURE).join('');
  await page.setContent(
    `<style>${style}</style><section class="light">${part}</section><section class="dark">${part}</section>`,
  );
  await page.evaluate(() => document.fonts.ready);
  const path = `${FOLDER}/${first / PER_PICTURE + 1}.png`;
  await page.screenshot({ path, fullPage: true });
  console.log(path);
}
await browser.close();
