/*
 * Signs users up and in against a local service that is started once and shared by the tests,
 * while the application and `Services` are started again before each one. A test goes the way the
 * pages go: a code is requested and verified for a number, the account is created, and only then
 * does the session begin. The results are read on both sides, in `Realm` and in the account that
 * the service keeps.
 */
import { renderHook } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../service';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { init as initLabels } from '../../store/labels';
import { alertDialog, startApplication } from '../../testing';
import { Users } from '../account';
import { signIn } from '../account/testing';
import { saveCity } from './city/chosenCity';
import type { SignUpBody } from './records';
import { Services } from './Services';
import { beginAnew } from './session';
import { useLostAnswers } from './signup/useLostAnswers';

/**
 * The tests share one service, so each passes a handle and a number of its own. The e-mail address
 * is made from the handle and differs with it.
 */
const formFor = (uh: string, cmob: string): SignUpBody => ({
  ...{ cmob, isd: '+91', eml: `${uh}@mail.example`, emlChk: true },
  ...{ pwd: 'pinkcity', nm: 'Asha Rao', uh },
  ...{ cid: 290, cName: 'Jaipur', sid: 29, sName: 'Rajasthan' },
});
let service: Service;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());
beforeEach(() => {
  startApplication();
  // The hosts are copied into the existing object, so modules that have already imported
  // `AppConfig` see them too.
  Object.assign(AppConfig, { ...service.hosts, useSecure: false });
  Services.startInstance();
});

/** Shows the code that has gone to a new number. */
async function prove(cmob: string): Promise<void> {
  await Services.instance.createUnverifiedUser(cmob);
  // The newest message is taken, so nothing else may be sent in between. Without a message the
  // code is empty, and the verification gets nothing to match.
  const code = /\d{6}/.exec(service.control.messages.at(-1)?.text ?? '')?.[0] ?? '';
  await Services.instance.verifyOTP({ mobileNum: cmob }, code);
}

const HINDI = 2;
it.each([
  ['at once', formFor('asha_r', '+915555512345'), HINDI],
  ['when it can', formFor('asha_s', '+915555512346'), 1],
])('tells the first page’s language %s', async (_when, form, told) => {
  // Only the second case breaks the request that would tell the language. The account then stays
  // at 1 until the fault is lifted, while the first case has 2 as soon as `beginAnew` ends.
  const speakAgain =
    told === HINDI
      ? () => {}
      : service.control.fault({ at: '/gl/users/devices/updateuser', how: 'cut' });
  Realm.write(() => Realm.create('KeyValue', { key: 'alang', value: String(HINDI) }, true));
  initLabels();
  await prove(form.cmob);
  const outcome = await Services.instance.signUp(form);
  // The check of `ok` comes first, so a refused sign-up fails here with false instead of handing
  // `beginAnew` a record that is none.
  expect(outcome.ok && (await beginAnew(outcome.data))).toBe(true);
  expect(Realm.objects('User').map(({ fn }) => fn)).toEqual(['Asha']);
  const [settings] = service.control.account(form.cmob).household.userSett;
  expect(settings?.alang).toBe(told);
  speakAgain();

  // Nobody is told that another phone has chosen the servers' own language.
  await signIn(service, form.cmob, form.pwd);
  // `settings` was fetched before this sign-in, so the wait sees a change only because the service
  // alters that same object.
  await vi.waitUntil(() => settings?.alang === HINDI);
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.ALANG)).toBe(HINDI);
  expect(alertDialog).not.toHaveBeenCalled();
});

it('a signed-in user without a city can choose one', async () => {
  await signIn(service, '+915555500001', 'pinkcity');
  const panaji = { idx: 301, nm: 'Panaji', sid: 10, sName: 'Goa' };
  expect(await saveCity(panaji)).toBe(true);
  await vi.waitUntil(() => Users.instance.userInRealm?.cName === 'Panaji');
  const [user] = service.control.account().household.userDetails;
  expect([user.cid, user.sid, user.sName]).toEqual([301, 10, 'Goa']);
});

it('lets a new user in whose account was made by a request without an answer', async () => {
  const form = formFor('asha_t', '+915555512347');
  await prove(form.cmob);
  const { result } = renderHook(() => useLostAnswers(form.cmob));
  const signUp = () => Services.instance.signUp(form);
  // Any failure other than "answer" or "not sent" makes the hook remember that the account may
  // exist.
  const silence = { ok: false, outcome: 'no answer', status: 0, data: undefined } as const;
  // The real request runs to its end and creates the account; only its answer is swapped for
  // silence.
  await result.current(
    signUp().then(() => silence),
    form.pwd,
  );
  // The repeated sign-up is refused, the login with the wrong password fails too, and the caller
  // gets the first refusal, not that of the login.
  expect(await result.current(signUp(), 'another one')).toMatchObject({ ok: false, status: 403 });
  expect(await result.current(signUp(), form.pwd)).toMatchObject({ data: { uh: 'asha_t' } });
});
