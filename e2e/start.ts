import assert from 'node:assert/strict';
import type { Page, Route } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { button, enter, eventually, press, read } from './hands';
import { showGestureBar } from './phone';

const language = (page: Page, title: string) => page.getByRole('radio', { name: title });

/** Opens the application, but has all except its first page answered as told. */
async function openFirstPage({ open, url }: Stage, answer: (route: Route) => Promise<void>) {
  const page = await open('/favicon.svg');
  await page.addInitScript(showGestureBar);
  await page.route(/\/Running-|\.wasm$/, answer);
  await page.goto(url);
  // The page that the build has drawn learns of the gesture bar when its script takes it over.
  await page.waitForFunction(() => !document.getElementById('root')?.onclick);
  return page;
}

/** The page is there before its scripts, waits for those that don't come, and forgets nothing. */
async function pressEarly({ open, url }: Stage): Promise<void> {
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const page = await open('/favicon.svg');
  let asked = 0;
  await page.route(/\/First-/, async (route) => {
    await arrival;
    asked += 1;
    await (asked > 1 ? route.continue() : route.abort());
  });
  await page.goto(url, { waitUntil: 'commit' });
  await language(page, 'हिंदी').click();
  // Beside the controls.
  await page.mouse.click(200, 150);
  await button(page, 'Let’s start').click();
  arrive();
  await page.getByRole('textbox', { name: 'मोबाइल नंबर' }).waitFor();
}

async function goOnAtOnce(stage: Stage): Promise<void> {
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const page = await openFirstPage(stage, (route) => arrival.then(() => route.continue()));
  await language(page, 'हिंदी').click();
  await press(page, 'शुरू करें');
  await page.getByRole('progressbar').waitFor();
  arrive();
  await page.getByRole('textbox', { name: 'मोबाइल नंबर' }).waitFor();

  await page.reload();
  for (const title of ['मराठी', 'தமிழ்', 'ಕನ್ನಡ', 'हिंदी', 'English']) {
    await language(page, title).click();
    // At once, or with a new start when the application is there already.
    await page.getByRole('radio', { name: title, checked: true }).waitFor();
  }
  await button(page, 'Let’s start').waitFor();
}

async function loseNetwork(stage: Stage): Promise<void> {
  let failures = 0;
  const page = await openFirstPage(stage, async (route) => {
    failures += 1;
    await (failures > 4 ? route.continue() : route.abort());
  });
  const start = await button(page, 'Let’s start').elementHandle();
  await start?.focus();
  const before = await start?.boundingBox();
  await eventually('the application has come', async () =>
    Boolean(await start?.evaluate((element) => !element.isConnected)),
  );
  await page.waitForFunction(() => document.activeElement?.textContent === 'Let’s start');
  assert.deepEqual(await button(page, 'Let’s start').boundingBox(), before, 'the page has moved');
  await page.keyboard.press('Enter');
  await page.getByRole('textbox', { name: 'Mobile number' }).waitFor();
}

/** A part that has come and can't run says so, and helps itself when asked. */
async function breakDown(stage: Stage): Promise<void> {
  let isWhole = false;
  const page = await openFirstPage(stage, (route) =>
    isWhole || !route.request().url().includes('/Running-')
      ? route.continue()
      : route.fulfill({ contentType: 'text/javascript', body: '' }),
  );
  await read(page, 'Tarvo could not start.');
  isWhole = true;
  await press(page, 'Try again');
  await press(page, 'Let’s start');
  await page.getByRole('textbox', { name: 'Mobile number' }).waitFor();
}

/** The page of a known user begins with a thread that may not come. */
async function loseThread({ open }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await read(page, 'RJ14AS3501');
  let asked = 0;
  await page.route(/\/worker-/, async (route) => {
    asked += 1;
    await (asked === 1 ? route.abort() : route.continue());
  });
  await page.reload();
  await read(page, 'RJ14AS3501');
  assert.equal(asked, 2);
}

export const flows: Flow[] = [
  { name: 'choose a language before any script has come', run: pressEarly },
  { name: 'choose a language and go on before the application is loaded', run: goOnAtOnce },
  { name: 'the network fails while the application is being loaded', run: loseNetwork },
  { name: 'a part of the application is broken', run: breakDown },
  { name: 'the thread that reads the data does not come at first', run: loseThread },
];
