import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { button, connected, enter, eventually, logIn, press } from './hands';

const isOnFirstPage = (page: Page) => button(page, 'Let’s start').waitFor();

/** Which of these texts the browser's files still hold, whether anything reads them or not. */
const tracesOf = (page: Page, texts: string[]): Promise<string[]> =>
  page.evaluate(async (wanted) => {
    const found: string[] = [];
    const folders = [await navigator.storage.getDirectory()];
    for (const folder of folders) {
      for await (const entry of folder.values()) {
        if (entry.kind === 'directory') {
          folders.push(entry);
          continue;
        }
        let bytes: ArrayBuffer | undefined;
        // A file can't be read when it is written just then.
        while (!bytes) bytes = await (await entry.getFile()).arrayBuffer().catch(() => undefined);
        const content = new TextDecoder('latin1').decode(bytes);
        found.push(...wanted.filter((text) => content.includes(text)));
      }
    }
    return found;
  }, texts);

async function logOut({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await press(page, 'Account');
  await press(page, /^Settings/);
  const leave = async (choice: string) => {
    await press(page, /On this phone only/);
    await press(page, choice);
  };
  await leave('Stay');

  await service.control.leave();
  await leave('Log out');
  await page.getByText('You are still logged in.').waitFor();
  await service.control.comeBack();
  const personal = ['aarav_s', '5555500001', 'RJ14AS3501'];
  assert.deepEqual(new Set(await tracesOf(page, personal)), new Set(personal));
  await connected(service);
  // A connection that has died in silence is found out first.
  service.control.forget();
  await leave('Log out');
  await isOnFirstPage(page);
  await eventually('no trace is left', async () => !(await tracesOf(page, personal)).length);
  await page.reload();
  await isOnFirstPage(page);

  await press(page, 'Let’s start');
  await logIn(page, '5555500003', ' hawa mahal ');
  await press(page, 'Account');
  await page.getByText('Kabir Rathore').waitFor();
}

async function endSession({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  service.control.tell({ action: 'kick' });
  await isOnFirstPage(page);
}

export const flows: Flow[] = [
  { name: 'log out, with the connection lost in the middle, and let another one in', run: logOut },
  { name: 'the server ends a session', run: endSession },
];
