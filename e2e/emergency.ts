import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import {
  button,
  enter,
  eventually,
  fill,
  inBothThemes,
  OFFLINE,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';
import { openAsKabir } from './shares';

export const KABIR = '+915555500003';
export const OUT = /^Your call has gone out/;
export const OVER = 'This call for help is over.';
export const STOP = 'Stop';
export const STILL_ON = /^Your call for help may still be on/;

/** The count leaves time enough for a slow machine, until the answer is called. */
export const giveTime = ({ service }: Stage) =>
  service.control.fault({
    at: '/gl/users/sos/getCountDownTime',
    how: 'refuse',
    status: 200,
    data: { remainingTime: 600 },
  });

/** The phone stands in the old city. */
const stand = (page: Page) => page.evaluate(() => window.tarvoHost!.travel('oldCity', 0));

/** Gives the network back, and waits until the application is connected. */
export async function reconnect(page: Page): Promise<void> {
  await setOffline(page, false);
  await page.getByText('Your internet is slow or off.').waitFor({ state: 'detached' });
}

/** Somebody else near, whose phone is on. */
export async function openHelper(stage: Stage): Promise<Page> {
  const helper = await openAsKabir(stage, '/');
  await stand(helper);
  const { listeners } = stage.service.control.account(KABIR);
  await eventually('Kabir can be asked', async () => listeners.size > 0);
  return helper;
}

export async function callForHelp(page: Page): Promise<void> {
  await press(page, 'Emergency');
  await press(page, 'Call for help now');
}

/** The connection is lost during the count. */
export async function callUnheard(page: Page): Promise<void> {
  await setOffline(page, false);
  await press(page, 'Emergency');
  await button(page, 'Call for help now').waitFor();
  await setOffline(page, true);
  await press(page, 'Call for help now');
  await read(page, /Nobody has been called yet/);
}

export const askedToHelp = (helper: Page) => press(helper, /^Aarav Sharma needs help/);

const stories: Stories = {
  async 'emergency: think better of it, let the count run out, and be helped and rate that'(
    page,
    stage,
  ) {
    const helper = await openHelper(stage);
    const hurry = giveTime(stage);
    await press(page, 'Emergency');
    await read(page, 'seconds until we call for help');
    await press(page, 'Cancel');
    await page.getByText('seconds until we call for help').waitFor({ state: 'detached' });

    hurry();
    await press(page, 'Emergency');
    await read(page, OUT);
    await askedToHelp(helper);
    await read(helper, 'Aarav Sharma');
    await press(helper, 'I’ll help');
    await button(helper, 'Call Aarav Sharma').waitFor();
    await read(page, /^Help is on the way/);
    await read(page, 'Kabir Rathore');

    await press(page, 'Back');
    await press(page, 'Emergency');
    await read(page, 'Kabir Rathore');
    await press(page, 'I’m okay now');
    await page.getByRole('radio', { name: 'Rating: 4 of 5' }).click();
    await fill(page, 'Add a comment', 'Quick and kind');
    await press(page, 'Submit');
    await eventually('Kabir hears of it', async () =>
      stage.service.control.messages.some(
        ({ to, text }) => to === KABIR && text === 'Aarav rates your help 4 of 5: Quick and kind',
      ),
    );
    await read(helper, OVER);
    await press(helper, 'Close');
    await button(page, 'Emergency').waitFor();
  },

  async 'emergency: a call without a connection goes out by itself, once, and is not ended by halves'(
    page,
    stage,
  ) {
    const at = '/gl/users/sos/';
    const { control } = stage.service;
    giveTime(stage);
    await setOffline(page, true);
    await press(page, 'Emergency');
    await read(page, 'Your internet is slow or off.');
    await setOffline(page, false);
    await button(page, 'Call for help now').waitFor();
    await press(page, 'Cancel');
    await callUnheard(page);
    await press(page, 'Back');
    await read(page, 'Nobody has been called');
    await press(page, 'Close');

    await callUnheard(page);
    await press(page, STOP);
    await read(page, 'Nobody has been called');
    await press(page, 'Close');

    // It has a place; that location is switched off then ends nothing.
    await callUnheard(page);
    await page.evaluate(() => window.tarvoHost!.change({ locationState: 3 }));
    await press(page, 'Close');
    await page.evaluate(() => window.tarvoHost!.change({ locationState: undefined }));
    await setOffline(page, false);
    await read(page, /^Nobody is on the way at the moment/);

    await setOffline(page, true);
    await press(page, STOP);
    await read(page, STILL_ON);
    await reconnect(page);
    await page.getByRole('radio', { name: 'Rating: 2 of 5' }).click();
    await setOffline(page, true);
    await press(page, 'Submit');
    await read(page, OFFLINE);
    await reconnect(page);
    await press(page, 'Submit');
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    // The answer gets lost: has the call arrived?
    control.fault({ at: `${at}sendAlert`, how: 'garbage', times: 1 });
    await callForHelp(page);
    await read(page, /^Nobody is on the way at the moment/);
    control.fault({ at: `${at}cancelAlert`, how: 'refuse', times: 2 });
    await press(page, STOP);
    await read(page, STILL_ON);
    await press(page.getByRole('dialog'), 'Close');

    control.fault({
      at: `${at}sendAlert`,
      how: 'refuse',
      status: 403,
      data: 'Not here.',
      times: 1,
    });
    await callForHelp(page);
    await read(page, 'Nobody has been called');
    await read(page, 'Not here.');
    await press(page, 'Close');
    await button(page, 'Emergency').waitFor();
  },

  async 'emergency: a helper loses the connection, and is refused'(page, stage) {
    const helper = await openHelper(stage);
    giveTime(stage);
    await callForHelp(page);
    await askedToHelp(helper);
    await button(helper, 'I’ll help').waitFor();
    await setOffline(helper, true);
    await press(helper, 'I’ll help');
    await read(helper, OFFLINE);
    await setOffline(page, true);
    await reconnect(helper);
    await press(helper, 'I’ll help');
    await button(helper, 'Call Aarav Sharma').waitFor();
    // Whoever was not connected then learns it, too.
    await reconnect(page);
    await read(page, 'Kabir Rathore');
    await press(page, 'Refuse: Kabir Rathore');
    await read(page, /^Nobody is on the way at the moment/);
    await read(helper, OVER);
    await press(helper, 'Close');
    await press(page, STOP);
    await press(page, 'Close');
  },

  async 'emergency: whoever closes the application finds out what has become of the call'(
    page,
    stage,
  ) {
    giveTime(stage);
    await callForHelp(page);
    await read(page, /^Nobody is on the way at the moment/);
    await setOffline(page, true);
    await page.reload();
    await press(page, 'Emergency in progress');
    await read(page, OUT);
    await reconnect(page);
    await press(page, STOP);
    await press(page.getByRole('dialog').last(), 'Close');

    await callUnheard(page);
    await page.reload();
    await button(page, 'Emergency in progress').waitFor();
    await setOffline(page, false);
    await read(page, 'Nobody has been called');
    await press(page.getByRole('dialog').last(), 'Close');
    await button(page, 'Emergency in progress').waitFor({ state: 'detached' });

    // Whoever returns to a call that was cut off need do no more.
    await callUnheard(page);
    await page.reload();
    await press(page, 'Emergency in progress');
    await read(page, /We don’t know yet whether your call has gone out/);
    await setOffline(page, false);
    await read(page, /^Nobody is on the way at the moment/);
    await press(page, STOP);
    await press(page.getByRole('dialog').last(), 'Close');
  },

  async 'emergency: with the help switched off, the button says so'(page) {
    const toggle = page.getByRole('switch', { name: 'Emergency help' });
    const isOn = (wanted: boolean) =>
      eventually(
        `it is ${wanted ? 'on' : 'off'}`,
        async () => (await toggle.isChecked()) === wanted,
      );
    await press(page, 'Account');
    for (const row of [/^Settings/, /^Additional settings/, /^Emergency help/]) {
      await press(page, row);
    }
    await press(page, 'See step by step');
    await press(page, 'Close');
    await isOn(true);
    await setOffline(page, true);
    await page.getByRole('switch', { name: 'Emergency help', disabled: true }).waitFor();
    await setOffline(page, false);
    await toggle.click();
    await isOn(false);
    for (let pages = 0; pages < 3; pages++) await press(page, 'Back');
    await press(page, 'Home');
    await press(page, 'Emergency');
    await read(page, 'Emergency help is off');
    await press(page, 'Close');
  },
};

/** Where the stories of an emergency begin. */
export async function beginAtHome(page: Page): Promise<void> {
  await enter(page);
  await read(page, 'Explore');
  await stand(page);
}

export const flows = inBothThemes(stories, beginAtHome);
