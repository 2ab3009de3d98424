import type { ServerRecord } from '../../base/bus';
import { Realm, syncRows } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { dataPlanOf, warrantyOf } from '../../store/selected';
import { counted } from '../../texts/counted';
import { type DuePlan, daysUntil, dueValue } from './rules';

/** Returns whether there was anything to store; no plan at all says nothing. */
export function storePlans(records: readonly ServerRecord[]): boolean {
  if (records.length === 0) return false;
  Realm.write(() => {
    syncRows('DevSubscriptions', records, { context: 'data plans', prune: true });
    for (const { simSed, vid } of records) {
      if (simSed) Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(Number(vid)), true);
    }
  });
  return true;
}

export const storeWarranties = (records: readonly ServerRecord[]) =>
  syncRows('DevWarranties', records, { context: 'warranties' });

export const plansOfDevices = () => Realm.objects('DevSubscriptions').filtered('did != null');

/** The plans of which the user should hear today, each with its vehicle. */
export const duePlans = (): DuePlan[] =>
  plansOfDevices()
    .toJSON()
    .flatMap((plan) => {
      const days = dueValue(plan);
      const vehicle = Realm.objects('Bikes').filtered('did == $0', plan.did).at(0);
      if (days === null || !vehicle?.reg) return [];
      return [{ days, bikeModel: vehicle.mo, bikeReg: vehicle.reg, ...plan }];
    });

/** When a tracker's data plan or warranty ends or ended, and how many days that is from today. */
export function planStatus(did: number | null | undefined, isWarranty = false) {
  const plan = isWarranty ? warrantyOf(did) : dataPlanOf(did);
  if (!plan) return null;
  const days = Math.abs(daysUntil(plan.sed));
  return { days, label: counted(days, 'day'), endDate: plan.sed };
}
