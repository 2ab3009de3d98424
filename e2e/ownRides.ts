import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import { button, inBothThemes, logIn, press, read, type Stories } from './hands';
import { startRide, stopRide } from './record';

const KABIR = ['5555500003', ' hawa mahal '] as const;

async function enter(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await logIn(page, ...KABIR);
}

/** Leaves the rides by phone, if they are open, for the settings. */
async function openSettings(page: Page): Promise<void> {
  await press(page, 'Account');
  await press(page, /^Settings/);
}

async function openPastRides(page: Page): Promise<void> {
  await press(page, /^To your rides/);
  await press(page, 'Past rides');
}

const askToLeave = (page: Page) => press(page, /^Log out/);
const answer = (page: Page, choice: 'Stay' | 'Log out') => press(page.getByRole('dialog'), choice);

async function recordForThisPhone(page: Page, label: string): Promise<void> {
  await startRide(page, 'Only on this phone');
  await stopRide(page, label);
  await press(page, 'Back');
  await openSettings(page);
}

/** Adds what the phone has to the backup in its account, from the settings and back there. */
async function backUp(page: Page): Promise<void> {
  await press(page, /^Backup and restore/);
  await press(page, 'Back up now');
  await read(page, 'Last backup');
  await page.getByText('Saving them in your account').waitFor({ state: 'hidden' });
  await press(page, 'Back');
}

async function leaveAndReturn(page: Page): Promise<void> {
  await askToLeave(page);
  await answer(page, 'Log out');
  await enter(page);
}

const stories: Stories = {
  async 'rides by phone: another phone, which has seen the ride begin, shows it once it is over'(
    page,
    { open }: Stage,
  ) {
    await startRide(page, 'In your account');
    const other = await open();
    await enter(other);
    await openPastRides(other);
    const rides = button(other, /rides: \d$/i);
    await rides.waitFor();
    const today = other.getByText('Today', { exact: true });
    if (await today.count()) throw new Error('The ride is shown before it is over.');
    await stopRide(page, 'Cycle');
    await today.waitFor();
  },

  async 'rides by phone: the ride ends and is sent before its user leaves, or they hear of it'(
    page,
    { service },
  ) {
    await startRide(page, 'In your account');
    service.control.fault({ at: '/gl/users/timeline/phoneride', how: 'refuse', status: 503 });
    await press(page, 'Back');
    await openSettings(page);
    await askToLeave(page);
    await read(page, /A ride is being recorded/);
    await answer(page, 'Log out');
    const lost = /not in your account yet.*: 1$/;
    await read(page, lost);
    await answer(page, 'Stay');
    await page.reload();
    await openSettings(page);
    await askToLeave(page);
    await read(page, lost);
    service.control.clear();
    await answer(page, 'Log out');
    await enter(page);
    await openPastRides(page);
    await read(page, 'Today');
  },

  async 'rides by phone: a backup adds to the only copy of those that stay on the phone'(page) {
    await recordForThisPhone(page, 'Walk');
    await askToLeave(page);
    await read(page, /only on this phone.*: 1/);
    await answer(page, 'Stay');
    await press(page, /^Backup and restore/);
    // The browser asks whether the accounts of the phone may be seen.
    page.once('dialog', (question) => question.accept());
    await press(page, 'Choose an account');
    await page.getByRole('radio', { name: 'rides@' }).click();
    await read(page, 'rides@mail.example');
    await press(page, 'Back');
    await backUp(page);
    await leaveAndReturn(page);

    await recordForThisPhone(page, 'Cycle');
    await backUp(page);
    await leaveAndReturn(page);

    await openSettings(page);
    await press(page, /^Backup and restore/);
    await press(page, 'Restore from backup');
    await press(page, 'Restore now');
    await read(page, 'Bringing your rides back');
    await page.getByText('Bringing your rides back').waitFor({ state: 'hidden' });
    for (let i = 0; i < 2; i++) await press(page, 'Back');
    await press(page, 'Home');
    await openPastRides(page);
    await page.getByRole('switch').filter({ visible: true }).click();
    for (const label of [/Walk/, /Cycle/]) await read(page, label);
  },
};

export const flows = inBothThemes(stories, enter);
