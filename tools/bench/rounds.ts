import { chromium } from 'playwright-core';
import { findChromium } from '../chromium';
import { bundle } from './bundle';

/** Has a script measure so many times, in a browser page of its own, what its `measure()` tells. */
export async function measureRounds<Round>(script: string, count: number): Promise<Round[]> {
  const content = await bundle(script);
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  page.on('pageerror', (error) => {
    throw error;
  });
  // Only a page with an address has a storage.
  await page.route('**', (route) => route.fulfill({ contentType: 'text/html', body: '<body>' }));
  await page.goto('http://localhost/');
  await page.addScriptTag({ content });
  const rounds: Round[] = [];
  for (let i = 0; i < count; i++) rounds.push(await page.evaluate('measure()'));
  await browser.close();
  return rounds;
}

export const median = (values: number[]): number =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;
