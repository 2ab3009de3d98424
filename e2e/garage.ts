import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { choosePhoto } from './files';
import type { Stage } from './flow';
import {
  button,
  choose,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  tapTwice,
} from './hands';

const AARAV_VEHICLES = 4;
const MOTORCYCLE = 2001;
const CAR = 2002;
const KABIR = '5555500003';

const vehicleOf = ({ control }: Service, reg: string) =>
  control.account().household.bikes.find((vehicle) => vehicle.reg === reg);
const isTitled = (page: Page, title: string | RegExp) =>
  page.getByRole('heading', { name: title }).filter({ visible: true }).first().waitFor();

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { value?: { navigate?: (name: string, params: object) => void } };
}

/** Opens a page with parameters of its own. */
export const openWith = (page: Page, name: string, params: object) =>
  page.evaluate(
    ([name, params]) => {
      for (const control of document.querySelectorAll('[role=button], [role=tab]')) {
        const own = Object.entries(control).find(([key]) => key.startsWith('__reactFiber'));
        let fiber = own?.[1] as Fiber | null | undefined;
        while (fiber && !fiber.memoizedProps?.value?.navigate) fiber = fiber.return;
        if (fiber) return fiber.memoizedProps?.value?.navigate?.(name, params);
      }
    },
    [name, params] as const,
  );

const openProfile = async (page: Page, vid: number) => {
  await openWith(page, 'EditVehicle', { selVeh: String(vid) });
  await button(page, 'Change vehicle details').waitFor();
};

/** Tries something while the servers are away, is told so, and does it again when they are back. */
async function tryInVain(page: Page, service: Service, act: () => Promise<void>): Promise<void> {
  await service.control.leave();
  await act();
  await read(page, OFFLINE);
  await service.control.comeBack();
  await connected(service);
  await act();
}

async function addEditDelete(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await press(page, 'Account');
  await press(page, /^Add a vehicle/);
  await press(page, /^Use the app without a tracker/);
  const add = () => press(page, 'Add vehicle');
  await add();
  await read(page, 'Choose the make of your vehicle.');
  await choose(page, 'Make', 'Aravalli');
  await choose(page, 'Model', 'Luni 200');
  await fill(page, 'Registration number', 'RJ-14 ZZ 7');
  await add();
  await read(page, 'Enter the 8 to 10 letters and digits on the number plate.');
  await fill(page, 'Registration number', 'RJ14 ZZ 0007');
  await tryInVain(page, service, add);

  await press(page, 'Account');
  await press(page, /^Aravalli Luni 200/);
  await press(page, 'Change vehicle details');
  await page.getByRole('radio', { name: 'Electric' }).click();
  await choose(page, 'Model', 'Banas 125');
  await tryInVain(page, service, () => press(page, 'Save changes'));
  await press(page, 'Account');
  await button(page, /^Aravalli Banas 125/).waitFor();
  const changed = vehicleOf(service, 'RJ14ZZ0007');
  if (changed?.ftyp !== 3 || changed.mo !== 'Banas 125') throw new Error(`It is ${changed?.mo}.`);

  await press(page, /^Aravalli Banas 125/);
  await nameContacts(page, service);
  await press(page, 'Delete vehicle');
  const dialog = page.getByRole('dialog');
  await press(dialog, 'Yes');
  await read(page, 'Which vehicle do you want to see?');
  if (vehicleOf(service, 'RJ14ZZ0007')) throw new Error('The server still has it.');
}

async function nameContacts(page: Page, service: Service): Promise<void> {
  const dialog = page.getByRole('dialog');
  const write = async (name: string, number: string) => {
    await fill(dialog, 'Name', name);
    await fill(dialog, 'Mobile number', number);
    await press(dialog, 'Save');
  };
  const begin = async (title: string | RegExp) => {
    await press(page, title);
    await press(dialog, 'Type name and number');
  };
  await begin(/Add a contact$/);
  await write('Asha', '4555510021');
  await read(dialog, 'Enter a valid 10-digit mobile number.');
  await tryInVain(page, service, () => write('Asha', '5555510021'));
  const line = (name: string) => page.getByRole('group', { name, exact: true });
  await line('Asha').waitFor();
  await begin('Add a contact');
  await write('Ravi', '5555510021');
  await read(dialog, 'This person is already one of your emergency contacts.');
  await write('Ravi', '5555510022');
  await press(line('Ravi'), 'Edit');
  await write('Ravi', '5555510023');
  await read(line('Ravi'), '+915555510023');

  page.once('dialog', (question) => question.accept());
  await press(page, 'Add a contact');
  await press(dialog, 'Pick from your contacts');
  await page.getByRole('checkbox', { name: /^Meenakshi/ }).click();
  await press(page, 'Save');
  await line('Meenakshi Iyer').waitFor();
  await button(page, 'Add a contact').waitFor({ state: 'detached' });
  await press(line('Asha'), 'Delete');
  await press(dialog, 'Yes');
  await line('Asha').waitFor({ state: 'detached' });
  const { eCont, bikes } = service.control.account().household;
  const vid = bikes.at(-1)?.idx;
  const called = eCont.filter((contact) => contact.vid === vid).map(({ cmob }) => cmob);
  if (called.join() !== '+915555510023,+915555510025') throw new Error(`Called is ${called}.`);
}

/**
 * A tracker with a plug fits cars and trucks. The button is pressed by somebody in a hurry, and once
 * more as the installation can't begin at first.
 */
async function addWithTracker(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await button(page, 'Account').waitFor();
  const box = { imei: '359000000005001', uuid: 'tarvo00000000000005001ab', wiredConf: 1 };
  await openWith(page, 'AddVehicle', box);
  await page.getByRole('radio', { name: 'Car', checked: true }).waitFor();
  const types = await page.getByRole('radiogroup', { name: 'Type of vehicle' }).textContent();
  if (types?.includes('Two-wheeler')) throw new Error(`The types are ${types}.`);
  await page.getByRole('radio', { name: 'Diesel' }).click();
  await choose(page, 'Make', 'Marudhar');
  await choose(page, 'Model', 'Thar Prime');
  await fill(page, 'Registration number', 'RJ14TP5001');
  const refusal = { how: 'refuse', data: 'Not now.', times: 1 } as const;
  service.control.fault({ at: '/gl/users/vehicles/updateInstStage', ...refusal });
  await tapTwice(button(page, 'Add vehicle'));
  await read(page, 'Not now.');
  await fill(page, 'Registration number', 'RJ14TP5002');
  await press(page, 'Add vehicle');
  await page.getByRole('checkbox', { name: 'The tracker is fitted' }).click();
  await press(page, 'Continue');
  await press(page, 'Account');
  await button(page, /^Marudhar Thar Prime/).waitFor();
  const { bikes } = service.control.account().household;
  const added = bikes.at(-1);
  if (bikes.length !== AARAV_VEHICLES + 1) throw new Error(`There are ${bikes.length} vehicles.`);
  if (!added?.did || added.ftyp !== 2) throw new Error(`It runs on ${added?.ftyp}.`);
  if (added.reg !== 'RJ14TP5002') throw new Error(`Its number is ${added.reg}.`);
}

async function unmap(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14CK2207/);
  await openProfile(page, CAR);
  const dialog = page.getByRole('dialog');
  const begin = async () => {
    await press(page, 'Remove tracker');
    await press(dialog, 'Yes');
    await dialog.getByRole('timer').waitFor();
  };
  await begin();
  await press(dialog, 'Cancel');
  await begin();
  const { control } = service;
  const isFree = () => !control.account().household.bikes.find(({ idx }) => idx === CAR)?.did;
  await dialog.getByRole('button', { name: 'Remove tracker', disabled: true }).waitFor();
  await read(dialog, 'What would you like to do?');
  control.fault({
    at: '/gl/users/devices/unmapdevice/',
    how: 'refuse',
    data: 'Not now.',
    times: 1,
  });
  await press(dialog, 'Remove tracker');
  await read(page, 'Not now.');
  if (isFree()) throw new Error('The tracker has gone all the same.');
  await press(dialog, 'Remove tracker');
  await read(page, 'Which vehicle do you want to see?');
  if (!isFree()) throw new Error('The server still has the tracker in the car.');
  await press(page, /^RJ14CK2207/);
  await read(page, 'Buy a Tarvo tracker');
}

/** Of a vehicle that is not the selected one. */
async function changeFigures(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14CK2207/);
  await openProfile(page, MOTORCYCLE);
  const dialog = page.getByRole('dialog');
  await read(page.getByRole('group', { name: 'Mileage' }), '35.8');
  await press(page, 'Edit: Mileage');
  await press(dialog, 'Save');
  await read(page, 'Enter the mileage.');
  await fill(dialog, 'Average mileage', '41.5');
  await tryInVain(page, service, () => press(dialog, 'Save'));
  await read(page.getByRole('group', { name: 'Mileage' }), '41.5');
  await press(page, 'Edit: Tank');
  await fill(dialog, 'How much does your tank hold?', '14');
  await press(dialog, 'Save');
  await read(page.getByRole('group', { name: 'Tank' }), '14');

  await press(page, 'Change the vehicle’s photo');
  await choosePhoto(page);
  const { bikes } = service.control.account().household;
  const vehicle = bikes.find(({ idx }) => idx === MOTORCYCLE);
  await eventually('the photo is on the server and on the page', async () => {
    const { img } = vehicle ?? {};
    return !!img && (await page.locator(`img[src*="${img}"]`).count()) > 0;
  });
  // Removed on the server, it has no page any more.
  const kept = bikes.filter((other) => other !== vehicle);
  service.control.tell({ action: 'bikes', data: kept });
  await button(page, 'Change vehicle details').waitFor({ state: 'detached' });
}

async function lookAround(page: Page, { open, service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await press(page, 'Account');
  await press(page, /^My Garage/);
  await isTitled(page, 'My Garage');
  const recharges = page.getByRole('button', { name: 'Recharge' }).filter({ visible: true });
  await eventually('three vehicles have a tracker', async () => (await recharges.count()) === 3);
  await press(page.getByRole('group', { name: 'Warranty' }).first(), 'Renew');
  await page.locator('iframe').waitFor();
  await press(page.getByRole('dialog'), 'Back');
  await press(page, /^Gangaur Titli E/);
  await press(page, 'Back');

  await openWith(page, 'VehSettings', {});
  const tell = (clbd: boolean) => {
    const { bikes } = service.control.account().household;
    service.control.tell({
      action: 'bikes',
      data: bikes.map((bike) =>
        bike.idx === CAR ? { ...bike, dev: { ...bike.dev, clbd } } : bike,
      ),
    });
  };
  tell(false);
  await read(page, 'Not calibrated yet');
  tell(true);
  await page.getByText('Not calibrated yet').waitFor({ state: 'detached' });

  const other = await open();
  await press(other, 'Let’s start');
  await logIn(other, KABIR, ' hawa mahal ');
  await press(other, 'Account');
  await press(other, /^My Garage/);
  await read(other, 'Keep your vehicle safe');
  service.control.tell({ action: 'bikes', data: [], to: `+91${KABIR}` });
  await read(other, 'There is no vehicle in your garage yet.');
}

/** Where banners and notifications lead. */
async function followNotices(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14CK2207/);
  await button(page, 'Account').waitFor();
  await openWith(page, 'ActivationPending', {});
  const chats = 'https://wa.me/**';
  await page.context().route(chats, (route) => route.fulfill({ body: '' }));
  const chat = page.context().waitForEvent('request', (request) => request.url().includes('wa.me'));
  await press(page, 'WhatsApp');
  const { searchParams } = new URL((await chat).url());
  const imei = service.control.account().household.bikes.find(({ idx }) => idx === CAR)?.dev?.imei;
  const message = searchParams.get('text');
  if (!imei || !message?.includes(`IMEI is ${imei}.`)) throw new Error(`It says ${message}`);

  await openWith(page, 'WhatsNew', {});
  await press(page, 'Explore Safe parking');
  await button(page, 'Explore Safe parking').waitFor({ state: 'detached' });
  await press(page, 'Back');
  await isTitled(page, 'Your tracker isn’t activated yet');
}

export const flows = inBothThemes({
  'add a vehicle, change it, name contacts, delete it': addEditDelete,
  'add a vehicle with a scanned tracker': addWithTracker,
  'take a tracker off': unmap,
  'another photo, mileage and tank': changeFigures,
  'the garage with many vehicles, one and none': lookAround,
  'a tracker to activate, and a new feature': followNotices,
});
