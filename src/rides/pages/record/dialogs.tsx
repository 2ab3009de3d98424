/*
 * Holds the questions and notes that a recording puts before the user. Nothing here starts or
 * stops a ride: answers go back through the callbacks of the caller, who acts on them. Only the
 * iOS notice reads and stores a setting by itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertDialog, CL } from '../../../base/services';
import { platform } from '../../../host';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS, RIDE_TYPE } from '../../../store/constants';
import { showDialog, showQuestion } from '../../../ui/dialogs';
import { LabelledCheckbox, RadioButton, Text } from '../../../ui/kit';
import type { ActiveRide } from '../../own/rows';

type RecordedType = ActiveRide['type'];

/** What the user wants of the next ride. */
export interface Mode {
  type: RecordedType;
  /** The next ride is asked about, too. */
  asksAgain: boolean;
}

interface ModeChoiceProps {
  mode: Mode;
  onChange: (mode: Mode) => void;
}

/**
 * Keeps its own copy of the mode, because the caller gives just the first value and does not pass
 * changes back in. With online and a ticked box at first, clearing the box reports online with
 * `asksAgain` false.
 */
function ModeChoice({ mode: atFirst, onChange }: ModeChoiceProps) {
  const [mode, setMode] = useState(atFirst);
  const change = (changes: Partial<Mode>) => {
    // Built before `setMode`, since `mode` still holds the old value until the next render; the
    // caller gets the same complete object as the state.
    const next = { ...mode, ...changes };
    setMode(next);
    onChange(next);
  };
  const options = [
    {
      value: RIDE_TYPE.ONLINE,
      title: getLabel('SELECT_RIDE_MODE_SUB_CLOUD'),
      desc: getLabel('SELECT_RIDE_MODE_SUB_CLOUD_DESC'),
    },
    {
      value: RIDE_TYPE.OFFLINE,
      title: getLabel('SELECT_RIDE_MODE_SUB_OFFLINE'),
      desc: getLabel('SELECT_RIDE_MODE_SUB_OFFLINE_DESC'),
    },
  ];
  return (
    <View accessibilityRole="radiogroup">
      <RadioButton
        enableSeparator
        options={options}
        selectedValue={mode.type}
        onSelect={({ value }) => change({ type: value })}
      />
      <LabelledCheckbox
        checked={mode.asksAgain}
        onChange={(asksAgain) => change({ asksAgain })}
        textB={getLabel('SELECT_RIDE_MODE_SUB_ASK')}
        containerStyle={styles.tick}
      />
    </View>
  );
}

/** Asks where the ride is to be kept; `onChange` hears of each choice, also when nothing starts. */
export function askMode(atFirst: Mode, onChange: (mode: Mode) => void, onStart: () => void): void {
  // `onStart` carries no mode, so the caller must keep what `onChange` last reported. If the user
  // changes nothing, `onChange` is not called and `atFirst` stands.
  showQuestion({
    mkey: 'toggleRide',
    title: getLabel('SELECT_RIDE_MODE'),
    body: () => <ModeChoice mode={atFirst} onChange={onChange} />,
    yes: getLabel('START_RIDE_LOWERCASE'),
    onYes: onStart,
  });
}

/** An iPhone ends the recording with the application, which the user had better know. */
export function showIosNotice(): void {
  const key = REALM_KEY_VALUE_KEYS.SHOW_APP_KILL_INFO;
  // Only a stored `false` silences the notice; with no value stored yet it is shown.
  if (platform.isAndroid || Realm.getValueFromKeyValue(key) === false) return;
  // Holds the choice while the dialog is open. A plain variable is enough, as nothing is drawn
  // from it.
  let isWanted = true;
  // Runs with the OK button, so a tick alone stores nothing.
  const keep = () => {
    const { show_app_kill_info, hide_app_kill_info } = CL.analyticsEvents.button_click;
    CL.logCustom(isWanted ? show_app_kill_info : hide_app_kill_info);
    Realm.setKeyValue(key, isWanted);
  };
  const renderable = (
    <View style={styles.notice}>
      <Text>{getLabel('IOS_BG_LOC')}</Text>
      <LabelledCheckbox
        onChange={(isHidden) => {
          // The box means the opposite of the stored key: ticked stores `false`.
          isWanted = !isHidden;
        }}
        textB={getLabel('DONT_SHOW_AGAIN')}
      />
    </View>
  );
  showDialog({
    title: getLabel('NOTE_LABEL'),
    body: { renderable },
    butConfig: {
      mkey: 'IosLocPermDialog',
      buttons: [{ title: getLabel('OK_BUTTON'), positive: true, onPress: keep }],
    },
  });
}

export const note = (text: string): void =>
  alertDialog({ title: getLabel('NOTE_LABEL'), body: { text } });

interface StopQuestion {
  /** The phone knows a ride that is being recorded. */
  isKnown: boolean;
  /**
   * The ride has enough points to be kept; this counts only together with `isKnown`.
   */
  hasWay: boolean;
  onStop: () => void;
}

/** Asks whether to stop the ride for which the phone refuses another one. */
export function askToStop({ isKnown, hasWay, onStop }: StopQuestion): void {
  // There are three cases. A known ride with a way gets END_RIDE_DESC, a known one without gets
  // the texts about a missing location and no `yes` label from here, and an unknown one gets the
  // text about another device, whatever `hasWay` says. `onStop` is passed on in each of them.
  const isEmpty = isKnown && !hasWay;
  const text = isKnown ? 'END_RIDE_DESC' : 'RIDE_OTHERDEVICE_ALERT_DESC';
  const stop = getLabel('STOP_RIDE_LOWERCASE');
  showQuestion({
    mkey: 'stopRideAlert',
    title: isEmpty ? getLabel('LOCATION_NOT_RECORDED_HEADER') : stop,
    text: getLabel(isEmpty ? 'LOCATION_NOT_RECORDED_DESC' : text),
    yes: isEmpty ? undefined : stop,
    onYes: onStop,
  });
}

export const tellOtherVehicle = (): void =>
  alertDialog({
    title: getLabel('RIDE_IN_OTHER_VEHICLE'),
    body: { text: getLabel('RIDE_IN_OTHER_VEHICLE_DESC') },
    dismissable: false,
    butConfig: { mkey: 'rideInOtherVehicle' },
  });

const styles = StyleSheet.create({
  tick: { flexDirection: 'row', alignSelf: 'flex-end', alignItems: 'center', minHeight: 44 },
  notice: { gap: 12 },
});
