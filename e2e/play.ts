import { mkdirSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { startService } from '../service';
import { findChromium } from '../tools/chromium';
import { serve } from '../tools/serve';
import type { Flow } from './flow';

const PICTURES = '.cache/flows';
const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
/** Long enough for a machine with much else to do; in ms. */
const PATIENCE = 45_000;

/** Plays one flow; when it fails, a picture of every page it had open is left. */
async function playOne(flow: Flow, browser: Browser, url: string): Promise<void> {
  const service = await startService({ ports: 0, quiet: true });
  const contexts: BrowserContext[] = [];
  const pages: Page[] = [];
  const open = async (path = '/', options = {}) => {
    const context = await browser.newContext({ ...PHONE, ...options });
    context.setDefaultTimeout(PATIENCE);
    await context.addInitScript(
      (servers) => localStorage.setItem('host.servers', servers),
      JSON.stringify(service.hosts),
    );
    contexts.push(context);
    const page = await context.newPage();
    pages.push(page);
    await page.goto(url + path);
    return page;
  };
  try {
    await flow.run({ browser, url, service, open });
  } catch (error) {
    mkdirSync(PICTURES, { recursive: true });
    for (const [i, page] of pages.entries()) {
      const path = `${PICTURES}/${flow.name.replace(/\W+/g, '-')}-${i + 1}.png`;
      await page.screenshot({ path }).catch(() => {});
    }
    throw error;
  } finally {
    for (const context of contexts) await context.close();
    await service.stop();
  }
}

/** Plays flows one after another against a built application and tells of each. */
export async function play(
  flows: readonly Flow[],
  folder: string,
  tell: (flow: Flow, error?: unknown) => void,
): Promise<void> {
  const server = await serve(folder, 0);
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  for (const flow of flows) {
    await playOne(flow, browser, url).then(
      () => tell(flow),
      (error) => tell(flow, error ?? new Error('failed')),
    );
  }
  await browser.close();
  server.close();
}
