/*
 * Records rides with the phone's own position and follows them to the list of past rides, once
 * with the network gone halfway and once with a reload in between. The two exported steps are the
 * ends of each ride: the first returns only when kilometres are already counted, the second when
 * the list is open. Between them the stories take a reading of the distance and wait for a larger
 * one. The flows log in first, so a story begins on the home page of an account.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import {
  button,
  eventually,
  inBothThemes,
  logIn,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';
import { showTheme } from './theme';

/** The kilometres of the ride that is being recorded. */
const wayOf = async (page: Page) =>
  Number.parseFloat(
    await page
      .getByText(/^\d+\.\d\d$/)
      .filter({ visible: true })
      .last()
      .innerText(),
  );

/**
 * The phone has to be moving before the recording starts, or the distance would stay at 0 and the
 * last wait would run out. Above 0.05 km, a caller can take a reading and compare later ones with
 * it.
 */
export async function startRide(page: Page, where: string): Promise<void> {
  await page.evaluate(() => window.tarvoHost!.travel('oldCity', 60));
  await press(page, /^To your rides/);
  await press(page, 'Start recording');
  await page.getByRole('radio', { name: where }).click();
  await press(page, 'Start ride');
  await eventually('it records', async () => (await wayOf(page)) > 0.05);
}

/**
 * Waits for "Start recording" to come back before it leaves the page, so the list is not opened
 * while the ride is still being saved.
 */
export async function stopRide(page: Page, label: string): Promise<void> {
  await press(page, 'Stop recording');
  await page.getByRole('radio', { name: label }).click();
  await press(page, 'Save');
  await button(page, 'Start recording').waitFor();
  await press(page, 'Past rides');
}

const stories: Stories = {
  async 'recording: a ride goes on without a network, and is sent when that is back'(page) {
    await startRide(page, 'In your account');
    await setOffline(page, true);
    const before = await wayOf(page);
    // A reading of 0.08 km before has to grow beyond 0.11 while the network is off.
    await eventually('it goes on recording', async () => (await wayOf(page)) > before + 0.03);
    await stopRide(page, 'Cycle');
    const waiting = page.getByText('Not in your account yet: 1').filter({ visible: true });
    await waiting.click();
    await read(page, 'Cycle');
    await setOffline(page, false);
    await read(page, 'All your rides are in your account.');
    await press(page, 'Back');
    // Once, however often it was offered.
    await button(page, /rides: 1$/i).waitFor();

    await press(page, 'Statistics');
    await press(page, /\(Today\)$/);
    await read(page, 'Yesterday');
    // Here the only arrow closes the page, and leads home from the next one.
    await press(page, 'Back');
    await press(page, /^Journey/);
    // The upper arrow leaves the phone's rides, the lower one only the graph.
    await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).last().click();
    await button(page, /^Journey/).waitFor();
  },

  async 'recording: a ride goes on after a restart, and stays on this phone'(page) {
    await page.setViewportSize({ width: 320, height: 568 });
    await startRide(page, 'Only on this phone');
    const before = await wayOf(page);
    await page.reload();
    await showTheme(page, 'light');
    await press(page, /^To your rides/);
    await button(page, 'Stop recording').waitFor();
    await eventually('what was recorded is there', async () => (await wayOf(page)) > before);
    await stopRide(page, 'Walk');
    await page.getByRole('switch').filter({ visible: true }).click();
    await read(page, /Walk/);
    // Counting does not wait, so the row of the walk is read first. On a list that is still empty
    // this would hold for nothing.
    assert.equal(await page.getByText(/^Not in your account yet/).count(), 0);
  },
};

export const flows = inBothThemes(stories, async (page) => {
  await press(page, 'Let’s start');
  await logIn(page, '5555500003', ' hawa mahal ');
});
