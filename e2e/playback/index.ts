import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { build } from '../../tools/build';
import { DEVELOPMENT } from '../../tools/development';
import { serve } from '../../tools/serve';
import type { Flow, Stage } from '../flow';
import { enter, eventually, press } from '../hands';
import type { Commands } from './page';

const BUILT = '.cache/playback-page';

const thumb = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

/** In hundredths of the track. */
const placeOf = async (page: Page, name: string) =>
  Number(await thumb(page, name).getAttribute('aria-valuenow'));

async function drag(page: Page, name: string, points: number): Promise<void> {
  const { x, y, width, height } = (await thumb(page, name).boundingBox())!;
  const [from, at] = [x + width / 2, y + height / 2];
  assert.ok(width >= 44 && height >= 44);
  await page.mouse.move(from, at);
  await page.mouse.down();
  await page.mouse.move(from + points, at, { steps: 5 });
  await page.mouse.up();
}

async function playDay({ open }: Stage): Promise<void> {
  await build('web', BUILT, DEVELOPMENT, 'e2e/playback/page');
  const server = await serve(BUILT, 0);
  const page = await open();
  const told = () => page.evaluate(() => (window as unknown as Commands).told());
  const isTold = (name: string) =>
    eventually(name, async () => (await told()).at(-1)?.a === `PLAYBACK_${name}`);
  try {
    await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
    await enter(page);
    await page.getByText('Aarav!').waitFor();
    await page.evaluate(() => (window as unknown as Commands).openDay());
    await eventually('the day is there', async () => (await told()).length === 2);

    await press(page, 'Play');
    await isTold('STARTED');
    await eventually('it plays', async () => (await placeOf(page, 'Playhead')) > 5);
    await press(page, 'Pause');
    await isTold('PAUSED');
    const shown = await page.getByTestId('figures').innerText();
    assert.match(
      shown,
      /Speed\s+\d+\.\d\s+Distance\s+\d\.\d\s+Average\s+[1-9]\d\.\d\s+Time\s+00:0\d/,
    );
    await drag(page, 'End', -60);
    assert.equal(await placeOf(page, 'End'), 100);

    await press(page, 'Stop');
    await isTold('STOPPED');
    assert.equal(await placeOf(page, 'Playhead'), 0);
    await drag(page, 'End', -60);
    await thumb(page, 'Start').press('PageUp');
    assert.deepEqual(
      await Promise.all([placeOf(page, 'Start'), placeOf(page, 'Playhead')]),
      [10, 10],
    );
    assert.ok((await placeOf(page, 'End')) < 85);
    const [first, ...later] = (await told()).flatMap(({ a, d }) => (a === 'STATS' ? [d] : []));
    assert.ok(later.at(-1)!.dst < first!.dst * 0.8);
  } finally {
    server.close();
  }
}

export const flows: Flow[] = [
  { name: 'a recorded day is played back, and a stretch of it chosen', run: playDay },
];
