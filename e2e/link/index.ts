import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { build } from '../../tools/build';
import { DEVELOPMENT } from '../../tools/development';
import { serve } from '../../tools/serve';
import type { Flow, Stage } from '../flow';
import { connected, enter, offlineBar } from '../hands';
import type { Commands } from './page';

const BUILT = '.cache/link-page';

/** Notes what the page and the server say to each other over the main connection. */
function listen(page: Page) {
  const received = new Set<string>();
  const sentFills: number[] = [];
  page.on('websocket', (socket) => {
    socket.on('framereceived', ({ payload }) => {
      received.add(/^{"a":"(\w+)"/.exec(String(payload))?.[1] ?? '');
    });
    socket.on('framesent', ({ payload }) => {
      if (!String(payload).includes('addfuellog')) return;
      sentFills.push(JSON.parse(JSON.parse(String(payload)).d.req.jsonBody).fcost);
    });
  });
  return { received, sentFills };
}

async function deliverLater({ open, service }: Stage): Promise<void> {
  await build('web', BUILT, DEVELOPMENT, 'e2e/link/page');
  const server = await serve(BUILT, 0);
  const page = await open();
  const { received, sentFills } = listen(page);
  const addFillUp = (fcost: number) =>
    page.evaluate((fill) => (window as unknown as Commands).addFillUp(fill), {
      vid: 2001,
      fcost,
      frate: 100,
      fdt: Date.now() - 60_000 + fcost,
    });
  const bar = offlineBar(page);
  const home = page.getByText('Explore');
  try {
    await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
    await enter(page);
    await home.waitFor();
    assert.ok(received.has('sData') && received.has('dynamicData'), [...received].join());

    await service.control.leave();
    await bar.waitFor();
    await addFillUp(501);
    await page.reload();
    await home.waitFor();
    await addFillUp(502);
    await bar.waitFor();
    assert.deepEqual(sentFills, []);

    await service.control.comeBack();
    await bar.waitFor({ state: 'hidden' });
    await page.waitForFunction(() => !(window as unknown as Commands).countWaiting());
    service.control.cut();
    while (service.control.account().phones.size) await page.waitForTimeout(10);
    await connected(service);
    await addFillUp(503);
    await page.waitForFunction(() => !(window as unknown as Commands).countWaiting());

    assert.deepEqual(sentFills, [501, 502, 503]);
    const stored = service.control.account().household.fuellogs.map(({ fcost }) => fcost);
    assert.deepEqual(stored.slice(-3), [501, 502, 503]);
  } finally {
    server.close();
  }
}

export const flows: Flow[] = [
  { name: 'what is done while the servers are away reaches them once', run: deliverLater },
];
