/*
 * Asks in a dialog how many kilometres a vehicle goes on a litre and passes the answer to `Fuel`.
 * The typed text lives in the field's own state, while the parsed number is kept in a variable of
 * `showUpdateMileageModal`, where the dialog's `work` can reach it. The field reports each change
 * upwards through `onChange`, which keeps the two in step.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { Fuel } from '../../stats';
import { getLabel, Realm } from '../../store';
import { showWorkDialog } from '../../ui/dialogs';
import { Text, TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

/** What the user or the server has last said. */
const latestMileage = (vid: number): number =>
  Realm.objects('Mileages').filtered('vid == $0', vid).sorted('ts', true).at(0)?.mlg ?? 0;

function MileageField({ vid, onChange }: { vid: number; onChange: (text: string) => void }) {
  const { theme, styles } = useTheme(makeStyles);
  const [text, setText] = useState('');
  // 0 stands for no stored mileage, and the line about the last update is then left out.
  const latest = latestMileage(vid);
  return (
    <View style={styles.body}>
      <Text style={styles.text}>{getLabel('AVG_RUNN')}</Text>
      <Text style={styles.text}>{getLabel('AVG_CAL')}</Text>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={getLabel('V_AVG')}
          keyboardType="numeric"
          maxLength={5}
          placeholder="0"
          placeholderTextColor={theme.InputPlaceholder}
          value={text}
          onChangeText={(next) => {
            // The state keeps the raw text, so a half-typed "45." stays as it is instead of being
            // turned into 45.
            setText(next);
            onChange(next);
          }}
          style={styles.input}
        />
        <Text style={Typography.l}>{getLabel('KM_L')}</Text>
      </View>
      {latest ? (
        <Text
          style={styles.text}
        >{`${getLabel('LAST_UPDATE')}: ${latest} ${getLabel('KM_L')}`}</Text>
      ) : null}
    </View>
  );
}

/** Asks how far a vehicle goes on a litre. */
export function showUpdateMileageModal(vid: number): void {
  // One variable per opened dialog. Saving without typing sends this 0, even when an earlier
  // mileage is shown, because that one is never copied into the field.
  let mlg = 0;
  showWorkDialog({
    mkey: 'MILEAGE_UPDATE_MODAL',
    title: getLabel('V_AVG'),
    yes: getLabel('SAVE_BUTTON'),
    dismissable: true,
    body: () => (
      <MileageField
        vid={vid}
        onChange={(text) => {
          // `parseFloat` reads as far as the number goes: "45.5" gives 45.5, "45km" gives 45, and
          // an emptied field gives NaN.
          mlg = Number.parseFloat(text);
        }}
      />
    ),
    // Runs when the user saves, so it reads `mlg` as last typed and not as it was when the dialog
    // opened.
    work: () =>
      Fuel.instance.saveMileage({
        vid,
        mlg,
        valErr: getLabel('PLZ_ENTER_MLG'),
        analyticsID: CL.analyticsEvents.button_click.add_mlg,
        onFailure: (text) => showToast(text, true),
      }),
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { gap: 12 },
    text: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
    input: {
      width: 96,
      minHeight: 44,
      fontSize: 24,
      textAlign: 'center',
      borderBottomWidth: 1,
      borderColor: theme.BorderPrimary,
      color: theme.TextPrimary,
    },
  });
