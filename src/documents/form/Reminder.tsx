/*
 * Lets the user tick a reminder after some months, after some kilometres, or both, below the
 * distance driven since the billing date. The form owns both values: they come in through
 * `values`, and each tick or choice goes out through `onChange` under its key, with an empty
 * string for an unticked box. The component itself keeps only the number to offer again and the
 * distances already fetched. Whether the tracker covers the billing date decides both if a
 * distance is asked for and if the distance reminder can be used.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Answer } from '../../net';
import { Stats } from '../../stats';
import { getLabel, type Values } from '../../store';
import { PRODUCTS, vehConventions } from '../../store/constants';
import { counted } from '../../texts/counted';
import { getSixDigitOdo } from '../../texts/numbers';
import { useFetched, useRows } from '../../ui/hooks';
import { Checkbox, Icon, OdometerFields, Spinner, Text, Touchable } from '../../ui/kit';
import { showModalDropdown } from '../../ui/menu';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { FormValues } from './rules';

type Vehicle = Values<'Bikes'>;
type Key = 'durReminder' | 'dstReminder';

/** Months and kilometres to choose from. */
const FOR_BIKES = { durReminder: [1, 2, 4, 6], dstReminder: [500, 1000, 2000, 3000, 5000] };
const FOR_OTHERS = { durReminder: [6, 9, 12, 15], dstReminder: [5000, 10_000, 12_000, 15_000] };

/**
 * Has the same keys as the options and the form's values, so one name picks all that a choice
 * needs.
 */
const TEXTS = {
  durReminder: (months: number) => counted(months, 'month'),
  dstReminder: (km: number) => `${km} ${getLabel('KILOMETERS_TEXT')}`,
};

/** The way since a date in kilometres; nobody knows it of times without the tracker. */
function useWaySince(vehicle: Vehicle, date: number | undefined) {
  // Without a `did` the query looks for 0; when no row matches, `at(0)` gives undefined and the
  // distance counts as unknown.
  const device = useRows('Device', 'idx == $0', vehicle.did ?? 0).at(0);
  // A missing date or a missing `dm` does not make the distance unknown. Only a `dm` later than
  // the date does: with 1 May, a bill of 30 April is unknown, and one of exactly that moment is
  // known.
  const isKnown =
    vehicle.prod !== PRODUCTS.TarvoAO && !!device && !(date && device.dm && device.dm > date);
  // The initialiser runs once per mounted component, so the map outlives renders. Its keys are
  // start times without the vehicle, so its entries hold for one vehicle only.
  const [seen] = useState(() => new Map<number, number>());
  const fetch = (vid: number, from: number) =>
    new Promise<Answer<number>>((resolve) => {
      const known = seen.get(from);
      // A remembered 0 is falsy and is therefore asked for again.
      if (known) return resolve({ ok: true, data: known });
      // The request takes whole seconds while the form has milliseconds: 1500 becomes 1.
      Stats.instance.fetchIgnOnDst(vid, Math.floor(from / 1000), (error, way) => {
        // A failure resolves as an answer that is not ok, and stays out of the map, so the same
        // date can be asked for again.
        if (error || !way) return resolve({ ok: false, text: getLabel('SOMETHING_WRONG') });
        const km = way.distance / 1000;
        seen.set(from, km);
        resolve({ ok: true, data: km });
      });
    });
  // An unknown distance passes undefined in place of the vehicle, which keeps the request from
  // being made; the distance then reads 0.
  const { isAsking, data = 0 } = useFetched(fetch, isKnown ? vehicle.idx : undefined, date);
  return { isKnown, isAsking, km: data };
}

interface ChoiceProps {
  name: Key;
  title: string;
  options: readonly number[];
  value?: number;
  disabled?: boolean;
  /**
   * The number that now counts, or an empty string once the box is unticked.
   */
  onChange: (value: number | '', key: Key) => void;
}

/** A time or a distance, which counts while its box is ticked. */
function Choice({ name, title, options, value, disabled, onChange }: ChoiceProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Remembers a number while the box is unticked. The prop is read here on the first render only,
  // and `options` must not be empty.
  const [latest, setLatest] = useState(value ?? options[0]!);
  const anchor = useRef<View>(null);
  // The form's value wins over the remembered one, so a value changed from outside shows at once.
  const chosen = value ?? latest;
  const textOf = TEXTS[name];
  // Picking from the menu also ticks an unticked box, since the form receives a number.
  const choose = (next: number) => {
    setLatest(next);
    onChange(next, name);
  };
  const open = () =>
    showModalDropdown(
      options.map((option) => ({ text: textOf(option), onPress: () => choose(option) })),
      anchor,
    );
  return (
    <View style={styles.choice}>
      <Checkbox
        accessibilityLabel={title}
        size={16}
        checked={!!value}
        disabled={disabled}
        color={value ? theme.Primary : theme.TextSecondary}
        onChange={() => {
          // The shown number may have come from the form and never been remembered. With 2000 from
          // the form and 500 remembered, unticking without this step would bring back 500.
          setLatest(chosen);
          onChange(value ? '' : chosen, name);
        }}
      />
      <Touchable
        ref={anchor}
        accessibilityRole="combobox"
        accessibilityLabel={title}
        accessibilityValue={{ text: textOf(chosen) }}
        aria-expanded={false}
        disabled={disabled}
        onPress={open}
        style={[styles.chosen, disabled && styles.disabled]}
      >
        <Text style={styles.value}>{textOf(chosen)}</Text>
        <Icon name="dropdown-1" size={8} color={theme.TextSecondary} />
      </Touchable>
    </View>
  );
}

interface ReminderProps {
  title: string;
  values: FormValues;
  vehicle: Vehicle;
  onChange: (value: number | '', key: Key) => void;
}

/** When the user is reminded of the next service: after a time, after a distance, or both. */
export function Reminder({ title, values, vehicle, onChange }: ReminderProps) {
  const { theme, styles } = useTheme(makeStyles);
  // An absent or empty billing date turns into NaN or 0, and both become undefined, which means no
  // date.
  const way = useWaySince(vehicle, Number(values.billDt) || undefined);
  const options = vehicle.typ === vehConventions.bike ? FOR_BIKES : FOR_OTHERS;
  // An emptied value, '', becomes 0 and then undefined, so its box is unticked.
  const choice = (name: Key) => ({
    name,
    options: options[name],
    value: Number(values[name]) || undefined,
    onChange,
  });
  // The odometer's key is the distance, so a new distance mounts it afresh with the new digits
  // instead of updating the old one.
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        <Text style={styles.quiet}>{getLabel('DISTANCE_SINCE_SERVICE')}</Text>
        {way.isAsking && <Spinner size="small" color={theme.Primary} />}
      </View>
      <OdometerFields key={way.km} disableInput code={getSixDigitOdo(way.km)} style={styles.way} />
      <Text style={styles.title}>{title}</Text>
      <View style={styles.card}>
        <View style={styles.line}>
          <Choice {...choice('durReminder')} title={getLabel('REMIND_AFTER_TIME')} />
          <View style={styles.rule} />
          <Choice
            {...choice('dstReminder')}
            title={getLabel('REMIND_AFTER_DISTANCE')}
            disabled={!way.isKnown}
          />
        </View>
        <Text style={styles.note}>{getLabel('SERVICE_REMINDER_DESC')}</Text>
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: { flex: 1, gap: 12 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    quiet: { ...Typography.m, flexShrink: 1, color: theme.TextSecondary },
    way: { width: '80%', gap: 4 },
    title: { ...Typography.m, ...Typography.medium, marginTop: 8 },
    card: { gap: 8, padding: 8, borderRadius: 8, backgroundColor: theme.CardTertiary },
    rule: { alignSelf: 'stretch', width: 1, backgroundColor: theme.BorderSenary },
    choice: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    chosen: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 4,
      minHeight: 44,
      paddingHorizontal: 4,
    },
    disabled: { opacity: 0.4 },
    value: { ...Typography.m, flexShrink: 1 },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
