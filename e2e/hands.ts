/** What a person does with the application: finds things by their names and texts, and uses them. */
import type { Locator, Page } from 'playwright-core';
import type { Service } from '../service';
import type { Flow, Stage } from './flow';
import { lookAround } from './inspection';
import { forgetNotices, wasNoticed } from './notices';
import { showTheme } from './theme';

type On = Page | Locator;

/** A button or a tab. Pages below the one on top stay in the document, so only what is visible counts. */
export const button = (on: On, name: string | RegExp): Locator =>
  on
    .getByRole('button', { name, exact: true })
    .or(on.getByRole('tab', { name, exact: true }))
    .filter({ visible: true })
    .first();

/** How often a button is looked for anew, and how long each is waited for, in ms. */
const LOOKS = 3;
const LOOK = 15_000;

/** What goes away by itself may be gone before a busy machine has inspected it. */
const isPassing = (control: Locator) =>
  control.evaluate((element) => !!element.closest('[aria-live]'));

export async function press(on: On, name: string | RegExp): Promise<void> {
  const wanted = button(on, name);
  if (!(await isPassing(wanted))) await lookAround(wanted);
  await forgetNotices(wanted.page());
  // The one that was found may belong to a page that is just being left.
  for (let left = LOOKS; left > 0; left--) {
    const isThere = await wanted.click({ trial: true, timeout: LOOK }).then(
      () => true,
      () => false,
    );
    if (isThere) break;
  }
  // Only once: a busy page may answer late that it was pressed, and have gone on since.
  await wanted.click();
}

/** Two taps, the second before anybody could have seen what the first has done. */
export async function tapTwice(what: Locator): Promise<void> {
  // A page that has just come takes none yet.
  await what.tap({ trial: true });
  const { x, y, width, height } = (await what.boundingBox())!;
  const tap = () => what.page().touchscreen.tap(x + width / 2, y + height / 2);
  await Promise.all([tap(), tap()]);
}

export async function fill(on: On, name: string, text: string): Promise<void> {
  const field = on.getByRole('textbox', { name, exact: true }).filter({ visible: true });
  await lookAround(field);
  await field.fill(text);
}

export async function read(on: On, text: string | RegExp): Promise<void> {
  const shown = on.getByText(text).filter({ visible: true }).first();
  if ('page' in on) return shown.waitFor();
  if (await wasNoticed(on, text)) return;
  await shown.waitFor();
  await forgetNotices(on);
}

/** Resolves with what is seen, as soon as it is something. */
export async function eventually<T>(
  what: string,
  look: () => Promise<T | false>,
  seconds = 20,
): Promise<T> {
  const end = Date.now() + seconds * 1000;
  for (;;) {
    const seen = await look();
    if (seen !== false) return seen;
    if (Date.now() > end) throw new Error(`Not so within ${seconds} seconds: ${what}`);
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}

export async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name: field, exact: true }).click();
  await page.getByRole('menuitem', { name: option, exact: true }).click();
}

/** Takes the network away from the phone, or gives it back. */
export const setOffline = (page: Page, offline: boolean): Promise<void> =>
  page.evaluate((is) => window.tarvoHost!.change({ offline: is }), offline);

/** What is said when the servers cannot be reached. */
export const OFFLINE = 'We can’t reach Tarvo right now.';

/** The bar that says so; pages that could not get their data use the same words. */
export const offlineBar = (page: Page): Locator => page.getByRole('alert').getByText(OFFLINE);

/** The demonstration user, whose vehicle is RJ14AS3501. */
export const AARAV = '5555500001';

/** Logs in from the page that asks for the number. */
export async function logIn(page: Page, number = AARAV, password = 'pinkcity'): Promise<void> {
  await fill(page, 'Mobile number', number);
  await press(page, 'Continue');
  await fill(page, 'Your password', password);
  await press(page, 'Log in');
}

/** From the very first page to the demonstration user's motorcycle. */
export async function enter(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await logIn(page);
  await press(page, /^RJ14AS3501/);
}

/** Resolves once the phone is connected, as only a signed-in user's is. */
export async function connected({ control }: Service, number = AARAV): Promise<void> {
  const end = Date.now() + 20_000;
  while (!control.account(`+91${number}`).phones.size) {
    if (Date.now() > end) throw new Error(`${number} is not connected.`);
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}

/** The newest code that went to a number or an e-mail address, once there are so many. */
export const codeFor = ({ control }: Service, to: string, count = 1): Promise<string> =>
  eventually(`${to} has got ${count} codes`, async () => {
    const messages = control.messages.filter((message) => message.to === to);
    return messages.length >= count && (/\d{6}/.exec(messages.at(-1)!.text)?.[0] ?? false);
  });

/** Answers what a debug build has in place of the payment gateway. */
export async function answerGateway(page: Page, way: string): Promise<void> {
  const gateway = page.getByRole('dialog').filter({ hasText: 'Test payment' });
  await press(gateway, way);
  await gateway.waitFor({ state: 'detached' });
}

/** Answers what Android asks before it lets an application reach devices nearby. */
export const allowBluetooth = (page: Page) =>
  page.evaluate(() => {
    const permissions = {
      'android.permission.BLUETOOTH_SCAN': 'granted',
      'android.permission.BLUETOOTH_CONNECT': 'granted',
    } as const;
    window.tarvoHost?.change({ permissions });
  });

/** Draws the thumb of the engine lock to the other end of its track. */
export async function slideLock(page: Page, way: 1 | -1): Promise<void> {
  const thumb = page.getByRole('switch', { name: 'Engine lock' }).filter({ visible: true }).first();
  await thumb.scrollIntoViewIfNeeded();
  await thumb.hover();
  const { x, y, width, height } = (await thumb.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + way * 230, y + height / 2, { steps: 12 });
  await page.mouse.up();
}

export type Stories = Readonly<Record<string, (page: Page, stage: Stage) => Promise<void>>>;

const goOn = (page: Page) => press(page, 'Let’s start');

/**
 * A room's stories, one in the dark theme and the next in the light one. Each goes on from where
 * `begin` leads: the page that asks for the number, if nothing else is said.
 */
export const inBothThemes = (
  stories: Stories,
  begin: (page: Page) => Promise<void> = goOn,
): Flow[] =>
  Object.entries(stories).map(([name, play], i) => {
    const theme = i % 2 ? 'light' : 'dark';
    return {
      name: `${name} (${theme})`,
      async run(stage) {
        const page = await stage.open();
        await showTheme(page, theme);
        await begin(page);
        await play(page, stage);
      },
    };
  });
