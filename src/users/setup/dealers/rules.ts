import { CL } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';

/** Ten characters and the name of the service. */
export const isReferralCode = (text: string): boolean =>
  text.length === 16 && text.endsWith('@tarvo');

/** A QR code holds the referral code and, after a blank, something that we have no use for. */
export const codeInQr = (text: string): string | undefined => {
  const [code = ''] = text.split(' ');
  return isReferralCode(code) ? code : undefined;
};

interface Offer {
  /** Chat with a dealer, and service at the door. */
  customerConnect: boolean;
  ondoorServicing: boolean;
}

type Id = number | null | undefined;

/** Whether dealers serve owners of this make in this city. */
export function checkDealerAvailability(cityId: Id, makeId: Id): Offer {
  const nothing = { customerConnect: false, ondoorServicing: false };
  const text = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.DEALER_CITIES)?.[cityId ?? 0];
  if (!cityId || !makeId || !text) return nothing;
  try {
    const makes: unknown[] | { cc?: number[]; sc?: number[] } = JSON.parse(String(text));
    if (Array.isArray(makes)) return { customerConnect: true, ondoorServicing: true };
    return {
      customerConnect: makes.cc?.includes(makeId) ?? false,
      ondoorServicing: makes.sc?.includes(makeId) ?? false,
    };
  } catch (error) {
    CL.logException('Dealers of a city', error);
    return nothing;
  }
}
