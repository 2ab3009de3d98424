import '../src/start/texts';
import type { Page } from 'playwright-core';
import { LANGUAGES, type Language, type LanguageId, textOf } from '../src/store/labels/define';
import type { Stage } from './flow';
import {
  button,
  connected,
  enter,
  fill,
  inBothThemes,
  OFFLINE,
  press,
  read,
  type Stories,
  tapTwice,
} from './hands';

/** Rows have what they are for in their names, after their title. */
const row = (title: string) => new RegExp(`^${title}`);
const isTitled = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).filter({ visible: true }).waitFor();

async function enterHome(page: Page): Promise<void> {
  await enter(page);
  await isTitled(page, 'Explore');
}

/** Goes down the settings, row by row. */
async function openSettings(page: Page, ...titles: string[]): Promise<void> {
  await press(page, 'Account');
  for (const title of ['Settings', ...titles]) await press(page, row(title));
}

/** One way to use a control: all that can be done has to work either way. */
type Use = (page: Page, name: string | RegExp) => Promise<void>;

const byTouch: Use = (page, name) => button(page, name).tap();

/** Goes from control to control as the Tab key does, and presses the one of that name. */
const byKeyboard: Use = async (page, name) => {
  const wanted = await button(page, name).elementHandle();
  for (let steps = 0; steps < 40; steps++) {
    await page.keyboard.press('Tab');
    if (await wanted?.evaluate((element) => element === document.activeElement)) {
      await page.keyboard.press('Enter');
      return;
    }
  }
  throw new Error(`The keyboard does not reach "${name}".`);
};

/** A page by the row that opens it, its title where that is another, and the pages below it. */
interface Place {
  name: string;
  title?: string;
  below?: readonly Place[];
}

const PLACES: readonly Place[] = [
  { name: 'My Garage' },
  {
    name: 'Settings',
    below: [
      { name: 'Backup and restore', title: 'Backup' },
      {
        name: 'Additional settings',
        below: [{ name: 'Notification sounds' }, { name: 'Emergency help' }],
      },
      {
        name: 'Account settings',
        below: [{ name: 'Logged-in devices' }, { name: 'Delete account' }],
      },
    ],
  },
];

/** Opens every page and comes back to the row that leads there. */
async function visit(page: Page, use: Use, places: readonly Place[]): Promise<void> {
  for (const { name, title = name, below = [] } of places) {
    await use(page, row(name));
    await isTitled(page, title);
    await visit(page, use, below);
    await use(page, 'Back');
    await button(page, row(name)).waitFor();
  }
}

async function visitAll(page: Page, use: Use): Promise<void> {
  for (const [tab, title] of [
    ['Rides', 'Daily rides'],
    ['Statistics', 'Statistics'],
    ['Home', 'Explore'],
  ] as const) {
    await use(page, tab);
    await isTitled(page, title);
  }
  await use(page, 'Account');
  await visit(page, use, PLACES);
}

const say = (key: string, language: Language): string => String(textOf(key, language));

/** Chooses a language in the settings, which are in another one so far. */
async function chooseLanguage(page: Page, from: Language, title: string): Promise<void> {
  await press(page, say('ACCOUNT', from));
  await press(page, row(say('SETTINGS_HEADER', from)));
  await press(page, row(say('LANGUAGE_HEADER', from)));
  await page.getByRole('radio', { name: title }).click();
}

/** The languages by their ids, as everybody finds theirs; the last leads back to the first. */
const TITLES: readonly [LanguageId, string][] = [
  ['2', 'हिंदी'],
  ['3', 'मराठी'],
  ['4', 'தமிழ்'],
  ['5', 'ಕನ್ನಡ'],
  ['1', 'English'],
];

async function changeLanguage(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  await chooseLanguage(page, 'en', 'हिंदी');
  await control.leave();
  await press(page, 'Yes');
  await read(page, OFFLINE);
  await control.comeBack();
  await connected(service);
  await press(page, 'No');
  await press(page, 'Back');

  let language: Language = 'en';
  for (const [id, title] of TITLES) {
    await chooseLanguage(page, language, title);
    await Promise.all([page.waitForEvent('load'), press(page, say('YES_MSG', language))]);
    language = LANGUAGES[id];
    await isTitled(page, say('EXPLORE', language));
    const stored = control.account().household.userSett[0]?.alang;
    if (stored !== Number(id)) throw new Error(`The server has language ${stored}.`);
  }
}

/** Waits until the page's ground is dark, or light. */
const hasGround = (page: Page, wanted: 'dark' | 'light') =>
  page.waitForFunction((ground) => {
    let element = document.elementFromPoint(window.innerWidth / 2, window.innerHeight - 100);
    for (; element; element = element.parentElement) {
      const color = getComputedStyle(element).backgroundColor;
      const [red = 0, , , alpha = 1] = (color.match(/[\d.]+/g) ?? []).map(Number);
      if (alpha) return red < 128 === (ground === 'dark');
    }
    return false;
  }, wanted);

async function followSystem(page: Page): Promise<void> {
  await openSettings(page, 'Additional settings', 'Theme');
  await page.getByRole('radio', { name: 'Like my phone' }).click();
  await press(page, 'Close');
  for (const colorScheme of ['dark', 'light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    await hasGround(page, colorScheme);
  }
}

/** How far the selected vehicle has gone today, on the home page; there as soon as anybody knows. */
const wayToday = (page: Page) => page.getByText(/^Distance: [1-9]/).filter({ visible: true });

async function backUpAndRestore(page: Page, { service }: Stage): Promise<void> {
  await wayToday(page).waitFor();
  await openSettings(page, 'Backup and restore');
  await press(page, 'Back up now');
  await read(page, 'Choose the Google account');
  await press(page, 'Close');

  page.once('dialog', (question) => question.accept());
  await page.evaluate(() => window.tarvoHost?.setDriveFault('refuses'));
  await press(page, 'Choose an account');
  await page.getByRole('radio', { name: 'rides@' }).click();
  await read(page, 'We couldn’t log in to Google.');
  await press(page, 'Close');
  await page.evaluate(() => window.tarvoHost?.setDriveFault('breaks off'));
  await press(page, 'Choose an account');
  await page.getByRole('radio', { name: 'rides@' }).click();
  await read(page, 'rides@mail.example');
  await press(page, 'Back up now');
  await read(page, 'The backup was not finished.');
  await press(page, 'Close');
  await page.evaluate(() => window.tarvoHost?.setDriveFault(undefined));
  await press(page, 'Back up now');
  await read(page, 'Last backup');
  await page.getByText('Saving them in your account').waitFor({ state: 'hidden' });

  await press(page, 'Back');
  await press(page, row('Log out'));
  // From now on only the backup knows the rides.
  service.control.fault({ at: '/gl/users/timeline/track', how: 'refuse' });
  await press(page.getByRole('dialog'), 'Log out');
  await enterHome(page);
  await page.reload();
  await isTitled(page, 'Explore');
  await page.waitForTimeout(1000);
  if (await wayToday(page).count()) throw new Error('The rides are still there after a logout.');
  await openSettings(page, 'Backup and restore');
  await press(page, 'Restore from backup');
  await press(page, 'Restore now');
  await read(page, 'Bringing your rides back');
  await page.getByText('Bringing your rides back').waitFor({ state: 'hidden' });
  for (let i = 0; i < 2; i++) await press(page, 'Back');
  await press(page, 'Home');
  await wayToday(page).waitFor();
}

async function endSessions(page: Page, { open }: Stage): Promise<void> {
  const other = await open();
  await enterHome(other);
  await openSettings(page, 'Account settings', 'Logged-in devices');
  await read(page, 'This device');
  await read(page, 'Other devices');
  const logOuts = page.getByRole('button', { name: 'Log out' }).filter({ visible: true });
  // The other page was used last, so it comes first; then a browser and a phone from before.
  for (const left of [2, 1, 0]) {
    await logOuts.first().click();
    await logOuts.nth(left).waitFor({ state: 'detached' });
  }
  await page.getByText('Other devices').waitFor({ state: 'detached' });
  await button(other, 'Let’s start').waitFor();
  await read(page, 'This device');
}

async function changePasswordAndDelete(page: Page): Promise<void> {
  await openSettings(page, 'Account settings', 'Change password');
  await press(page, 'Save');
  await read(page, 'Please fill in all three fields.');
  await fill(page, 'New password', 'amberfort');
  await fill(page, 'New password again', 'amberfort');
  for (const [present, answer] of [
    ['bluecity', 'Your present password is another one.'],
    ['pinkcity', 'Your password is changed.'],
  ] as const) {
    await fill(page, 'Current password', present);
    await press(page, 'Save');
    await read(page, answer);
  }

  await press(page, row('Delete account'));
  await fill(page, 'What could we have done better?', 'I have sold my motorcycle.');
  await press(page, 'Delete account');
  await press(page.getByRole('dialog'), 'Delete');
  await read(page, 'Your account is deleted.');
  await button(page, 'Let’s start').waitFor();
}

/** The second of two quick taps does not press what lies under the finger on the next page. */
async function goOnePage(page: Page): Promise<void> {
  await press(page, 'Account');
  await tapTwice(button(page, row('Settings')));
  await isTitled(page, 'Settings');
  // A page takes taps again after a moment.
  await press(page, row('Account settings'));
  await isTitled(page, 'Account settings');
  await tapTwice(button(page, 'Back'));
  await isTitled(page, 'Settings');
  await press(page, 'Back');
  await button(page, row('My Garage')).waitFor();
}

const stories: Stories = {
  'every tab and setting by touch': (page) => visitAll(page, byTouch),
  'every tab and setting from the keyboard': (page) => visitAll(page, byKeyboard),
  'change to each language': changeLanguage,
  'follow the theme of the phone': followSystem,
  'two taps in place of one': goOnePage,
  'back up, log out, log in and restore': backUpAndRestore,
  'end the sessions of other devices': endSessions,
  'change the password, and delete the account': changePasswordAndDelete,
};

export const flows = inBothThemes(stories, enterHome);
