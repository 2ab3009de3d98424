/** Installations beside the wired road: with a mechanic or a plug, the last steps, and help with any. */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { type ShowCode, withDevices } from './devices';
import type { Stage } from './flow';
import { openWith } from './garage';
import {
  allowBluetooth,
  button,
  choose,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
} from './hands';
import {
  BOX,
  CAR,
  celebrate,
  codesOf,
  confirm,
  connectBox,
  connectTracker,
  connectWires,
  hurry,
  mount,
  once,
  openScanner,
  STAGE,
  sendPhoto,
  stagesOf,
  switchVehicle,
  takeTour,
  vehicleOf,
  watchGuide,
} from './install';

/** The demonstration user's cycle, which nobody has ever seen. */
const CYCLE = 2004;

const guide = (page: Page, name: string) =>
  page.frameLocator('iframe').getByRole('button', { name }).click();

/** Four wires can lock the engine, once a mechanic has connected them. */
async function haveItFitted(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await connectBox(page, BOX.four);
  await press(page, /^Not sure yet/);
  await guide(page, 'Continue');
  await page.getByRole('radio', { name: /A mechanic does it/ }).click();
  await press(page, 'Go to a mechanic');
  await press(page, 'Installation video');
  await guide(page, 'Continue');
  await press(page, 'Try the engine lock');
  await press(page.getByRole('dialog'), 'Close');
  await confirm(page, 'The mechanic has connected all four wires');
  service.control.fault({ at: '/gl/users/vehicles/toggleRelay', ...once });
  await press(page, 'Continue');
  await read(page, 'Not now.');
  await press(page, 'Continue');
  await read(page, 'Photo of the tracker');
  await press(page, 'Back');
  assert.equal(vehicleOf(service).rly, true);
  await press(page, 'Continue');
  await sendPhoto(page);
  await press(page, 'Continue');
  await celebrate(page);
  assert.equal(stagesOf(service), '1,4');
}

/** A car has a socket for the plug; the server refuses to note it at first. */
async function plugIn(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service, CAR);
  await connectBox(page, BOX.plug);
  await press(page, 'Where do I find the OBD port?');
  await read(page.getByRole('dialog'), '1. Look under the dashboard on the driver’s side.');
  await page.keyboard.press('Escape');
  await page.reload();
  await switchVehicle(page);
  await confirm(page, 'The tracker is fitted');
  service.control.fault({ at: STAGE, ...once });
  await press(page, 'Continue');
  await read(page, 'Not now.');
  await press(page, 'Continue');
  await button(page, 'Account').waitFor();
  assert.equal(stagesOf(service), '1,2');
}

/** With its ignition wire the tracker only has to learn how the motorcycle stands. */
async function calibrateTilt(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  await openScanner(page, service);
  await connectBox(page, BOX.three);
  await watchGuide(page);
  await takeTour(page);
  await connectWires(page);
  await mount(page);
  await press(page, 'Continue');
  await allowBluetooth(page);
  await connectTracker(page);
  await hurry(page);

  const did = Number(vehicleOf(service).did);
  control.handle({ did, lean: 12 });
  await confirm(page, 'It stands on its main stand');
  await press(page, 'Continue');
  await read(page, 'Unable to calibrate because the vehicle is moving');
  control.handle({ did, lean: 0.4 });
  control.fault({ at: '#rpt_get IMU_RPT angle', how: 'cut', times: 1 });
  await press(page, 'Continue');
  await press(page.getByRole('dialog'), 'Connect over Bluetooth');
  await connectTracker(page);
  // It has begun anew by itself.
  await read(page, '100%');
  control.fault({ at: STAGE, ...once });
  await press(page, 'Continue');
  await read(page, 'Not now.');
  await press(page, 'Continue');
  await celebrate(page);
  assert.equal(stagesOf(service), '1,2,3,5,6');
}

/** A tracker that doesn’t find its place holds nobody up; another vehicle’s place is not its own. */
async function waitForPosition(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  const { bikes } = control.account().household;
  const cycle = bikes.find(({ idx }) => idx === CYCLE)!;
  const dev = { ...bikes[2]!.dev!, idx: 3999, vid: CYCLE, clbd: false };
  Object.assign(cycle, { prod: 1, hwtyp: 2, did: dev.idx, dev });
  await logIn(page);
  await press(page, new RegExp(`^${cycle.reg ?? cycle.mo}`));
  await connected(service);
  const open = async () => {
    await button(page, 'Account').waitFor();
    await openWith(page, 'DeviceInstalled', {});
    await press(page, 'Let’s start');
    await read(page, 'Your tracker is looking for its location');
  };
  const report = (vid: number) => {
    const ts = Math.floor(Date.now() / 1000);
    const data = { vid, ts, lat: 26.92, lng: 75.82, hepe: 4, spd: 0, ignition: false };
    control.tell({ action: 'rtEvent', data });
  };
  await open();
  report(2001);
  await press(page, 'Back');
  await open();
  report(CYCLE);
  await read(page, 'Your tracker knows where it is');
  await press(page, 'Continue');
  await button(page, 'Account').waitFor();
}

const STEPS = [
  ['ScanActivationCode', 'ScanActivationCode'],
  ['ConnectWires', 'ConnectWires'],
  ['MountDevice', 'MountDevice'],
  ['BluetoothConnection', 'BluetoothConnection'],
  ['EngineCalib', 'EngineCalibration'],
  ['AngleCalib', 'AngleCalibration'],
] as const;

/** From each step one can book a call, or call at once. */
async function askForHelp(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await connected(service);
  await button(page, 'Account').waitFor();
  await allowBluetooth(page);
  for (const [i, [name]] of STEPS.entries()) {
    await openWith(page, name, {});
    if (name === 'ConnectWires') await press(page.getByRole('dialog'), 'Close');
    await press(page, 'Need help?');
    if (i === 0) {
      await button(page, 'Call us now').waitFor();
      assert.equal(await button(page, 'Choose a time').count(), 0);
    } else {
      await press(page, 'Choose a time');
      await page
        .frameLocator('iframe')
        .getByText(`step ${i + 1}`)
        .waitFor();
      await guide(page, 'Back');
    }
    await press(page, 'Back');
  }
  await openWith(page, 'ScheduleInstallation', { currStep: 'AngleCalibration' });
  await press(page, 'Call us now');
  await button(page, 'Account').waitFor();
}

/** Somebody has fitted a tracker without the application, and registers it now. */
async function register(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await connected(service);
  await press(page, 'Account');
  await press(page, /^Add a vehicle/);
  await press(page, /^Connect a tracker/);
  const add = () => press(page, 'Register the tracker');
  const { imei, uid } = codesOf(BOX.battery);
  await fill(page, 'IMEI (15 digits)', imei.slice(1));
  await add();
  await read(page, 'The IMEI has 15 digits. Please check it.');
  await fill(page, 'IMEI (15 digits)', imei);
  await fill(page, 'UID (24 characters)', uid.toUpperCase());
  await choose(page, 'Type of vehicle', 'Two-wheeler');
  await choose(page, 'Make', 'Gangaur');
  await choose(page, 'Model', 'Titli 110');
  await fill(page, 'Registration number', 'RJ 14 TT');
  await add();
  await read(page, 'Enter the 8 to 11 letters and digits on the number plate.');
  await fill(page, 'Registration number', 'RJ 14 TT 5005');
  await add();
  await read(page, 'Choose your country');
  await choose(page, 'Country', 'India');
  service.control.fault({ at: '/gl/users/devices/mapdevice/', ...once });
  await add();
  await read(page, 'Not now.');
  await add();
  await button(page, 'Account').waitFor();
  const added = addedTo(service);
  assert.equal([added.reg, added.mo, added.ctrName].join(), 'RJ14TT5005,Titli 110,India');

  // Another one for a vehicle that is there already.
  await openWith(page, 'NewDevice', {});
  const plug = codesOf(BOX.plug);
  await fill(page, 'IMEI (15 digits)', plug.imei);
  await fill(page, 'UID (24 characters)', plug.uid);
  await choose(page, 'Type of vehicle', 'Cycle');
  await page.getByRole('switch').filter({ visible: true }).click();
  await choose(page, 'Choose the vehicle', 'Nahargarh 21');
  await add();
  await button(page, 'Account').waitFor();
  const { bikes } = service.control.account().household;
  assert.ok(bikes.find(({ idx }) => idx === CYCLE)?.did);
}

/** The bars on a tracker only name its IMEI; the square code says all. */
async function scanToRegister(page: Page, showCode: ShowCode, { service }: Stage): Promise<void> {
  const { imei, uid } = codesOf(BOX.battery);
  const shows = (field: string, value: string) =>
    eventually(`${field} is ${value}`, async () => {
      return (await page.getByLabel(field, { exact: true }).inputValue()) === value;
    });
  await showCode(`${imei}0`, 'Code128');
  await press(page, 'Let’s start');
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await connected(service);
  await press(page, 'Account');
  await press(page, /^Add a vehicle/);
  await press(page, /^Connect a tracker/);
  await press(page, 'Scan');
  await shows('IMEI (15 digits)', imei);
  await shows('UID (24 characters)', '');
  await showCode(`${imei} ${uid.toUpperCase()}`, 'QRCode');
  await press(page, 'Scan');
  await shows('UID (24 characters)', uid);
}

/** Whoever doesn’t pay for the SIM card yet still gets to the other vehicles. */
async function payLater(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await connectBox(page, BOX.sim);
  await page.getByRole('checkbox', { name: /^Extra years of warranty/ }).click();
  await button(page, 'Pay ₹2198').waitFor();
  await press(page, 'More');
  await press(page.getByRole('dialog'), 'Switch vehicle');
  await press(page.getByRole('dialog'), 'Exit');
  await press(page, /Nahargarh 21/);
  await button(page, 'Account').waitFor();
}

const addedTo = ({ control }: Service) => control.account().household.bikes.at(-1)!;

export const flows = [
  ...inBothThemes({
    'a mechanic fits a tracker with four wires': haveItFitted,
    'plug a tracker into a car': plugIn,
    'a motorcycle learns how it stands, with a lost link': calibrateTilt,
    'a tracker that looks for its place': waitForPosition,
    'ask for help with each step': askForHelp,
    'register a tracker that is fitted already': register,
    'pay for the SIM card later': payLater,
  }),
  withDevices('scan a tracker to register it', scanToRegister, '/'),
];
