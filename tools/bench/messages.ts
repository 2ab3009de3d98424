/**
 * What a live message costs on its way from the socket's frame through the figures of its vehicle to
 * the bus, with the storing of the last positions, against the parsing of its text alone.
 */
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import { bundle } from './bundle';

const ROUNDS = 9;
const LIMIT = 3;

const script = await bundle('tools/bench/messages/page.ts');
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
page.on('pageerror', (error) => {
  throw error;
});
// Only a page with an address has a storage.
await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<body>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: script });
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
