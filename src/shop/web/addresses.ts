import { COOKIE } from '../../base/services';
import { GetUrl, withQuery } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getGenericParams } from '../../net/http/genericParams';
import { getLang, Realm } from '../../store';
import { ISSUE_TYPE } from '../../store/constants';
import { isOwnSite } from '../../ui/page/origin';

/** What a page is told of how the user has come to it. */
export interface PageOptions {
  /** The id of the tracker that it is about. */
  device?: number | null;
  /** Where in the application the user was. */
  path?: string;
  /** The query of the link that has led here. */
  qs?: string;
}

type Value = string | number | boolean | null | undefined;

const query = (values: Readonly<Record<string, Value>>): string =>
  Object.entries(values)
    .filter(([, value]) => value != null && value !== '')
    .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
    .join('&');

const site = (path: string, ...parts: readonly (string | undefined)[]): string =>
  withQuery(GetUrl(AppConfig.siteUrl, path), ...parts);

const lng = () => getLang(true);
/** Both come encoded. */
const session = () => `cookie=${COOKIE}`;
const linkQuery = (qs: string | undefined) => qs && `qs=${qs}`;

export const subscriptionPage = ({ device, path, qs }: PageOptions): string =>
  site(
    device ? '/recharge/subscription.html' : '/recharge/vehicle-select.html',
    query({ did: device }),
    session(),
    query({ lng: lng(), src: path }),
    linkQuery(qs) || getGenericParams(true),
  );

export const warrantyPage = ({ device, path, qs }: PageOptions): string =>
  site(
    device ? '/recharge/warranty.html' : '/recharge/warranty-summary.html',
    query({ mode: device ? 'warranty' : 'warranty-summary', did: device, lng: lng(), src: path }),
    session(),
    linkQuery(qs),
    getGenericParams(true),
  );

export const planDetailsPage = ({ path, qs }: PageOptions): string =>
  site(
    '/userprofile/',
    query({ lng: lng(), src: path }),
    session(),
    linkQuery(qs),
    getGenericParams(true),
  );

export const upgradePage = (vid: number | undefined, { path, qs }: PageOptions): string =>
  site(
    '/upgradeToBrindor',
    query({ vid, lng: lng(), src: path }),
    session(),
    linkQuery(qs),
    getGenericParams(true),
  );

export const insurancePage = (): string => GetUrl(AppConfig.siteUrl, '/vehicleInsurance');

export const changesPage = (): string =>
  site(
    '/changelog/',
    query({
      lng: lng(),
      ver: AppConfig.version,
      typ: Realm.objects('UserSettings').at(0)?.atyp,
      rly: Realm.objects('Bikes').filtered('rly == true').length > 0,
    }),
  );

export const emergencyPage = (acceptpolicy = false): string =>
  site('/tarvosos/', query({ lng: lng(), acceptpolicy }));

export const productPage = (name: string): string =>
  site(`/tarvo${encodeURIComponent(name)}/`, query({ lng: lng() }));

/** Where a call or a visit is booked; `tkn` names the issue that it is about. */
export const slotPage = (tkn?: string | null): string =>
  GetUrl(
    AppConfig.siteUrl,
    `/book-slot/?tkn=${ISSUE_TYPE.USR_REPORT}_${
      tkn ? `${encodeURIComponent(tkn)}&src=appointmentScheduleNotif&` : ''
    }`,
  );

/** A page of the web, or by its path one of the site; nothing for what would be no page. */
export function webPage(path: string): string | undefined {
  try {
    const { protocol, href } = new URL(path, GetUrl(AppConfig.siteUrl, '/'));
    return /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined;
  }
}

/** The page that a banner or a notification leads to; a stranger's learns nothing of the user. */
export function linkedPage(path: string, nm?: string, qs?: string): string | undefined {
  const address = webPage(path);
  if (!address) return undefined;
  return withQuery(
    address,
    query({ src: nm }),
    isOwnSite(address) ? getGenericParams(true) : undefined,
    qs,
  );
}
