import { GetUrl, withQuery } from '../../host/address';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser, dataPlanOf, selectedVehicle, warrantyOf } from '../../store/selected';
import { modelOf } from '../../store/trackers';

type GenericParams = Record<string, string | number | null | undefined>;

/** What web pages and some server operations want to know of the user and the selected vehicle. */
function collect(): GenericParams {
  const user = currentUser();
  const vehicle = selectedVehicle();
  const plan = dataPlanOf(vehicle?.did);
  const warranty = warrantyOf(vehicle?.did);
  const days = vehicle && Realm.objects('DailyRides').filtered('vid == $0', vehicle.idx);
  return {
    vid: user?.selVeh,
    did: vehicle?.did,
    alang: Realm.objects('UserSettings').at(0)?.alang,
    fs: vehicle?.fs,
    tps: days?.max('tps'),
    dob: user?.dob,
    dst: days?.sum('dst'),
    subId: plan?.idx,
    spd: plan?.spd,
    sst: plan?.sst,
    sed: plan?.sed,
    vTyp: vehicle?.typ,
    dealerId: vehicle?.dealerId,
    cName: user?.cName,
    mk: vehicle?.mk,
    vmk: vehicle?.vmk,
    md: vehicle?.md,
    mo: vehicle?.mo,
    cid: user?.cid,
    sid: user?.sid,
    monthAmt: plan?.monthAmt || null,
    warrSubId: warranty?.idx,
    warrSpd: warranty?.spd,
    warrSst: warranty?.sst,
    warrSed: warranty?.sed,
    hwtyp: vehicle && modelOf(vehicle),
  };
}

/** The parameters as a record, or as the text of a query, in which each one ends with `&`. */
export function getGenericParams(asQuery: true): string;
export function getGenericParams(asQuery?: false): Record<string, string | number | null>;
export function getGenericParams(asQuery = false) {
  const params = Object.entries(collect());
  if (!asQuery) return Object.fromEntries(params.map(([key, value]) => [key, value ?? null]));
  return params
    .map(([key, value]) => (value ? `${key}=${encodeURIComponent(value)}&` : ''))
    .join('');
}

export function getAppUpdatesUrl(path: string, from: string, slide?: string): string {
  const latest = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.LATEST_APP_VER);
  return withQuery(
    GetUrl(AppConfig.siteUrl, path),
    `from=${from}&app-version=${AppConfig.version}&latest-version=${latest}`,
    getGenericParams(true),
    slide && `for=${slide}&slide=${slide}`,
  );
}
