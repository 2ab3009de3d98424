import { beforeEach, expect, it } from 'vitest';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { getAppUpdatesUrl, getGenericParams } from './genericParams';

const day = (ts: number, tps: number, dst: number, vid = 7) => ({
  vid_ts: `${vid}_${ts}`,
  ts,
  vid,
  dur: 60,
  mang: 0,
  tps,
  dst,
});

beforeEach(() => startWithVehicle({ mo: 'Star & Co', typ: 1, dealerId: 0 }));

it('gathers what is known of user, vehicle, plan and rides', () => {
  Realm.write(() => {
    const plan = { uid: 1, did: 70, spd: 12, sst: 1000, sed: 2000 };
    Realm.create('DevSubscriptions', { idx: 4, ...plan, monthAmt: 0 });
    Realm.create('DevWarranties', { idx: 5, ...plan });
    Realm.create('DailyRides', day(1, 50, 1000));
    Realm.create('DailyRides', day(2, 70, 500));
    Realm.create('DailyRides', day(3, 99, 9000, 8));
  });
  const params = getGenericParams();
  expect(Object.keys(params)).toHaveLength(26);
  expect(params).toMatchObject({ vid: 7, tps: 70, dst: 1500, subId: 4, warrSubId: 5, hwtyp: 1 });
  expect(params).toMatchObject({ monthAmt: null, cid: null });
  expect(getGenericParams(true)).toBe(
    'vid=7&did=70&tps=70&dst=1500&subId=4&spd=12&sst=1000&sed=2000&vTyp=1&mo=Star%20%26%20Co&' +
      'warrSubId=5&warrSpd=12&warrSst=1000&warrSed=2000&hwtyp=1&',
  );
});

it('knows only the user without a vehicle', () => {
  Realm.write(() => Realm.delete(Realm.objects('Bikes')));
  expect(getGenericParams(true)).toBe('vid=7&');
  expect(getAppUpdatesUrl('/app-updates', 'home', 'rs')).toBe(
    `https://${AppConfig.siteUrl}/app-updates?from=home&app-version=${AppConfig.version}` +
      '&latest-version=null&vid=7&&for=rs&slide=rs',
  );
});
