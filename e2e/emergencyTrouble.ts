import type { Page } from 'playwright-core';
import { payUnheard } from './checkout';
import {
  askedToHelp,
  beginAtHome,
  callForHelp,
  callUnheard,
  giveTime,
  KABIR,
  OUT,
  OVER,
  openHelper,
  reconnect,
  STILL_ON,
  STOP,
} from './emergency';
import {
  answerGateway,
  button,
  enter,
  eventually,
  inBothThemes,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';
import { setPlan } from './home';
import { lookAround } from './inspection';

const SOS = '/gl/users/sos/';
const NOBODY_YET = /^Nobody is on the way at the moment/;

/** In a cellar the phone looks for its first position without end. */
const hide = (page: Page) => page.evaluate(() => window.tarvoHost!.change({ locationState: 4 }));
const show = (page: Page) =>
  page.evaluate(() => window.tarvoHost!.change({ locationState: undefined }));

async function comeToHelp(helper: Page): Promise<void> {
  await askedToHelp(helper);
  await press(helper, 'I’ll help');
  await button(helper, 'Call Aarav Sharma').waitFor();
}

const stories: Stories = {
  async 'emergency: phones that take long to find out where they are give nothing up'(page, stage) {
    const helper = await openHelper(stage);
    giveTime(stage);
    await hide(page);
    await callForHelp(page);
    await read(page, /^Your call goes out as soon as we know where you are/);
    await show(page);
    await read(page, OUT);
    await hide(helper);
    await comeToHelp(helper);
    await read(page, 'Kabir Rathore');
    await press(page, 'I’m okay now');
    await press(page, 'Close');
    await read(helper, OVER);
  },

  async 'emergency: a call that was stopped while nobody knew of it ends, also after a restart'(
    page,
    stage,
  ) {
    const { control } = stage.service;
    const helper = await openHelper(stage);
    giveTime(stage);
    // It arrives, and the answer is lost.
    control.fault({ at: `${SOS}sendAlert`, how: 'loss', times: 1 });
    await callForHelp(page);
    await read(page, 'Sending your call for help…');
    await setOffline(page, true);
    await askedToHelp(helper);
    await press(page, STOP);
    await read(page, STILL_ON);
    await page.reload();
    await button(page, 'Emergency').waitFor();
    await setOffline(page, false);
    await read(helper, OVER);
    await read(page, 'Your call for help is over');
  },

  async 'emergency: whoever has left the page hears that help comes, and that nobody has to'(
    page,
    stage,
  ) {
    const helper = await openHelper(stage);
    giveTime(stage);
    await callForHelp(page);
    await read(page, OUT);
    await press(page, 'Back');
    await comeToHelp(helper);
    await press(helper, 'Back');
    await read(page, 'Help is on the way');
    await press(page, 'See who');
    await read(page, 'Kabir Rathore');
    await press(page, 'I’m okay now');
    await press(page, 'Close');
    await read(helper, OVER);
  },

  async 'emergency: a helper without a connection is free at once, and the victim hears of it later'(
    page,
    stage,
  ) {
    const helper = await openHelper(stage);
    giveTime(stage);
    await callForHelp(page);
    await comeToHelp(helper);
    await read(page, 'Kabir Rathore');
    await setOffline(helper, true);
    await press(helper, 'I can’t help');
    await button(helper, 'I can’t help').waitFor({ state: 'detached' });
    await button(helper, 'Emergency in progress').waitFor({ state: 'detached' });
    await read(page, 'Kabir Rathore');
    await reconnect(helper);
    await read(page, NOBODY_YET);
    await press(page, STOP);
    await press(page, 'Close');
  },

  async 'emergency: the map opens on top of a call that waits for its connection'(page, stage) {
    giveTime(stage);
    await callUnheard(page);
    await page.evaluate(() => {
      const ts = Math.floor(Date.now() / 1000);
      window.tarvoHost!.send('spa', { vid: 2001, ignition: true, ts, t: 204 });
    });
    await press(page, 'See location');
    await button(page, 'Follow the vehicle').waitFor();
    await press(page, 'Back');
    await read(page, /Nobody has been called yet/);
    await setOffline(page, false);
    await read(page, NOBODY_YET);
    await press(page, STOP);
    await press(page, 'Close');
  },

  async 'emergency: a payment makes room for somebody who needs help, and goes on afterwards'(
    page,
    stage,
  ) {
    const plan = setPlan(stage.service, -5)!;
    await press(page, /^Your data plan has ended/);
    const shown = page.frameLocator('[role=dialog] iframe');
    await shown.getByRole('button', { name: 'Renew' }).click();
    const payment = page.getByRole('dialog').filter({ hasText: 'Test payment' });
    await payment.waitFor();
    await page.evaluate(() => {
      const victim = { uid: 3, nm: 'Kabir Rathore', cmob: '5555500003', coord: [26.92, 75.82] };
      window.tarvoHost!.send('nns', { vid: 2001, t: 911, victim });
    });
    await read(page, OVER);
    await payment.waitFor({ state: 'hidden' });
    await press(page, 'Close');
    await answerGateway(page, 'Pay');
    await eventually('the plan runs', async () => plan.sed > Date.now());

    // Nothing covers the way out of a false call.
    giveTime(stage);
    await press(page, 'Emergency');
    await read(page, 'seconds until we call for help');
    await page.evaluate(() => {
      const ts = Math.floor(Date.now() / 1000);
      window.tarvoHost!.send('spa', { vid: 2001, ignition: true, ts, t: 204 });
    });
    await page.waitForTimeout(500);
    await press(page, 'Cancel');
    await button(page, 'See location').waitFor();
  },

  async 'emergency: another phone of the same user finds the call, and ends it for both'(
    page,
    stage,
  ) {
    giveTime(stage);
    await callForHelp(page);
    await read(page, NOBODY_YET);
    await press(page, 'Back');
    // Whoever else needs help leaves the way back to the own call free.
    const notif = { vid: 2001, t: 911, victim: { uid: 3, nm: 'Kabir Rathore' } };
    const notice = { id: 1, title: 'Kabir Rathore needs help', text: 'Can you come?', notif };
    stage.service.control.tellHosts({ action: 'notice', data: notice });
    await read(page, notice.title);
    await lookAround(button(page, new RegExp(notice.title)));
    await button(page, 'Emergency in progress').click({ trial: true });
    const second = await stage.open('/');
    await beginAtHome(second);
    await press(second, 'Emergency in progress');
    await read(second, OUT);
    await press(second, STOP);
    await press(second, 'Close');
    await read(page, 'Your call for help is over');
    await press(page, 'Close');
    await button(page, 'Emergency').waitFor();
  },

  async 'emergency: the same victim calls again, and the helper can come again'(page, stage) {
    const helper = await openHelper(stage);
    giveTime(stage);
    await callForHelp(page);
    await comeToHelp(helper);
    await read(page, 'Kabir Rathore');
    await press(page, 'I’m okay now');
    await press(page, 'Close');
    await read(helper, OVER);
    await callForHelp(page);
    await comeToHelp(helper);
    await read(page, 'Kabir Rathore');
    await press(page, 'I’m okay now');
    await press(page, 'Close');
  },

  async 'emergency: a call outlasts the log-out, and is found by a log-in'(page, stage) {
    giveTime(stage);
    await callForHelp(page);
    await read(page, NOBODY_YET);
    await press(page, 'Back');
    await press(page, 'Account');
    await press(page, /^Settings/);
    await press(page, /^Log out/);
    await read(page, /Logging out doesn’t end your call for help/);
    await press(page.getByRole('dialog'), 'Log out');
    await enter(page);
    await press(page, 'Emergency in progress');
    await read(page, OUT);
    await press(page, STOP);
    await press(page, 'Close');
    await button(page, 'Emergency').waitFor();
  },

  async 'emergency: an order that is confirmed meanwhile leaves a helper on the page'(page, stage) {
    const { control } = stage.service;
    const helper = await openHelper(stage);
    await payUnheard(helper, stage.service, KABIR);
    giveTime(stage);
    await callForHelp(page);
    await comeToHelp(helper);
    control.clear();
    control.cut();
    await helper
      .getByRole('heading', { name: 'Notifications', includeHidden: true })
      .waitFor({ state: 'attached' });
    await button(helper, 'Call Aarav Sharma').click({ trial: true });
    await press(helper, 'Back');
    await read(helper, 'Notifications');
  },
};

export const flows = inBothThemes(stories, beginAtHome);
