/**
 * Starts the application in a browser that has never seen it, up to the first screen that can be
 * used, by turns with an application of one screen. Only the relation of the two says something.
 */
import type { AddressInfo } from 'node:net';
import { chromium } from 'playwright-core';
import { startService } from '../../service';
import { build } from '../build';
import { findChromium } from '../chromium';
import { DEVELOPMENT } from '../development';
import { serve } from '../serve';

const ROUNDS = 15;
const OURS = '.cache/bench-start/application';
const LEAST = '.cache/bench-start/one-screen';

/** Notes when the first control that a person can use has been drawn. */
const WATCH = `{
  const look = () => {
    const control = document.querySelector('[role=button], input');
    if (!control?.getClientRects().length) return requestAnimationFrame(look);
    requestAnimationFrame(() => setTimeout(() => { window.usable = performance.now(); }));
  };
  requestAnimationFrame(look);
}`;

await build('web', OURS, DEVELOPMENT);
await build('web', LEAST, {}, 'tools/bench/start');
const service = await startService({ ports: 0, quiet: true });
const servers = [await serve(OURS, 0), await serve(LEAST, 0)];
const browser = await chromium.launch({ executablePath: findChromium() });

async function start(server: (typeof servers)[number]): Promise<number> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await context.addInitScript(
    (hosts) => localStorage.setItem('host.servers', hosts),
    JSON.stringify(service.hosts),
  );
  await context.addInitScript(WATCH);
  const page = await context.newPage();
  await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
  const time = await page.waitForFunction('window.usable');
  const usable = (await time.jsonValue()) as number;
  await context.close();
  return usable;
}

const times: number[][] = [[], []];
for (let round = 0; round < ROUNDS; round++) {
  for (const [i, server] of servers.entries()) times[i]!.push(await start(server));
}
const [ours, least] = times.map((all) => all.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)]!);
const cells = ['our application', 'one screen', ''];
const figures = [ours!.toFixed(0), least!.toFixed(0), `× ${(ours! / least!).toFixed(2)}`];
console.log(' '.repeat(46), ...cells.map((cell) => cell.padStart(16)));
console.log(
  'ms to the first screen that can be used'.padEnd(46),
  ...figures.map((cell) => cell.padStart(16)),
);

await browser.close();
for (const server of servers) server.close();
await service.stop();
