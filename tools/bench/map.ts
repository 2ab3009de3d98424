/**
 * Moves 200 vehicles with a message a second each over our map, and as many bare markers of the
 * library that draws it, in the same browser by turns. Only the relation of the two says something.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { chromium } from 'playwright-core';
import { startService } from '../../service';
import { findChromium } from '../chromium';
import { serve } from '../serve';
import { bundle } from './bundle';
import { median } from './rounds';

const FOLDER = '.cache/bench-map';
const ROUNDS = 3;
const SECONDS = 8;

/**
 * The plain script runs before the module, which browsers defer, so `resolveWorker` exists when
 * the page's code calls it. The `define` in `buildPage` puts that name in place of
 * `require.unstable_resolveWorker`.
 */
const PAGE = `<!doctype html><body style="margin:0"><div id="map" style="position:absolute;inset:0"></div>
<script>const resolveWorker = () => '/worker.js';</script><script type="module" src="/page.js"></script>`;

async function buildPage() {
  mkdirSync(FOLDER, { recursive: true });
  const page = await bundle('tools/bench/map/page.ts', {
    minify: true,
    format: 'esm',
    define: { 'require.unstable_resolveWorker': 'resolveWorker' },
  });
  // The worker is a file of its own, as a browser loads it by its address into another thread.
  const worker = await bundle('node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs', {
    minify: true,
  });
  writeFileSync(`${FOLDER}/page.js`, page);
  writeFileSync(`${FOLDER}/worker.js`, worker);
  writeFileSync(`${FOLDER}/index.html`, PAGE);
}

interface Measured {
  frames: number;
  script: number;
}

await buildPage();
const service = await startService({ ports: 0, quiet: true });
const server = await serve(FOLDER, 0);
/**
 * Port 0 lets the system pick a free one, so the number is known only once the server listens.
 */
const url = `http://localhost:${(server.address() as AddressInfo).port}/`;
const browser = await chromium.launch({ executablePath: findChromium() });

/** Frames drawn in a second, and milliseconds of it in which scripts ran. */
async function measure(address: string): Promise<Measured> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // An init script runs before those of the page, so the hosts of the local service are already
  // stored when the map starts.
  await page.addInitScript(
    (servers) => localStorage.setItem('host.servers', servers),
    JSON.stringify(service.hosts),
  );
  await page.goto(address);
  // Both variants draw markers with this class of the library, so one condition fits both.
  await page.waitForFunction(
    "document.querySelectorAll('.maplibregl-marker').length === 200",
    undefined,
    { timeout: 30_000 },
  );
  // Leaves the work of starting up out of the figures.
  await page.waitForTimeout(3000);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  // The browser keeps this as a running total in seconds, so only the difference of two readings
  // counts. From 1.2 to 3.6 it is 2400 ms, which over 8 seconds makes 300 ms a second.
  const scriptTime = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ScriptDuration')!.value;
  };
  const before = await scriptTime();
  // Given as text because `countFrames` is a global of the page. The call waits for its promise,
  // and so lasts as long as the counting.
  const frames = await page.evaluate<number>(`countFrames(${SECONDS * 1000})`);
  const script = (await scriptTime()) - before;
  await page.close();
  return { frames: frames / SECONDS, script: script / SECONDS };
}

const rounds: { ours: Measured; bare: Measured }[] = [];
for (let round = 0; round < ROUNDS; round++) {
  // The second measurement starts only after the first has closed its page, so they do not compete
  // for the machine. Taking turns spreads a slow spell over both.
  rounds.push({ ours: await measure(url), bare: await measure(`${url}?bare`) });
}

const row = (task: string, read: (measured: Measured) => number) => {
  const ours = median(rounds.map((round) => read(round.ours)));
  const bare = median(rounds.map((round) => read(round.bare)));
  const cells = [ours.toFixed(1), bare.toFixed(1), `× ${(ours / bare).toFixed(2)}`];
  console.log(task.padEnd(46), ...cells.map((cell) => cell.padStart(14)));
};
console.log(' '.repeat(46), ...['our map', 'bare markers', ''].map((cell) => cell.padStart(14)));
row('200 moving vehicles: frames a second', ({ frames }) => frames);
row('200 moving vehicles: ms of scripts a second', ({ script }) => script);

// An open server or browser would keep the process from ending.
await browser.close();
server.close();
await service.stop();
