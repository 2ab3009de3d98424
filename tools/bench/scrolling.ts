/**
 * Scrolls through a year of rides, whose pictures are drawn meanwhile, by turns with a plain list of as
 * many rows. Only the relation of the two says something.
 */
import type { Page } from 'playwright-core';
import { button, enter, press } from '../../e2e/hands';
import { compare, type Rivals, withRivals, writeHeading } from './rivals';

const ROUNDS = 5;

/** The longest frame but for the five longest of a hundred, in ms, while a list is scrolled. */
const scroll = (page: Page) =>
  page.evaluate(async () => {
    const FRAMES = 100;
    /** In points, as after a quick push. */
    const STEP = 80;
    const list = [...document.querySelectorAll('div')]
      .filter(
        (one) => one.getClientRects().length && /auto|scroll/.test(getComputedStyle(one).overflowY),
      )
      .sort((a, b) => b.scrollHeight - a.scrollHeight)[0]!;
    const times: number[] = [];
    let last = Number.NaN;
    for (let frame = 0; frame <= FRAMES; frame++) {
      list.scrollTop += STEP;
      const time = await new Promise<number>((resolve) => requestAnimationFrame(resolve));
      if (frame) times.push(time - last);
      last = time;
    }
    return times.sort((a, b) => a - b)[FRAMES * 0.95 - 1]!;
  });

async function measure({ addresses: [ours, least], known }: Rivals): Promise<void> {
  const rides = await known.newPage();
  await rides.goto(ours);
  await enter(rides);
  await press(rides, 'Rides');
  await button(rides, /^\d+ [A-Z][a-z]+ .* km/).waitFor();
  const days = await known.newPage();
  await days.goto(`${least}/?list`);
  await button(days, 'Day 1').waitFor();
  const turn = (page: Page) => async () => {
    await page.bringToFront();
    return scroll(page);
  };
  writeHeading();
  await compare('ms of the 95th frame of 100, a year of rides', ROUNDS, [turn(rides), turn(days)]);
}

await withRivals(measure);
