import type { Locator, Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { button, enter, eventually, press, read } from './hands';

const VEHICLE = 'Sawai 350';

async function openLiveMap({ open }: Stage): Promise<Page> {
  const page = await open();
  await enter(page);
  await press(page, 'Open the live map');
  await button(page, VEHICLE).waitFor();
  return page;
}

const middleOf = async (shown: Locator) => {
  const { x, y, width, height } = (await shown.boundingBox())!;
  return [x + width / 2, y + height / 2] as const;
};

/** Points from the vehicle to the middle of what the sheet leaves free of the map. */
async function distance(page: Page): Promise<number> {
  const map = page.getByRole('region', { name: 'Map' }).filter({ visible: true }).last();
  const [frame, sheet] = [await map.boundingBox(), await button(page, 'Show more').boundingBox()];
  const [x, y] = await middleOf(button(page, VEHICLE));
  return Math.hypot(x - (frame!.x + frame!.width / 2), y - (frame!.y + sheet!.y) / 2);
}

/** How many colours a part of the map has, and how bright it is, from 0 to 255. */
async function look(page: Page): Promise<{ colors: number; light: number }> {
  const picture = await page.screenshot({ clip: { x: 70, y: 80, width: 250, height: 200 } });
  return page.evaluate(
    async (data) => {
      const image = await createImageBitmap(await (await fetch(data)).blob());
      const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const bytes = context.getImageData(0, 0, image.width, image.height).data;
      const pixels = new Uint32Array(bytes.buffer);
      let light = 0;
      for (let i = 0; i < bytes.length; i += 4) light += bytes[i + 1]!;
      return { colors: new Set(pixels).size, light: light / pixels.length };
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );
}

export const flows: Flow[] = [
  {
    name: 'map: a vehicle is followed along its street, let go and found again',
    async run(stage) {
      const page = await openLiveMap(stage);
      await eventually('the vehicle is in the middle', async () => (await distance(page)) < 15);

      await page.mouse.move(200, 500);
      await page.mouse.down();
      await page.mouse.move(260, 300, { steps: 5 });
      await page.mouse.up();
      await eventually('the vehicle drives on', async () => (await distance(page)) > 150);
      await press(page, 'Follow the vehicle');
      await eventually('the vehicle is found', async () => (await distance(page)) < 15);

      // It never stands still for a click.
      await button(page, VEHICLE).focus();
      await page.keyboard.press('Enter');
      await page.locator('.map-info-content', { hasText: `${VEHICLE}RJ14AS3501` }).waitFor();
    },
  },
  {
    name: 'map: looks that are chosen faster than it is drawn leave it whole',
    async run(stage) {
      const page = await openLiveMap(stage);
      await press(page, 'Show more');
      await press(page, 'Map style');
      // The first choice fetches the names, and their tiles then wait until the map is drawn.
      await page.getByRole('radio', { name: 'Simple' }).click();
      await page.waitForTimeout(2000);
      const fault = await page.evaluate(`(async () => {
        let fault;
        addEventListener('error', ({ message }) => { fault ??= message; });
        const drawings = [];
        const ask = requestAnimationFrame;
        window.requestAnimationFrame = (draw) =>
          new Error().stack.includes('maplibre') ? -drawings.push(draw) : ask(draw);
        const pause = (time) => new Promise((resolve) => setTimeout(resolve, time));
        const cards = [...document.querySelectorAll('[role=radio]')];
        for (const [look, time] of [['Dark', 2000], ['Simple', 0], ['Dark', 0]]) {
          cards.find(({ textContent }) => textContent === look).click();
          await pause(0);
          for (const draw of drawings.splice(0)) setTimeout(draw, 0, performance.now());
          await pause(time);
        }
        return fault;
      })()`);
      if (fault) throw new Error(`The map has failed: ${fault}`);
    },
  },
  {
    name: 'map: without tiles there is a quiet ground, and they are fetched when they can be had',
    async run(stage) {
      // The vehicle rests in the user's fences, which would lie over the ground.
      stage.service.control.account().household.triggersData = [];
      const page = await openLiveMap({
        ...stage,
        async open() {
          const opened = await stage.open();
          await opened.route('**/map/**', (route) => route.abort());
          return opened;
        },
      });
      await eventually('the vehicle is shown', async () => (await distance(page)) < 15);
      const empty = await look(page);
      if (empty.colors > 5) throw new Error(`The ground has ${empty.colors} colours.`);

      await page.unroute('**/map/**');
      await eventually('streets are drawn', async () => (await look(page)).colors > 100);

      await press(page, 'Map style');
      const dark = (await look(page)).light;
      await page.getByText('Light', { exact: true }).click();
      await eventually('the map is light', async () => (await look(page)).light > dark + 60);
    },
  },
  {
    name: 'map: traffic that the tiles do not know is neither asked for again nor left ticked',
    async run(stage) {
      let asked = 0;
      const page = await stage.open();
      await page.route('**/map/streets.json', async (route) => {
        asked += 1;
        const answer = await (await route.fetch()).json();
        const isOther = ({ id }: { id: string }) => id !== 'traffic';
        const vector_layers = answer.vector_layers.filter(isOther);
        await route.fulfill({ json: { ...answer, vector_layers } });
      });
      await enter(page);
      await eventually('home has its map', async () => asked > 0);
      // Not by presses, which may look at a page in both themes: its map is loaded anew for each.
      await button(page, 'Open the live map').click();
      await eventually('the live map has its own', async () => asked > 1);
      await eventually('streets are drawn', async () => (await look(page)).colors > 100);
      await button(page, 'Map style').click();
      const before = asked;
      const traffic = page.getByRole('checkbox', { name: 'Traffic' });
      await traffic.click();
      await read(page, 'There is no traffic information for this map');
      await eventually('Traffic is not ticked', async () => !(await traffic.isChecked()));
      if (asked > before) throw new Error('The map was loaded anew.');
    },
  },
];
