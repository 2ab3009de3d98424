/** The engine lock between two phones of one user, with broken links and servers that are gone. */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import {
  allowBluetooth,
  button,
  eventually,
  inBothThemes,
  logIn,
  offlineBar,
  press,
  read,
  setOffline,
  slideLock,
} from './hands';

/** Has an older tracker, which tells its count only when it is asked. */
const VEER = '5555500014';
const DID = 3205;

async function openProfile(page: Page): Promise<void> {
  await press(page, 'Account');
  await press(page, /^My Garage/);
  await press(page, /^Marudhar Kesar LX/);
  await button(page, 'Change vehicle details').waitFor();
}

async function begin(page: Page): Promise<void> {
  await press(page, 'Let’s start');
  await logIn(page, VEER);
  await press(page, /^RJ14VS2204/);
  await page.getByText('Explore').waitFor();
  await allowBluetooth(page);
  await openProfile(page);
}

async function restart(page: Page): Promise<void> {
  await page.reload();
  await page.getByText('Explore').waitFor();
  await allowBluetooth(page);
  await openProfile(page);
}

/** Resolves once a page shows the engine so, with nothing that is waited for. */
const shows = async (page: Page, isLocked: boolean) =>
  page
    .locator(`[role=switch][aria-label="Engine lock"][aria-checked=${isLocked}][aria-busy=false]`)
    .filter({ visible: true })
    .first()
    .waitFor();

const trackerOf = ({ service }: Stage) =>
  service.control.account(`+91${VEER}`).household.bikes.find(({ did }) => did === DID)!.dev!;

/** The tracker has no network, so that an order waits for it; who stands beside it needs none. */
async function takeBack(page: Page, stage: Stage): Promise<void> {
  const { control } = stage.service;
  const other = await stage.open();
  await begin(other);
  control.handle({ did: DID, isOffline: true });
  await slideLock(other, 1);
  await read(page, 'Locking…');
  await restart(page);
  await read(page, 'Locking…');

  // A refusal leaves the order as it is.
  control.fault({ at: 'relay', how: 'silence', times: 1 });
  await slideLock(page, -1);
  await eventually('the order is there', async () => !control.state.faults.length);
  control.tell({ action: 'relay_err', data: 'Not now.', to: `+91${VEER}` });
  await read(page, 'Not now.');
  await read(page, 'Locking…');

  await press(page, 'Connect');
  await button(page, 'Disconnect').waitFor();
  await setOffline(page, true);
  await page.getByText('Your internet is slow or off.').waitFor();
  await slideLock(page, -1);
  // The order still waits at the server, which can't be told.
  await read(page, 'The engine may still lock or unlock, or have done so already.');
  await press(page, 'Close');
  await read(page, 'Not confirmed');
  await restart(page);
  await read(page, 'Not confirmed');
  await setOffline(page, false);
  await read(other, 'Unlocking…');
  control.handle({ did: DID, isOffline: false });
  await Promise.all([shows(page, false), shows(other, false)]);
  const { rls, rlp, rlc } = trackerOf(stage);
  assert.deepEqual({ rls, rlp, rlc }, { rls: 0, rlp: false, rlc: 2 });
}

/** The tracker is lost while it is switched, and nobody else can be asked. */
async function loseLink(page: Page, stage: Stage): Promise<void> {
  const { control } = stage.service;
  const connect = async () => {
    await press(page, 'Connect');
    await button(page, 'Disconnect').waitFor();
  };
  const other = await stage.open();
  await begin(other);
  await connect();
  await control.leave();
  await offlineBar(page).waitFor();
  control.fault({ at: 'RLYS_1', how: 'cut', times: 1 });
  await slideLock(page, 1);
  await read(page, 'The engine may still lock or unlock, or have done so already.');
  await press(page, 'Close');
  await read(page, 'Not confirmed');
  await restart(page);
  await read(page, 'Not confirmed');
  await connect();
  await shows(page, true);

  await slideLock(page, -1);
  await shows(page, false);
  // It has said that it is locked, but not more.
  control.fault({ at: 'RLYSETT', how: 'cut', times: 1 });
  await slideLock(page, 1);
  await button(page, 'Connect').waitFor();
  await shows(page, true);
  await restart(page);
  await shows(page, true);
  await control.comeBack();
  await Promise.all([shows(page, true), shows(other, true)]);
  await eventually('the server knows', async () => trackerOf(stage).rlc === 5);
}

export const flows = inBothThemes(
  {
    'an order that was cancelled beside the vehicle is never carried out': takeBack,
    'a tracker that is lost while it is switched is shown as it is': loseLink,
  },
  begin,
);
