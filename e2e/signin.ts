/*
 * Takes a user from the mobile number to a connected application, by signing up, by password or by
 * one-time code, and through the refusals on the way. Each story types a number first, and the
 * answer to that number decides which page comes next. Messages are read from the service's
 * control, which also takes the network away or makes single requests fail. After such a failure
 * the stories press the button again without filling the fields anew, so what was typed has to
 * survive.
 */
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import {
  codeFor,
  connected,
  fill,
  inBothThemes,
  OFFLINE,
  press,
  read,
  type Stories,
} from './hands';

/**
 * The name has to match in full, so a longer link that contains it is not followed.
 */
const follow = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).click();

async function enterNumber(page: Page, number: string): Promise<void> {
  await fill(page, 'Mobile number', number);
  await press(page, 'Continue');
}

/**
 * Numbers need their country code here, as in +915555500007, though they are typed without it.
 */
const messagesTo = ({ control }: Service, to: string) =>
  control.messages.filter((message) => message.to === to);

/**
 * The stories press nothing after this and go straight on to the answer, so a complete code has to
 * be sent off by itself.
 */
const enterCode = (page: Page, code: string) => fill(page, 'OTP', code);

/** Lets the phone read a code from its text message. */
const receiveCode = (page: Page, code: string) =>
  page.evaluate((text) => window.tarvoHost?.send('go', text), code);

const stories: Stories = {
  async 'sign up, and merge with an earlier account'(page, { service }) {
    const number = '5555512345';
    await enterNumber(page, number);
    await press(page, 'Yes');
    await enterCode(page, '000000');
    await read(page, 'This OTP is wrong.');
    // The right code comes in through the host, not the field, and has to replace the wrong one
    // typed before.
    await receiveCode(page, await codeFor(service, `+91${number}`));

    await fill(page, 'Username', 'aarav_s');
    await read(page, 'Somebody else is aarav_s already.');
    await fill(page, 'Username', 'asha_pink');
    // The spaces belong to the password: with them it has exactly 6 characters, the least that is
    // accepted, and without them only 4.
    await fill(page, 'Password', ' hawa ');
    await fill(page, 'Name', 'Asha Devi Rao');
    await fill(page, 'Email', 'merge@example');
    await page.getByRole('combobox', { name: 'City' }).click();
    await fill(page, 'Search for your city', 'aurang');
    await page.getByRole('menuitem', { name: 'Aurangabad, Maharashtra' }).click();
    // The form has a Continue of its own, so the press is confined to the dialog, which must be
    // hidden before the form's button is used.
    const chooser = page.getByRole('dialog').filter({ hasText: 'Select City' });
    await press(chooser, 'Continue');
    await chooser.waitFor({ state: 'hidden' });
    await press(page, 'Continue');
    await read(page, 'Enter a valid email address.');
    await fill(page, 'Email', 'merge@example.com');
    await service.control.leave();
    await press(page, 'Continue');
    await read(page, OFFLINE);
    await service.control.comeBack();
    await press(page, 'Continue');

    await read(page, 'merge@example.com');
    await follow(page, 'Change email');
    await press(page, 'Continue');
    await read(page, 'merge@example.com');
    const code = await codeFor(service, 'merge@example.com', 2);
    // A code may be typed in two groups: 123456 goes in as "123 456".
    await enterCode(page, `${code.slice(0, 3)} ${code.slice(3)}`);
    // The account is looked at only after the connection, when the sign-up is through.
    await connected(service, number);
    const { household, pwd } = service.control.account(`+91${number}`);
    const [{ idx, uh, cName, sName }] = household.userDetails;
    // Joined by commas, the fields can be compared in one go; the blank after the last comma is
    // the first character of the password, and one at the end is its last.
    const kept = [idx, uh, cName, sName, pwd].join();
    if (kept !== '1008,asha_pink,Aurangabad,Maharashtra, hawa ')
      throw new Error(`Kept was ${kept}.`);
  },

  async 'sign in by password'(page, { service }) {
    await enterNumber(page, '5555500003');
    await read(page, 'Hello Kabir');
    await fill(page, 'Your password', 'hawa');
    await press(page, 'Log in');
    await read(page, 'A password has at least 6 characters.');
    // These 10 characters pass the check of the length, so this time it is the password itself
    // that is refused. The right one differs only by a space at either end, which trimming would
    // lose.
    await fill(page, 'Your password', 'hawa mahal');
    await press(page, 'Log in');
    await read(page, 'This password is wrong.');
    await fill(page, 'Your password', ' hawa mahal ');
    await service.control.leave();
    await press(page, 'Log in');
    await read(page, OFFLINE);
    await service.control.comeBack();
    await press(page, 'Log in');
    await connected(service, '5555500003');
  },

  async 'sign in by one-time code'(page, { service }) {
    const askForCode = async (number: string) => {
      await enterNumber(page, number);
      await follow(page, 'Log in with an OTP');
      await read(page, `+91${number}`);
    };
    await askForCode('5555500001');
    await follow(page, 'Change mobile number');
    // Somebody else gets a code at once, and a code that is on its way is not sent again.
    await askForCode('5555500007');
    // Waits until the first code is out; otherwise the count below could be taken before there was
    // anything to repeat.
    await codeFor(service, '+915555500007');
    await follow(page, 'Change mobile number');
    await askForCode('5555500007');
    if (messagesTo(service, '+915555500007').length > 1) throw new Error('A second code went out.');

    // The login breaks off until stop is called. The code that arrives is tried without a press
    // and fails; Verify then has to send the same code again.
    const stop = service.control.fault({ at: '/crm/users/login', how: 'cut' });
    await receiveCode(page, await codeFor(service, '+915555500007'));
    await read(page, OFFLINE);
    stop();
    await press(page, 'Verify');
    await connected(service, '5555500007');
  },

  async 'refusals of the sign-in'(page, { service }) {
    await enterNumber(page, '1234567890');
    await read(page, 'Enter a valid 10-digit mobile number.');
    // Only one request is refused with this text. The second Continue gets the service's own
    // answer for the number, which is another refusal.
    service.control.fault({
      at: '/crm/users/users/verif',
      how: 'refuse',
      data: 'Not now.',
      times: 1,
    });
    await enterNumber(page, '5555500005');
    await read(page, 'Not now.');
    await press(page, 'Continue');
    await read(page, 'We can’t send any more OTPs to this number.');
    await follow(page, 'Change mobile number');

    await enterNumber(page, '5555500006');
    await press(page, 'Yes');
    // Types 111111 to 555555, five wrong codes in a row, after which no further one is offered.
    for (const mistake of ['1', '2', '3', '4', '5']) await enterCode(page, mistake.repeat(6));
    await read(page, 'We can’t send any more OTPs to this number.');
    await follow(page, 'Change mobile number');

    await enterNumber(page, '5555500009');
    await follow(page, 'Forgot your password?');
    await press(page.getByRole('dialog'), 'OK');
    await read(page, 'We’ve sent you an email.');
    await fill(page, 'Your password', 'pinkcity');
    await press(page, 'Log in');
    // The button is looked for inside a dialog, so one of that name on the page itself would not
    // do.
    await page.getByRole('dialog').getByRole('button', { name: 'Message us' }).waitFor();
  },
};

export const flows = inBothThemes(stories);
