/*
 * Stores a vehicle under each `hwtyp` in turn and compares the three model checks, run in the
 * order of the expected flags, with the row that the table of models gives.
 */
import { expect, it } from 'vitest';
import { startWithVehicle } from '../testing';
import { checkTarvoDevice, checkTarvoNimbo, checkTarvoWisp, trackerIn } from '.';

it.each([
  ['a wired one', { hwtyp: 1 }, [true, false, false]],
  ['none, which counts as wired', { hwtyp: null, did: null }, [true, false, false]],
  ['a wireless one', { hwtyp: 2 }, [false, true, false]],
  ['one with a SIM card', { hwtyp: 3 }, [false, false, true]],
  ['a model of tomorrow', { hwtyp: 9 }, [false, false, false]],
])('knows the tracker in a vehicle: %s', (_what, vehicle, models) => {
  startWithVehicle(vehicle);
  const checks = [checkTarvoDevice, checkTarvoWisp, checkTarvoNimbo];
  expect(checks.map((check) => check(7))).toEqual(models);
  // Only the wired model has Bluetooth, so the first flag doubles as the expected value; the other
  // models leave the field undefined.
  expect(trackerIn(7).hasBluetooth ?? false).toBe(models[0]);
  // Of somebody else's vehicle nothing is known but what it tells.
  for (const id of [8, null, undefined]) {
    expect(checks.some((check) => check(id))).toBe(false);
    expect(trackerIn(id)).toMatchObject({ knowsIgnition: true });
  }
});
