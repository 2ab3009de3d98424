import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import {
  button,
  enter,
  eventually,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
  type Stories,
} from './hands';

/** Somebody else, whose phone records the rides. */
const KABIR = ['5555500003', ' hawa mahal '] as const;

/** Opens yesterday and sends it with a link, which is returned as a path. */
async function sendYesterday(page: Page, title: string): Promise<string> {
  await press(page, 'Rides');
  await press(page, /^\d+ [A-Z][a-z]+ /);
  await button(page, 'Play').waitFor();
  await press(page, 'Share');
  await page.getByRole('radio', { name: 'Picture and link' }).click();
  await fill(page, 'Name of the ride', title);
  await press(page, 'Share');
  const link = page.getByText(/tkn=/);
  await link.waitFor();
  const { pathname, search } = new URL(await link.innerText());
  await press(page, 'Cancel');
  return pathname + search;
}

async function openAsKabir({ open }: Stage, path: string): Promise<Page> {
  const page = await open(path);
  await press(page, 'Let’s start');
  await logIn(page, ...KABIR);
  return page;
}

const stories: Stories = {
  async 'shares: a day is sent as a link, which opens for others until it is shared no more'(
    page,
    stage,
  ) {
    const path = await sendYesterday(page, 'To the fort');
    const other = await openAsKabir(stage, path);
    await button(other, 'Play').waitFor({ timeout: 60_000 });
    await read(other, /^\d+\.\d km$/);

    await press(page, 'Stop sharing');
    await button(page, 'Stop sharing').waitFor({ state: 'hidden' });
    const late = await openAsKabir(stage, path);
    await read(late, 'This link is no longer valid.');
  },

  async 'shares: what the user shares is listed, opens, and ends'(page, { service }) {
    await sendYesterday(page, 'To the lake');
    await page.keyboard.press('Escape');
    await press(page, 'Back');
    await press(page, 'More');
    await page.getByText('Shared rides').last().click();
    await read(page, 'To the lake');
    await press(page, /^To the lake/);
    await button(page, 'Play').waitFor();
    await press(page, 'Back');
    await press(page, 'Stop sharing');
    await press(page, 'Yes');
    await page.getByText('To the lake').last().waitFor({ state: 'hidden' });
    await press(page, 'Shared with me');
    await read(page, 'What others share with you appears here.');
    const { active } = service.control.account().household.sharing;
    if (active.some(({ title }) => title === 'To the lake')) throw new Error('It is still shared.');
  },

  async 'shares: somebody else sees where a vehicle is, and that it is shared no more'(
    page,
    stage,
  ) {
    const shares = () =>
      stage.service.control
        .account()
        .household.sharing.active.filter(({ vid, liveSharing }) => vid === 2001 && liveSharing);
    await press(page, 'Open the live map');
    await press(page, 'Share live location');
    await press(page, 'Share link');
    const tkn = await eventually('it is shared', async () => shares()[0]?.tkn ?? false);
    const other = await openAsKabir(stage, `/tlshared/?tkn=${tkn}`);
    await read(other, 'Last update');
    await read(other, /km\/h$/);

    await page.keyboard.press('Escape');
    for (let i = 0; i < 3; i++) await press(page, 'Show more');
    await press(page, 'Stop sharing');
    await read(other, /is no longer shared with you/);
  },
};

export const flows = inBothThemes(stories, enter);
