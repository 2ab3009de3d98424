import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { showToast } from '../../../host';
import { answerOf, didWork, type Outcome } from '../../../net';
import { Realm, syncRows } from '../../../store';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import * as api from './api';

/** What was asked for; a failure the user has been told of. */
async function dataOf<T>(request: Promise<Outcome<T>>): Promise<T | undefined> {
  const answer = await answerOf(request, 'UNABLE_TO_CONNECT');
  return didWork(answer) ? answer.data : undefined;
}

/** The dealer whose customers bear the referral code, if there is one. */
export const findDealerOf = (refCode: string) => dataOf(api.findDealer(refCode));

/** Links a vehicle with a dealer, who is chosen from the list or named by a referral code. */
export async function mapDealer(
  dealer: { id: number } | { refCode: string },
  { idx, mk }: api.MappedVehicle,
): Promise<boolean> {
  const isReferral = 'refCode' in dealer;
  const context = 'mapDealer';
  const link = await dataOf(
    api.linkDealer(
      isReferral
        ? { dlrCode: dealer.refCode, vehId: idx, addSub: true }
        : { dlrId: dealer.id, vid: idx, mk },
    ),
  );
  if (!link) return false;
  // A notice may have led here before the vehicle itself has come.
  if (Realm.objectForPrimaryKey('Bikes', idx)) {
    syncRows('Bikes', [{ idx, dealerId: link.dealerId }], { context });
  }
  const user = currentUser();
  if (user && isReferral) {
    syncRows('User', [{ idx: user.idx, subId: link.subId, showReferralPage: false }], { context });
  }
  showToast(getLabel('DLR_MPD_SCSFLY'));
  EE.emitEvent(EVENT_TYPES.RESET_DRAWER_SCREENS);
  return true;
}

/** Notes on the user's account who has recommended us. */
export async function mapSubordinate(refCode: string): Promise<boolean> {
  const record = await dataOf(api.sendReferralCode(refCode));
  if (!record) return false;
  syncRows('User', [record], { context: 'useReferralCode' });
  showToast(getLabel('REFID_ADDED_SCSFLY'));
  return true;
}

export async function skipReferral(): Promise<boolean> {
  const isDone = didWork(await api.sendNoReferral());
  const user = currentUser();
  if (isDone && user) {
    Realm.write(() => {
      user.showReferralPage = false;
    });
  }
  return isDone;
}
