import type { Locator, Page } from 'playwright-core';
import { sphericalCosinus } from '../src/base/geo';
import type { Stage } from './flow';
import { button, enter, eventually, inBothThemes, press, read, type Stories } from './hands';

async function openLiveMap(page: Page): Promise<void> {
  await enter(page);
  await read(page, /Distance: \d/);
  await press(page, 'Open the live map');
}

/** The figure above a caption, without its unit. */
async function figure(page: Page, caption: string): Promise<number> {
  const shown = page.getByText(caption, { exact: true }).filter({ visible: true }).first();
  return Number.parseFloat(await shown.locator('..').innerText());
}

/** Kilometres since midnight by the servers' own record of a vehicle. */
async function recordedToday(page: Page, { hosts }: Stage['service'], vid: number) {
  const from = new Date().setHours(0, 0, 0, 0) / 1000;
  const url = `http://${hosts.glHost}/gl/users/timeline/track?vid=${vid}&from=${from}&to=${from + 86_400}`;
  const track: [number, number, number][] = await page.evaluate(
    async (address) => (await (await fetch(address, { credentials: 'include' })).json()).data,
    url,
  );
  const metres = track.reduce((sum, [, lat, lng], i) => {
    const [, lat0 = lat, lng0 = lng] = track[i - 1] ?? [];
    return sum + sphericalCosinus(lat0, lng0, lat, lng);
  }, 0);
  return metres / 1000;
}

const placeOf = async (marker: Locator) => {
  const { x, y } = (await marker.boundingBox())!;
  return [x, y] as const;
};

/** Seconds after which a vehicle has gone on, whatever light it stands at. */
const GREEN = 60;

/** The height of the tabs below the map. */
const TAB_BAR = 50;

const stories: Stories = {
  async 'watch the vehicles: how they run, where, how far, and on how much fuel'(
    page,
    { service },
  ) {
    await button(page, 'Vehicle Running').waitFor();
    await eventually('it is fast', async () => (await figure(page, 'Speed now')) > 30, GREEN);
    await press(page, /^Last seen: .* Today$/);
    await read(page, /Marg, (Raja Park|Bapu Nagar), Jaipur/);
    await press(page, 'Show more');
    const before = await figure(page, 'Distance');
    await eventually('it drives on', async () => (await figure(page, 'Distance')) > before, GREEN);
    const [shown, recorded] = [
      await figure(page, 'Distance'),
      await recordedToday(page, service, 2001),
    ];
    if (Math.abs(shown - recorded) > 0.2) throw new Error(`${shown} km, but ${recorded} recorded`);
    await press(page, 'Show more');
    // 13 litres yesterday morning, and not all has been driven since.
    await button(page, /^(9|10|11|12)\.\d litres left [34]\d\d\.\d km range$/).waitFor();

    await press(page, 'Show all vehicles');
    for (const name of ['Sawai 350', 'Kesar LX', 'Titli E']) {
      const marker = button(page, name);
      await page.waitForTimeout(1200);
      const start = await placeOf(marker);
      await eventually(
        `${name} moves`,
        async () => {
          const [x, y] = await placeOf(marker);
          return Math.hypot(x - start[0], y - start[1]) > 0.5;
        },
        GREEN,
      );
    }
  },

  async 'pull the sheet up and down, and step through its figures'(page) {
    const handle = button(page, /^Show (more|less)$/);
    const pull = async (by: number) => {
      const { x, y } = (await handle.boundingBox())!;
      // There are buttons at this place and above it: none of them is pressed.
      const from = [x - 40, y + 68] as const;
      await page.mouse.move(...from);
      await page.mouse.down();
      // In a few large steps, as on a busy phone; a finger that rests then throws nothing.
      await page.mouse.move(from[0], from[1] + by, { steps: 3 });
      await page.waitForTimeout(200);
      await page.mouse.up();
    };
    const stands = (height: number) =>
      eventually(`${height} points of the sheet are to be seen`, async () => {
        const { y } = (await handle.boundingBox())!;
        return Math.abs(page.viewportSize()!.height - TAB_BAR - y - height) <= 1;
      });
    // A page that has just come takes no touch yet.
    await handle.click({ trial: true });
    await stands(100);
    await pull(-90);
    await stands(200);
    await pull(-300);
    await stands(244);
    await pull(-300);
    await stands(244);
    await pull(230);
    await stands(40);
    await page.waitForTimeout(300);
    await page.mouse.click(30, page.viewportSize()!.height - TAB_BAR - 15);
    await stands(100);

    await press(page, 'Previous figure');
    await read(page, 'Top speed');
    await press(page, 'Next figure');
    await read(page, 'Speed now');
  },

  async 'choose another vehicle on the map, and a look for both'(page) {
    await press(page, 'Show all vehicles');
    // It never stands still for a click.
    await button(page, 'Kesar LX').focus();
    await page.keyboard.press('Enter');
    await read(page, 'RJ14CK2207');
    await press(page, 'Follow the vehicle');
    await press(page, 'Show more');
    await read(page, "Today's Stats");

    await press(page, 'Change the vehicle’s map icon');
    await page.getByRole('radio', { name: 'SUV', exact: true }).click();
    await page.getByRole('radio', { name: 'Orange' }).click();
    await page.keyboard.press('Escape');
    await press(page, 'Map style');
    for (const look of ['Dark', 'Simple', 'Satellite', 'Light']) {
      await page.getByRole('radio', { name: look, exact: true }).click();
    }
    await page.getByRole('checkbox', { name: 'Labels' }).click();
    await page.keyboard.press('Escape');
  },

  async 'share the live location, send the link again, and stop'(page, { service }) {
    const shares = () =>
      service.control.account().household.sharing.active.filter(({ vid }) => vid === 2001);
    await press(page, 'Share live location');
    await page.getByRole('radio', { name: '4 hours' }).click();
    await press(page, 'Share link');
    await read(page, 'Shared for 4 hours');
    await read(page, /^Valid till/);
    if (shares()[0]?.duration !== 4) throw new Error('The servers know of no share for 4 hours.');
    await press(page, 'Show less');
    // The button comes down with the sheet.
    await page.waitForTimeout(1000);

    await press(page, 'Share live location');
    await page.getByRole('radio', { name: /^4 hours \( Valid till/ }).click();
    await press(page, 'Share link');
    await page.keyboard.press('Escape');
    if (shares().length !== 1) throw new Error('The same share was started twice.');

    for (let i = 0; i < 3; i++) await press(page, 'Show more');
    await press(page, 'Stop sharing');
    await eventually('nothing is shared', async () => !shares().length);
    await page.getByText('Shared for 4 hours').first().waitFor({ state: 'detached' });
  },

  async 'see the vehicle that an alert is about, and share just that one'(page, { service }) {
    await page.goto(new URL('/?page=Dashboard&params={"vid":2002}', page.url()).href);
    await read(page, 'RJ14CK2207');
    await press(page, 'Share live location');
    await page.getByRole('radio', { name: '4 hours' }).click();
    await press(page, 'Share link');
    await read(page, 'Shared for 4 hours');
    await read(page, 'The link is copied.');
    const { active } = service.control.account().household.sharing;
    if (!active.some(({ vid }) => vid === 2002)) throw new Error('Another vehicle is shared.');
  },

  async 'lose the connection and get it back without a jump'(page, { service }) {
    await press(page, 'Show more');
    await eventually('it drives', async () => (await figure(page, 'Speed now')) > 30, GREEN);
    const distance = () => figure(page, 'Distance');
    await service.control.leave();
    const before = await distance();
    await page.waitForTimeout(8000);
    await service.control.comeBack();
    let last = before;
    await eventually(
      'it has gone on meanwhile',
      async () => {
        const now = await distance();
        if (now < last - 0.1) throw new Error(`The distance fell from ${last} to ${now} km.`);
        last = now;
        return now > before + 0.1;
      },
      GREEN,
    );
    const recorded = await recordedToday(page, service, 2001);
    if (Math.abs(last - recorded) > 0.2) throw new Error(`${last} km, but ${recorded} recorded`);
  },
};

export const flows = inBothThemes(stories, openLiveMap);
