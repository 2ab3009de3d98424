import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Flow } from './flow';
import {
  answerGateway,
  connected,
  eventually,
  inBothThemes,
  logIn,
  press,
  read,
  type Stories,
} from './hands';
import { setPlan } from './home';

/** What anybody can do who has a frame in the window. */
async function sayFromStrangersFrame(page: Page, text: string): Promise<void> {
  const frame = await page.evaluateHandle((text) => {
    const frame = document.createElement('iframe');
    frame.srcdoc = `<script>parent.postMessage('${text}', '*')</script>`;
    document.body.append(frame);
    return frame;
  }, text);
  await page.waitForTimeout(500);
  await frame.evaluate((frame) => frame.remove());
}

const stories: Stories = {
  async 'renewing a data plan on its page'(page, { service }) {
    await logIn(page);
    await press(page, /^RJ14AS3501/);
    await connected(service);
    // Had it ended before, a notice would offer to renew it.
    const plan = setPlan(service, -5)!;
    await press(page, /^Your data plan has ended/);

    const shown = page.frameLocator('[role=dialog] iframe');
    const overlay = page.getByRole('dialog', { name: 'My data plan' });
    await shown.getByText(/Ended on/).waitFor();
    await sayFromStrangersFrame(page, 'closeWV');
    assert.ok(await overlay.isVisible(), 'a stranger has closed the page');

    await shown.getByRole('button', { name: 'Another vehicle' }).click();
    await page
      .getByRole('dialog')
      .getByRole('radio', { name: /RJ14CK2207/ })
      .click();
    await shown.getByText('RJ14CK2207').waitFor();
    await press(overlay, 'Back');
    await overlay.waitFor({ state: 'detached' });

    await press(page, /^Your data plan has ended/);
    await shown.getByRole('button', { name: 'Renew' }).click();
    await answerGateway(page, 'Pay');
    await overlay.waitFor({ state: 'detached' });
    assert.ok(plan.sed > Date.now(), 'the plan has not been renewed');
    await page.getByText('Your data plan has ended').waitFor({ state: 'detached' });
  },

  async 'a video on the home page'(page) {
    await logIn(page);
    await press(page, /^RJ14AS3501/);
    // This card comes late, and moves those below it.
    await read(page, 'Your last ride');
    await press(page, /^Play: Find your vehicle/);
    const slider = page.getByRole('slider', { name: 'Position in the video' });
    const seconds = async () => Number(await slider.inputValue());
    await eventually('the video plays', async () => (await seconds()) >= 2);
    await press(page, 'Pause');
    const rested = await eventually('the video rests', async () => {
      const before = await seconds();
      await page.waitForTimeout(1500);
      return before === (await seconds()) && before;
    });
    await slider.focus();
    for (let step = 0; step < 10; step++) await page.keyboard.press('ArrowRight');
    await page.waitForTimeout(1500);
    assert.equal(await seconds(), rested + 10);
    await press(page, 'Play');
    await eventually('it goes on from there', async () => (await seconds()) > rested + 10);
    await press(page, 'Account');
    await page.locator('iframe').waitFor({ state: 'detached' });
  },
};

/** The last day can't be before the first one, whatever is typed. */
async function chooseDates(page: Page): Promise<void> {
  const type = async (side: string, date: string) => {
    await press(page, new RegExp(`^${side}`));
    await page.getByRole('textbox', { name: 'Date' }).fill(date);
    await press(page, 'Done');
  };
  await page.getByRole('combobox', { name: 'This month' }).press('Enter');
  await page.getByRole('menuitem', { name: 'Choose dates' }).press('Enter');
  await type('Start date', '2024-03-05');
  await type('End date', '2024-02-01');
  await press(page, 'Apply');
  await page.getByRole('combobox', { name: '05/03/2024 to 05/03/2024' }).waitFor();
}

export const flows: Flow[] = [
  ...inBothThemes(stories),
  {
    name: 'a range of dates',
    run: async ({ open }) => chooseDates(await open('/?gallery')),
  },
];
