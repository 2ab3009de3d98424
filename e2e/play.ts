import { mkdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { availableParallelism } from 'node:os';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { startService } from '../service';
import { findChromium } from '../tools/chromium';
import { startAtMidday } from '../tools/midday';
import { serve } from '../tools/serve';
import type { Flow } from './flow';
import { inspect, lookAtLast } from './inspection';
import { keepNotices } from './notices';
import { writeAtOnce } from './quickFiles';

const PICTURES = '.cache/flows';
const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
/** Long enough for a machine with much else to do; in ms. */
const PATIENCE = 45_000;

/** Without a graphics card a map keeps several cores busy when it is drawn 60 times a second; in ms. */
const MAP_FRAME = 500;

/**
 * Runs in a page before its own scripts. Markers, which ask whether their map is moving, need not go on
 * oftener than the map is drawn.
 */
const drawMapsSeldom = `
  const { requestAnimationFrame: ask, cancelAnimationFrame: cancel } = window;
  window.requestAnimationFrame = (draw) =>
    String(draw).includes('.isMoving()') || new Error().stack.includes('maplibre')
      ? -setTimeout(() => draw(performance.now()), ${MAP_FRAME})
      : ask(draw);
  window.cancelAnimationFrame = (id) => (id < 0 ? clearTimeout(-id) : cancel(id));
`;

/** What the browser need not do, in place of the driver's own list: the last two draw the address bar's. */
const UNUSED = [
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
  'WebUIOmniboxAimPopup',
  'WebUIOmniboxPopup',
];

/** A flow ends before a script that was compiled anew for speed has paid for that. */
const COMPILE_ONCE = '--js-flags=--no-maglev,--no-turbofan';

const launch = (switches: string[] = []) =>
  chromium.launch({
    executablePath: findChromium(),
    args: [`--disable-features=${UNUSED}`, COMPILE_ONCE, ...switches],
  });

/** Plays one flow; when it fails, a picture of every page it had open is left. */
async function playOne(flow: Flow, shared: Browser, url: string): Promise<void> {
  const own = flow.switches && (await launch(flow.switches));
  const browser = own ?? shared;
  const service = await startService({ ports: 0, quiet: true });
  const contexts: BrowserContext[] = [];
  const pages: Page[] = [];
  const flaws: (readonly string[])[] = [];
  const open = async (path = '/', options = {}) => {
    const context = await browser.newContext({ ...PHONE, ...options });
    context.setDefaultTimeout(PATIENCE);
    await context.addInitScript(
      (servers) => localStorage.setItem('host.servers', servers),
      JSON.stringify(service.hosts),
    );
    await context.addInitScript(startAtMidday);
    await context.addInitScript(drawMapsSeldom);
    await context.addInitScript(keepNotices);
    contexts.push(context);
    const page = await context.newPage();
    pages.push(page);
    flaws.push(inspect(page));
    await page.goto(url + path);
    return page;
  };
  try {
    await flow.run({ browser, url, service, open });
    for (const page of pages) await lookAtLast(page);
    if (flaws.flat().length) throw new Error(flaws.flat().join('\n'));
  } catch (error) {
    mkdirSync(PICTURES, { recursive: true });
    for (const [i, page] of pages.entries()) {
      const path = `${PICTURES}/${flow.name.replace(/\W+/g, '-')}-${i + 1}.png`;
      await page.screenshot({ path }).catch(() => {});
    }
    throw error;
  } finally {
    // The browser hangs when it has to close a page that is just beginning anew.
    for (const page of pages) await page.goto('about:blank').catch(() => {});
    for (const context of contexts) await context.close();
    await own?.close();
    await service.stop();
  }
}

/** The script of the thread in which the application's store has its files. */
const STORE_THREAD = /\/worker-[\da-f]+\.js$/;

/** A flow keeps a browser and its servers busy, but often waits for what moves. */
const CORES_PER_FLOW = 4 / 3;

/** Plays flows side by side against a built application, as many as the machine bears; tells of each. */
export async function play(
  flows: readonly Flow[],
  folder: string,
  tell: (flow: Flow, error?: unknown) => void,
): Promise<void> {
  const server = await serve(folder, 0, (path) =>
    STORE_THREAD.test(path) ? writeAtOnce : undefined,
  );
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  const waiting = [...flows];
  const playWaiting = async () => {
    const browser = await launch();
    for (let flow = waiting.shift(); flow; flow = waiting.shift()) {
      const played = flow;
      await playOne(played, browser, url).then(
        () => tell(played),
        (error) => tell(played, error ?? new Error('failed')),
      );
    }
    await browser.close();
  };
  const places = Math.ceil(availableParallelism() / CORES_PER_FLOW);
  await Promise.all(Array.from({ length: places }, playWaiting));
  server.close();
}
