import type { Page } from 'playwright-core';
import type { Flow, Stage } from './flow';
import { button, enter, logIn, press } from './hands';

const isOnFirstPage = (page: Page) => button(page, 'Let’s start').waitFor();

async function logOut({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await press(page, 'Account');
  await press(page, /^Settings/);
  const leave = async (choice: string) => {
    await press(page, /Leave your account/);
    await press(page, choice);
  };
  await leave('Stay');

  await service.control.leave();
  await leave('Log out');
  await page.getByText('You are still logged in.').waitFor();
  await service.control.comeBack();
  await leave('Log out');
  await isOnFirstPage(page);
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
