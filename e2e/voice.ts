import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { devicesRest, withDevices } from './devices';
import type { Flow } from './flow';
import { button, eventually, press, read } from './hands';

const RECORD = 'Record a voice message';

/** Holds the button with the mouse for so many seconds after the recording has begun. */
async function record(page: Page, seconds: number): Promise<void> {
  await button(page, RECORD).hover();
  await page.mouse.down();
  await read(page, `00:0${seconds}`);
  await page.mouse.up();
}

const positionOf = async (note: Locator) => Number(await note.getByRole('slider').inputValue());

export const flows: Flow[] = [
  withDevices('voice messages', async (page) => {
    await press(page, RECORD);
    await read(page, 'Hold to record, release to send.');
    await record(page, 3);
    await devicesRest(page);
    const first = page.getByRole('group', { name: 'Voice message 1' });
    await read(first, /^tarvo_\d+\.\w+, audio/);

    // By keys.
    await button(page, RECORD).focus();
    await page.keyboard.down(' ');
    await read(page, '00:02');
    await page.keyboard.up(' ');
    const second = page.getByRole('group', { name: 'Voice message 2' });

    await press(first, 'Play');
    await eventually('it is heard', async () => (await positionOf(first)) > 0);
    await press(second, 'Play');
    await button(first, 'Play').waitFor();
    await press(second, 'Pause');
    const before = await positionOf(first);
    assert.ok(before > 0 && before < 100, `it rests at ${before}`);
    await first.getByRole('slider').focus();
    await page.keyboard.press('End');
    await page.keyboard.press('PageDown');
    await press(first, 'Play');
    await eventually('it has ended', async () => (await positionOf(first)) === 0);
    await button(first, 'Play').waitFor();
  }),
];
