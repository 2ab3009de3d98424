import assert from 'node:assert/strict';
import type { Flow, Stage } from './flow';
import { button, connected, enter, eventually, offlineBar, press, read, setOffline } from './hands';

async function loseServers({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await page.getByText('Explore').waitFor();

  await service.control.leave();
  const bar = offlineBar(page);
  await bar.waitFor();

  const account = service.control.account();
  for (const vehicle of account.household.bikes) vehicle.reg = `${vehicle.reg} Z`;
  account.changed += 1;
  await service.control.comeBack();
  await bar.waitFor({ state: 'hidden' });
  await read(page, 'RJ14AS3501 Z');
}

async function loseInternet({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await connected(service);
  const bar = page.getByText('Your internet is slow or off.');

  await setOffline(page, true);
  await bar.waitFor();
  // Long enough to look for the servers several times.
  await page.waitForTimeout(3500);
  assert.ok(await bar.isVisible());
  assert.equal(service.control.account().phones.size, 0);

  await setOffline(page, false);
  await bar.waitFor({ state: 'hidden' });
  await connected(service);
}

async function loseWithoutWord({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  const { phones, hosts } = service.control.account();
  await eventually('everything is connected', async () => phones.size === 1 && hosts.size === 2);

  service.control.forget();
  // As when the phone is taken out of a pocket.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  const isAnew = async () => phones.size > 1 && hosts.size > 3;
  await eventually('everything is connected anew', isAnew, 90);
  const notice = { id: 7, title: 'Home', text: 'It has left.', notif: { vid: 2001, t: 202 } };
  service.control.tellHosts({ action: 'notice', data: notice });
  await page.getByText(notice.text).waitFor();
}

async function loseSession({ open }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await read(page, 'RJ14AS3501');
  await page.context().clearCookies();
  for (const answer of ['Stay', 'Log in']) {
    await page.reload();
    await read(page, 'RJ14AS3501');
    const question = page.getByRole('dialog').filter({ hasText: 'Please log in again' });
    await press(question, answer);
    await question.waitFor({ state: 'hidden' });
  }
  await button(page, 'Let’s start').waitFor();
}

async function standNonsense({ open, service }: Stage): Promise<void> {
  const page = await open();
  await enter(page);
  await page.getByText('Explore').waitFor();
  await eventually(
    'the phone’s own services are connected',
    async () => service.control.account().hosts.size >= 2,
  );
  const reloaded = page.waitForEvent('load').then(() => {
    throw new Error('The application has started anew.');
  });
  service.control.garble({ count: 1000 });
  for (const action of ['loc', 'spa', 'nns', 'pkm', 'bu', 'logout']) {
    service.control.tellHosts({ action });
    service.control.tellHosts({ action, data: [null] });
  }
  const notice = { show: true, text: 'We are back at 6 pm.' };
  service.control.tell({ action: 'svr_err', data: notice });
  await Promise.race([page.getByText(notice.text).waitFor(), reloaded]);
  await Promise.race([page.waitForTimeout(1000), reloaded]);
}

export const flows: Flow[] = [
  { name: 'the internet is gone for a while', run: loseInternet },
  { name: 'the servers go away, come back, and tell what has changed', run: loseServers },
  {
    name: 'connections that die in silence are opened anew, also for alerts',
    run: loseWithoutWord,
  },
  { name: 'a lost session costs nothing without being asked', run: loseSession },
  { name: 'nonsense from the servers leaves everything as it is', run: standNonsense },
];
