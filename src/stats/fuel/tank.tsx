import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { showToast } from '../../host';
import { failureText } from '../../net';
import { getLabel, Realm } from '../../store';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Text, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { saveTankCapacity } from './api';

const KEY = 'tcm';

export interface Tank {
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
    litres = Number.parseFloat(text);
  };
  const draw = (disable: boolean, isOpen = true) =>
    showDialog(
      {
        title: getLabel('CHANGE_FUEL_TANK_CAP'),
        dismissable: false,
        body: { renderable: <CapacityField tcap={tcap} onChange={take} /> },
        butConfig: {
          mkey: KEY,
          buttons: [
            { title: getLabel('CANCEL_BUTTON'), disable },
            {
              title: getLabel('SAVE_BUTTON'),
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
  const save = async () => {
    if (!vid || !litres) return showToast(getLabel('UPDATE_TANK_CAPACITY'), true);
    if (litres < 0) return showToast(getLabel('INVALID_TANK_CAPACITY'), true);
    draw(true);
    if (analyticsID) CL.logCustom(analyticsID);
    const end = await saveTankCapacity(vid, litres);
    if (!end.ok) {
      draw(false);
      if (end.outcome !== 'answer') showToast(failureText(end), true);
      return;
    }
    const { data } = end;
    const vehicle = Realm.objectForPrimaryKey('Bikes', data.vid);
    Realm.write(() => {
      if (vehicle) vehicle.tcap = data.tcap;
    });
    // What full tanks have left depends on it.
    EE.emitEvent(EVENT_TYPES.FUEL_LOGS_EDITED);
    closeDialog(KEY);
    onSuccess?.(data);
  };
  draw(false, false);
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
