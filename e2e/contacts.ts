import type { Page } from 'playwright-core';
import type { Flow } from './flow';
import { eventually, fill, logIn, press, read } from './hands';

const tick = (page: Page, name: string) =>
  page.getByRole('checkbox', { name, exact: true }).click();

/** Lets the application see the phone book when it asks. */
const allowOnce = (page: Page) => page.once('dialog', (question) => question.accept());

export const flows: Flow[] = [
  {
    name: 'two people from the phone book',
    async run({ open }) {
      const page = await open('/?gallery');
      await press(page, 'Choose contacts');
      await read(page, 'Please let Tarvo see your contacts, then try again.');
      await press(page, 'Close');
      allowOnce(page);
      await press(page, 'Choose contacts');
      await fill(page, 'Search', ' QUR');
      await tick(page, 'Farhan Qureshi, 5555510024');
      await fill(page, 'Search', '');
      await tick(page, 'Asha Sharma, 5555510021');
      await tick(page, 'Bina, 5555510022');
      await read(page, 'You can’t choose more contacts. Remove one first.');
      await press(page, 'Save');
      await read(page, 'Asha Sharma 5555510021, Farhan Qureshi 5555510024');
    },
  },
  {
    name: 'an emergency contact from the phone book',
    async run({ open }) {
      const page = await open();
      await press(page, 'Let’s start');
      await logIn(page, '5555500011');
      const contact = page.getByRole('group', { name: 'Emergency contact 2' });
      allowOnce(page);
      await press(contact, 'Pick from your contacts');
      await page.getByRole('checkbox', { name: /^Meenakshi/ }).focus();
      await page.keyboard.press(' ');
      await press(page, 'Save');
      await eventually('the contact is filled in', async () => {
        const fields = await contact.getByRole('textbox').all();
        const texts = await Promise.all(fields.map((field) => field.inputValue()));
        return texts.join() === 'Meenakshi Iyer,5555510025';
      });
    },
  },
];
