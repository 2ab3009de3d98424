import assert from 'node:assert/strict';
import type { AddressInfo } from 'node:net';
import type { BrowserContext, Page } from 'playwright-core';
import { build } from '../../tools/build';
import { serve } from '../../tools/serve';
import type { Flow, Stage } from '../flow';
import { enter, eventually, read } from '../hands';
import type { Commands } from './page';

const BUILT = '.cache/store-page';
const KILLS = 15;

let built: Promise<void> | undefined;

/** Builds the small page that does nothing but use the store, once for all flows. */
const buildPage = () => {
  built ??= build('web', BUILT, {}, 'e2e/store/page');
  return built;
};

/** Has a page carry out one of its commands. */
const tell = <N extends keyof Commands>(page: Page, name: N, ...given: Parameters<Commands[N]>) =>
  page.evaluate(
    ([command, values]) =>
      (window as unknown as Record<string, (...values: unknown[]) => unknown>)[command]!(...values),
    [name, given] as const,
  ) as Promise<Awaited<ReturnType<Commands[N]>>>;

interface FileHandle extends FileSystemFileHandle {
  createSyncAccessHandle(): Promise<unknown>;
}

/** Runs in the store's thread, which then waits when it has made so many files. */
function holdNewFiles(count: number) {
  const prototype = FileSystemFileHandle.prototype as FileHandle;
  const { createSyncAccessHandle } = prototype;
  let [made, hold, goOn] = [0, () => {}, () => {}];
  const isHeld = new Promise<void>((resolve) => {
    hold = resolve;
  });
  const going = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  prototype.createSyncAccessHandle = async function () {
    const file = await createSyncAccessHandle.call(this);
    made += 1;
    if (made === count) {
      prototype.createSyncAccessHandle = createSyncAccessHandle;
      hold();
      await going;
    }
    return file;
  };
  return { isHeld, goOn };
}

type Play = (context: BrowserContext, open: () => Promise<Page>) => Promise<void>;

/** Plays with pages that share a storage of their own. */
const flow = (name: string, play: Play): Flow => ({
  name,
  async run({ browser }) {
    await buildPage();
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

/** As a browser does whose user has it keep nothing. */
function refuseStorage(): void {
  const refusal = new DOMException('Access is denied', 'SecurityError');
  Object.defineProperty(window, 'localStorage', {
    get() {
      throw refusal;
    },
    configurable: true,
  });
  navigator.locks.request = () => Promise.reject(refusal);
}

async function storeNothing({ browser, url }: Stage): Promise<void> {
  const context = await browser.newContext();
  try {
    await context.addInitScript(refuseStorage);
    const page = await context.newPage();
    await page.goto(url);
    await page.getByText('can’t save anything here').waitFor();
  } finally {
    await context.close();
  }
}

/** Spoils the file that the host keeps, with its journal. Browsers give files names of their own. */
async function spoilSharedFile(): Promise<number> {
  const HEAD = 4096;
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle('expo-sqlite');
  let count = 0;
  for await (const handle of folder.values()) {
    const file = handle as FileSystemFileHandle;
    const head = await (await file.getFile()).slice(0, HEAD).text();
    if (!head.includes('tarvo.android.realm')) continue;
    const writer = await file.createWritable({ keepExistingData: true });
    await writer.write({ type: 'write', position: HEAD, data: 'no database '.repeat(2_000) });
    await writer.close();
    count += 1;
  }
  return count;
}

async function loseSharedFile({ open, url }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await read(page, 'RJ14AS3501');
  await page.goto(`${url}/favicon.svg`);
  await eventually('the file is spoilt', () =>
    page.evaluate(spoilSharedFile).then(
      (count) => count > 0,
      () => false,
    ),
  );
  for (let starts = 0; starts < 2; starts++) {
    await page.goto(url);
    await read(page, 'RJ14AS3501');
  }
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
    let written = 0;
    for (const steps of [5, 5, 5, 5, 5, 3000, 5, 3000, 0]) {
      assert.equal(await tell(page, 'open'), 'open');
      assert.equal(await tell(page, 'countSteps'), written);
      const loaded = page.waitForEvent('load');
      await tell(page, 'writeAndReload', steps).catch(() => {});
      await loaded;
      written += steps + 1;
    }
  }),

  flow('a first start that was cut short leaves nothing in the way', async (_, open) => {
    const page = await open();
    await page.evaluate(async () => {
      const root = await navigator.storage.getDirectory();
      const folder = await root.getDirectoryHandle('expo-sqlite', { create: true });
      await folder.getFileHandle('first', { create: true });
    });
    assert.equal(await tell(page, 'open'), 'open');
  }),

  flow('a busy server keeps nobody from the store', async (_, open) => {
    const page = await open();
    let refusals = 0;
    await page.route(/\/worker-|\.wasm$/, async (route) => {
      refusals += 1;
      await (refusals > 3 ? route.continue() : route.fulfill({ status: 503, body: 'Busy' }));
    });
    assert.equal(await tell(page, 'open'), 'open');
  }),

  flow('SQLite that cannot run says so, and is asked for again', async (_, open) => {
    const page = await open();
    let isWhole = false;
    await page.route(/\.wasm$/, (route) =>
      isWhole
        ? route.continue()
        : route.fulfill({ contentType: 'application/wasm', body: 'Sorry' }),
    );
    assert.equal(await tell(page, 'open'), 'unavailable');
    isWhole = true;
    assert.equal(await tell(page, 'open'), 'open');
  }),

  flow('what finds no room is stored as soon as there is some', async (context, open) => {
    const page = await open();
    const session = await context.newCDPSession(page);
    const grant = (quotaSize?: number) =>
      session.send('Storage.overrideQuotaForOrigin', { origin: page.url(), quotaSize });
    await grant(1);
    assert.equal(await tell(page, 'open'), 'full');
    await grant();
    assert.equal(await tell(page, 'open'), 'open');
    await grant(100_000);
    while (!(await tell(page, 'listFaults')).length) await tell(page, 'write');
    assert.deepEqual(await tell(page, 'listFaults'), ['full']);
    await tell(page, 'write');
    await grant();
    const steps = await tell(page, 'write');
    await page.reload();
    await tell(page, 'open');
    assert.equal(await tell(page, 'countSteps'), steps);

    // Deleting takes room, too, and still whoever leaves has to be gone.
    await grant(100_000);
    while (!(await tell(page, 'listFaults')).length) await tell(page, 'write');
    assert.equal(await tell(page, 'deleteAll'), 'gone');
    const left = await tell(page, 'write');
    await page.reload();
    await tell(page, 'open');
    assert.equal(await tell(page, 'countSteps'), left);
  }),

  flow('files that the browser forgets are made anew, all of them', async (context, open) => {
    const page = await open();
    const session = await context.newCDPSession(page);
    const origin = page.url();
    // As it does in a private window where nothing happens for ten minutes.
    const forget = () =>
      session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'file_systems' });
    assert.equal(await tell(page, 'open'), 'open');
    await tell(page, 'writeElsewhere');
    for (let times = 0; times < 3; times++) {
      await forget();
      await tell(page, 'write');
      await tell(page, 'saveAll');
    }
    const [engine] = page.workers();
    // A busy browser may still be at it when the first of the new files is there, or the last.
    for (const made of [1, 6]) {
      await forget();
      const going = await engine!.evaluateHandle(holdNewFiles, made);
      await tell(page, 'write');
      await going.evaluate(({ isHeld }) => isHeld);
      await forget();
      await going.evaluate(({ goOn }) => goOn());
      await tell(page, 'saveAll');
    }
    assert.deepEqual(await tell(page, 'listFaults'), []);

    await forget();
    await engine!.evaluate(() => {
      const { getFileHandle } = FileSystemDirectoryHandle.prototype;
      FileSystemDirectoryHandle.prototype.getFileHandle = async () => {
        FileSystemDirectoryHandle.prototype.getFileHandle = getFileHandle;
        throw new DOMException('No more files', 'NotAllowedError');
      };
    });
    await tell(page, 'write');
    await eventually('it is said', async () => (await tell(page, 'listFaults')).length > 0);
    assert.deepEqual(await tell(page, 'listFaults'), ['unavailable']);
    const steps = await tell(page, 'write');
    await tell(page, 'saveAll');
    await page.reload();
    assert.equal(await tell(page, 'open'), 'open');
    assert.equal(await tell(page, 'countSteps'), steps);
    assert.equal(await tell(page, 'countElsewhere'), 1);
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

  { name: 'an application that can store nothing says so', run: storeNothing },
  { name: 'a damaged file of the host keeps nobody out', run: loseSharedFile },
];
