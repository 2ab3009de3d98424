import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, type TextInputProps, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { showToast } from '../../../host';
import { getLabel, type LabelKey } from '../../../store';
import { CURRENCY } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';
import { getHourMin, stampToDate } from '../../../texts/dateTime';
import { price } from '../../../texts/units';
import { useRows } from '../../../ui/hooks';
import { Button, Checkbox, Icon, Text, TextInput, Touchable } from '../../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../../ui/navigation';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { FuelForm } from '../entries';
import { Fuel } from '../Fuel';
import { fillsOf, readingBefore } from '../figures';
import { askAboutFullTank } from './doubt';
import { FormRow } from './FormRow';
import { useFill } from './useFill';

interface FigureProps extends TextInputProps {
  label: LabelKey;
}

function Figure({ label, ...input }: FigureProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <TextInput
      {...input}
      accessibilityLabel={getLabel(label)}
      keyboardType="numeric"
      placeholderTextColor={theme.InputPlaceholder}
      style={styles.input}
    />
  );
}

/** How much fits into the tank, which can be corrected here. */
function Capacity({ vid }: { vid: number }) {
  const { theme, styles } = useTheme(makeStyles);
  const tcap = useRows('Bikes', 'idx == $0', vid).at(0)?.tcap;
  const change = () =>
    Fuel.instance.showTankCapacityModal({
      vid,
      tcap,
      analyticsID: CL.analyticsEvents.button_click.save_tank_cpcty_FL,
    });
  return (
    <View style={styles.capacity}>
      <Text style={styles.note}>
        {getLabel('TANK_CAPACITY', tcap ? `${tcap}${getLabel('L')}` : '–')}
      </Text>
      <Icon
        name="edit"
        size={14}
        color={theme.Primary}
        accessibilityLabel={getLabel('CHANGE_FUEL_TANK_CAP')}
        onPress={change}
      />
    </View>
  );
}

/** A fill-up to note or to correct. */
export function AddOrEditFuelLog() {
  const { styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const opened = useParams<'AddOrEditFuelLog'>();
  const isNew = opened.action === 'add';
  const [vid] = useState(() => opened.vid ?? selectedVehicle()?.idx ?? 0);
  const isGone = !useRows('Bikes', 'idx == $0', vid).length;
  useLeaveWhen(isGone);
  const [last] = useState(() => {
    return isNew ? { price: fillsOf(vid).at(0)?.frate, km: readingBefore(vid)?.km } : {};
  });
  const fill = useFill(vid, opened);
  const [isSaving, setSaving] = useState(false);
  useEffect(() => {
    const title = getLabel(isNew ? 'ADD_FUEL_LOG_DETAILS' : 'EDIT_FUEL_LOG_DETAILS');
    EE.emitEvent(EVENT_TYPES.ADD_FUEL_LOG_ON_TITLE, { title });
  }, [isNew]);

  const save = (form: FuelForm) => {
    setSaving(true);
    const { idx } = form;
    if (idx) {
      const isKept = Fuel.instance.editFuelLog({ ...form, idx });
      if (!isKept) showToast(getLabel('OFFLINE_FILL_GONE'), true);
    } else if (!Fuel.instance.addFuelLog(form)) {
      setSaving(false);
      showToast(getLabel('SOMETHING_WRONG'), true);
      return;
    }
    goBack();
  };
  const check = () => {
    const { form } = fill;
    const flaw = Fuel.instance.validateData(form);
    if (typeof flaw === 'string') showToast(flaw, true);
    else if (!flaw) save(form);
    else {
      askAboutFullTank((tfull) => {
        fill.setFull(tfull);
        save({ ...form, tfull });
      });
    }
  };
  const { save_fuelLog_add, save_fuelLog_edit } = CL.analyticsEvents.button_click;
  const lastTime = (value: string) => `${getLabel('LAST_UPDATE')}: ${value}`;
  const choice = (label: LabelKey, text: string, type: 'date' | 'time') => (
    <FormRow icon={type === 'date' ? 'calendar' : 'time'} title={getLabel(label)} info="time">
      <Touchable
        accessibilityLabel={`${getLabel(label)}: ${text}`}
        onPress={() => fill.pick(type)}
        style={styles.choice}
      >
        <Text style={styles.chosen}>{text}</Text>
      </Touchable>
    </FormRow>
  );
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      {choice('DATE', stampToDate(fill.moment), 'date')}
      {choice('TIME', getHourMin(new Date(fill.moment)), 'time')}
      <FormRow icon="cash" title={getLabel('AMOUNT_PAID')}>
        <Figure
          label="AMOUNT_PAID"
          placeholder={CURRENCY}
          value={fill.cost}
          onChangeText={fill.setCost}
        />
      </FormRow>
      <FormRow
        icon="petrol-pump"
        title={getLabel('FUEL_PRICE_LITRE')}
        note={last.price ? lastTime(price(last.price, ' ')) : undefined}
      >
        <Figure
          label="FUEL_PRICE_LITRE"
          placeholder={last.price ? price(last.price, ' ') : CURRENCY}
          value={fill.price}
          onChangeText={fill.setPrice}
        />
      </FormRow>
      <FormRow
        icon="odometer"
        title={getLabel('ODOMETER')}
        note={last.km ? lastTime(`${last.km} ${getLabel('KILOMETERS_TEXT')}`) : undefined}
        info="odometer"
      >
        <Figure
          label="ODOMETER"
          maxLength={7}
          selectTextOnFocus
          value={fill.odometer}
          onChangeText={fill.setOdometer}
        />
      </FormRow>
      <FormRow
        icon="tank-capacity"
        title={getLabel('FULL_TANK')}
        note={<Capacity vid={vid} />}
        info="fullTank"
      >
        <Checkbox
          accessibilityLabel={getLabel('FULL_TANK')}
          size={18}
          checked={fill.tfull}
          onChange={() => fill.setFull(!fill.tfull)}
        />
      </FormRow>
      <Button
        title={getLabel('SAVE_BUTTON')}
        customId={isNew ? save_fuelLog_add : save_fuelLog_edit}
        disabled={isSaving}
        onPress={check}
        containerStyle={styles.save}
      />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { paddingHorizontal: Conventions.containerPadding },
    choice: { minHeight: 44, minWidth: '70%', alignItems: 'center', justifyContent: 'center' },
    chosen: { ...Typography.m, ...Typography.medium, color: theme.Primary },
    input: {
      ...Typography.l,
      width: '70%',
      minHeight: 44,
      textAlign: 'center',
      borderBottomWidth: 1,
      borderColor: theme.BorderPrimary,
      color: theme.TextPrimary,
    },
    capacity: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    note: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
    save: { marginVertical: 48 },
  });
