/*
 * Shows a dialog with the ride labels as radio buttons and passes the chosen one to the caller.
 * The choice stays inside the dialog until the save button is pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { closeDialog, showDialog } from '../../../ui/dialogs';
import { Button } from '../../../ui/kit';
import { Labels } from './Labels';

const KEY = 'rideLabel';

function Choice({ onSave }: { onSave: (label: string) => void }) {
  // One label at a time: a press replaces the former choice, where the filter sheet would add to a
  // list.
  const [chosen, setChosen] = useState('');
  const save = () => {
    CL.logCustom(CL.analyticsEvents.button_click.save_ride_tags);
    closeDialog(KEY);
    // Comes after the call that closes the dialog, so the caller can go on to show something else.
    onSave(chosen);
  };
  return (
    <View style={styles.choice}>
      <Labels role="radio" chosen={[chosen]} onPress={setChosen} />
      <Button title={getLabel('SAVE_BUTTON')} disabled={!chosen} onPress={save} />
    </View>
  );
}

/** Asks what kind of ride it was; whoever closes it without an answer has chosen nothing. */
export const openRideLabelModal = (onSave: (label: string) => void): void =>
  showDialog({
    title: getLabel('CHOOSE_RIDE_LABEL'),
    body: { renderable: <Choice onSave={onSave} /> },
    noButtons: true,
    butConfig: { mkey: KEY },
  });

const styles = StyleSheet.create({ choice: { gap: 20 } });
