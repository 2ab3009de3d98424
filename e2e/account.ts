import type { Page } from 'playwright-core';
import type { Flow, Stage } from './flow';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const isOnFirstPage = (page: Page) => page.getByRole('button', { name: 'Let’s start' }).waitFor();

async function logIn(page: Page, number: string, password: string): Promise<void> {
  await press(page, 'Let’s start');
  await page.getByRole('textbox', { name: 'Mobile number', exact: true }).fill(number);
  await press(page, 'Continue');
  await page.getByRole('textbox', { name: 'Your password', exact: true }).fill(password);
  await press(page, 'Log in');
}

async function enterAsAarav(page: Page): Promise<void> {
  await logIn(page, '5555500001', 'pinkcity');
  await page.getByText('RJ14AS3501').click();
  await page.getByRole('button', { name: 'Account', exact: true }).waitFor();
}

async function logOut({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enterAsAarav(page);
  await press(page, 'Account');
  await page.getByRole('button', { name: /^Settings/ }).click();
  const leave = async (choice: string) => {
    await page.getByRole('button', { name: /Leave your account/ }).click();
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

  await logIn(page, '5555500003', ' hawa mahal ');
  await page.getByRole('button', { name: 'Account', exact: true }).click();
  await page.getByText('Kabir Rathore').waitFor();
}

async function endSession({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enterAsAarav(page);
  service.control.tell({ action: 'kick' });
  await isOnFirstPage(page);
}

export const flows: Flow[] = [
  { name: 'log out, with the connection lost in the middle, and let another one in', run: logOut },
  { name: 'the server ends a session', run: endSession },
];
