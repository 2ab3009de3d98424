import { Manager } from '../../base/Manager';
import { either, list, map, maybe, record, type Shape, text } from '../../base/shapes';
import { NativeBL } from '../../host';
import { AppConfig } from '../../host/config';
import { GetUrl, net, type Outcome, type Query, request } from '../../net';
import { getParsedResponse } from '../../net/requests/replies';
import { AMAZON_URL, BUY_DEV_PATH, FLIPKART_URL } from '../../store/constants';
import { INDIA } from '../../store/constants/callingCodes';
import { fetchAllCities, fetchStates } from '../places';
import { named, type Person, reachedAt } from './person';
import type { KnownNumber, Merge, Proven, SignUpBody, Tour, UserRecord } from './records';

/** What a one-time code is for. */
const SIGN_UP = 11;
const MERGE = 13;

const nothing: Shape<undefined> = (value): value is undefined => !value;
const name = maybe(text);
const knownNumber = either(nothing, record({}, { fn: name, msg: name }));
const proven = either(nothing, record({}, { fn: name, mn: name, ln: name }));
const tour = record({
  prefix: text,
  carousels: list(record({}, { TITLE: text, DESCRIPTION: text, IMAGE: map(text) })),
});

// The tunnel is only there for who is signed in, so everything here goes by plain requests.
const get = <T>(path: string, query: Query, loader = true) =>
  request<T>({ role: 'qemHost', path, query, road: 'plain', loader });
const post = <T>(path: string, body: object, shape?: Shape<T>) =>
  request<T>({ role: 'qemHost', method: 'POST', path, body, road: 'plain', loader: true, shape });

/** When a code is on its way, the host listens for it. */
async function expectCode<T>(sending: Promise<Outcome<T>>): Promise<Outcome<T>> {
  const outcome = await sending;
  if (outcome.ok) NativeBL.initializeSMSRetriever();
  return outcome;
}

const numberRecord = (cmob: string) => ({
  isd: INDIA.isd,
  cmob,
  iso: INDIA.ctrc,
  ctrid: INDIA.gid,
  ctrName: INDIA.nm,
});

/** What the servers do for somebody who is not signed in; a few others ask for places, too. */
export class Services extends Manager<Services>() {
  /** The trackers' pages in the online stores, once they are known. */
  devBuyUrls?: { amazon: string; flipkart: string };

  lookUpNumber(cmob: string) {
    return post<KnownNumber | undefined>(
      '/crm/users/users/verifwithmob',
      numberRecord(cmob),
      knownNumber,
    );
  }

  createUnverifiedUser(cmob: string) {
    return post<KnownNumber | undefined>(
      '/crm/users/users/createUnverifiedUser',
      numberRecord(cmob),
      knownNumber,
    );
  }

  /** Sends a code to somebody who has an account. */
  callOTP(person: Person) {
    return expectCode(get('/crm/users/users/sendotpwithoutlogin', named(person)));
  }

  resendOTP(person: Person) {
    return expectCode(post('/crm/users/users/resendotp', reachedAt(person)));
  }

  verifyOTP(person: Person, otp: string) {
    const body = { otp, p: SIGN_UP, ...reachedAt(person) };
    return post<Proven | undefined>('/crm/users/users/verifyotpwithmob', body, proven);
  }

  login(person: Person, proof: { pwd: string; otp?: string; alang: number }) {
    return post<UserRecord>('/crm/users/login/', { ...named(person), ...proof });
  }

  forgotPassword(person: Person) {
    const country = person.eml ? {} : { iso: INDIA.ctrc };
    return post('/crm/users/users/forgotmobpassword', { ...reachedAt(person), ...country });
  }

  /** Asked while the user types, so nothing may cover the window. */
  checkHandle(uh: string) {
    return get<string>('/crm/users/users/checkhandle', { uh }, false);
  }

  signUp(body: SignUpBody) {
    return post<UserRecord & Merge>('/crm/users/users/signup', body);
  }

  resendMergeOTP(person: Person) {
    const body = { ...reachedAt(person), p: MERGE };
    return expectCode(post('/crm/users/users/resendotp', body));
  }

  verifyMergeOTP(person: Person, otp: string) {
    return post<UserRecord>('/crm/users/users/verifyEmlMobForMerge', { otp, ...named(person) });
  }

  readonly getStatesApi = fetchStates;
  readonly getAllCities = fetchAllCities;

  /** Finds out where trackers are sold; the first answer holds until the application ends. */
  getDevBuyPath(): void {
    if (this.devBuyUrls) return;
    net.GetRequest(GetUrl(AppConfig.glHost, '/gl/app/app/getdevbuypath'), (reply) => {
      // This answer has its members at the top.
      const paths =
        reply.status === 200
          ? getParsedResponse<Partial<typeof BUY_DEV_PATH>>(reply, 'Error in getDevBuyPath')
          : undefined;
      this.devBuyUrls = {
        amazon: AMAZON_URL + (paths?.AMAZON || BUY_DEV_PATH.AMAZON),
        flipkart: FLIPKART_URL + (paths?.FLIPKART || BUY_DEV_PATH.FLIPKART),
      };
    });
  }

  /** The tour of the application, for a vehicle where there is one. */
  getCarouselScreens(vehicle?: { ftyp?: number | null; hwtyp?: number | null }) {
    return request<Tour>({
      path: '/gl/app/assets/getCarouselScreens',
      query: { ftyp: vehicle?.ftyp || undefined, hwtyp: vehicle?.hwtyp || undefined },
      road: 'plain',
      shape: tour,
    });
  }
}
