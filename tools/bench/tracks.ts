/** What it costs to cut a day's track into rides, beside one plain pass over it, and to play it back. */
import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import { bundle } from './bundle';

const ROUNDS = 5;
const LIMIT = 3;
/** At 60 frames a second most of each belongs to the map; in ms. */
const FRAME_LIMIT = 1;

const script = await bundle('tools/bench/tracks/page.ts');
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage();
page.on('pageerror', (error) => {
  throw error;
});
await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<body>' }));
await page.goto('http://localhost/');
await page.addScriptTag({ content: script });
const rounds: Record<'pass' | 'rides' | 'frame', number>[] = [];
for (let i = 0; i < ROUNDS; i++) rounds.push(await page.evaluate('measure()'));
await browser.close();

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
const [rides, ratio, frame] = [
  median(rounds.map((round) => round.rides)),
  median(rounds.map((round) => round.rides / round.pass)),
  median(rounds.map((round) => round.frame)),
];
console.log(
  `20,000 track points: cut into rides in ${rides.toFixed(2)} ms, ${ratio.toFixed(2)} times a plain pass; a frame of playback takes ${(1000 * frame).toFixed(1)} µs`,
);
if (ratio > LIMIT || frame > FRAME_LIMIT) {
  console.error(`They may take ${LIMIT} times a plain pass, and a frame ${FRAME_LIMIT} ms.`);
  process.exitCode = 1;
}
