/** The link between a phone and trackers, which staff can use from afar. */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Service } from '../service';
import type { Stage } from './flow';
import {
  allowBluetooth,
  button,
  connected,
  eventually,
  inBothThemes,
  logIn,
  press,
  read,
  slideLock,
} from './hands';

/** Has a tracker of each board. */
const VEER = '5555500014';
const USER = `+91${VEER}`;
const NEWER = 3204;
const OLDER = 3205;

const CONNECTED = 'Connected to Device via Bluetooth.';
const FAILED = 'Failed to Connect via Bluetooth, Make Sure Device is Nearby.';

const order = ({ control }: Service, did: number, cmd: string) =>
  control.tell({ action: 'btreq', data: { did, cmd }, to: USER });

/** Resolves once staff has heard something of a link so many times. */
const heard = ({ control }: Service, state: string, text = '', times = 1) =>
  eventually(`"${state} ${text}" is reported`, async () => {
    const fits = control.bluetoothReports.filter(
      ({ d }) => d.state === state && JSON.stringify(d).includes(text),
    );
    return fits.length >= times;
  });

async function begin(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await logIn(page, VEER);
  await press(page, /^RJ14VS2204/);
  await page.getByText('Explore').waitFor();
}

async function beRefused(page: Page, { service }: Stage): Promise<void> {
  await connected(service, VEER);
  // Nobody answers the page's question, which is a no.
  order(service, OLDER, 'connect');
  await read(page, FAILED);
  await allowBluetooth(page);
  await page.evaluate(() => window.tarvoHost?.change({ bluetooth: { isOff: true } }));
  order(service, OLDER, 'connect');
  await heard(service, 'error', 'Bluetooth is off');
  await page.evaluate(() => window.tarvoHost?.change({ bluetooth: {} }));
  order(service, OLDER, 'connect');
  await read(page, CONNECTED);
}

async function comeBack(page: Page, { service }: Stage): Promise<void> {
  await connected(service, VEER);
  await allowBluetooth(page);
  const key = String(
    service.control.account(USER).household.bikes.find(({ did }) => did === OLDER)?.dev?.cyp,
  );
  order(service, OLDER, 'connect');
  await heard(service, 'open');
  order(service, OLDER, 'RLYS_1');
  await heard(service, 'data', 'RLYS=1');

  service.control.fault({ at: 'RLYSETT', how: 'cut', times: 1 });
  order(service, OLDER, 'RLYSETT_1');
  await heard(service, 'closed');
  order(service, OLDER, 'connect');
  await heard(service, 'open', '', 2);
  order(service, OLDER, 'RLYSETT_1');
  await heard(service, 'data', 'RLYC=3');
  assert.ok(!JSON.stringify(service.control.bluetoothReports).includes(key), 'the key is told');

  order(service, NEWER, 'connect');
  await heard(service, 'data', '#solve ');
}

/** Opens the profile of a vehicle; what comes back waits until all agree how its lock is. */
async function openLock(page: Page, { service }: Stage, did: number, vehicle: RegExp) {
  await connected(service, VEER);
  await allowBluetooth(page);
  await press(page, 'Account');
  await press(page, /^My Garage/);
  await press(page, vehicle);
  await button(page, 'Change vehicle details').waitFor();
  const locks = page.getByRole('switch', { name: 'Engine lock' }).filter({ visible: true });
  await locks.first().waitFor();
  const { household } = service.control.account(USER);
  const tracker = household.bikes.find((bike) => bike.did === did)!.dev!;
  return (isOn: boolean, count: number) =>
    eventually(`the lock is ${isOn} after ${count} changes, wherever it is shown`, async () => {
      const shown = await locks.evaluateAll((all) =>
        all.map((one) => one.getAttribute('aria-checked')),
      );
      const isShown = shown.length > 0 && shown.every((one) => one === String(isOn));
      return isShown && tracker.rls === Number(isOn) && tracker.rlc === count;
    });
}

async function lockEngine(page: Page, stage: Stage): Promise<void> {
  const { service } = stage;
  const isLocked = await openLock(page, stage, OLDER, /^Marudhar Kesar LX/);
  await slideLock(page, 1);
  await isLocked(true, 3);

  order(service, OLDER, 'connect');
  await heard(service, 'open');
  await slideLock(page, -1);
  await isLocked(false, 4);

  // The tracker beside the phone obeys also while the servers are gone, which hear of it later.
  await service.control.leave();
  await slideLock(page, 1);
  const lock = page.getByRole('switch', { name: 'Engine lock', checked: true });
  await lock.filter({ visible: true }).first().waitFor();
  service.control.account(USER).changed += 1;
  await service.control.comeBack();
  await isLocked(true, 5);
}

/** The new board obeys only a phone that it has let in, and may be lost at any step. */
async function beLetIn(page: Page, stage: Stage): Promise<void> {
  const { service } = stage;
  const isLocked = await openLock(page, stage, NEWER, /RJ14VS2204/);
  for (const how of ['refuse', 'cut'] as const) {
    service.control.fault({ at: '#solved', how, times: 1 });
    await press(page, 'Connect');
    await heard(service, 'closed', '', how === 'refuse' ? 1 : 2);
    await button(page, 'Connect').waitFor();
  }
  await press(page, 'Connect');
  await button(page, 'Disconnect').waitFor();
  await slideLock(page, 1);
  await isLocked(true, 7);

  // The tracker has switched already when the link breaks; what the server is told agrees with it.
  service.control.fault({ at: '#conf_save', how: 'cut', times: 1 });
  await slideLock(page, -1);
  await button(page, 'Connect').waitFor();
  await isLocked(false, 8);
}

const OFFER = 'Enable Vehicle Lock/Unlock Feature';

/** A tracker with free wires needs a mechanic; one with a SIM card of its own is only switched on. */
async function getLock(page: Page, { service }: Stage): Promise<void> {
  await connected(service, VEER);
  const account = service.control.account(USER);
  const [newer, older] = account.household.bikes;
  Object.assign(newer!, { rly: false });
  Object.assign(older!, { rly: false, hwtyp: 3 });
  account.changed += 1;
  service.control.tell({ action: 'msync', data: { msync: account.changed }, to: USER });
  await press(page, 'Account');
  await press(page, OFFER);
  await read(page, 'The engine lock isn’t connected yet');
  await press(page, 'Connect them now');
  await press(page, 'Try the engine lock');
  await slideLock(page, 1);
  await eventually('the mechanic’s work is tried', async () => newer!.dev!.rls === 1);
  await press(page, 'Close');
  await press(page, 'Back');

  await press(page, /^My Garage/);
  await press(page, OFFER);
  await read(page, 'Good to know');
  await press(page, 'Activate');
  const lock = page.getByRole('switch', { name: 'Engine lock' }).filter({ visible: true });
  await lock.waitFor();
  service.control.handle({ did: OLDER, isOffline: true });
  await slideLock(page, 1);
  await read(page, 'Locking…');
  await press(page, 'Cancel');
  await read(page, 'Unlocking…');
  service.control.handle({ did: OLDER, isOffline: false });
  const waiting = page.getByText('Unlocking…').filter({ visible: true });
  await eventually('the engine is unlocked', async () => {
    const { rls, rlp } = older!.dev!;
    return rls === 0 && !rlp && (await waiting.count()) === 0;
  });
}

export const flows = inBothThemes(
  {
    'a phone that may not use Bluetooth connects once it may': beRefused,
    'a tracker breaks off in the middle of a line and is found again': comeBack,
    'the engine is locked over the air and over Bluetooth': lockEngine,
    'a new tracker lets the phone in, and is lost on the way': beLetIn,
    'a vehicle gets its engine lock, and a command is taken back': getLock,
  },
  begin,
);
