/*
 * Checks how vehicles are saved when the servers refuse, answer without a usable vehicle or leave
 * something out. The calls to the servers are replaced by spies, while the local database is real,
 * so the tests can read which vehicle is selected afterwards.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import * as installation from '../installation/api';
import * as api from './api';
import type { Details } from './rules';
import { addVehicle, addWithTracker, changeVehicle } from './save';

beforeEach(startWithoutServers);

const DIESEL = 2;
const details: Details = { typ: 2, ftyp: DIESEL, reg: '' };
/**
 * There is a temporary number but neither a registration nor a fuel, so the fuel in the details
 * always has to follow in a second call.
 */
const vehicle = { idx: 9, uid: 1, typ: 2, prod: 1, did: 90, treg: 'RJ14TC9' };
const box = { uuid: 'a b', imei: '1 2' };

it('selects a new vehicle, which may have a number for the time being', async () => {
  // An answer that says yes but has no proper id counts as a failure, and vehicle 7 stays
  // selected.
  vi.spyOn(api, 'insertVehicle').mockResolvedValueOnce({ ok: true, data: { idx: 'x' } });
  expect(await addVehicle(details)).toMatchObject({ ok: false });
  expect(Realm.objects('User').at(0)?.selVeh).toBe(7);
  vi.spyOn(api, 'insertVehicle').mockResolvedValueOnce({ ok: true, data: vehicle });
  expect(await addVehicle(details)).toMatchObject({ data: { reg: 'RJ14TC9', tempReg: true } });
  expect(Realm.objects('User').at(0)?.selVeh).toBe(9);
});

it('keeps a vehicle with its tracker also when the fuel can’t follow', async () => {
  const map = vi.spyOn(installation, 'sendMapping');
  // This refusal holds for all updates of the test, unlike the answers for the mapping, which
  // serve one call each.
  const update = vi.spyOn(api, 'updateVehicle').mockResolvedValue({ ok: false, text: 'No.' });
  map.mockResolvedValueOnce({ ok: false, text: 'This tracker is in another vehicle already.' });
  expect(await addWithTracker(details, box)).toMatchObject({ ok: false });
  // Without a connected tracker there is no vehicle to change, so the second call must not be
  // made.
  expect(update).not.toHaveBeenCalled();

  map.mockResolvedValueOnce({ ok: true, data: { ...vehicle, simPlan: { amt: 699 } } });
  const answer = await addWithTracker(details, box);
  expect(answer).toMatchObject({ ok: true, data: { vehicle: { idx: 9 }, plan: { amt: 699 } } });
  expect(map.mock.lastCall).toEqual([expect.not.objectContaining({ ftyp: DIESEL })]);
  // The temporary number stays.
  expect(update.mock.lastCall).toEqual([expect.objectContaining({ idx: 9, ftyp: DIESEL })]);
  // The empty field is filled with RJ14TC9 before the comparison, so the number counts as
  // unchanged and is left out.
  expect(update.mock.lastCall).toEqual([expect.not.objectContaining({ reg: '' })]);
});

it('forgets the make and model of what has become an object', async () => {
  const stored = Realm.objectForPrimaryKey('Bikes', 7)!.toJSON();
  // Only these three are taken over, so the answer below lacks the make and model; the nulls that
  // were sent must fill the gap.
  const { idx, uid, prod } = stored;
  vi.spyOn(api, 'updateVehicle').mockResolvedValueOnce({
    ok: true,
    data: { idx, uid, prod, typ: 5, reg: 'Bag' },
  });
  const answer = await changeVehicle({ typ: 5, ftyp: 1, reg: 'Bag' }, stored);
  expect(answer).toMatchObject({ ok: true, data: { idx: 7, vmk: null, mo: null, reg: 'Bag' } });
});
