import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import { Firebase, NativeBL } from '../../host';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { EML_VERIF_STEPS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { alertDialog, startApplication } from '../../testing';
import { Users } from '.';
import { dueEmailStep } from './user/emailReminder';

beforeEach(() => {
  vi.clearAllMocks();
  startApplication();
  startWithVehicle();
  Users.startInstance();
});
afterEach(() => Users.instance.deinit());

it('tells once that another phone has chosen another language', () => {
  const stored = () => {
    const plain = ['cLang', 'alang'].map(
      (key) => Realm.objectForPrimaryKey('KeyValue', key)?.value,
    );
    return [...plain, Users.instance.userSettings?.lang, Users.instance.userSettings?.alang];
  };
  Users.instance.saveUserSettings({ lang: '2', alang: 1, atyp: '3' });
  expect(stored()).toEqual(['2', '1', 2, 1]);
  expect(alertDialog).not.toHaveBeenCalled();
  Users.instance.saveUserSettings({ alang: 3 });
  Users.instance.saveUserSettings({ alang: 2 });
  expect(stored()).toEqual(['2', '2', 1, 2]);
  expect(Users.instance.userSettings?.atyp).toBe(3);
  expect(alertDialog).toHaveBeenCalledOnce();
});

it('hears that another phone has switched the emergency help off, and on again', () => {
  const after = (isSosOff?: boolean) => {
    Users.instance.saveUserSettings({ alang: 1, isSosOff });
    return Realm.objects('User').at(0)?.isSosOff;
  };
  expect([after(true), after(), after(false)]).toEqual([true, true, false]);
});

it('gives the phone what it needs to call for help', () => {
  const keep = vi.spyOn(NativeBL, 'initFallPrefs');
  const told = () =>
    keep.mock.calls.splice(0).map(([key, value]) => [key, JSON.parse(String(value))]);
  const insurance = (idx: number, ityp: number, vid?: number) => ({
    ...{ idx, ityp, vid, iprov: 3, ino: `card ${idx}`, prov_doc: { nm: 'Arogya' } },
  });
  Users.instance.saveUserDetails([{ idx: 1, ln: 'Rao', blod: 99 }]);
  expect(told()).toEqual([['USD', { fn: 'Asha', ln: 'Rao', mob: '+919876543210', blod: 'N/A' }]]);
  Users.instance.saveInsurance([insurance(1, 2, 7), insurance(2, 1), { idx: 3 }]);
  expect(told()).toEqual([
    ['H_INS', { hIprov: 'Arogya', hIno: 'card 2' }],
    ['B_INS', [{ bIprov: 'Arogya', bIno: 'card 1', vid: 7 }]],
  ]);
  Users.instance.saveInsurance([]);
  expect([told(), Realm.objects('Insurance').length]).toEqual([[], 0]);
});

const { ADD_EMAIL, VERIFY_EMAIL, EMAIL_SENT } = EML_VERIF_STEPS;
it.each([
  ['no address', { eml: null, emv: null }, undefined, ADD_EMAIL],
  ['an unverified address', { eml: 'a@b.in', emv: false }, undefined, VERIFY_EMAIL],
  ['a verified one', { eml: 'a@b.in', emv: true }, undefined, undefined],
  ['a link that was just sent', { eml: 'a@b.in', emv: false }, [0.9, true], EMAIL_SENT],
  ['a link of two days ago', { eml: 'a@b.in', emv: false }, [2, true], undefined],
  ['a link of eight days ago', { eml: 'a@b.in', emv: false }, [8, true], VERIFY_EMAIL],
  ['the wish to be reminded later', { eml: null, emv: null }, [0.9, false], undefined],
])('reminds of the e-mail address: %s', (_case, user, answered, step) => {
  const now = 1_750_000_000;
  if (answered) {
    const [days, checkLinkSent] = answered as [number, boolean];
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.EML_VERIF_REMINDER, {
      ts: now - days * 86_400,
      checkLinkSent,
    });
  }
  expect(dueEmailStep(user, now)).toBe(step);
});

it('hands the session to the browser alone, and safely', () => {
  const log = vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  const report = vi.spyOn(Firebase, 'logEvent').mockImplementation(() => {});
  const open = vi.spyOn(NativeBL, 'openInChrome').mockImplementation(() => {});
  Object.assign(AppConfig, { useSecure: true });
  provide({ COOKIE: 's:secret/+' });
  Users.instance.openChromeNotifications();
  const address = new URL(open.mock.lastCall![0]);
  expect(address.protocol).toBe('https:');
  expect(address.searchParams.get('cookie')).toBe('s:secret/+');
  expect(address.searchParams.get('tar')).toMatch(/^https:.*\/webtokenregistration\/$/);
  expect(JSON.stringify([log.mock.calls, report.mock.calls])).not.toContain('secret');
});
