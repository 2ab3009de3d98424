import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import type { Stage } from './flow';
import {
  button,
  connected,
  enter,
  eventually,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  type Stories,
} from './hands';

const DAY = 86_400_000;
const MOTORCYCLE = 2001;

const back = (page: Page) => press(page, 'Back');
const isGone = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).waitFor({ state: 'hidden' });

/** Lets the motorcycle's plan end so many days from now, or never have been; the phone hears of it. */
export function setPlan({ control }: Service, days?: number) {
  const account = control.account();
  const { household } = account;
  const plan = household.glSubs.find(({ vid }) => vid === MOTORCYCLE);
  if (plan && days !== undefined) plan.sed = Date.now() + days * DAY;
  else household.glSubs = household.glSubs.filter((other) => other !== plan);
  account.changed += 1;
  control.tell({ action: 'msync', data: { msync: account.changed } });
  return plan;
}

async function watchPlan(page: Page, { service }: Stage): Promise<void> {
  await connected(service);
  const recharge = button(page, /^Your data plan/);
  for (const [days, title] of [
    [6, 'Your data plan ends in 6 days'],
    [-3, 'Your data plan has ended'],
    [90, undefined],
    [0.01, /^Your data plan (ends today|ends in 1 day)$/],
    [undefined, undefined],
  ] as const) {
    setPlan(service, days);
    if (title) await recharge.getByText(title).waitFor();
    else await recharge.waitFor({ state: 'hidden' });
  }
  await button(page, 'Data plan').waitFor();
}

/** Whether a control is where the user sees it now. */
const isInView = async (page: Page, name: string | RegExp) => {
  const box = await button(page, name).boundingBox();
  return !!box && box.y > 0 && box.y < page.viewportSize()!.height;
};

const withTracker: Stories = {
  async 'home: what is on offer, and what can be done with the vehicle'(page) {
    await read(page, 'Explore');
    await press(page, 'New offer');
    await button(page, 'insurance').waitFor();
    await press(page, '7 offers');
    await button(page, 'insurance').waitFor({ state: 'hidden' });
    await press(page, 'Fuel log');
    await back(page);
  },

  'home: a data plan runs, ends, is renewed, and there is none': watchPlan,

  async 'home: one video plays at a time, and the tab leads back to the top'(page) {
    // It comes last, and moves what is below it.
    await read(page, 'Your last ride');
    await press(page, /^Play: Find your vehicle/);
    await page.locator('iframe').waitFor();
    await press(page, /^Play: Lock the engine/);
    await button(page, /^Play: Find your vehicle/).waitFor();
    await press(page, 'Account');
    await press(page, 'Home');
    await button(page, /^Play: Lock the engine/).waitFor();

    await press(page, 'More videos');
    await button(page, /^Play: A geofence/).waitFor();
    await press(page, 'More videos');
    await button(page, 'More videos').waitFor({ state: 'hidden' });
    assert.ok(!(await isInView(page, 'New offer')));
    await press(page, 'Home');
    await eventually('the page is at its top', () => isInView(page, 'New offer'));
  },

  async 'home: offline there is what was there before'(page, { service }) {
    await read(page, 'Your last ride');
    await service.control.leave();
    await page.reload();
    await read(page, 'Explore');
    await button(page, 'New offer').or(button(page, '7 offers')).waitFor();
    await press(page, 'More videos');
    await read(page, OFFLINE);
    await service.control.comeBack();
    await button(page, /^Play: Find your vehicle/).waitFor();
    await isGone(page, OFFLINE);
  },
};

const withoutTracker: Stories = {
  async 'home without a tracker: what needs one leads to the products'(page) {
    await press(page, 'View more');
    await press(page, 'Geofence');
    await read(page, 'Geofence comes with a tracker in your vehicle.');
    await press(page, 'Get Geofence');
    await read(page, 'Products');
  },
};

/** Something new is introduced until it is closed, also at the next start. */
const introduced: Stories = {
  async 'home: what is new is shown once'(page) {
    const picture = button(page, 'Close');
    await picture.waitFor();
    await page.reload();
    await press(page, 'Close');
    await picture.waitFor({ state: 'hidden' });
    await page.reload();
    await read(page, 'Your last ride');
    assert.ok(!(await picture.isVisible()));
  },
};

const logInAs = (number: string, password?: string) => async (page: Page) => {
  await press(page, 'Let’s start');
  await logIn(page, number, password);
};

export const flows = [
  ...inBothThemes(withTracker, enter),
  ...inBothThemes(withoutTracker, logInAs('5555500003', ' hawa mahal ')),
  ...inBothThemes(introduced, logInAs('5555500013')),
];
