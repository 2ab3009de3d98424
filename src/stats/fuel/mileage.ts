import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { failureText } from '../../net';
import { getLabel, syncRows } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { addMileage } from './api';

export interface NewMileage {
  vid: number;
  /** Km per litre. */
  mlg: number;
  /** What the user reads when there is no mileage. */
  valErr: string;
  /** The analytics event of saving it. */
  analyticsID?: string;
  onApiProgress?: () => void;
  onSuccess?: () => void;
  onFailure?: (text: string) => void;
}

/** Keeps what a vehicle's mileage is from now on, here and on the server. */
export async function saveMileage({ vid, mlg, valErr, ...more }: NewMileage): Promise<void> {
  if (!vid || !mlg) return showToast(valErr, true);
  more.onApiProgress?.();
  if (more.analyticsID) CL.logCustom(more.analyticsID);
  const end = await addMileage(vid, mlg);
  if (!end.ok) {
    more.onFailure?.(failureText(end));
    return;
  }
  syncRows('Mileages', [end.data], { context: 'mileage' });
  EE.emitEvent(EVENT_TYPES.MILEAGE_EDITED, end.data.mlg);
  more.onSuccess?.();
}

const KEY = 'calcMlg';

/** Offers to take the mileage that the server has worked out from full tanks. */
export function showCalculatedMlgModal({ vid, mlg }: Pick<NewMileage, 'vid' | 'mlg'>): void {
  const draw = (disable: boolean, isOpen = true) =>
    showDialog(
      {
        body: { text: getLabel('GENERATED_MLG', `${mlg} ${getLabel('KM_L')}`) },
        butConfig: {
          mkey: KEY,
          buttons: [
            { title: getLabel('NO_MSG'), disable },
            {
              title: getLabel('YES_MSG'),
              positive: true,
              avoidDismiss: true,
              disable,
              onPress: save,
            },
          ],
        },
      },
      isOpen,
    );
  const save = () =>
    saveMileage({
      vid,
      mlg,
      valErr: getLabel('PLZ_ENTER_MLG'),
      analyticsID: CL.analyticsEvents.button_click.calc_mlg,
      onApiProgress: () => draw(true),
      onSuccess: () => closeDialog(KEY),
      onFailure: (text) => {
        draw(false);
        showToast(text, true);
      },
    });
  draw(false, false);
}
