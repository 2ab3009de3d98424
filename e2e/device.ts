/** What a phone does beside a tracker: it sets it up, shares its internet, and lends itself to staff. */
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import type { Stage } from './flow';
import {
  allowBluetooth,
  button,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  press,
  read,
  slideLock,
} from './hands';

/** Has a new tracker, which can do everything. */
const VEER = '5555500014';
const USER = `+91${VEER}`;
const DID = 3204;

async function begin(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await logIn(page, VEER);
  await press(page, /^RJ14VS2204/);
  await page.getByText('Explore').waitFor();
  await allowBluetooth(page);
}

async function openProfile(page: Page, reg = /RJ14VS2204/): Promise<void> {
  await press(page, reg);
  await button(page, 'Change vehicle details').waitFor();
}

async function openGarage(page: Page): Promise<void> {
  await press(page, 'Account');
  await press(page, /^My Garage/);
}

/** The readings of the ignition line that phones have got so far. */
const readings = ({ control }: Service) =>
  control.bluetoothReports.filter(({ d }) => String(d.data).includes('IGN_RPT adc_val=')).length;

/** Lets a second pass in the page after each reading, until it shows something. */
async function takeReadings(page: Page, service: Service, until: string): Promise<void> {
  const end = page.getByText(until);
  while (!(await end.isVisible())) {
    const before = readings(service);
    await page.clock.fastForward(1000);
    await eventually('the tracker is read', async () => readings(service) > before);
  }
}

/** What the tile of a vehicle does, whichever board its tracker has. */
async function setUp(page: Page): Promise<void> {
  await press(page, 'Connect');
  await press(page, 'Offline');
  await page.getByRole('switch', { name: 'The tracker is', checked: false }).waitFor();
  await press(page, 'Calibrate');
  await button(page, 'Calibrated Successfully').waitFor();
  await press(page, 'Disconnect');
  await press(page, 'Connect');
  await button(page, 'Already Calibrated').waitFor();
  await page.getByRole('switch', { name: 'The tracker is', checked: false }).waitFor();
  await press(page, 'Online');
  await page.getByRole('switch', { name: 'The tracker is', checked: true }).waitFor();
  await press(page, 'Disconnect');
}

async function calibrate(page: Page, { service }: Stage): Promise<void> {
  await openGarage(page);
  await openProfile(page, /RJ14CV2205/);
  await setUp(page);
  await press(page, 'Back');
  await openProfile(page);
  await setUp(page);

  // The tile below has such a button, too.
  const connect = () => press(page.getByRole('dialog'), 'Connect');
  await press(page, 'Calibrate Engine');
  await press(page, 'Continue');
  await connect();
  await read(page, 'Turn On vehicle engine');
  service.control.fault({ at: '#rpt_get IGN_RPT', how: 'cut', times: 1 });
  await read(page, 'Bluetooth disconnected');
  await press(page, 'Close');

  await press(page, 'Calibrate Engine');
  await press(page, 'Continue');
  await page.clock.install();
  await connect();
  service.control.handle({ did: DID, engine: true });
  await press(page, 'Yes, Engine is On now');
  await takeReadings(page, service, 'Move to next Step');
  await press(page, 'Move to next Step');
  service.control.handle({ did: DID, engine: false });
  await press(page, 'Yes, Engine is Off now');
  await takeReadings(page, service, 'Vehicle is ready to use');
  await press(page, 'Done');
}

const tick = (page: Page) => page.getByRole('checkbox').filter({ visible: true }).first().click();

async function connectForSharing(page: Page): Promise<void> {
  await read(page, 'Start the engine and let it run.');
  await tick(page);
  await press(page, 'Continue');
  await press(page, 'Connect Bluetooth');
  await read(page, 'Your phone is connected with the tracker.');
  await press(page, 'Continue');
}

/** How trackers see the phone, and whether it shares its internet. */
const PHONE = 'My phone';
const showPhone = (page: Page, isSharing: boolean) =>
  page.evaluate((bluetooth) => window.tarvoHost?.change({ bluetooth }), {
    name: PHONE,
    isVisible: true,
    isSharing,
  });

async function shareInternet(page: Page, { service }: Stage): Promise<void> {
  await showPhone(page, false);
  await press(page, 'Network Booster');
  await tick(page);
  await press(page, 'Share internet');
  await connectForSharing(page);
  await button(page, 'Open settings').waitFor();
  await showPhone(page, true);

  service.control.fault({ at: '#pan_conn', how: 'cut', times: 1 });
  await press(page, /^My phone/);
  await read(page, 'Bluetooth connection lost');
  await press(page, 'Connect over Bluetooth');
  await tick(page);
  await press(page, 'Continue');
  await press(page, 'Retry');
  await press(page, 'Continue');

  const { household } = service.control.account(USER);
  service.control.fault({
    at: '/gl/users/devices/markDevicePairing',
    how: 'refuse',
    data: 'Not yet.',
    times: 1,
  });
  await press(page, /^My phone/);
  await read(page, 'Your tracker is using the phone’s internet');
  await eventually('the server knows the phone', async () =>
    household.pairedDevices.some(({ nm }) => nm === PHONE),
  );

  await press(page, 'Unpair');
  await press(page, 'Continue');
  await connectForSharing(page);
  await button(page, 'Unpair').click();
  await read(page, 'The phone is unpaired.');
  await eventually(
    'the server has forgotten the phone',
    async () => !household.pairedDevices.length,
  );
}

/** The tracker has used the internet of somebody else's phone until now. */
async function takeOver(page: Page, { service }: Stage): Promise<void> {
  const { household } = service.control.account(USER);
  const other = { idx: 1, did: DID, nm: 'Tara’s phone', mac: '02:00:00:00:00:09', uuid: 'other' };
  household.pairedDevices = [{ uid: household.userDetails[0].idx, pairTs: 0, ...other }];
  await begin(page);
  await showPhone(page, true);
  await press(page, 'Network Booster');
  await read(page, 'Your tracker isn’t using a phone’s internet');
  await press(page, 'Switch to this phone');
  await press(page, 'Continue');
  await connectForSharing(page);
  await press(page, /^Earphones/);
  await press(page, 'Cancel');
  await press(page, /^My phone/);
  await read(page, 'Your tracker is using the phone’s internet');
  await eventually('the server knows only this phone', async () => {
    const [known, ...more] = household.pairedDevices;
    return known?.nm === PHONE && !more.length;
  });
}

async function getHelp(page: Page, { service }: Stage): Promise<void> {
  await connected(service, VEER);
  const { control } = service;
  const ask = () => control.tell({ action: 'reqRS', data: { did: DID }, to: USER });
  const heard = (state: string, times = 1) =>
    eventually(`staff hears "${state}"`, async () => {
      const reports = control.bluetoothReports.filter(({ d }) => d.state === state);
      return reports.length >= times;
    });
  ask();
  await press(page, 'Allow');
  await read(page, 'Our support team is working on your tracker');
  control.tell({ action: 'btreq', data: { did: DID, cmd: 'connect' }, to: USER });
  await heard('open');
  await heard('p');
  await press(page, 'End Remote Support');
  await press(page, 'Yes');
  await heard('closed');

  // Who has ended it is asked again, also when it was the connection.
  ask();
  await press(page, 'Allow');
  await button(page, 'End Remote Support').waitFor();
  control.cut();
  await button(page, 'End Remote Support').waitFor({ state: 'hidden' });
  await connected(service, VEER);
  ask();
  await press(page, 'Allow');
  control.tell({ action: 'stopRS', data: { did: DID }, to: USER });
  await button(page, 'End Remote Support').waitFor({ state: 'hidden' });
}

/** The server's word is shown as it is, and nothing is said again later. */
async function beRefused(page: Page, { service }: Stage): Promise<void> {
  await openGarage(page);
  await openProfile(page);
  const unlocked = page
    .getByRole('switch', { name: 'Engine lock', checked: false })
    .filter({ visible: true });
  service.control.fault({ at: 'relay', how: 'silence', times: 1 });
  await slideLock(page, 1);
  await eventually('the order is there', async () => !service.control.state.faults.length);
  service.control.tell({ action: 'relay_err', data: 'The tracker is busy.', to: USER });
  await read(page, 'The tracker is busy.');
  await unlocked.first().waitFor();
  await slideLock(page, 1);
  await eventually('the engine is locked', async () => {
    const { household } = service.control.account(USER);
    return household.bikes.some(({ dev }) => dev?.idx === DID && dev.rls === 1 && !dev.rlp);
  });
}

/** A scooter whose tracker runs on a battery of its own. */
async function useWireless(page: Page, { service }: Stage): Promise<void> {
  const { household } = service.control.account();
  const tracker = household.bikes.find(({ reg }) => reg === 'RJ14ET0916')!.dev!;
  tracker.voltLvl = 1;
  await press(page, 'Let’s start');
  await logIn(page);
  await press(page, /^RJ14ET0916/);

  await press(page, /Battery modes/);
  await page.getByRole('radio', { name: 'Longest battery life' }).click();
  const wrong = service.control.fault({
    at: '/gl/users/devices/updateDevPowerMode',
    how: 'refuse',
  });
  await press(page, 'Save changes');
  await read(page, 'The battery mode couldn’t be changed.');
  wrong();
  await press(page, 'Save changes');
  await read(page, 'Battery mode: Longest battery life');
  await press(page, 'Back');
  await press(page, /Battery modes/);
  await page.getByRole('radio', { name: 'Longest battery life', checked: true }).waitFor();
  await press(page, 'Back');

  await press(page, /Voice monitor/);
  await page.frameLocator('iframe').getByText('Continue', { exact: true }).click();
  await read(page, 'Its battery is low.');
  await press(page, 'OK');
  await fill(page, 'Mobile number', '5555500099');
  await press(page, 'Continue');
  await press(page, 'OK');
  await read(page, '5555500099');
  await press(page, 'Back');
  await press(page, /Voice monitor/);
  await press(page, 'OK');
  await read(page, '5555500099');
}

export const flows = [
  ...inBothThemes(
    {
      'a wireless tracker is told how to save its battery, and called': useWireless,
      'a tracker changes over to another phone’s internet': takeOver,
    },
    async () => {},
  ),
  ...inBothThemes(
    {
      'a tracker learns how its vehicle stands and when its engine runs': calibrate,
      'a tracker uses the internet of a phone until they are unpaired': shareInternet,
      'a command to lock the engine is refused': beRefused,
      'staff helps from afar for as long as the user and the connection allow': getHelp,
    },
    begin,
  ),
];
