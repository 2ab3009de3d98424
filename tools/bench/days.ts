/** What the figures of ten years of days cost beside a plain loop over arrays that adds up the same. */
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import { bundle } from './bundle';

const ROUNDS = 9;
const LIMIT = 3;

const script = await bundle('tools/bench/days/page.ts');
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
page.on('pageerror', (error) => {
  throw error;
});
await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<body>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: script });
const rounds: { loop: number; sums: number }[] = [];
for (let i = 0; i < ROUNDS; i++) rounds.push(await page.evaluate('measure()'));
await browser.close();

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
const [loop, sums, ratio] = [
  median(rounds.map((round) => round.loop)),
  median(rounds.map((round) => round.sums)),
  median(rounds.map((round) => round.sums / round.loop)),
];
console.log(
  `ten years of days: ${sums.toFixed(2)} ms as stored, ${loop.toFixed(2)} ms in arrays: ${ratio.toFixed(2)} times`,
);
if (ratio > LIMIT) {
  console.error(`They may cost ${LIMIT} times what a plain loop costs.`);
  process.exitCode = 1;
}
