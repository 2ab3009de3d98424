import { OFFER_POPUP_ATTRIBUTES } from '../../../store/constants';
import { currentSettings, dataPlanOf, selectedVehicle, warrantyOf } from '../../../store/selected';
import { timeDiffInDays } from '../../../texts/dateTime';

/** The days until the date that an offer counts down to: an end of a plan. */
export function getOfferPopupRemainingDays(
  popup: { remAttr?: number | null } | null | undefined,
): number | undefined {
  const deviceId = selectedVehicle()?.did;
  const plan = dataPlanOf(deviceId);
  if (!popup?.remAttr || !plan) return undefined;
  const ends: Record<number, number | null | undefined> = {
    [OFFER_POPUP_ATTRIBUTES.SUBSCRIPTION]: plan.sed,
    [OFFER_POPUP_ATTRIBUTES.WARRANTY]: warrantyOf(deviceId)?.sed,
    [OFFER_POPUP_ATTRIBUTES.SIM_RECHARGE]: plan.simSed,
    [OFFER_POPUP_ATTRIBUTES.USER_FS]: currentSettings()?.fsSed,
  };
  const end = ends[popup.remAttr];
  return end ? timeDiffInDays(end, Date.now()) : undefined;
}
