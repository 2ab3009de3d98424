import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { showToast } from '../../../host';
import { type RequestOptions, request } from '../../../net';
import { Realm, syncRows } from '../../../store';
import { getLabel } from '../../../store/labels';
import { answerOf, didWork } from '../../account';

/** The vehicle that is linked with a dealer. */
export interface MappedVehicle {
  idx: number;
  mk?: number | null;
  mo?: string | null;
}

export interface Dealer {
  idx: number;
  name: string;
  /** The file of the dealer's picture. */
  atchmnt?: string;
  address?: { area?: string; city?: string };
}

const ask = <T>(options: Omit<RequestOptions, 'role' | 'loader' | 'context'>) =>
  request<T>({ ...options, role: 'sellerHost', loader: true, context: options.path });

/** What was asked for; a failure the user has been told of. */
async function askOrTell<T>(options: Parameters<typeof ask>[0]): Promise<T | undefined> {
  const answer = await answerOf(ask<T>(options), 'UNABLE_TO_CONNECT');
  if (answer.ok) return answer.data;
  showToast(answer.text, true);
  return undefined;
}

const user = () => Realm.objects('User').at(0);

export const findDealerOf = (refCode: string) =>
  askOrTell<{ dealerId?: number; dealerName?: string } | null>({
    path: '/user/dealerConnect/getSubordinatesDealer',
    query: { refCode },
  });

/** Links a vehicle with a dealer, who is chosen from the list or named by a referral code. */
export async function mapDealer(
  dealer: { id: number } | { refCode: string },
  vehicle: MappedVehicle,
): Promise<boolean> {
  const isReferral = 'refCode' in dealer;
  const link = await askOrTell<{ dealerId: number; subId?: number }>({
    method: 'POST',
    path: '/user/dealerConnect/mapDealer',
    body: isReferral
      ? { dlrCode: dealer.refCode, vehId: vehicle.idx, addSub: true }
      : { dlrId: dealer.id, vid: vehicle.idx, mk: vehicle.mk },
  });
  if (!link) return false;
  Realm.write(() => {
    // A notice may have led here before the vehicle itself has come.
    const row = Realm.objectForPrimaryKey('Bikes', vehicle.idx);
    if (row) row.dealerId = link.dealerId;
    const owner = user();
    if (owner && isReferral) Object.assign(owner, { subId: link.subId, showReferralPage: false });
  });
  showToast(getLabel('DLR_MPD_SCSFLY'));
  EE.emitEvent(EVENT_TYPES.RESET_DRAWER_SCREENS);
  return true;
}

/** Notes on the user's account who has recommended us. */
export async function mapSubordinate(refCode: string): Promise<boolean> {
  const record = await askOrTell<object>({
    method: 'POST',
    path: '/user/dealerConnect/useReferralCode',
    body: { refCode },
  });
  if (!record) return false;
  syncRows('User', [record], { context: 'useReferralCode' });
  showToast(getLabel('REFID_ADDED_SCSFLY'));
  return true;
}

export async function skipReferral(): Promise<boolean> {
  const isDone = await didWork(
    ask({ method: 'POST', path: '/user/dealerConnect/skipReferral', body: {} }),
  );
  const owner = user();
  if (isDone && owner) {
    Realm.write(() => {
      owner.showReferralPage = false;
    });
  }
  return isDone;
}

export const getDealers = (makeId: number | null | undefined) =>
  ask<{ dealers?: Dealer[]; file_atchmnt_url: string }>({
    path: '/user/dealerconnect/getDealers',
    query: { vMake: makeId, cid: user()?.cid },
  });
