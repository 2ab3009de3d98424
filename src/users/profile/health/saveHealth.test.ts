/*
 * Takes saveHealth through the life of one insurance, against a service started for the test and a
 * signed-in account. The order of the steps matters, as each starts from what the one before has
 * stored.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { type Service, startService } from '../../../../service';
import { getLabel, Realm } from '../../../store';
import { startApplication } from '../../../testing';
import { signIn } from '../../account/testing';
import '..';
import { NONE } from './rules';
import { saveHealth, storedInsurance } from './saveHealth';

let service: Service;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());

const NOTHING = { blood: null, insurer: NONE, card: '', policy: '' };
const INSURER = 1;

it('keeps what is right, and gives up only the insurance that the user gives up', async () => {
  startApplication();
  await signIn(service, '+915555500010', 'pinkcity');
  // A function, so that each check reads the store anew.
  const blood = () => Realm.objects('User').at(0)?.blod;
  expect([blood(), storedInsurance()]).toEqual([null, undefined]);
  await saveHealth(NOTHING, '');
  // A blood group that was never chosen is saved as NONE, not as null.
  expect(blood()).toBe(NONE);

  // A card or policy number without an insurer is refused, yet the blood group of the same form is
  // saved: it is 2 afterwards.
  for (const alone of [{ card: '7' }, { policy: '7' }]) {
    expect(await saveHealth({ ...NOTHING, blood: 2, ...alone }, '')).toBe(
      getLabel('HEALTH_INS_PROV_COMPULSARY_MSG'),
    );
  }
  expect([blood(), storedInsurance()]).toEqual([2, undefined]);

  // The spaces around the card number must be gone once it is stored.
  const insurance = { insurer: INSURER, card: ' JC-1 ', policy: '' };
  expect(await saveHealth({ ...NOTHING, ...insurance }, 'Jeevan Care')).toBeUndefined();
  expect(storedInsurance()).toMatchObject({ ino: 'JC-1', iprovnm: 'Jeevan Care' });
  expect(blood()).toBe(2);

  // The page was opened before the phone knew of the insurance.
  expect(await saveHealth({ ...NOTHING, blood: 3 }, '')).toBeUndefined();
  // An insurer of NONE without isGivenUp leaves the insurance alone, while the blood group still
  // changes to 3.
  expect([blood(), storedInsurance()?.ino]).toEqual([3, 'JC-1']);

  const giveUp = () => saveHealth({ ...NOTHING, blood: 3, isGivenUp: true }, '');
  expect(await giveUp()).toBeUndefined();
  expect(storedInsurance()).toBeUndefined();

  // Another phone has been faster.
  await saveHealth({ ...NOTHING, ...insurance }, 'Jeevan Care');
  // Empties the list at the service while the phone still has its row. Giving up must then succeed
  // all the same and remove that row.
  service.control.account('+915555500010').household.insurance = [];
  expect(await giveUp()).toBeUndefined();
  expect(storedInsurance()).toBeUndefined();
});
