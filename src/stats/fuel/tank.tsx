/*
 * Shows a dialog that takes the capacity of a tank, sends it to the server and copies the answer
 * into the stored vehicle. The field passes each change of its text to `take`, which keeps the
 * parsed number in a variable of the closure, and `work` reads it there on confirmation. After the
 * answer the order matters: the store is written before the event and `onSuccess` go out, so that
 * whoever reacts finds the new capacity.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel, type LabelKey, Realm } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { Text, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { saveTankCapacity } from './api';

interface Tank {
  vid: number;
  /** Litres, as far as they are known. */
  tcap?: number | null;
  onSuccess?: (tank: { vid: number; tcap: number }) => void;
  /** The analytics event of saving it. */
  analyticsID?: string;
}

function CapacityField({
  tcap,
  onChange,
}: Pick<Tank, 'tcap'> & { onChange: (text: string) => void }) {
  const { theme, styles } = useTheme(makeStyles);
  // The field starts empty and shows the known capacity only as a placeholder, so confirming
  // without typing saves nothing.
  const [text, setText] = useState('');
  const change = (next: string) => {
    setText(next);
    onChange(next);
  };
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{getLabel('IMPROVE_FUEL_LOG_EXPERIENCE')}</Text>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={getLabel('CHANGE_FUEL_TANK_CAP')}
          keyboardType="numeric"
          maxLength={5}
          placeholder={tcap ? String(tcap) : ''}
          placeholderTextColor={theme.InputPlaceholder}
          value={text}
          onChangeText={change}
          style={styles.input}
        />
        <Text style={styles.text}>{getLabel('L')}</Text>
      </View>
    </View>
  );
}

/** Asks how many litres a vehicle's tank holds. */
export function showTankCapacityModal({ vid, tcap, onSuccess, analyticsID }: Tank): void {
  let litres = Number.NaN;
  const take = (text: string) => {
    // `parseFloat` reads as far as it can: '12.5' gives 12.5, '12a' gives 12, and an empty text
    // gives NaN again.
    litres = Number.parseFloat(text);
  };
  const flaw = (): LabelKey | undefined => {
    // NaN and 0 are both falsy, so an empty field and '0' end here. '-5' gets past this line and
    // is turned down by the next.
    if (!vid || !litres) return 'UPDATE_TANK_CAPACITY';
    return litres < 0 ? 'INVALID_TANK_CAPACITY' : undefined;
  };
  showWorkDialog({
    mkey: 'tcm',
    yes: getLabel('SAVE_BUTTON'),
    title: getLabel('CHANGE_FUEL_TANK_CAP'),
    body: () => <CapacityField tcap={tcap} onChange={take} />,
    async work() {
      const reason = flaw();
      if (reason) {
        showToast(getLabel(reason), true);
        return false;
      }
      if (analyticsID) CL.logCustom(analyticsID);
      const end = await saveTankCapacity(vid, litres);
      if (!didWork(end)) return false;
      const { data } = end;
      const vehicle = Realm.objectForPrimaryKey('Bikes', data.vid);
      // What is stored is the capacity in the answer, not the typed one. If the vehicle isn't in
      // the store, nothing is written, but the event and the callback still follow.
      Realm.write(() => {
        if (vehicle) vehicle.tcap = data.tcap;
      });
      // What full tanks have left depends on it.
      EE.emitEvent(EVENT_TYPES.FUEL_LOGS_EDITED);
      onSuccess?.(data);
      return true;
    },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { gap: 16 },
    text: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
    input: {
      ...Typography.xl,
      width: 96,
      minHeight: 44,
      textAlign: 'center',
      borderBottomWidth: 1,
      borderColor: theme.BorderPrimary,
      color: theme.TextPrimary,
    },
  });
