/*
 * Drives the insurance service through the mocked `sendJson`: a test starts a call, reads the
 * address that was asked for, and then answers by hand through the captured callback. This order
 * matters, because awaiting the call before answering it would never end. Payments take another
 * way in, as events on the shared bus, and their effect is read back from the key-value store.
 */
import { beforeEach, expect, it } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, type ReplyCallback } from '../../base/services';
import { toast } from '../../host/toast/toast';
import { subjects } from '../../payments';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { MC, sendJson, startWithoutServers } from '../../testing';
import { Insurance } from './Insurance';

/** The address that was asked for last, and an answer to it. */
const asked = () => (sendJson.mock.lastCall![1] as { req: { url: string } }).req.url;
/**
 * Plays the server: the third argument of the latest request is its callback, and the payload
 * travels as JSON under `data`.
 */
const answer = (status: number, data: unknown) =>
  ((sendJson.mock.lastCall as unknown[])[2] as ReplyCallback)({
    status,
    response: JSON.stringify({ data }),
  });

let insurance: Insurance;
beforeEach(() => {
  startWithoutServers();
  insurance = Insurance.startInstance();
});

it('asks only for what it does not know yet', async () => {
  const first = insurance.fetchInsuranceConstants('provider', 'prefix');
  expect(asked()).toBe('/gl/users/insurance/accInsuranceConstants?&provider=true&prefix=true');
  const provider = { image: 'insurer.png', terms: 'https://insurer.example/terms' };
  const hospitals = { title: 'Hospitals', description: 'Many' };
  // `hospitals` was not asked for but is kept, while `coverage`, a bare string here, is left out
  // of the result.
  answer(200, { provider, prefix: '', hospitals, coverage: 'everything' });
  expect(await first).toEqual({ ok: true, data: { provider, prefix: '', hospitals } });

  // Forgets the first request, so that the check below sees only whether this second call sends
  // one.
  sendJson.mockClear();
  const known = await insurance.fetchInsuranceConstants('provider', 'hospitals');
  expect(known).toEqual({ ok: true, data: { provider, hospitals } });
  expect(sendJson).not.toHaveBeenCalled();

  // An empty prefix does not count as known, so it alone is asked for again. Its refusal fails the
  // whole call, although the provider is known.
  const refused = insurance.fetchInsuranceConstants('provider', 'prefix');
  expect(asked()).toBe('/gl/users/insurance/accInsuranceConstants?&prefix=true');
  answer(400, 'Not today.');
  expect(await refused).toMatchObject({ ok: false, text: 'Not today.' });
});

it('opens a page of the insurer, or says why there is none', async () => {
  // Counts over the whole test, so it goes from 0 after the refusal to 1 after the page opens.
  const opened = () => MC.open.mock.calls.filter(([{ key }]) => key === 'insuranceView').length;
  const refused = insurance.openInsuranceWebview('claim');
  expect(asked()).toBe('/gl/users/insurance/accInsuranceLink?path=claim');
  answer(400, 'Not today.');
  await refused;
  expect([opened(), toast.get()]).toEqual([0, 'Not today.']);
  const shown = insurance.openInsuranceWebview('claim');
  answer(200, 'https://insurer.example/claim');
  await shown;
  expect(opened()).toBe(1);
});

it('remembers that it is paid for, however late that is known, but not for another user', () => {
  const steps = () => Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.INSURANCE_STEPS);
  const confirm = (about?: string) => EE.emitEvent(EVENT_TYPES.PAYMENT_CONFIRMED, about);
  // Neither a payment without a subject nor one for a data plan may mark the insurance as paid.
  confirm();
  confirm(subjects.dataPlan(7));
  expect(steps()).toBeNull();
  confirm(subjects.insurance);
  expect(steps()).toEqual({ paid: expect.any(Number) });

  Realm.write(() => {
    // Clearing the stored steps as well makes the last check meaningful: a null then shows that
    // nothing was written without a user.
    Realm.delete(Realm.objects('KeyValue'));
    Realm.delete(Realm.objects('User'));
  });
  confirm(subjects.insurance);
  expect(steps()).toBeNull();
});
