import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { devicesRest, withDevices } from './devices';
import { photoOf } from './files';
import type { Flow } from './flow';
import { button, enter, eventually, fill, press, read, setOffline } from './hands';

/** The dealers of the motorcycle and of the car. */
const [ARAVALLI, PINK_CITY] = [501, 502];

const messagesTo = ({ control }: Service, dealerId: number) =>
  control.account().chats?.find((chat) => chat.dealerId === dealerId)?.messages ?? [];
const arrived = (service: Service, dealerId: number) =>
  messagesTo(service, dealerId)
    .map(({ msg, atchmnts: [attachment] }) => [attachment?.type, msg].filter(Boolean).join(': '))
    .join(', ');

const chat = (page: Page) => page.getByRole('dialog').last();

/** From home to the pages of the dealer. */
async function openDealer(page: Page): Promise<void> {
  const offers = button(page, /^(New offer|\d offers)$/i);
  await offers.waitFor();
  if (!(await button(page, 'dealer').isVisible())) await offers.click();
  await press(page, 'dealer');
}

async function openChat(page: Page): Promise<void> {
  await openDealer(page);
  await press(page, /^Chat with dealer/);
  await page.getByRole('textbox', { name: 'Write a message' }).waitFor();
}

async function write(page: Page, text: string): Promise<void> {
  await fill(page, 'Write a message', text);
  await press(page, 'Send');
  await read(chat(page), text);
}

async function sendPicture(page: Page, caption: string): Promise<void> {
  await press(page, 'Send a photo or a contact');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Gallery');
  await (await chooser).setFiles(await photoOf(page));
  await fill(page, 'Add a few words', caption);
  await press(page.getByRole('dialog').filter({ hasText: 'Photo' }).last(), 'Send');
  await read(chat(page), caption);
}

async function sendContact(page: Page): Promise<void> {
  page.once('dialog', (question) => question.accept());
  await press(page, 'Send a photo or a contact');
  await press(page, 'Contact');
  await page.getByRole('checkbox', { name: /^Meenakshi/ }).click();
  await press(page, 'Save');
  await read(chat(page), 'Meenakshi Iyer');
}

async function sendVoice(page: Page): Promise<void> {
  await button(page, 'Record a voice message').hover();
  await page.mouse.down();
  await read(page, '00:02');
  await page.mouse.up();
  await button(page, 'Play').waitFor();
}

/** The finger lets go when the chat is on its way out. */
async function leaveWhileSpeaking(page: Page): Promise<void> {
  await button(page, 'Record a voice message').hover();
  await page.mouse.down();
  await read(page, '00:02');
  await page.keyboard.press('Escape');
  await page.waitForFunction(() => {
    const layer = document.querySelector('[role=dialog]');
    return !layer || getComputedStyle(layer).opacity !== '1';
  });
  await page.mouse.up();
  await devicesRest(page);
}

const notSent = (page: Page) => chat(page).getByLabel('Not sent yet').count();

async function leaveChat(page: Page): Promise<void> {
  await press(page, 'Back');
  await press(page, 'Back');
  await button(page, 'Account').waitFor();
}

export const flows: Flow[] = [
  withDevices(
    'a chat that was written offline to two dealers',
    async (page, _showCode, { service }) => {
      const { control } = service;
      await enter(page);
      await openChat(page);
      await setOffline(page, true);
      await write(page, 'The horn is hoarse.');
      await sendPicture(page, 'This one');
      await sendContact(page);
      await sendVoice(page);
      assert.equal(await notSent(page), 4);
      await leaveChat(page);

      await press(page, 'My Garage');
      await press(page, /RJ14CK2207/);
      await openChat(page);
      await read(page, 'Ask your dealer about a service, spare parts or a repair.');
      await write(page, 'Is my car ready?');
      await leaveWhileSpeaking(page);
      await press(page, 'Back');
      await button(page, 'Account').waitFor();

      await control.leave();
      await page.reload();
      await button(page, 'Account').waitFor();
      assert.deepEqual(
        [ARAVALLI, PINK_CITY].flatMap((dealer) => messagesTo(service, dealer)),
        [],
      );
      await control.comeBack();
      await setOffline(page, false);
      await eventually(
        'all has arrived in order',
        async () => {
          const [first, second] = [ARAVALLI, PINK_CITY].map((dealer) => arrived(service, dealer));
          const wanted = /^The horn is hoarse., image\/jpeg: This one, contact, audio\/\w+$/;
          return wanted.test(first!) && second === 'Is my car ready?';
        },
        60,
      );

      control.dealer({ dealerId: PINK_CITY, text: 'Yes, since noon.' });
      await openDealer(page);
      await button(page, 'Chat with dealer 1').waitFor();
      await press(page, 'Chat with dealer 1');
      await read(chat(page), 'Yes, since noon.');
      await write(page, 'On my way!');
      await chat(page).getByLabel('Sent', { exact: true }).waitFor();
      const all = 'Is my car ready?, Yes, since noon., On my way!';
      assert.equal(arrived(service, PINK_CITY), all);
      control.dealer({ dealerId: PINK_CITY });
      await chat(page).getByLabel('Delivered').waitFor();
      control.dealer({ dealerId: PINK_CITY, read: true });
      await chat(page).getByLabel('Delivered').waitFor({ state: 'detached' });
      assert.equal(await chat(page).getByLabel('Read', { exact: true }).count(), 2);
      await eventually('the dealer knows that it was read', async () => {
        const [, answer] = messagesTo(service, PINK_CITY);
        const own = control.account().chats?.find(({ dealerId }) => dealerId === PINK_CITY);
        return own?.read.user === answer?.idx;
      });

      await leaveChat(page);
      control.dealer({ dealerId: PINK_CITY, text: 'We close at six.' });
      // The phone's notice leads to the chat.
      await press(page, /We close at six/);
      await read(chat(page), 'We close at six.');

      const reminder = { vmk: 'Marudhar', reg: 'RJ14CK2207' };
      control.dealer({ dealerId: PINK_CITY, reminder });
      await read(chat(page), 'Marudhar-RJ14CK2207');
      await press(page, 'Book now');
      const booking = page.frameLocator('iframe');
      await booking.getByText('When does it suit you?').waitFor();
      await page.getByRole('heading', { name: 'New booking' }).waitFor();
      await booking.getByRole('button', { name: 'Where is my vehicle?' }).click();
      await booking.getByText(/^geolocation .*"vid":2002/).waitFor();
    },
    '/',
  ),
];
