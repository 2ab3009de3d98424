import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../service';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { init as initLabels } from '../../store/labels';
import { Users } from '../account';
import { signIn, startApplication } from '../account/testing';
import { saveCity } from './city/chosenCity';
import type { SignUpBody } from './records';
import { Services } from './Services';
import { beginAnew } from './session';

const NUMBER = { mobileNum: '+915555512345' };
const FORM: SignUpBody = {
  ...{ cmob: NUMBER.mobileNum, isd: '+91', eml: 'asha@mail.example', emlChk: true },
  ...{ pwd: 'pinkcity', nm: 'Asha Rao', uh: 'asha_r' },
  ...{ cid: 290, cName: 'Jaipur', sid: 29, sName: 'Rajasthan' },
};
let service: Service;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());
beforeEach(() => {
  startApplication();
  Object.assign(AppConfig, { ...service.hosts, useSecure: false });
  Services.startInstance();
});

it('a new user keeps the language of the first page', async () => {
  const HINDI = 2;
  Realm.write(() => Realm.create('KeyValue', { key: 'alang', value: String(HINDI) }, true));
  initLabels();
  await Services.instance.createUnverifiedUser(NUMBER.mobileNum);
  const code = /\d{6}/.exec(service.control.messages.at(-1)?.text ?? '')?.[0] ?? '';
  await Services.instance.verifyOTP(NUMBER, code);
  const outcome = await Services.instance.signUp(FORM);
  expect(outcome.ok && (await beginAnew(outcome.data))).toBe(true);
  const { household } = service.control.account(NUMBER.mobileNum);
  expect(household.userSett[0]?.alang).toBe(HINDI);
  expect(Realm.objects('User').map(({ fn }) => fn)).toEqual(['Asha']);
});

it('a signed-in user without a city can choose one', async () => {
  await signIn(service, '+915555500001', 'pinkcity');
  const goa = { idx: 301, nm: 'Panaji', sid: 10 };
  expect(await saveCity(goa)).toBe(true);
  await vi.waitUntil(() => Users.instance.userInRealm?.cName === 'Panaji');
  const [user] = service.control.account().household.userDetails;
  expect([user.cid, user.sid, user.sName]).toEqual([301, 10, 'Goa']);
});
