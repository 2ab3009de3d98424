import type { Page } from 'playwright-core';
import { INSTALLATION_MANUAL } from '../service/data/manual';
import { chooseFile, choosePhoto, photoOf } from './files';
import type { Stage } from './flow';
import {
  button,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';

const MOTORCYCLE = 2001;
const PDF = { name: 'permit.pdf', mimeType: 'application/pdf', buffer: INSTALLATION_MANUAL };

const isTitled = (page: Page, title: string | RegExp) =>
  page.getByRole('heading', { name: title }).filter({ visible: true }).first().waitFor();

async function openFolder(page: Page): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await press(page, 'Documents');
  await isTitled(page, 'Personal documents');
}

/** Puts a photo of the page itself into a slot. */
async function addPhoto(page: Page, slot: string): Promise<void> {
  const photo = await photoOf(page);
  await press(page, slot);
  await choosePhoto(page, photo);
  await button(page, `Remove: ${slot}`).waitFor();
}

async function pickDate(page: Page, field: string, daysFromNow: number): Promise<void> {
  await page.getByRole('combobox', { name: field }).click();
  const date = new Date(Date.now() + daysFromNow * 86_400_000);
  await page.getByLabel('Date', { exact: true }).fill(date.toISOString().slice(0, 10));
  await press(page, 'Done');
}

/** A document of two pages, one of them a PDF: changed, seen without a connection, deleted. */
async function keepDocument(page: Page, { service }: Stage): Promise<void> {
  await openFolder(page);
  await press(page, 'Other documents');
  await fill(page, 'Name of the document', 'Road permit');
  await addPhoto(page, 'Front side');
  await press(page, 'Back side');
  await chooseFile(page, 'PDF', PDF);
  await button(page, 'Remove: Back side').waitFor();
  await press(page, 'Add');
  await isTitled(page, 'Personal documents');
  await press(page, 'Road permit');

  const stored = () =>
    service.control.account().household.documents.find(({ docNm }) => docNm === 'Road permit');
  const [front, back] = stored()?.files ?? [];
  await press(page, 'Edit');
  await addPhoto(page, 'Front side');
  await press(page, 'Save changes');
  await eventually('the first page is another one', async () => {
    const files = stored()?.files ?? [];
    return files.length === 2 && files[0] !== front && files[1] === back;
  });

  await press(page, 'Road permit');
  await press(page, 'Page 2');
  await page.locator('iframe[title="Page 2"]').waitFor();
  await press(page, 'Back');
  await setOffline(page, true);
  for (const name of ['Page 1', 'Page 2']) {
    await press(page, name);
    await page.getByRole('dialog').getByRole('heading', { name }).waitFor();
    await press(page, 'Back');
  }
  await press(page, 'Delete');
  await press(page.getByRole('dialog'), 'Delete');
  await read(page, OFFLINE);
  await setOffline(page, false);
  await connected(service);
  await press(page.getByRole('dialog'), 'Delete');
  await isTitled(page, 'Personal documents');
  await button(page, 'Road permit').waitFor({ state: 'detached' });
}

/** Adds a bill for an oil change that was some days ago. */
async function addBill(page: Page, title: string, days: number, remindAfter: string) {
  await fill(page, 'Title of the bill', title);
  await pickDate(page, 'Bill date', -days);
  // Letters get into the number pad of a browser.
  await fill(page, 'Amount', '45o0');
  await addPhoto(page, 'Add a photo');
  await page.getByRole('checkbox', { name: remindAfter }).click();
  await press(page, 'Add');
}

/** The next service falls due after a month, and after so many kilometres. */
async function remindOfService(page: Page, { service }: Stage): Promise<void> {
  await openFolder(page);
  await press(page, /^Service bills/);
  await press(page, 'Add a service bill');
  await addBill(page, 'Oil, spring', 40, 'After a time');
  const reminder = page.getByRole('dialog').filter({ hasText: 'Time for a service' });
  await read(reminder, /long ago: Oil, spring/);
  await press(reminder, 'Remind me later');
  await reminder.waitFor({ state: 'detached' });

  await press(page, /^Service bills/);
  await press(page, 'Add a service bill');
  await addBill(page, 'Oil, summer', 28, 'After a distance');
  await read(reminder, /km since then: Oil, summer/);
  await press(reminder, 'Dismiss');
  await eventually('the servers know the answers', async () =>
    service.control
      .account()
      .household.bills.filter(({ title }) => title?.startsWith('Oil'))
      .every(({ reminder: { userAck } }) => userAck),
  );

  await press(page, /^Service bills/);
  await press(page, /^Oil, spring/);
  await read(page, '₹450');
  await press(page, 'Edit');
  await press(page, 'Save changes');
  await isTitled(page, 'Oil, spring');
}

/** Shelves and galleries with one paper, with two, and with many. */
async function leafThrough(page: Page, { service }: Stage): Promise<void> {
  const { documents, bills } = service.control.account().household;
  const [licence] = documents;
  const [bill] = bills;
  const names = ['Permit', 'Passport', 'Club card', 'Fitness', 'Licence of old'];
  names.forEach((docNm, i) => {
    documents.push({ ...licence!, idx: 9000 + i, type: 500, docNm });
  });
  const files = ['service.png', 'helmet.png', 'licence.png'];
  [2, 3].forEach((count, i) => {
    bills.push({ ...bill!, idx: 9100 + i, title: `${count} pages`, files: files.slice(0, count) });
  });
  await openFolder(page);
  await press(page, 'Other documents');
  await isTitled(page, 'View Documents');
  for (const name of ['Driving licence', ...names]) await button(page, name).waitFor();
  await press(page, 'Club card');
  await isTitled(page, 'Club card');
  await press(page, 'Back');
  await press(page, 'Back');
  await press(page, /^Service bills/);
  await isTitled(page, 'View Bills');
  await press(page, /^3 pages/);
  await button(page, 'Page 3').waitFor();
}

/** The photo of the vehicle: added, replaced, removed. */
async function changePicture(page: Page, { service }: Stage): Promise<void> {
  const vehicle = service.control.account().household.bikes.find(({ idx }) => idx === MOTORCYCLE);
  const changed = async (before?: string | null) => {
    await eventually('the servers have another photo', async () => vehicle?.img !== before);
    return vehicle?.img;
  };
  await openFolder(page);
  const photo = await photoOf(page);
  const none = vehicle?.img;
  await press(page, 'Vehicle photo');
  await choosePhoto(page, photo);
  const first = await changed(none);
  await page.locator(`img[src*="${first}"]`).first().waitFor({ state: 'attached' });

  const view = page.getByRole('dialog');
  const isAlone = () => eventually('nothing lies over the page', async () => !(await view.count()));
  await press(page, 'Vehicle photo');
  await press(view, 'Edit');
  await choosePhoto(page, photo);
  const second = await changed(first);
  await isAlone();

  await press(page, 'Vehicle photo');
  await press(view, 'Delete');
  await press(view, 'Remove');
  await changed(second);
  await isAlone();
  await button(page, 'Vehicle photo').getByText('Vehicle photo').waitFor();
}

const STORIES: Stories = {
  'a document and its pages': keepDocument,
  'reminders of the next service': remindOfService,
  'many papers': leafThrough,
  'the photo of a vehicle': changePicture,
};

export const flows = inBothThemes(STORIES);
