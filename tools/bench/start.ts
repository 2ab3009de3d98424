/**
 * Starts the application in a browser, by turns with an application of one screen: where nobody has
 * used it yet, up to the first screen that can be used, and for a signed-in user up to the whole home
 * page. Only the relation of the two says something.
 */
import type { Page } from 'playwright-core';
import { enter, read } from '../../e2e/hands';
import { compare, type Rivals, slowDown, withRivals, writeHeading } from './rivals';

const ROUNDS = 15;
/** How many times slower than this machine a slow phone is. */
const SLOWNESS = 4;
const SLOW_ROUNDS = 7;
/** A browser keeps scripts compiled that it has seen a few times. */
const WARM_UP = 3;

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

async function usableAt(page: Page): Promise<number> {
  const time = await page.waitForFunction('window.usable');
  return (await time.jsonValue()) as number;
}

/** In a browser that has never seen the application. */
async function startFirst({ openNew }: Rivals, address: string, slowness: number): Promise<number> {
  const context = await openNew();
  const page = await context.newPage();
  await slowDown(page, slowness);
  await page.addInitScript(watch());
  await page.goto(address);
  const time = await usableAt(page);
  await context.close();
  return time;
}

/** In a browser where it has been used before, from an empty page: no moving map is in the way. */
async function startAgain(page: Page, address: string): Promise<number> {
  await page.bringToFront();
  await page.goto('about:blank');
  await page.goto(address);
  const time = await usableAt(page);
  // What goes on behind the first look belongs to this start, not to the next one.
  await page.waitForTimeout(1500);
  return time;
}

async function measure(rivals: Rivals): Promise<void> {
  const [ours, least] = rivals.addresses;
  const home = await rivals.known.newPage();
  await home.goto(ours);
  await enter(home);
  await read(home, END_OF_HOME);
  await home.addInitScript(watch(END_OF_HOME));
  const screen = await rivals.known.newPage();
  await screen.addInitScript(watch());
  await screen.goto(least);
  for (let start = 0; start < WARM_UP; start++) {
    await startAgain(home, ours);
    await startAgain(screen, least);
  }
  writeHeading();
  for (const [slowness, rounds, where] of [
    [1, ROUNDS, ''],
    [SLOWNESS, SLOW_ROUNDS, ', slow phone'],
  ] as const) {
    await compare(`ms to the first screen that can be used${where}`, rounds, [
      () => startFirst(rivals, ours, slowness),
      () => startFirst(rivals, least, slowness),
    ]);
    for (const page of [home, screen]) await slowDown(page, slowness);
    await compare(`ms to a signed-in user’s whole home page${where}`, rounds, [
      () => startAgain(home, ours),
      () => startAgain(screen, least),
    ]);
  }
}

await withRivals(measure);
