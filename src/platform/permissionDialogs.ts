import { type AlertRecord, alertDialog } from '../base/services';
import { EB, type PermissionAnswer } from '../host';
import { getLabel, type LabelKey } from '../store/labels';

type Buttons = NonNullable<AlertRecord['butConfig']>['buttons'];

/** The page of the phone's settings where a permission can be granted by hand. */
export const openPermissionSettings = () => EB.sendMessageToNative({ action: 'openPerm' });

/** One with the key of another takes its place. */
export const notice = (title: string, text: string, buttons?: Buttons, mkey?: string) =>
  alertDialog({ title, body: { text }, butConfig: { buttons, mkey } });

/** Tells what does not work now; when the phone will not ask again, it leads to the settings. */
export function explainRefusal(
  answer: PermissionAnswer | undefined,
  refused: LabelKey,
  refusedForGood: LabelKey,
): void {
  const title = getLabel('NOTE_LABEL');
  if (answer !== 'never_ask_again') {
    notice(title, getLabel(refused));
    return;
  }
  notice(title, getLabel(refusedForGood), [
    { title: getLabel('OK_BUTTON'), positive: true, onPress: openPermissionSettings },
  ]);
}

/** A question that the user has to answer. */
export const confirm = (title: string, text: string, no: string, yes: string) =>
  new Promise<boolean>((resolve) =>
    alertDialog({
      title,
      body: { text },
      dismissable: false,
      backPressNoDismiss: true,
      butConfig: {
        buttons: [
          { title: no, onPress: () => resolve(false) },
          { title: yes, positive: true, onPress: () => resolve(true) },
        ],
      },
    }),
  );
