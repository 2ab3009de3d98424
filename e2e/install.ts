/** From the box to a tracker that works, as somebody does it who stands beside the vehicle. */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import { devicesRest, type ShowCode, withDevices } from './devices';
import type { Stage } from './flow';
import {
  allowBluetooth,
  answerGateway,
  button,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
  tapTwice,
} from './hands';

const MOTORCYCLE = 1;
export const CAR = 2;

/** Trackers in their boxes, by the number of their wires. */
export const BOX = {
  plug: 5001,
  two: 5002,
  three: 5003,
  four: 5004,
  battery: 5005,
  sim: 5006,
} as const;
type Box = (typeof BOX)[keyof typeof BOX];
export const codesOf = (box: Box) =>
  ({ imei: `35900000000${box}`, uid: `tarvo0000000000000${box}ab` }) as const;

export const STAGE = '/gl/users/vehicles/updateInstStage';
export const once = { how: 'refuse', data: 'Not now.', times: 1 } as const;

export const vehicleOf = ({ control }: Service) => control.account().household.bikes[0]!;
export const stagesOf = (service: Service) =>
  ((vehicleOf(service).instStages ?? []) as { stage: number }[]).map(({ stage }) => stage).join();

/** Takes the tracker off the demonstration user's first vehicle, as if there had never been one. */
function unfit(service: Service, typ: number): void {
  const { household } = service.control.account();
  const vehicle = vehicleOf(service);
  const bare = { did: null, dev: undefined, prod: 2, hwtyp: undefined, rly: undefined };
  Object.assign(vehicle, bare, { typ, ftyp: 1 });
  household.glSubs = household.glSubs.filter(({ vid }) => vid !== vehicle.idx);
}

/** From the sign-in to the page that scans the box. */
export async function openScanner(page: Page, service: Service, typ = MOTORCYCLE): Promise<void> {
  unfit(service, typ);
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await connected(service);
  await press(page, /Fit it now/);
  await button(page, 'Type the activation code').waitFor();
}

async function typeCodes(page: Page, { imei, uid }: { imei: string; uid: string }) {
  const dialog = page.getByRole('dialog');
  await fill(dialog, 'UID (24 characters)', uid);
  await fill(dialog, 'IMEI (15 digits)', imei);
  await press(dialog, 'Continue');
}

export async function connectBox(page: Page, box: Box): Promise<void> {
  await press(page, 'Type the activation code');
  await typeCodes(page, codesOf(box));
  await press(page, 'Next');
}

export const watchGuide = (page: Page) =>
  page.frameLocator('iframe').getByRole('button', { name: 'Continue' }).click();

/** The spoken tour of the first visit, in which a language can be chosen. */
export async function takeTour(page: Page): Promise<void> {
  const dialog = page.getByRole('dialog');
  await press(dialog, 'Tap here to hear a step again.');
  await press(dialog, 'Here you choose the language in which we speak to you.');
  await dialog.getByRole('radio', { name: 'मराठी' }).click();
  await press(dialog, /^That’s all/);
  await press(page, 'Start');
}

export const confirm = (page: Page, what: string) =>
  page.getByRole('checkbox', { name: what }).filter({ visible: true }).click();

const isAt = (page: Page, step: string) =>
  page.getByRole('heading', { name: step }).filter({ visible: true }).waitFor();

export async function connectWires(page: Page): Promise<void> {
  await read(page, 'Your data plan has started');
  await press(page.getByRole('dialog'), 'Close');
  await confirm(page, 'The wires are connected to the battery');
  await press(page, 'Continue');
  await isAt(page, 'Mount the tracker');
}

/** A photo from the gallery of the phone, as the browser has no camera. */
export async function sendPhoto(page: Page): Promise<void> {
  await press(page, 'Take photo');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Gallery');
  const photo = { name: 'fit.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await (await chooser).setFiles(photo);
  await press(page, 'Send');
}

export async function mount(page: Page): Promise<void> {
  await confirm(page, 'The tracker sits firmly');
  await press(page, 'Continue');
  await sendPhoto(page);
}

/** From the end of the last step to the main pages. */
export async function celebrate(page: Page): Promise<void> {
  await page.getByRole('heading', { name: 'Congratulations!' }).waitFor();
  await press(page, 'Let’s start');
  await read(page, 'Your tracker knows where it is');
  await press(page, 'Continue');
  await button(page, 'Account').waitFor();
}

export async function connectTracker(page: Page): Promise<void> {
  await press(page, 'Connect over Bluetooth');
  await press(page, 'Continue');
}

/** The tracker is asked once a second; nobody wants to wait for two minutes of that. */
export const hurry = (page: Page) =>
  page.evaluate(() => {
    const wait = window.setTimeout;
    window.setTimeout = ((task: () => void, time?: number, ...rest: unknown[]) =>
      wait(task, time === 1000 ? 20 : time, ...rest)) as typeof setTimeout;
  });

async function recordEngine(page: Page, { control }: Service, isOn: boolean): Promise<void> {
  control.handle({ did: Number(control.account().household.bikes[0]?.did), engine: isOn });
  await confirm(page, isOn ? 'The engine is running' : 'The engine is off');
  await press(page, 'Continue');
}

/** Two wires need every step: nothing tells the tracker of the engine, and a motorcycle can fall. */
async function fitWithBreaks(page: Page, { service }: Stage): Promise<void> {
  const { control } = service;
  await openScanner(page, service);
  await press(page, 'Type the activation code');
  await typeCodes(page, { imei: '3590', uid: codesOf(BOX.two).uid });
  await read(page, 'The IMEI has 15 digits. Please check it.');
  control.fault({ at: '/crm/users/users/getProductDetailsByImei', ...once });
  await typeCodes(page, codesOf(BOX.two));
  await read(page, 'Not now.');
  // Nobody types 39 characters twice.
  await press(page, 'Type the activation code');
  await press(page.getByRole('dialog'), 'Continue');
  await read(page, 'Tarvo Brask Two-wire');
  control.fault({ at: STAGE, ...once });
  await press(page, 'Next');
  await read(page, 'Not now.');
  await press(page, 'Next');
  await watchGuide(page);
  await takeTour(page);
  control.fault({ at: STAGE, ...once });
  await read(page, 'Your data plan has started');
  await press(page.getByRole('dialog'), 'Close');
  await confirm(page, 'The wires are connected to the battery');
  await press(page, 'Continue');
  await read(page, 'Not now.');
  await press(page, 'Continue');
  await isAt(page, 'Mount the tracker');
  assert.equal(stagesOf(service), '1,2');

  // The phone was needed for something else.
  await page.reload();
  await isAt(page, 'Mount the tracker');
  await press(page, 'Step 1, done');
  await press(page.getByRole('dialog'), 'Close');
  await press(page, 'Reset');
  await press(page.getByRole('dialog'), 'Reset');
  await connectWires(page);

  control.fault({ at: '/gl/tarvo/faqs/uploadUserInstImages', ...once });
  await mount(page);
  await read(page, 'Not now.');
  await press(page, 'Send');
  await press(page, 'Continue');
  await allowBluetooth(page);
  await connectTracker(page);
  await calibrateWithBreak(page, service);
  await confirm(page, 'It stands on its main stand');
  await press(page, 'Continue');
  await read(page, '100%');
  await press(page, 'Continue');
  await celebrate(page);
  assert.equal(stagesOf(service), '1,2,3,4,5,6');
}

/** The link is lost while the running engine is recorded; that begins anew then. */
async function calibrateWithBreak(page: Page, service: Service): Promise<void> {
  await recordEngine(page, service, true);
  await read(page, /^The tracker is getting to know the running engine/);
  await hurry(page);
  service.control.fault({ at: '#rpt_get IGN_RPT adc_val', how: 'cut', times: 1 });
  await press(page.getByRole('dialog'), 'Connect over Bluetooth');
  await connectTracker(page);

  const record = async () => {
    await recordEngine(page, service, true);
    await press(page, 'Continue');
    await recordEngine(page, service, false);
  };
  service.control.fault({ at: '#conf_set IGN_CFG adc_val', ...once });
  await record();
  await read(page, /^Something went wrong, Contact Tarvo/);
  await press(page, 'Retry');
  await record();
  await press(page, 'Continue');
}

/** Whoever looks after another vehicle meanwhile finds the installation where it was. */
export async function switchVehicle(page: Page): Promise<void> {
  const dialog = page.getByRole('dialog');
  await press(page, 'More');
  await press(dialog, 'Switch vehicle');
  await press(dialog, 'Exit');
  await press(page, /^RJ14AS3501/);
}

/** The harness brings the ignition along, so a car is done once the phone has met its tracker. */
async function fitCar(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service, CAR);
  // Without its page the guide holds nobody up.
  await page.route('**/InstallationVideo**', (route) => route.abort());
  await connectBox(page, BOX.three);
  await button(page, 'Try again').waitFor();
  await press(page, 'Continue');
  await takeTour(page);
  await press(page.getByRole('dialog'), 'Close');
  await switchVehicle(page);
  await connectWires(page);
  await mount(page);
  await press(page, 'Continue');
  await allowBluetooth(page);
  service.control.fault({ at: '#conf_set DEV_CFG opr_mode', ...once });
  await press(page, 'Connect over Bluetooth');
  await read(page, 'We can’t reach the tracker');
  await press(page, 'Retry');
  await button(page, 'Continue').waitFor();
  // Whoever begins the step anew has the tracker prepared anew, though the link is open.
  await press(page, 'Step 3');
  await connectTracker(page);
  await celebrate(page);
  assert.equal(stagesOf(service), '1,2,3,5');
}

/** Two of four wires are enough to see the vehicle on the map. */
async function fitFourWires(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await press(page, 'Type the activation code');
  await typeCodes(page, codesOf(BOX.four));
  await tapTwice(button(page, 'Next'));
  await page.getByRole('radio', { name: /I do it myself/ }).click();
  await press(page, 'Fit it myself');
  await takeTour(page);
  await read(page, /a mechanic needs them for the engine lock/);
  await connectWires(page);
  // Who fits the tracker is not asked again.
  await page.reload();
  await mount(page);
  await press(page, 'Continue');
  await celebrate(page);
  assert.equal(stagesOf(service), '1,2,4');
}

/** A plug fits no motorcycle; the battery of a wireless tracker needs nothing but a place. */
async function fitWithoutWires(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await connectBox(page, BOX.plug);
  await read(page, 'This tracker doesn’t fit');
  await press(page.getByRole('dialog'), 'OK');
  // Also when the server has missed that it began, the installation can be taken up again.
  service.control.fault({ at: STAGE, ...once });
  await connectBox(page, BOX.battery);
  await read(page, 'Not now.');
  await page.reload();
  await read(page, 'Turn the tracker on');
  await eventually('the server knows of it', async () => stagesOf(service) === '1');
  await switchVehicle(page);
  await read(page, 'Turn the tracker on');
  await press(page, 'Let’s start');
  await eventually('the tracker is on', async () => stagesOf(service) === '1,2');
  await button(page, 'Account').waitFor();
}

/** Somebody takes the tracker off on another phone, so that nothing is left to install. */
async function loseTracker(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await connectBox(page, BOX.two);
  await watchGuide(page);
  await takeTour(page);
  await press(page.getByRole('dialog'), 'Close');
  unfit(service, MOTORCYCLE);
  service.control.tell({ action: 'bikes', data: service.control.account().household.bikes });
  await read(page, /^This vehicle or its tracker was removed/);
  await press(page.getByRole('dialog'), 'OK');
  await button(page, 'Account').waitFor();
}

/** A tracker and its vehicle can come together. */
async function fitNewVehicle(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await connected(service);
  await press(page, 'Account');
  await press(page, /^Add a vehicle/);
  service.control.fault({ at: '/gl/tarvo/faqs/getInstRsrcs', ...once });
  await press(page, /^Fit your tracker now/);
  await connectBox(page, BOX.battery);
  await page.getByRole('radio', { name: 'Other' }).click();
  await fill(page, 'Name', 'Trunk');
  await press(page, 'Add vehicle');
  await watchGuide(page);
  await press(page, 'Let’s start');
  await button(page, 'Account').waitFor();
  assert.equal(service.control.account().household.bikes.at(-1)?.reg, 'Trunk');
}

/** Its SIM card is to be paid for first; the phone is restarted while that is open. */
async function fitSimTracker(page: Page, { service }: Stage): Promise<void> {
  await openScanner(page, service);
  await connectBox(page, BOX.sim);
  await button(page, 'Pay ₹699').waitFor();
  await page.reload();
  await page.getByRole('checkbox', { name: /^Extra years of warranty/ }).click();
  await press(page, 'Pay ₹2198');
  await answerGateway(page, 'Break off');
  await page.getByRole('checkbox', { name: /^Extra years of warranty/ }).click();

  service.control.fault({ at: STAGE, ...once });
  await press(page, 'Pay ₹699');
  await answerGateway(page, 'Pay');
  await read(page, 'Not now.');
  // Who has paid is not asked again.
  await press(page, 'Continue');
  await watchGuide(page);
  await confirm(page, 'The tracker is fitted');
  await press(page, 'Continue');
  await eventually('the mechanic is done', async () => stagesOf(service) === '0,1,2');
  await button(page, 'Account').waitFor();
}

/** The camera sees a code that is none, one of a tracker that is in use, and then the right one. */
async function scan(page: Page, showCode: ShowCode, { service }: Stage): Promise<void> {
  const { household } = service.control.account();
  const used = codesOf(BOX.three);
  Object.assign(household.bikes[1]!.dev!, { imei: Number(used.imei) });
  await showCode('JAIPUR 2025', 'QRCode');
  await press(page, 'Let’s start');
  await openScanner(page, service);
  await read(page.getByRole('status'), 'Type the activation code');
  await press(page, 'Need help?');
  await devicesRest(page);
  await press(page, 'Back');
  // The camera rests as long as somebody types.
  await press(page, 'Type the activation code');
  await showCode(`${used.imei} ${used.uid}`, 'QRCode');
  await press(page.getByRole('dialog'), 'Close');
  await press(page, 'Next');
  await read(page, 'This tracker is in another vehicle already.');
  const { imei, uid } = codesOf(BOX.two);
  await showCode(`${imei} ${uid.toUpperCase()} 2025`, 'QRCode');
  await press(page, 'Back');
  await read(page, 'Tarvo Brask Two-wire');
  await press(page, 'Next');
  await page.frameLocator('iframe').getByRole('button', { name: 'Continue' }).waitFor();
  assert.equal(stagesOf(service), '1');
}

export const flows = [
  ...inBothThemes({
    'fit a tracker with two wires, with breaks and lost links': fitWithBreaks,
    'fit a tracker with three wires to a car': fitCar,
    'fit a tracker with four wires': fitFourWires,
    'a tracker that doesn’t fit, and one without wires': fitWithoutWires,
    'a tracker that is gone before it is fitted': loseTracker,
    'a tracker for something that is still to be added': fitNewVehicle,
    'a tracker whose SIM card is to be paid for': fitSimTracker,
  }),
  withDevices('scan the box of a tracker', scan, '/'),
];
