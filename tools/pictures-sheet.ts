/**
 * Draws the pictures that screens share onto one sheet, beside each other in the dark and the light
 * theme, to be judged by eye: `npx tsx tools/pictures-sheet.ts [names, as a pattern] [scale] [file]`
 */
import { mkdirSync } from 'node:fs';
import { build } from 'esbuild';
import { chromium } from 'playwright-core';
import { findChromium } from './chromium';

const [only = '', scale = '2', path = '.cache/pictures.png'] = process.argv.slice(2);

const PAGE = `
import { createElement as h } from 'react';
import { createRoot } from 'react-dom/client';
import { pictureSamples } from './src/ui/gallery/pictureSamples';
import { ThemeContext, THEMES, themeContextValue } from './src/ui/theme';

const isShown = ({ name }) => new RegExp(${JSON.stringify(only)}).test(name);
const [dark, light] = [THEMES.AMBER, THEMES.OCEAN].map((theme) => ({
  theme,
  pictures: pictureSamples(theme).filter(isShown),
}));
const drawn = ({ theme, pictures }, place) =>
  h(ThemeContext, { value: themeContextValue(theme) },
    h('div', { style: { background: theme.palette.Background } },
      pictures[place].samples.map((props, key) => h(pictures[place].Picture, { key, ...props }))));
createRoot(document.body).render(dark.pictures.map(({ name }, place) =>
  h('figure', { key: name }, drawn(dark, place), drawn(light, place), h('figcaption', null, name))));
`;

const { outputFiles } = await build({
  stdin: { contents: PAGE, resolveDir: '.', loader: 'tsx' },
  bundle: true,
  write: false,
  format: 'iife',
  jsx: 'automatic',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
  mainFields: ['module', 'main'],
  loader: { '.js': 'jsx' },
  define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"', global: 'window' },
});

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({
  viewport: { width: Math.round(1500 / Number(scale)), height: 100 },
  deviceScaleFactor: Number(scale),
});
page.on('pageerror', (error) => console.error(error.message));
await page.setContent(`<style>
  body { margin: 0; width: fit-content; display: flex; flex-wrap: wrap; align-items: end; font: 9px sans-serif }
  html, body { height: auto !important; overflow: visible !important }
  figure { margin: 3px }
  figure > div { display: inline-block; padding: 6px }
  svg { max-width: 480px; max-height: 400px }
</style>`);
await page.addScriptTag({ content: outputFiles[0]!.text });
await page.waitForSelector('figure svg');
mkdirSync('.cache', { recursive: true });
await page.locator('body').screenshot({ path });
console.log(path);
await browser.close();
