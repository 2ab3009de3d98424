/*
 * Tests both kinds of removal against the local store, with the requests replaced by spies. The
 * tracker tests render the page but read the dialogs from the calls that `MC` received, and press
 * buttons by calling their handlers. Fake timers drive the countdown, and the asynchronous way of
 * advancing them also lets pending promises settle. The deletion tests call `removeVehicle`
 * directly.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Answer } from '../../net';
import { Realm } from '../../store';
import { MC, record, startWithoutServers } from '../../testing';
import type { DialogConfig } from '../../ui/dialogs';
import * as api from './api';
import { removeVehicle } from './deletion';
import { UnmapDev } from './UnmapDev';

const done: Answer = { ok: true, data: 'Done.' };
const refused: Answer = { ok: false, text: 'Not now.' };

beforeEach(startWithoutServers);

describe('a tracker is taken off', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 1, unmap: true }));
  });
  afterEach(() => {
    cleanup();
    vi.useRealTimers();
  });

  const dialog = () => {
    // The latest update is what the user sees; the opening call counts only while there has been
    // no update.
    const [{ content }] = (MC.update.mock.lastCall ?? MC.open.mock.lastCall)!;
    return (content as ReactElement<DialogConfig>).props;
  };
  const shown = () => {
    const { props } = dialog().body!.renderable as ReactElement<{ text: string; timer: string }>;
    return props;
  };
  // Calls the handler even if the button is disabled, which is why the tests look at `disable`
  // themselves.
  const press = (index: number) => dialog().butConfig!.buttons![index]!.onPress?.();
  const begin = () => {
    fireEvent.click(screen.getByRole('button'));
    // Makes `dialog` fall back to the question just opened. Otherwise the second round would find
    // the last drawing of the cancelled countdown, whose button 1 has no handler.
    MC.update.mockClear();
    press(1);
  };
  const show = () => {
    // Vehicle 7 isn't created in this file, so it has to come from the set-up.
    const vehicle = Realm.objectForPrimaryKey('Bikes', 7)!.toJSON();
    return render(<UnmapDev vehicle={vehicle} device={{ idx: 70, unmap: true }} />);
  };

  it('only after a while, which begins anew each time', async () => {
    const unmap = vi.spyOn(api, 'unmapDevice').mockResolvedValueOnce(refused);
    const heard = record('NAVIGATE_INTERMEDIATE_STACK');
    show();
    begin();
    await vi.advanceTimersByTimeAsync(6000);
    // Six ticks have passed: 10 - 6 = 4.
    expect(shown().timer).toBe('4');
    // Button 0 cancels; the next round has to start from 10 again and not from 4.
    press(0);
    begin();
    expect(shown().timer).toBe('10');
    await vi.advanceTimersByTimeAsync(10_000);
    expect([shown().timer, dialog().butConfig!.buttons![1]!.disable]).toEqual(['0', true]);
    // The eleventh second, in which the button becomes usable.
    await vi.advanceTimersByTimeAsync(1000);

    // The first try is refused. The button is disabled while the request runs and comes back
    // afterwards for another try.
    press(1);
    expect(dialog().butConfig!.buttons![1]!.disable).toBe(true);
    await vi.advanceTimersByTimeAsync(0);
    expect(dialog().butConfig!.buttons![1]!.disable).toBe(false);
    // After the refusal the tracker is still stored and nobody has been sent to another page.
    expect([Realm.objects('Device').length, heard]).toEqual([1, []]);
    unmap.mockResolvedValueOnce(done);
    press(1);
    await vi.advanceTimersByTimeAsync(0);
    expect(unmap.mock.calls).toEqual([
      [70, false],
      [70, false],
    ]);
    expect([Realm.objects('Device').length, heard.length]).toEqual([0, 1]);
  });

  it('with a warning when somebody follows the vehicle, and no longer once the page is gone', async () => {
    Realm.write(() => {
      // A live share of vehicle 7 is what makes `liveShare` return something, and so puts the
      // warning first in the text.
      Realm.create('TlLocationShare', { tkn: 'a', vid: 7, live: true, ts: 1, uid: 1 });
    });
    const { unmount } = show();
    begin();
    expect(shown().text).toMatch(/^You are sharing/);
    unmount();
    // Forgets the drawings made so far; a countdown still running would add three in the next
    // three seconds.
    MC.update.mockClear();
    await vi.advanceTimersByTimeAsync(3000);
    expect(MC.update).not.toHaveBeenCalled();
  });
});

// The last column holds `selVeh` and `selFuelVeh` afterwards. They start as 7 and 9, so each
// deletion clears only the one that pointed to the deleted vehicle.
it.each([
  ['the selected vehicle', 7, done, [null, 9]],
  ['another vehicle', 9, done, [7, null]],
  ['a vehicle that the server keeps', 7, refused, [7, 9]],
])('%s is deleted', async (_which, idx, answer, [selVeh, selFuelVeh]) => {
  vi.spyOn(api, 'deleteVehicle').mockResolvedValue(answer);
  Realm.write(() => {
    Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 2 });
    // Updates the user that is already there, and `selVeh` keeps its 7.
    Realm.create('User', { idx: 1, selFuelVeh: 9 }, true);
    for (const vid of [7, 9]) {
      Realm.create('EmergencyContact', { idx: vid, nm: 'B', cmob: '+91', vid, ctrName: 'India' });
    }
  });
  await removeVehicle(idx);
  expect(Realm.objects('User').at(0)).toMatchObject({ selVeh, selFuelVeh });
  // Vehicles and contacts must go together: deleting 7 leaves 9 in both, while a refusal leaves 7
  // and 9.
  const left = answer.ok ? [7, 9].filter((vid) => vid !== idx) : [7, 9];
  expect(Realm.objects('Bikes').map((row) => row.idx)).toEqual(left);
  expect(Realm.objects('EmergencyContact').map(({ vid }) => vid)).toEqual(left);
});
