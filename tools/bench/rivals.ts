/** The application and one of a single screen, built, served and open in the same browser. */
import { rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { startService } from '../../service';
import { build } from '../build';
import { findChromium } from '../chromium';
import { DEVELOPMENT } from '../development';
import { serve } from '../serve';
import { median } from './rounds';

const OURS = '.cache/bench-start/application';
const LEAST = '.cache/bench-start/one-screen';
const PROFILE = '.cache/bench-start/profile';
const PHONE = { viewport: { width: 390, height: 844 } };

export interface Rivals {
  /** Where they are: ours comes first. */
  addresses: readonly [ours: string, least: string];
  /** A browser that has never been there. */
  openNew(): Promise<BrowserContext>;
  /** The browser of somebody who uses them: its files are on the disk, and not in memory alone. */
  known: BrowserContext;
}

/** Has something done with both, and clears up after it. */
export async function withRivals(measure: (rivals: Rivals) => Promise<void>): Promise<void> {
  await build('web', OURS, DEVELOPMENT);
  await build('web', LEAST, {}, 'tools/bench/start');
  const service = await startService({ ports: 0, quiet: true });
  const servers = [await serve(OURS, 0), await serve(LEAST, 0)];
  const [ours, least] = servers.map(
    (server) => `http://localhost:${(server.address() as AddressInfo).port}`,
  );
  const executablePath = findChromium();
  const browser = await chromium.launch({ executablePath });
  rmSync(PROFILE, { recursive: true, force: true });
  const known = await chromium.launchPersistentContext(PROFILE, { ...PHONE, executablePath });
  const direct = async (context: BrowserContext) => {
    await context.addInitScript(
      (hosts) => localStorage.setItem('host.servers', hosts),
      JSON.stringify(service.hosts),
    );
    return context;
  };
  try {
    await measure({
      addresses: [ours!, least!],
      openNew: async () => direct(await browser.newContext(PHONE)),
      known: await direct(known),
    });
  } finally {
    await known.close();
    await browser.close();
    for (const server of servers) server.close();
    await service.stop();
    rmSync(PROFILE, { recursive: true, force: true });
  }
}

/** Lets the page's processor work so many times slower, as phones do. */
export async function slowDown(page: Page, rate: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

const line = (title: string, cells: readonly string[]) =>
  console.log(title.padEnd(46), ...cells.map((cell) => cell.padStart(16)));

export const writeHeading = (): void => line('', ['our application', 'one screen', '']);

/** Lets the two take turns, and writes what each took in ms. */
export async function compare(
  title: string,
  rounds: number,
  turns: readonly [ours: () => Promise<number>, least: () => Promise<number>],
): Promise<void> {
  const times: number[][] = turns.map(() => []);
  for (let round = 0; round < rounds; round++) {
    for (const [i, turn] of turns.entries()) times[i]!.push(await turn());
  }
  const [ours, least] = times.map(median);
  line(title, [ours!.toFixed(0), least!.toFixed(0), `× ${(ours! / least!).toFixed(2)}`]);
}
