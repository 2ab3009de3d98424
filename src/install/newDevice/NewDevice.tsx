import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { vehicleType } from '../../store/constants';
import { Camera } from '../../ui/camera';
import { PickerComponent } from '../../ui/choosers';
import { useFetched, useRows } from '../../ui/hooks';
import { Button, Icon, PrimaryTextInput, Switch, Text, Touchable } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { Devices, NamePicker, useModels } from '../../vehicles';
import { Confirmation } from '../steps/Confirmation';
import { fetchCountries } from './api';
import { type Form, findMistake, type Mistake, mappingOf, readCode } from './rules';

const EMPTY: Form = { imei: '', uuid: '', reg: '', isKnown: false, isTemporary: false };

/** Registers a tracker that somebody has fitted already, or will. */
export function NewDevice() {
  const { theme, styles } = useTheme(makeStyles);
  const { veh } = useParams<'NewDevice'>();
  const goOn = useGoOn('mapDevice');
  const [form, setForm] = useState(EMPTY);
  const [mistake, setMistake] = useState<Mistake>();
  const [refusal, setRefusal] = useState('');
  const [isSending, setSending] = useState(false);
  const change = (changes: Partial<Form>) => {
    setForm((now) => ({ ...now, ...changes }));
    setMistake(undefined);
    setRefusal('');
  };
  const { typ, isKnown, make, model } = form;
  const countries = useFetched(fetchCountries);
  const { makes, models } = useModels(typ, make?.idx);
  const free = useRows('Bikes', 'did == null && typ == $0', typ ?? 0);

  const take = useRef(change);
  take.current = change;
  const [scanner] = useState(
    () =>
      new Camera({
        barCodeCB(code) {
          const read = readCode(code);
          if (read) take.current(read);
          else showToast(getLabel('ENTER_ACT_CODE_MANUALLY'), true);
        },
      }),
  );

  const onSubmit = async () => {
    const found = findMistake(form, veh);
    setMistake(found);
    setRefusal('');
    if (found) return;
    setSending(true);
    const answer = await Devices.instance.mapDevice(mappingOf(form, veh));
    setSending(false);
    if (answer.ok && answer.data?.idx) goOn();
    else setRefusal(answer.ok ? getLabel('SOMETHING_WRONG') : answer.text);
  };
  const errorOf = (field: Mistake['field']) => ({
    error: mistake?.field === field,
    errorText: mistake && getLabel(mistake.message),
  });

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <View style={styles.row}>
        <PrimaryTextInput
          labelName={getLabel('ENTR_IMEI')}
          keyboardType="number-pad"
          maxLength={15}
          value={form.imei}
          onChangeText={(imei) => change({ imei })}
          style={styles.fill}
          {...errorOf('imei')}
        />
        <Touchable
          accessibilityLabel={getLabel('SCAN')}
          onPress={scanner.handleScanner}
          style={styles.scan}
        >
          <Icon name="qrscan" size={24} color={theme.Primary} />
          <Text style={styles.caption}>{getLabel('SCAN')}</Text>
        </Touchable>
      </View>
      <PrimaryTextInput
        labelName={getLabel('ENTER_UID__PLACEHLDER')}
        autoCapitalize="none"
        maxLength={24}
        value={form.uuid}
        onChangeText={(uuid) => change({ uuid })}
        {...errorOf('uuid')}
      />
      <NamePicker
        label="COUNTRY_LABEL"
        hint="COUNTRY_ERROR"
        of={countries}
        chosen={form.country}
        onChoose={(country) => change({ country })}
      />
      {!veh && (
        <PickerComponent
          labelText={getLabel('VEHICLE_TYPE_TEXT')}
          title={getLabel('SELECT_VEH_TYPE')}
          placeholder={getLabel('SELECT_VEH_TYPE')}
          rowData={vehicleType}
          itemLabel="nm"
          onValueChange={({ idx }) =>
            change({
              typ: idx,
              isKnown: false,
              known: undefined,
              make: undefined,
              model: undefined,
            })
          }
        />
      )}
      {!veh && free.length > 0 && (
        <View style={[styles.row, styles.switch]}>
          <Text style={styles.choice}>{getLabel('SELECT_FROM_UNMAPPED_TEXT')}</Text>
          <Switch
            accessibilityLabel={getLabel('SELECT_FROM_UNMAPPED_TEXT')}
            value={isKnown}
            onValueChange={(next) => change({ isKnown: next })}
            trackColor={{ true: theme.Secondary, false: theme.DisabledButton }}
            thumbColor={isKnown ? theme.Primary : theme.IconTertiary}
          />
        </View>
      )}
      {isKnown && (
        <PickerComponent
          labelText={getLabel('CHOOSE_VEHICLE')}
          title={getLabel('CHOOSE_VEHICLE')}
          placeholder={getLabel('CHOOSE_VEHICLE')}
          rowData={free.map(({ idx, mo, reg }) => ({ idx, mo, reg }))}
          itemLabel="mo"
          infoLabel="reg"
          info
          onValueChange={({ idx }) => change({ known: idx })}
        />
      )}
      {typ !== undefined && !isKnown && (
        <>
          <NamePicker
            label="BIKE_MAKE_LABEL"
            hint="VEHICLE_MAKE_PLACEHOLDER"
            of={makes}
            chosen={make}
            onChoose={(chosen) => change({ make: chosen, model: undefined })}
          />
          {make && !models.isAsking && (
            <NamePicker
              label="BIKE_MODEL_LABEL"
              hint="VEHICLE_MODEL_PLACEHOLDER"
              of={models}
              chosen={model}
              onChoose={(chosen) => change({ model: chosen })}
            />
          )}
          <PrimaryTextInput
            labelName={getLabel('VEHICLE_NUM')}
            placeholder={getLabel('VEHICLE_REG_PLACEHOLDER')}
            autoCapitalize="characters"
            value={form.reg}
            onChangeText={(reg) => change({ reg })}
          />
          <Confirmation
            text={getLabel('TEMP_REG_TEXT')}
            checked={form.isTemporary}
            onChange={(isTemporary) => change({ isTemporary })}
          />
        </>
      )}
      <Text accessibilityLiveRegion="polite" style={styles.message}>
        {refusal || (mistake && getLabel(mistake.message))}
      </Text>
      <Button
        title={getLabel('ADD_DEVICE_BTN')}
        customId={CL.analyticsEvents.button_click.add_dev}
        disabled={isSending}
        onPress={onSubmit}
      />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 8, padding: 16, paddingBottom: 32 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    fill: { flex: 1 },
    scan: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center', gap: 4 },
    caption: { ...Typography.s, color: theme.Primary },
    switch: { paddingBottom: 16 },
    choice: { ...Typography.m, flex: 1, color: theme.TextPrimary },
    message: { textAlign: 'center', color: theme.Error },
  });
