/*
 * Shows a vehicle's odometer in boxes that take no input and, on a tap, opens a dialog where
 * another reading can be typed. The outer component hands the dialog the same text that it shows
 * itself, so the correction starts from the digits on the screen. The dialog keeps what is typed
 * in its own state and sends it as a number through `saveOdometer`, whose callback decides whether
 * the dialog closes. `KEY` has to be the same where the dialog is shown and where it is closed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { showToast } from '../../../host';
import { getLabel } from '../../../store';
import { getSixDigitOdo } from '../../../texts/numbers';
import { distance, inWords } from '../../../texts/units';
import { closeDialog, showDialog } from '../../../ui/dialogs';
import { Button, OdometerFields, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { saveOdometer } from '../odometer';

const KEY = 'odometer_modal_key';

/** Takes a reading from the user, who began with another one. */
function Correction({ vid, known }: { vid: number; known: string }) {
  const { styles } = useTheme(makeStyles);
  const [digits, setDigits] = useState(known);
  const [isSaving, setSaving] = useState(false);
  const save = async () => {
    // Both texts are compared as numbers, so leading zeros make no difference: '012345' and
    // '12345' count as unchanged. The check for an empty text comes first because `Number('')`
    // would be 0.
    if (!digits || Number(digits) === Number(known)) {
      showToast(getLabel('PLEASE_CHANGE_VALUE_TO_EDIT'), true);
      return;
    }
    // The button is disabled from here until the callback runs, so that a second tap doesn't send
    // the reading again.
    setSaving(true);
    // `setMilliseconds` returns the new time as a number, so `ts` is epoch ms cut to the full
    // second: 1700000000789 becomes 1700000000000.
    const ts = new Date().setMilliseconds(0);
    // `saveOdometer` shows the toast itself, for success and failure alike. After a failure the
    // dialog stays open with the typed digits, ready for another try.
    await saveOdometer({ ts, odo: Number(digits), vid }, (isSaved) => {
      setSaving(false);
      if (isSaved) closeDialog(KEY);
    });
  };
  return (
    <View style={styles.dialog}>
      <Text style={styles.text}>{getLabel('CURRENT_ODO_TEXT')}</Text>
      <OdometerFields
        code={digits}
        onCodeFilled={setDigits}
        style={styles.boxes}
        inputStyle={styles.box}
      />
      <Button
        title={getLabel('SAVE_BUTTON')}
        customId={CL.analyticsEvents.button_click.save_odo_dashboard}
        disabled={isSaving}
        onPress={save}
      />
      <Text style={styles.hint}>{getLabel('ODOMTER_E_G')}</Text>
      <Text style={styles.hint}>{getLabel('CURRENT_ODO_TEXT_1')}</Text>
      <Text style={styles.why}>{getLabel('WHY')}</Text>
      <Text style={styles.text}>{getLabel('ODOMETER_WHY_TEXT')}</Text>
    </View>
  );
}

interface OdometerProps {
  vid: number;
  /** What the odometer says, in km, and how far the fuel still lasts if anybody knows. */
  odoVal: number;
  remKms: number | undefined;
}

/** The odometer of a vehicle; a tap on it lets the user correct it. */
export function Odometer({ vid, odoVal, remKms }: OdometerProps) {
  const { styles } = useTheme(makeStyles);
  const known = getSixDigitOdo(odoVal);
  const correct = () => {
    CL.logCustom(CL.analyticsEvents.button_click.fl_odometer);
    // `distance` takes metres, so 42 km go in as 42000. Only undefined leads to the plain title;
    // with 0 km the title still tells the distance.
    showDialog({
      title:
        remKms === undefined
          ? getLabel('ODOMETER')
          : getLabel('MORE_RUN_FUEL', inWords(distance(remKms * 1000))),
      body: { renderable: <Correction vid={vid} known={known} /> },
      butConfig: { mkey: KEY, buttons: [{ title: getLabel('CANCEL_BUTTON') }] },
    });
  };
  return (
    <View style={styles.row}>
      <OdometerFields
        disableInput
        code={known}
        showOdometerDialog={correct}
        style={styles.boxes}
        inputStyle={styles.box}
      />
      <Text style={styles.note}>{getLabel('CURR_ODO_SAME')}</Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { alignItems: 'center', gap: 8, paddingVertical: 16 },
    boxes: { alignSelf: 'center', gap: 6 },
    box: { width: 34, height: 44 },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    dialog: { gap: 12 },
    text: { ...Typography.m, lineHeight: 20 },
    hint: { ...Typography.s, color: theme.TextSecondary },
    why: { ...Typography.m, ...Typography.bold },
  });
