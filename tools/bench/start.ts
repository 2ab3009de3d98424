/**
 * Starts the application in a browser, by turns with an application of one screen: where nobody has
 * used it yet, up to the first screen that can be used, and for a signed-in user up to the whole home
 * page. Only the relation of the two says something.
 */
import type { AddressInfo } from 'node:net';
import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { enter, read } from '../../e2e/hands';
import { startService } from '../../service';
import { build } from '../build';
import { findChromium } from '../chromium';
import { DEVELOPMENT } from '../development';
import { serve } from '../serve';
import { median } from './rounds';

const ROUNDS = 15;
const OURS = '.cache/bench-start/application';
const LEAST = '.cache/bench-start/one-screen';

/** The lowest thing on the home page that waits for no server. */
const END_OF_HOME = 'More videos';

/** Notes when a control that bears a text has been drawn; any control when there is none. */
const watch = (text = '') => `{
  const isDrawn = (control) =>
    control.textContent.includes(${JSON.stringify(text)}) && control.getClientRects().length;
  const look = () => {
    const controls = [...document.querySelectorAll('[role=button], input')];
    if (!controls.some(isDrawn)) return requestAnimationFrame(look);
    requestAnimationFrame(() => setTimeout(() => { window.usable = performance.now(); }));
  };
  requestAnimationFrame(look);
}`;

await build('web', OURS, DEVELOPMENT);
await build('web', LEAST, {}, 'tools/bench/start');
const service = await startService({ ports: 0, quiet: true });
const servers = [await serve(OURS, 0), await serve(LEAST, 0)];
const addresses = servers.map(
  (server) => `http://localhost:${(server.address() as AddressInfo).port}`,
);
const browser = await chromium.launch({ executablePath: findChromium() });

async function open(): Promise<BrowserContext> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await context.addInitScript(
    (hosts) => localStorage.setItem('host.servers', hosts),
    JSON.stringify(service.hosts),
  );
  return context;
}

async function usableAt(page: Page): Promise<number> {
  const time = await page.waitForFunction('window.usable');
  return (await time.jsonValue()) as number;
}

/** In a browser that has never seen the application. */
async function startFirst(address: string): Promise<number> {
  const context = await open();
  const page = await context.newPage();
  await page.addInitScript(watch());
  await page.goto(address);
  const time = await usableAt(page);
  await context.close();
  return time;
}

/** In a browser where it has been used before. */
async function startAgain(page: Page): Promise<number> {
  await page.reload();
  const time = await usableAt(page);
  // What goes on behind the first look belongs to this start, not to the next one.
  await page.waitForTimeout(1500);
  return time;
}

/** Lets the two take turns, and writes how long each took. */
async function compare(title: string, starts: readonly (() => Promise<number>)[]): Promise<void> {
  const times: number[][] = starts.map(() => []);
  for (let round = 0; round < ROUNDS; round++) {
    for (const [i, start] of starts.entries()) times[i]!.push(await start());
  }
  const [ours, least] = times.map(median);
  const figures = [ours!.toFixed(0), least!.toFixed(0), `× ${(ours! / least!).toFixed(2)}`];
  console.log(title.padEnd(46), ...figures.map((cell) => cell.padStart(16)));
}

const cells = ['our application', 'one screen', ''];
console.log(' '.repeat(46), ...cells.map((cell) => cell.padStart(16)));
await compare(
  'ms to the first screen that can be used',
  addresses.map((address) => () => startFirst(address)),
);

const [home, least] = await Promise.all(addresses.map(async () => (await open()).newPage()));
await home!.goto(addresses[0]!);
await enter(home!);
await read(home!, END_OF_HOME);
await home!.addInitScript(watch(END_OF_HOME));
await least!.addInitScript(watch());
await least!.goto(addresses[1]!);
await compare('ms to a signed-in user’s whole home page', [
  () => startAgain(home!),
  () => startAgain(least!),
]);

await browser.close();
for (const server of servers) server.close();
await service.stop();
