import type { EventTable, PaymentClose } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { type Answer, didWork } from '../../net';
import { initiateSubscriptionPayment, subjects } from '../../payments';
import { openInsuranceWebview } from '../../shop';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import {
  type ConstantName,
  fetchConstants,
  fetchPageLink,
  type InsuranceConstants,
  sendDetails,
} from './api';
import type { Insured, OwnSteps } from './rules';

const { INSURANCE_STEPS } = REALM_KEY_VALUE_KEYS;

/** The pages that the insurer has for us. */
type InsurerPage = 'whitelisted_hospital' | 'hospital' | 'home' | 'policy' | 'claim';

/** The user's insurance against accidents. What becomes of it, the servers write into its table. */
export class Insurance extends Manager<Insurance>() {
  protected override readonly events: EventTable = {
    // The news of the money may come long after the page of the payment was left.
    PAYMENT_CONFIRMED: (about) => about === subjects.insurance && this.keepStep('paid'),
  };
  private readonly uid = currentUser()?.idx;
  /** What the servers have said since the user has come. */
  private readonly insuranceCache: InsuranceConstants = {};

  /** What the pages say of the insurance; only what is not known yet is asked for. */
  async fetchInsuranceConstants(
    ...names: readonly ConstantName[]
  ): Promise<Answer<InsuranceConstants>> {
    const cache = this.insuranceCache;
    const known = Object.fromEntries(names.map((name) => [name, cache[name]]));
    const missing = names.filter((name) => !cache[name]);
    if (!missing.length) return { ok: true, data: known };
    const answer = await fetchConstants(missing);
    if (!answer.ok) return answer;
    Object.assign(cache, answer.data);
    return { ok: true, data: { ...known, ...answer.data } };
  }

  /** Has the user pay for the insurance; `close` hears how that ends. */
  buy(close: PaymentClose): void {
    const purchase = { src: 'Accident Insurance Page', accInsurance: true };
    initiateSubscriptionPayment({}, purchase, close);
  }

  /** Tells the insurer for whom the insurance is. */
  async addInsuranceDetails(details: Insured): Promise<Answer> {
    const answer = await sendDetails(details);
    if (answer.ok) this.keepStep('sent');
    return answer;
  }

  /** Shows a page of the insurer. */
  async openInsuranceWebview(page: InsurerPage, mob?: string): Promise<void> {
    const answer = await fetchPageLink(page, mob);
    if (didWork(answer)) openInsuranceWebview(answer.data);
  }

  private keepStep(step: keyof OwnSteps): void {
    // The user may have left meanwhile.
    if (currentUser()?.idx !== this.uid) return;
    const steps = Realm.getValueFromKeyValue(INSURANCE_STEPS);
    Realm.setKeyValue(INSURANCE_STEPS, { ...steps, [step]: Date.now() });
  }
}
