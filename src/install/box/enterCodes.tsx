/*
 * Opens a dialog with two fields for the codes on a box. The fields and `submit` share the
 * caller's `typed` object: each change is written into it, and `submit` reads, tidies and checks
 * it. A good code closes the dialog before it is handed on; a wrong one leaves it open with a
 * message.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { PrimaryTextInput } from '../../ui/kit';
import { type BoxCode, wrongCode } from './rules';

const KEY = 'ENTER_MANUALLY';

const MESSAGES = { imei: 'PLS_ENTER_VAL_IMEI', uuid: 'PLS_ENTER_VAL_UUID' } as const;

function Fields({ code }: { code: BoxCode }) {
  const [typed, setTyped] = useState(code);
  // `Object.assign` changes the shared object, which `submit` will read. The copy is for React,
  // which would skip the render if it were given the same object again.
  const type = (change: Partial<BoxCode>) => setTyped(Object.assign(code, change) && { ...code });
  return (
    <View style={styles.fields}>
      <PrimaryTextInput
        labelName={getLabel('ENTER_UID__PLACEHLDER')}
        autoCapitalize="none"
        value={typed.uuid}
        onChangeText={(uuid) => type({ uuid })}
      />
      <PrimaryTextInput
        labelName={getLabel('ENTR_IMEI')}
        keyboardType="number-pad"
        value={typed.imei}
        onChangeText={(imei) => type({ imei })}
      />
    </View>
  );
}

/**
 * Callers see to their own state besides, as `submit` does by calling `onClose`.
 */
export const closeCodes = (): void => closeDialog(KEY);

/** Has the user type what is printed on the box; `typed` keeps it for the next time. */
export function enterCodes(
  typed: BoxCode,
  onCode: (code: BoxCode) => void,
  onClose: () => void,
): void {
  const submit = () => {
    // Tidies a copy, so the fields keep what the user typed. Lower case matches what `readBoxCode`
    // makes of a scanned code.
    const code = { imei: typed.imei.trim(), uuid: typed.uuid.trim().toLowerCase() };
    const wrong = wrongCode(code);
    if (wrong) return showToast(getLabel(MESSAGES[wrong]), true);
    closeCodes();
    onClose();
    onCode(code);
  };
  // It can't be dismissed by the way, since the caller has to hear of the closing to turn the
  // camera on again; the back press and the close button both tell it.
  showDialog({
    title: getLabel('ENTER_ACT_CODE_MANUALLY'),
    body: { renderable: <Fields code={typed} /> },
    dismissable: false,
    onBackPress: onClose,
    butConfig: {
      mkey: KEY,
      buttons: [
        { title: getLabel('CLOSE_VIEW'), onPress: onClose },
        { title: getLabel('CONTINUE'), positive: true, avoidDismiss: true, onPress: submit },
      ],
    },
  });
}

const styles = StyleSheet.create({ fields: { gap: 8 } });
