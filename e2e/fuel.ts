import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import {
  button,
  enter,
  eventually,
  fill,
  inBothThemes,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';

const MOTORCYCLE = 2001;
/** Its tank holds so many litres, and shows no more. */
const TANK = 13;

const numberIn = (text: string) => Number(/[\d.]+/.exec(text)?.[0]);

/** The litres left in the tank, and the rupees spent on fuel. */
async function figures(page: Page) {
  const litres = page.getByText(/^[\d.]+ L$/).filter({ visible: true });
  const spent = page.getByText(/^₹ \d+$/).filter({ visible: true });
  const texts = await Promise.all([litres, spent].map((figure) => figure.first().innerText()));
  return { litres: numberIn(texts[0]!), spent: numberIn(texts[1]!) };
}

type Figures = Awaited<ReturnType<typeof figures>>;

async function openFuelLog(page: Page): Promise<void> {
  await enter(page);
  await press(page, 'Fuel log');
  // The vehicle's past takes a while to come.
  await eventually('it has fuel', async () => (await figures(page)).litres > 0, 45);
}

/** Resolves once the page shows these figures; the vehicle drives on and burns a little meanwhile. */
const follows = (page: Page, wanted: Partial<Figures>) =>
  eventually(`the fuel log shows ${JSON.stringify(wanted)}`, async () => {
    const { litres, spent } = await figures(page);
    const left = wanted.litres && Math.min(wanted.litres, TANK);
    const isNear = left === undefined || Math.abs(litres - left) < 0.2;
    return isNear && (wanted.spent ?? spent) === spent;
  });

async function choose(page: Page, cost: string, action: 'Edit' | 'Delete'): Promise<void> {
  await press(page, new RegExp(`^₹ ${cost}\\.0`));
  await page.getByRole('menuitem', { name: action, exact: true }).click();
}

async function remove(page: Page, cost: string): Promise<void> {
  await choose(page, cost, 'Delete');
  await press(page, 'Yes, delete');
  await button(page, new RegExp(`^₹ ${cost}\\.0`)).waitFor({ state: 'detached' });
}

async function enterCost(page: Page, cost: string): Promise<void> {
  await fill(page, 'Amount paid', cost);
  await fill(page, 'Price of a litre', '100');
}

/** Tries to save what can't be; the reason is only seen for a moment. */
async function isRefused(on: Page | Locator, why: string): Promise<void> {
  const page = 'page' in on ? on.page() : on;
  await Promise.all([read(page, why), press(on, 'Save')]);
}

const stories: Stories = {
  async 'note a fill-up, correct and delete it: fuel, mileage and costs follow'(page, { service }) {
    const fills = () =>
      service.control.account().household.fuellogs.filter(({ vid }) => vid === MOTORCYCLE);
    const costs = () => fills().map(({ fcost }) => fcost);
    const { litres, spent } = await figures(page);
    await press(page, 'Add a fill-up');
    await isRefused(page, 'Enter the amount that you paid.');
    await enterCost(page, '300');
    await press(page, 'Save');
    await follows(page, { litres: litres + 3, spent: spent + 300 });
    await eventually('the servers know it', async () => costs().includes(300));

    await choose(page, '300', 'Edit');
    await read(page, 'Change the fill-up');
    await fill(page, 'Amount paid', '400');
    const before = fills().at(-2)!.odo;
    await fill(page, 'Odometer reading', String(before + 160));
    await page.getByRole('checkbox', { name: 'Filled to the brim' }).click();
    await press(page, 'Save');
    await read(page, 'The distance since your last full tank doesn’t match your mileage.');
    await press(page, 'Save as it is');
    await read(page, /^Going by your full tanks, your vehicle’s mileage is 40 km\/l/);
    await press(page, 'Yes');
    await read(page, 'Your mileage: 40 km/l');
    await follows(page, { litres: TANK, spent: spent + 400 });

    await remove(page, '400');
    await follows(page, { spent });
    if (costs().includes(400)) throw new Error('The servers still have the fill-up.');
  },

  async 'keep the fuel log without a network, which loses nothing'(page, { service }) {
    const { litres, spent } = await figures(page);
    const newest = button(page, /^₹ \d+\.0/);
    const last = String(numberIn(await newest.innerText()));
    await setOffline(page, true);
    await page.getByText('Your internet is slow or off.').waitFor();
    await press(page, 'Add a fill-up');
    await enterCost(page, '300');
    await press(page, 'Save');
    await follows(page, { litres: litres + 3, spent: spent + 300 });
    await choose(page, '300', 'Edit');
    await fill(page, 'Amount paid', '200');
    await press(page, 'Save');
    await follows(page, { litres: litres + 2, spent: spent + 200 });
    await button(page, /^₹ 200\.0 Unsynced/).waitFor();
    await remove(page, last);
    const left = spent + 200 - Number(last);
    await follows(page, { spent: left });

    await setOffline(page, false);
    await eventually('the servers have caught up', async () => {
      const { fuellogs } = service.control.account().household;
      const costs = fuellogs.filter(({ vid }) => vid === MOTORCYCLE).map(({ fcost }) => fcost);
      return costs.includes(200) && !costs.includes(Number(last)) && !costs.includes(300);
    });
    await page.getByText('Unsynced').waitFor({ state: 'detached' });
    await follows(page, { spent: left });
  },

  async 'fill-ups noted while the servers are away reach them once'(page, { service }) {
    const sent = new Set<number>();
    page.on('websocket', (socket) =>
      socket.on('framesent', ({ payload }) => {
        if (!String(payload).includes('addfuellog')) return;
        sent.add(JSON.parse(JSON.parse(String(payload)).d.req.jsonBody).fcost);
      }),
    );
    const addFillUp = async (cost: number) => {
      await press(page, 'Add a fill-up');
      await enterCost(page, String(cost));
      // The vehicle has driven on since the last one.
      const odometer = page.getByRole('textbox', { name: 'Odometer reading' });
      await odometer.fill(String(Number(await odometer.inputValue()) + 10));
      await press(page, 'Save');
      await button(page, new RegExp(`^₹ ${cost}\\.0`)).waitFor();
    };
    await service.control.leave();
    await addFillUp(501);
    await page.reload();
    await press(page, 'Fuel log');
    await addFillUp(502);
    assert.equal(sent.size, 0);

    await service.control.comeBack();
    await page.getByText('Unsynced').first().waitFor({ state: 'detached' });
    service.control.cut();
    await addFillUp(503);
    const stored = () => service.control.account().household.fuellogs.map(({ fcost }) => fcost);
    await eventually('the servers know the last one', async () => stored().includes(503));
    await eventually('the browser has told of all three', async () => sent.size > 2);
    // Any may come first, and twice when the connection is cut: the servers keep each once.
    assert.deepEqual([...sent].sort(), [501, 502, 503]);
    assert.deepEqual(stored().slice(-3).sort(), [501, 502, 503]);
  },

  async 'correct the odometer and the tank, and look at other times'(page, { service }) {
    const vehicle = () =>
      service.control.account().household.bikes.find(({ idx }) => idx === MOTORCYCLE)!;
    const { spent } = await figures(page);
    const dialog = page.getByRole('dialog').first();
    const odometer = button(page, /^Odometer reading: \d+$/);
    await odometer.click();
    await isRefused(dialog, 'That’s the one we already have.');
    await dialog.getByRole('group', { name: 'Odometer reading' }).click();
    for (let i = 0; i < 6; i++) await page.keyboard.press('Backspace');
    for (const digit of '020100') await page.keyboard.press(digit);
    await press(dialog, 'Save');
    await dialog.waitFor({ state: 'detached' });
    const shown = async () => numberIn((await odometer.getAttribute('aria-label')) ?? '');
    await eventually('the odometer goes on from there', async () => (await shown()) >= 20_100);
    if (vehicle().odo !== 20_100) throw new Error(`The servers have ${vehicle().odo} km.`);

    await press(page, 'Add a fill-up');
    await press(page, 'How much does your tank hold?');
    await fill(dialog, 'How much does your tank hold?', '14');
    await press(dialog, 'Save');
    await read(page, 'The tank holds 14L');
    await press(page, 'Back');

    const chooseRange = async (from: string, to: string) => {
      await page.getByRole('combobox', { name: from }).click();
      await page.getByRole('menuitem', { name: to, exact: true }).click();
    };
    await chooseRange(String(new Date().getFullYear()), 'Today');
    const midnight = new Date().setHours(0, 0, 0, 0);
    const today = service.control
      .account()
      .household.fuellogs.filter(({ vid, fdt }) => vid === MOTORCYCLE && fdt >= midnight)
      .reduce((sum, { fcost }) => sum + fcost, 0);
    await follows(page, { spent: today });
    await chooseRange('Today', 'Choose dates');
    await press(dialog, 'Apply');
    await follows(page, { spent });
  },

  async 'a fill-up that the servers had no time for reaches them before its user leaves'(
    page,
    { service },
  ) {
    service.control.fault({ at: '/gl/users/fuelLogv2/addfuellog', how: 'refuse', status: 503 });
    await press(page, 'Add a fill-up');
    await enterCost(page, '300');
    await press(page, 'Save');
    await button(page, /^₹ 300/).waitFor();
    await press(page, 'Back');
    await press(page, 'Account');
    await press(page, /^Settings/);
    await press(page, /^Log out/);
    await read(page, /fuel log that are not in your account yet.*: 1$/);
    service.control.clear();
    await press(page.getByRole('dialog'), 'Log out');
    await button(page, 'Let’s start').waitFor();
    const { fuellogs } = service.control.account().household;
    assert.equal(fuellogs.filter(({ fcost }) => fcost === 300).length, 1);
  },
};

export const flows = inBothThemes(stories, openFuelLog);
