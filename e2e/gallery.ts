import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { eventually, tapTwice } from './hands';
import { GESTURE_BAR, showGestureBar } from './phone';
import { showTheme } from './theme';

type Role = Parameters<Page['getByRole']>[0];

const find = (page: Page, role: Role, name: string) => page.getByRole(role, { name, exact: true });
const read = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor();
const WINDOW = 844;

const isGone = (locator: Locator) => locator.waitFor({ state: 'detached' });

const focusOf = (page: Page) => page.locator(':focus');
const hasFocus = (page: Page, role: Role, name: string) =>
  find(page, role, name).and(focusOf(page)).waitFor();

async function press(page: Page, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

/** Presses the Tab key until a control has the focus. */
async function tabTo(page: Page, role: Role, name: string): Promise<void> {
  const wanted = find(page, role, name).and(focusOf(page));
  for (let stops = 0; stops < 100; stops++) {
    await press(page, 'Tab');
    if (await wanted.count()) return;
  }
  throw new Error(`The Tab key does not reach the ${role} "${name}".`);
}

/** Tabs through the whole page. Every stop has a name, and one sees where the focus is. */
async function seeEveryStop(page: Page): Promise<void> {
  for (;;) {
    await press(page, 'Tab');
    const control = focusOf(page);
    if (!(await control.count())) return;
    const described = await control.ariaSnapshot();
    assert.match(described, /^- '?[a-z]+ "/, 'a control without a name');
    const { x, y, width, height } = (await control.boundingBox())!;
    const around = { x: x - 4, y: y - 4, width: width + 8, height: height + 8 };
    const withFocus = await page.screenshot({ clip: around });
    // The next Tab still goes on from here.
    await control.evaluate((element) => (element as HTMLElement).blur());
    const without = await page.screenshot({ clip: around });
    assert.ok(!withFocus.equals(without), `one does not see the focus on ${described}`);
  }
}

async function chooseByKeys(page: Page): Promise<void> {
  await tabTo(page, 'checkbox', 'Glyph');
  await press(page, 'Space');
  await page.getByRole('checkbox', { name: 'Glyph', checked: false }).waitFor();
  await tabTo(page, 'radio', '2 hours');
  await press(page, 'ArrowDown', 'Space');
  await page.getByRole('radio', { name: '4 hours', checked: true }).first().waitFor();
  await tabTo(page, 'combobox', 'By week');
  await press(page, 'Enter');
  await hasFocus(page, 'radio', 'By week');
  await press(page, 'Escape');
  await hasFocus(page, 'combobox', 'By week');
  await press(page, 'Enter');
  await hasFocus(page, 'radio', 'By week');
  await press(page, 'ArrowDown', 'Enter');
  await hasFocus(page, 'combobox', 'By month');
  await tabTo(page, 'switch', 'Engine lock');
  await press(page, 'ArrowRight');
  await page.getByRole('switch', { name: 'Engine lock', checked: true }).waitFor();
}

async function fillInByKeys(page: Page): Promise<void> {
  await tabTo(page, 'textbox', 'Mobile number');
  await page.keyboard.type('98290');
  await tabTo(page, 'textbox', 'Password');
  await read(page, 'Enter a valid 10-digit mobile number.');
  await page.keyboard.type('hawa mahal');
  await tabTo(page, 'button', 'Show password');
  await press(page, 'Enter');
  await hasFocus(page, 'button', 'Hide password');
  assert.equal(await find(page, 'textbox', 'Password').getAttribute('type'), 'text');

  await tabTo(page, 'combobox', 'Remind me');
  await press(page, 'Enter');
  await hasFocus(page, 'menuitem', 'A week before');
  await press(page, 'ArrowDown', 'Enter');
  await hasFocus(page, 'combobox', 'Remind me');
  await find(page, 'combobox', 'Remind me').getByText('A day before').waitFor();
  await tabTo(page, 'combobox', 'Date of birth');
  await press(page, 'Enter');
  await tabTo(page, 'textbox', 'Date');
  await page.keyboard.type('03051990');
  await tabTo(page, 'button', 'Done');
  await press(page, 'Enter');
  await hasFocus(page, 'combobox', 'Date of birth');
  await find(page, 'combobox', 'Date of birth')
    .getByText(/5.*Mar.*1990/)
    .waitFor();
  await tabTo(page, 'combobox', 'Place');
  await press(page, 'Enter');
  await hasFocus(page, 'menuitem', 'Place 1');
  for (let place = 2; place <= 30; place++) {
    await page.keyboard.press('ArrowDown', { delay: 30 });
  }
  await press(page, 'Enter');
  await hasFocus(page, 'combobox', 'Place');
  await find(page, 'combobox', 'Place').getByText('Place 30').waitFor();
}

/** The focus stays in the newest dialog, and goes back to where it was from one after the other. */
async function goThroughDialogsByKeys(page: Page): Promise<void> {
  await tabTo(page, 'button', 'Dialog');
  await press(page, 'Enter');
  const question = find(page, 'dialog', 'Delete this ride?');
  await question.and(focusOf(page)).waitFor();
  for (let stops = 0; stops < 8; stops++) {
    await press(page, 'Tab');
    const isBehind = await page.evaluate(
      () =>
        document.activeElement !== document.body &&
        !document.activeElement?.closest('[role=dialog]'),
    );
    assert.ok(!isBehind, 'the focus is behind the dialog');
  }
  await tabTo(page, 'button', 'Why?');
  await press(page, 'Enter');
  const reason = find(page, 'dialog', 'Why it is for good');
  await reason.waitFor();
  await press(page, 'Escape');
  await isGone(reason);
  await hasFocus(page, 'button', 'Why?');
  await press(page, 'Escape');
  await isGone(question);
  await hasFocus(page, 'button', 'Dialog');

  await tabTo(page, 'button', 'Dialog with a form');
  await press(page, 'Enter');
  await tabTo(page, 'textbox', 'Name');
  await page.keyboard.type('Hawa Mahal');
  await tabTo(page, 'button', 'Cancel');
  await press(page, 'Enter');
  await hasFocus(page, 'button', 'Dialog with a form');
  await tabTo(page, 'button', 'Choice dialog');
  await press(page, 'Enter');
  await hasFocus(page, 'radio', '2 hours');
  await press(page, 'ArrowDown', 'Enter');
  await hasFocus(page, 'button', 'Choice dialog');
  await tabTo(page, 'button', 'Time chooser');
  await press(page, 'Enter');
  await tabTo(page, 'slider', 'Hour');
  for (const [key, hour] of [
    ['ArrowUp', 11],
    ['ArrowUp', 12],
    ['ArrowDown', 11],
  ] as const) {
    await press(page, key);
    await page.locator(`:focus[aria-valuetext="${hour}"]`).waitFor();
  }
  await tabTo(page, 'button', 'Save');
  await press(page, 'Enter');
  await hasFocus(page, 'button', 'Time chooser');

  await tabTo(page, 'button', 'Show a notice');
  await press(page, 'Enter');
  await tabTo(page, 'button', 'HIDE');
  await press(page, 'Enter');
  await isGone(page.getByText('Your data plan has ended'));
}

async function useKeyboard(page: Page): Promise<void> {
  await seeEveryStop(page);
  await chooseByKeys(page);
  await fillInByKeys(page);
  await goThroughDialogsByKeys(page);
}

type Point = readonly [x: number, y: number];

/** Draws a finger over the screen; unless it rests at the end, what it moves goes on by itself. */
async function swipe(page: Page, from: Point, to: Point, rest = 0): Promise<void> {
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: object[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints } as never);
  const along = (part: number) => ({
    x: from[0] + (to[0] - from[0]) * part,
    y: from[1] + (to[1] - from[1]) * part,
  });
  await touch('touchStart', along(0));
  for (let tenth = 1; tenth <= 10; tenth++) await touch('touchMove', along(tenth / 10));
  await page.waitForTimeout(rest);
  await touch('touchEnd');
  await session.detach();
}

/** An overlay takes no taps before it has faded in. */
const takesTaps = (page: Page) =>
  page.waitForFunction(() =>
    [...document.querySelectorAll('[role=dialog] > *')].every(
      (content) => getComputedStyle(content).pointerEvents !== 'none',
    ),
  );

/** A finger hits every control anywhere within the 44 by 44 points around its middle. */
async function hitsEverything(page: Page): Promise<void> {
  await takesTaps(page);
  const missed = await page
    .locator(
      'button, input, [role=checkbox], [role=radio], [role=combobox], [role=switch], [role=slider], [role=menuitem]',
    )
    .evaluateAll((controls) =>
      controls
        .filter((control) => getComputedStyle(control).pointerEvents !== 'none')
        .filter((control) => !control.closest('[inert], [aria-disabled=true], :disabled'))
        .filter((control) => {
          control.scrollIntoView({ block: 'center' });
          const { left, top, width, height } = control.getBoundingClientRect();
          const [x, y] = [left + width / 2, top + height / 2];
          const points = [
            [x - 21, y],
            [x + 21, y],
            [x, y - 21],
            [x, y + 21],
          ] as const;
          return !points.every(([x, y]) => control.contains(document.elementFromPoint(x, y)));
        })
        .map((control) => control.outerHTML.slice(0, 200)),
    );
  assert.deepEqual(missed, []);
}

/** Flings a long list and counts the frames in which a part of the screen was blank. */
async function countBlankFrames(page: Page): Promise<number> {
  await page.evaluate(`
    window.blank = 0;
    (function watch() {
      const isBlank = [200, 400, 600, 800].some(
        (y) => !document.elementFromPoint(195, y).closest('[role=menuitem]'),
      );
      if (isBlank) window.blank += 1;
      requestAnimationFrame(watch);
    })();
  `);
  for (let flings = 0; flings < 30; flings++) await swipe(page, [195, 780], [195, 100]);
  // A tap on a list that still moves only stops it.
  const isAtRest = `{
    const { scrollTop } = document.querySelector('[role=menu]');
    const isSame = scrollTop === window.lastTop;
    window.lastTop = scrollTop;
    isSame;
  }`;
  while (!(await page.evaluate(isAtRest))) await page.waitForTimeout(200);
  return page.evaluate('window.blank');
}

const tap = (page: Page, role: Role, name: string) => find(page, role, name).tap();

async function tapThroughDialogs(page: Page): Promise<void> {
  const tapBeside = () => page.touchscreen.tap(195, 60);
  const question = find(page, 'dialog', 'Delete this ride?');
  const reason = find(page, 'dialog', 'Why it is for good');

  await tap(page, 'button', 'Dialog');
  await hitsEverything(page);
  await page.getByText('It disappears from your list').tap();
  await tap(page, 'button', 'Why?');
  await reason.getByRole('heading').tap();
  await page.evaluate(() => window.tarvoHost?.pressBack());
  await isGone(reason);
  await question.waitFor();
  await tapBeside();
  await isGone(question);

  await tap(page, 'button', 'Dialog with a form');
  await takesTaps(page);
  await tapBeside();
  await find(page, 'textbox', 'Name').tap();
  await page.keyboard.type('Hawa Mahal');
  assert.equal(await find(page, 'textbox', 'Name').inputValue(), 'Hawa Mahal');
  await tap(page, 'button', 'Cancel');
  await isGone(find(page, 'dialog', 'Name this place'));

  await tap(page, 'button', 'Show a notice');
  await tap(page, 'button', 'HIDE');
  await isGone(page.getByText('Your data plan has ended'));
}

async function chooseByTouch(page: Page): Promise<void> {
  await tap(page, 'button', 'Menu');
  await hitsEverything(page);
  await find(page, 'menuitem', 'Share').tap({ force: true });
  await tap(page, 'menuitem', 'Delete');
  await isGone(page.getByRole('menu'));
  await tap(page, 'button', 'Change picture');
  await eventually('the menu is inside the window', async () => {
    const menu = (await page.getByRole('menu').boundingBox())!;
    return menu.x + menu.width <= 390;
  });
  await tap(page, 'menuitem', 'Remove');
  await isGone(page.getByRole('menu'));
  await tap(page, 'combobox', 'Remind me');
  await tap(page, 'menuitem', 'A day before');
  await isGone(page.getByRole('menu'));
  await find(page, 'combobox', 'Remind me').getByText('A day before').waitFor();

  const place = find(page, 'combobox', 'Place');
  // The second tap chooses nothing from the list that has opened.
  await tapTwice(place);
  await takesTaps(page);
  assert.equal(await countBlankFrames(page), 0);
  await page.touchscreen.tap(195, 400);
  await isGone(page.getByRole('menu'));
  assert.match((await place.textContent()) ?? '', /^Place \d{3}/);

  await tap(page, 'button', 'Time chooser');
  await hitsEverything(page);
  const hours = (await find(page, 'slider', 'Hour').boundingBox())!;
  const middle = hours.x + hours.width / 2;
  // A tap on Save would only stop a wheel that still turns.
  await swipe(page, [middle, hours.y + 100], [middle, hours.y + 10], 100);
  await page.waitForFunction(
    () => document.querySelector('[role=slider]')?.getAttribute('aria-valuetext') === '12',
  );
  await tap(page, 'button', 'Save');
  await isGone(page.getByRole('dialog'));

  const lock = find(page, 'switch', 'Engine lock');
  await lock.tap();
  await page.getByRole('switch', { name: 'Engine lock', checked: false }).waitFor();
  const thumb = (await lock.boundingBox())!;
  await swipe(page, [thumb.x + 20, thumb.y + 20], [thumb.x + 330, thumb.y + 20], 100);
  await page.getByRole('switch', { name: 'Engine lock', checked: true }).waitFor();
}

/** What is typed after a look at the password still goes into its field. */
async function lookAtPassword(page: Page): Promise<void> {
  const password = find(page, 'textbox', 'Password');
  await password.tap();
  await page.keyboard.type('hawa');
  await tap(page, 'button', 'Show password');
  await find(page, 'button', 'Hide password').waitFor();
  // Nobody types before the next frame, in which the browser puts the caret back.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn))));
  await page.keyboard.type('mahal');
  assert.equal(await password.inputValue(), 'hawamahal');
}

async function useFingers(page: Page): Promise<void> {
  await hitsEverything(page);
  await lookAtPassword(page);
  await tapThroughDialogs(page);
  await chooseByTouch(page);
}

/** An iPhone shows the same menu as a sheet, which brings its own way out. */
async function useActionSheet(page: Page): Promise<void> {
  await tap(page, 'button', 'Change picture');
  const choices = page.getByRole('menuitem');
  await choices.last().waitFor();
  assert.deepEqual(await choices.allTextContents(), ['Take a photo', 'Remove', 'Cancel']);
  await tap(page, 'menuitem', 'Cancel');
  await isGone(page.getByRole('menu'));
}

/** An overlay darkens the whole window, and a sheet keeps clear of the gesture bar once. */
async function coverWindow(page: Page): Promise<void> {
  const cover = page.getByRole('dialog');
  const lowerEdge = async (what: Locator) => {
    const { y, height } = (await what.boundingBox())!;
    return y + height;
  };
  await tap(page, 'button', 'Bottom sheet');
  await eventually('the sheet has come up', async () => {
    const above = WINDOW - (await lowerEdge(find(page, 'button', 'Renew')));
    // The buttons keep some distance of their own.
    return above >= GESTURE_BAR + 16 && above < 2 * GESTURE_BAR + 16;
  });
  assert.equal(await lowerEdge(cover), WINDOW);
}

const WAYS = [
  {
    way: 'keyboard',
    theme: 'dark',
    use: useKeyboard,
    browser: { hasTouch: false, isMobile: false },
  },
  { way: 'touch', theme: 'light', use: useFingers, browser: {} },
] as const;

export const flows: Flow[] = [
  ...WAYS.map(({ way, theme, use, browser }) => ({
    name: `the UI kit by ${way} (${theme})`,
    async run({ open }: Stage) {
      const page = await open('/?gallery', browser);
      await showTheme(page, theme);
      await use(page);
    },
  })),
  {
    name: 'a menu on an iPhone',
    run: async ({ open }) => useActionSheet(await open('/?gallery&platform=ios')),
  },
  {
    name: 'overlays on a phone with a gesture bar',
    async run({ open, url }) {
      const page = await open('/favicon.svg');
      await page.addInitScript(showGestureBar);
      await page.goto(`${url}/?gallery`);
      await coverWindow(page);
    },
  },
];
