/** Files that people hand in. */
import type { Page } from 'playwright-core';
import { press } from './hands';

interface Chosen {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

/** What the page shows now, as a photo. */
export const photoOf = async (page: Page, name = 'photo.png'): Promise<Chosen> => ({
  name,
  mimeType: 'image/png',
  buffer: await page.screenshot(),
});

/** Chooses a file on the sheet that asks for one. */
export async function chooseFile(page: Page, source: 'Gallery' | 'PDF', file: Chosen) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, source);
  await (await chooser).setFiles(file);
}

/** Chooses a photo there, and hands in all of it. */
export async function choosePhoto(page: Page, photo?: Chosen): Promise<void> {
  await chooseFile(page, 'Gallery', photo ?? (await photoOf(page)));
  await press(page, 'Use this photo');
}
