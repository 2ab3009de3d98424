/**
 * What a live message costs on its way from the socket's frame through the figures of its vehicle to
 * the bus, with the storing of the last positions, against the parsing of its text alone.
 */
import { build } from 'esbuild';
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';

const ROUNDS = 9;
const LIMIT = 3;

const { outputFiles } = await build({
  entryPoints: ['tools/bench/messages/page.ts'],
  write: false,
  bundle: true,
  logLevel: 'error',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'],
  mainFields: ['module', 'main'],
  loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'empty', '.woff2': 'empty', '.wasm': 'empty' },
  define: {
    __DEV__: 'false',
    global: 'window',
    'process.env': '{"EXPO_OS":"web","NODE_ENV":"production"}',
  },
});

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
page.on('pageerror', (error) => {
  throw error;
});
// Only a page with an address has a storage.
await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<body>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: outputFiles[0]!.text });
const rounds: { parse: number; whole: number }[] = [];
for (let i = 0; i < ROUNDS; i++) rounds.push(await page.evaluate('measure()'));
await browser.close();

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
const [parse, whole, ratio] = [
  median(rounds.map((round) => round.parse)),
  median(rounds.map((round) => round.whole)),
  median(rounds.map((round) => round.whole / round.parse)),
];
console.log(
  `a live message: ${whole.toFixed(2)} µs from frame to bus, ${parse.toFixed(2)} µs to parse: ${ratio.toFixed(2)} times`,
);
if (ratio > LIMIT) {
  console.error(`It may cost ${LIMIT} times what parsing its text costs.`);
  process.exitCode = 1;
}
