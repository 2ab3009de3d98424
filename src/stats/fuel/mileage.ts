import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { failureText } from '../../net';
import { getLabel, syncRows } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { addMileage } from './api';

interface NewMileage {
  vid: number;
  /** Km per litre. */
  mlg: number;
  /** What the user reads when there is no mileage. */
  valErr: string;
  /** The analytics event of saving it. */
  analyticsID?: string;
  onSuccess?: () => void;
  onFailure?: (text: string) => void;
}

/** Keeps what a vehicle's mileage is from now on, here and on the server; tells whether it has. */
export async function saveMileage({ vid, mlg, valErr, ...more }: NewMileage): Promise<boolean> {
  if (!vid || !mlg) {
    showToast(valErr, true);
    return false;
  }
  if (more.analyticsID) CL.logCustom(more.analyticsID);
  const end = await addMileage(vid, mlg);
  if (!end.ok) {
    more.onFailure?.(failureText(end));
    return false;
  }
  syncRows('Mileages', [end.data], { context: 'mileage' });
  EE.emitEvent(EVENT_TYPES.MILEAGE_EDITED, end.data.mlg);
  more.onSuccess?.();
  return true;
}

/** Offers to take the mileage that the server has worked out from full tanks. */
export function showCalculatedMlgModal({ vid, mlg }: Pick<NewMileage, 'vid' | 'mlg'>): void {
  showWorkDialog({
    mkey: 'calcMlg',
    dismissable: true,
    text: getLabel('GENERATED_MLG', `${mlg} ${getLabel('KM_L')}`),
    work: () =>
      saveMileage({
        vid,
        mlg,
        valErr: getLabel('PLZ_ENTER_MLG'),
        analyticsID: CL.analyticsEvents.button_click.calc_mlg,
        onFailure: (text) => showToast(text, true),
      }),
  });
}
