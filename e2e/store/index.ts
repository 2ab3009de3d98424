import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { serve } from '../../tools/serve';
import type { Flow } from '../flow';
import type { Commands } from './page';

const BUILT = resolve('.cache/store-page');
const KILLS = 15;

let isBuilt = false;

/** Builds the small page that does nothing but use the store. */
function buildPage(): void {
  if (isBuilt) return;
  isBuilt = true;
  const expo = resolve('node_modules/expo/bin/cli');
  execFileSync(process.execPath, [expo, 'export', '-p', 'web', '--output-dir', BUILT], {
    cwd: 'e2e/store/page',
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'pipe',
  });
}

/** Has a page carry out one of its commands. */
const tell = <N extends keyof Commands>(page: Page, name: N) =>
  page.evaluate(
    (command) => (window as unknown as Record<string, () => unknown>)[command]!(),
    name,
  ) as Promise<Awaited<ReturnType<Commands[N]>>>;

type Play = (context: BrowserContext, open: () => Promise<Page>) => Promise<void>;

/** Plays with pages that share a storage of their own. */
const flow = (name: string, play: Play): Flow => ({
  name,
  async run({ browser }) {
    buildPage();
    const server = await serve(BUILT, 0);
    const url = `http://localhost:${(server.address() as AddressInfo).port}`;
    const context = await browser.newContext();
    try {
      await play(context, async () => {
        const page = await context.newPage();
        await page.goto(url);
        return page;
      });
    } finally {
      await context.close();
      server.close();
    }
  },
});

async function kill(context: BrowserContext, page: Page): Promise<void> {
  const crash = page.waitForEvent('crash');
  const session = await context.newCDPSession(page);
  // The page is gone before it could answer.
  session.send('Page.crash').catch(() => {});
  await crash;
}

export const flows: Flow[] = [
  flow('pages killed while they write leave every transaction whole', async (context, open) => {
    let expected = 0;
    for (let i = 0; i < KILLS; i++) {
      const page = await open();
      assert.equal(await tell(page, 'open'), 'open');
      const found = await tell(page, 'countSteps');
      assert.ok(found >= expected, `${expected} steps were stored, but ${found} are in the file`);
      await tell(page, 'keepWriting');
      await page.waitForTimeout(50 + Math.random() * 300);
      expected = Math.max(found, await tell(page, 'countStored'));
      await kill(context, page);
    }
    assert.ok(expected > KILLS);
  }),

  flow('a page that is left at once has stored its last changes', async (_, open) => {
    const page = await open();
    for (let steps = 0; steps < 50; steps += 5) {
      assert.equal(await tell(page, 'open'), 'open');
      assert.equal(await tell(page, 'countSteps'), steps);
      const loaded = page.waitForEvent('load');
      await tell(page, 'writeAndReload').catch(() => {});
      await loaded;
    }
  }),

  flow('what finds no room is stored as soon as there is some', async (context, open) => {
    const page = await open();
    const session = await context.newCDPSession(page);
    const grant = (quotaSize?: number) =>
      session.send('Storage.overrideQuotaForOrigin', { origin: page.url(), quotaSize });
    await tell(page, 'open');
    await grant(100_000);
    while (!(await tell(page, 'listFaults')).length) await tell(page, 'write');
    assert.deepEqual(await tell(page, 'listFaults'), ['full']);
    await tell(page, 'write');
    await grant();
    const steps = await tell(page, 'write');
    await page.reload();
    await tell(page, 'open');
    assert.equal(await tell(page, 'countSteps'), steps);
  }),

  flow('a second page takes the store over, and the first one rests', async (_, open) => {
    const [first, second] = [await open(), await open()];
    assert.equal(await tell(first, 'open'), 'open');
    for (let steps = 1; steps < 5; steps++) {
      const [user, other] = steps % 2 ? [first, second] : [second, first];
      await tell(user, 'write');
      assert.equal(await tell(other, 'open'), 'elsewhere');
      const rested = user.waitForEvent('load');
      await tell(other, 'takeOver');
      assert.equal(await tell(other, 'open'), 'open');
      assert.equal(await tell(other, 'countSteps'), steps);
      await rested;
      assert.equal(await tell(user, 'open'), 'elsewhere');
    }
  }),
];
