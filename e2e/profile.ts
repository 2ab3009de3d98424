import type { Page } from 'playwright-core';
import type { Service } from '../service';
import {
  AARAV,
  choose,
  codeFor,
  connected,
  fill,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  type Stories,
} from './hands';

/** Tries something while the servers are away, is told so, and does it again when they are back. */
async function saveInVain(
  page: Page,
  service: Service,
  save: () => Promise<void>,
  number = AARAV,
): Promise<void> {
  await service.control.leave();
  await save();
  await read(page, OFFLINE);
  await service.control.comeBack();
  await connected(service, number);
  await save();
}

function expectUser({ control }: Service, expected: object, number = AARAV): void {
  const [user] = control.account(`+91${number}`).household.userDetails;
  for (const [name, value] of Object.entries(expected)) {
    if (user[name] !== value) throw new Error(`${name} is ${user[name]} instead of ${value}.`);
  }
}

async function openProfile(page: Page): Promise<void> {
  await logIn(page, AARAV);
  await press(page, /^RJ14AS3501/);
  await press(page, 'Account');
  await press(page, /^A ?aarav_s/);
}

const stories: Stories = {
  async 'first steps with several vehicles'(page, { service }) {
    const speakAgain = service.control.fault({ at: 'fetchData', how: 'silence' });
    await logIn(page, AARAV);
    await read(page, 'Getting your vehicles');
    await connected(service);
    speakAgain();
    service.control.cut();
    await read(page, 'Which vehicle do you want to see?');

    service.control.tell({ action: 'ver_upd', data: { version: 372 } });
    await press(page, /^RJ14CK2207/);
    const news = page.frameLocator('iframe');
    await news.getByText('A new version is here').waitFor();
    await news.getByRole('button', { name: 'Update' }).click();
    await Promise.all([page.waitForEvent('popup'), press(page, 'Update')]);
    await news.getByRole('button', { name: 'Close' }).click();
    await press(page, 'Account');
    await read(page, 'RJ14CK2207');
  },

  async 'first steps with a vehicle that nobody is called for'(page, { service }) {
    const name = async (position: number, who: string, number: string) => {
      const contact = page.getByRole('group', { name: `Emergency contact ${position}` });
      await fill(contact, 'Name', who);
      await fill(contact, 'Mobile number', number);
    };
    const save = () => press(page, 'Save and continue');
    await logIn(page, '5555500011');
    await name(1, 'Asha', '5555510021');
    await name(2, 'Ravi', '5555510021');
    await save();
    await read(page, 'This person is already one of your emergency contacts.');
    await name(2, 'Ravi', '5555500011');
    await save();
    await read(page, 'This is your own number.');
    await name(2, 'Ravi', '5555510022');
    await saveInVain(page, service, save, '5555500011');
    await press(page, 'Account');
    const { eCont } = service.control.account('+915555500011').household;
    const called = eCont.map(({ nm, cmob }) => `${nm} ${cmob}`).join();
    if (called !== 'Asha +915555510021,Ravi +915555510022') throw new Error(`Called is ${called}.`);
  },

  async 'first steps back from a vehicle that nobody is called for'(page, { service }) {
    const { household } = service.control.account();
    const [motorcycle] = household.bikes;
    household.eCont = household.eCont.filter(({ vid }) => vid !== motorcycle!.idx);
    await logIn(page, AARAV);
    await press(page, /^RJ14AS3501/);
    await read(page, 'Emergency contact 1');
    await press(page, 'Back');
    await press(page, /^RJ14CK2207/);
    await press(page, 'Account');
    await read(page, 'RJ14CK2207');
  },

  async 'first steps with an unverified number'(page, { service }) {
    const number = '5555500004';
    await fill(page, 'Mobile number', number);
    await press(page, 'Continue');
    await fill(page, 'OTP', await codeFor(service, `+91${number}`));
    await fill(page, 'Your password', 'pinkcity');
    // The code has just proven it; meanwhile another phone has changed that.
    service.control.account(`+91${number}`).household.userDetails[0].mbv = false;
    await press(page, 'Log in');

    await read(page, 'Is this your mobile number?');
    await fill(page, 'Mobile number', '123');
    await press(page, 'Send OTP');
    await read(page, 'Enter a valid 10-digit mobile number.');
    await fill(page, 'Mobile number', '55555 00004');
    await saveInVain(page, service, () => press(page, 'Send OTP'), number);
    await fill(page, 'OTP', '000000');
    await read(page, 'This OTP is wrong.');
    await fill(page, 'OTP', await codeFor(service, `+91${number}`));
    await press(page, /^Use the app without a tracker/);
    await read(page, 'Type of vehicle');
    expectUser(service, { mbv: true }, number);
  },

  async 'personal details and photo'(page, { service }) {
    await openProfile(page);
    await press(page, 'Change: Personal details');
    const save = () => press(page, 'Save');
    await fill(page, 'Last name', '');
    await save();
    await read(page, 'Enter the last name in English letters');
    await fill(page, 'Last name', 'Verma');
    await choose(page, 'State', 'Goa');
    await page.getByRole('combobox', { name: 'City', exact: true }).waitFor();
    await save();
    await read(page, 'Please choose your city');
    await page.getByRole('combobox', { name: 'City', exact: true }).click();
    const cities = await page.getByRole('menuitem').allTextContents();
    if (cities.join() !== 'Margao,Panaji') throw new Error(`The cities are ${cities}.`);
    await page.getByRole('menuitem', { name: 'Panaji', exact: true }).click();
    await saveInVain(page, service, save);
    await read(page, 'Aarav Verma');
    expectUser(service, { ln: 'Verma', sName: 'Goa', cName: 'Panaji', ctrName: 'India' });

    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Change photo');
    const photo = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() };
    await (await chooser).setFiles(photo);
    await press(page, 'Profile picture');
    await press(page, 'Close');
    await press(page, 'Change photo');
    await page.getByRole('menuitem', { name: 'Remove photo' }).click();
    await press(page, 'Yes');
    await page.getByRole('button', { name: 'Profile picture' }).waitFor({ state: 'hidden' });
    expectUser(service, { dp: null });
  },

  async 'another email address and mobile number'(page, { service }) {
    await openProfile(page);
    await press(page, 'Change: Personal details');
    await fill(page, 'Last name', 'Verma');
    await press(page, /^Email/);
    const dialog = page.getByRole('dialog');
    await press(dialog, 'Save');
    await read(dialog, 'Enter a valid email address.');
    await fill(dialog, 'Email', 'aarav@mail.in');
    await saveInVain(page, service, () => press(dialog, 'Save'));
    await fill(dialog, 'OTP', '12345');
    await press(dialog, 'Verify');
    await read(dialog, 'The OTP has 6 digits.');
    await saveInVain(page, service, () => press(dialog, 'New OTP'));
    await fill(dialog, 'OTP', await codeFor(service, 'aarav@mail.in', 2));
    await press(dialog, 'Verify');
    await read(page, 'aarav@mail.in');
    expectUser(service, { eml: 'aarav@mail.in', emv: true });

    await press(page, /^Mobile number/);
    await press(dialog, 'Save');
    await read(dialog, 'That’s the one we already have.');
    await fill(dialog, 'Mobile number', '55555 00002');
    await press(dialog, 'Save');
    await read(dialog, 'Somebody else already uses this.');
    await fill(dialog, 'Mobile number', '+91 55555 00099');
    await press(dialog, 'Save');
    await fill(dialog, 'OTP', await codeFor(service, '+915555500099'));
    await press(dialog, 'Verify');
    await read(page, '+915555500099');
    await press(page, 'Save');
    await read(page, 'Aarav Verma');
    expectUser(service, { cmob: '+915555500099', mbv: true }, '5555500099');
  },

  async 'blood group and health insurance'(page, { service }) {
    await openProfile(page);
    const edit = () => press(page, 'Change: Medical details');
    const save = () => press(page, 'Save');
    await edit();
    await choose(page, 'Blood group', 'B+');
    await choose(page, 'Health insurance', 'Jeevan Care');
    await fill(page, 'Health insurance card number', '  ');
    await save();
    await read(page, 'Enter the number on your insurance card.');
    await fill(page, 'Health insurance card number', ' JC-1 ');
    await saveInVain(page, service, save);
    await read(page, 'Jeevan Care');
    await read(page, 'B+');
    expectUser(service, { blod: 2 });

    await edit();
    await choose(page, 'Health insurance', 'I have no health insurance');
    await press(page, 'Yes');
    await save();
    await page.getByText('Jeevan Care').waitFor({ state: 'hidden' });
    const { insurance } = service.control.account().household;
    if (insurance.some(({ ityp }) => ityp === 1)) throw new Error('The insurance is still there.');
  },
};

export const flows = inBothThemes(stories);
