import { alertDialog } from '../base/services';
import { EB } from '../host';
import { getLabel, type LabelKey } from '../store/labels';
import { PermissionRefused, storagePermission } from './permissions';

/**
 * Resolves when the phone's files may be used; older phones ask the user. A no for good can only be
 * taken back in the phone's settings; after any other the user reads `refused`. Rejects with the refusal.
 */
export async function askForFiles(refused?: LabelKey): Promise<void> {
  try {
    await storagePermission();
  } catch (refusal) {
    const isForGood = refusal instanceof PermissionRefused && refusal.msg === 'never_ask_again';
    const text = isForGood ? 'STORAGE_PERM_MANUALLY' : refused;
    const openSettings = () => EB.sendMessageToNative({ action: 'openPerm' });
    const buttons = [{ title: getLabel('OK_BUTTON'), positive: true, onPress: openSettings }];
    if (text) {
      alertDialog({
        title: getLabel('NOTE_LABEL'),
        body: { text: getLabel(text) },
        dismissable: false,
        butConfig: { buttons: isForGood ? buttons : undefined },
      });
    }
    throw refusal;
  }
}

export const mayUseFiles = (refused?: LabelKey): Promise<boolean> =>
  askForFiles(refused).then(
    () => true,
    () => false,
  );
