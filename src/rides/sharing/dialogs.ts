import { alertDialog } from '../../base/services';
import { getLabel, type Values } from '../../store';
import { getBikeNameObj } from '../../texts/vehicleNames';
import { showQuestion } from '../../ui/dialogs';

/** Asks before something about a share changes. */
export const confirmShare = (mkey: string, text: string, onYes: () => void): void =>
  showQuestion({ mkey, title: getLabel('NOTE_LABEL'), text, dismissable: false, onYes });

/** What a question about a live share calls the vehicle. */
export function namesOf(vehicle: Partial<Values<'Bikes'>>): [string, string] {
  const { primary = '', secondary = '' } = getBikeNameObj(vehicle) ?? {};
  return primary || secondary ? [primary, secondary] : [getLabel('VEHICLE'), ''];
}

export const note = (text: string): void =>
  alertDialog({ title: getLabel('NOTE_LABEL'), body: { text }, dismissable: false });
