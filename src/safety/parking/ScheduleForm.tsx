/*
 * Edits a schedule that its parent holds: two times of day, a name, the events to be told about
 * and the geofences. Each field reads from the schedule and sends back a change, which is merged
 * into the newest state, so nothing is kept here. A time is chosen in a picker that opens as an
 * overlay and is closed once it has saved. During saving, both the time fields and the card below
 * them stop taking input.
 */
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { MC } from '../../base/services';
import { getDayStartTS } from '../../base/time/boundaries';
import { getHourMinSec } from '../../base/time/clock';
import { getLabel } from '../../store';
import { NOTIF_TYPE } from '../../store/constants';
import { InputOutline, LabelledCheckbox, Text, TextInput, Touchable } from '../../ui/kit';
import { TimePicker } from '../../ui/pickers';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { ticked } from '../triggers/ticked';
import type { ParkedVehicle } from './Parked';
import { SafeParkingGf } from './SafeParkingGf';
import type { Schedule } from './schedule';
import { timeOfDay } from './times';

/**
 * The picker is opened and closed by this one key, so the two places must agree.
 */
const PICKER = 'timePicker';

/**
 * Each name is also the field of the schedule that is read and written, so it must match the
 * schedule's type; the labels are looked up when drawn.
 */
const TIMES = [
  { name: 'sts', label: 'START_TIME', title: 'SEL_START_TIME' },
  { name: 'ets', label: 'END_TIME', title: 'SEL_END_TIME' },
] as const;

/**
 * The events offered for a call; each type is what ends up in the schedule's list when its box is
 * ticked.
 */
const TOLD = [
  { type: NOTIF_TYPE.IGNITION_ON, label: 'IGN_ON' },
  { type: NOTIF_TYPE.MOTION, label: 'MOTION_SENSED' },
] as const;

/** Where the wheels stand for a time that was chosen before. */
function wheelsAt(ms: number) {
  // The time is added to the start of today to get a full date that can be split up. For
  // 48,600,000 ms, that is 13:30 on a day without a clock change.
  const {
    hours: hr,
    minutes: min,
    period: mer,
  } = getHourMinSec(new Date(getDayStartTS() + ms), true);
  // Renamed to the short names that the picker takes for its wheels.
  return { hr, min, mer };
}

interface TimeFieldProps {
  label: string;
  title: string;
  /**
   * Milliseconds since midnight, or undefined as long as none was chosen. Midnight itself is 0,
   * which is why the checks compare with undefined and do not just test for a falsy value.
   */
  value?: number;
  isOff: boolean;
  onChange: (ms: number) => void;
}

function TimeField({ label, title, value, isOff, onChange }: TimeFieldProps) {
  const { styles } = useTheme(makeStyles);
  // Without an earlier choice the picker gets no time and starts at its own default.
  const choose = () =>
    TimePicker.openTimePicker({
      butConfig: { mkey: PICKER },
      title,
      timeObj: value === undefined ? undefined : wheelsAt(value),
      // Passes the time on and then closes the picker, which stays open until this is called or it
      // is dismissed.
      onSave(ms) {
        onChange(ms);
        MC.close(PICKER);
      },
    });
  // Text for the filled field. Without it, a bordered box with just the label is drawn in its
  // place.
  const time = value === undefined ? undefined : timeOfDay(value);
  return (
    <Touchable disabled={isOff} onPress={choose} style={styles.time}>
      {time ? (
        <InputOutline editable={false} value={time} placeholder={label} />
      ) : (
        <View style={styles.empty}>
          <Text style={styles.hint}>{label}</Text>
        </View>
      )}
    </Touchable>
  );
}

interface ScheduleFormProps {
  vehicle: ParkedVehicle & { idx: number };
  schedule: Schedule;
  /**
   * Takes an updater as well as a value, like the setter of a React state; the helpers below
   * depend on that.
   */
  onChange: Dispatch<SetStateAction<Schedule>>;
  /** It is being saved as it is. */
  isOff: boolean;
}

/** From when to when a vehicle is guarded each day, against what, and where. */
export function ScheduleForm({ vehicle, schedule, onChange, isOff }: ScheduleFormProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { mo, reg, idx } = vehicle;
  // A schedule that has no list of geofences is treated as one with none chosen.
  const { title, notifTypes, gfIds = [] } = schedule;
  // Merges into the state as it is when the update runs, not as it was when drawn. If a name and a
  // time change before the next drawing, both survive; spreading the drawn schedule would lose the
  // first.
  const change = (changes: Partial<Schedule>) => onChange((now) => ({ ...now, ...changes }));
  // Works out the new list inside the updater for the same reason, so ticking both boxes in quick
  // succession keeps both.
  const tell = (type: number, isTicked: boolean) =>
    onChange((now) => ({ ...now, notifTypes: ticked(now.notifTypes, type, isTicked) }));
  // Serves as the accessible name and, with a star for a required field, as the placeholder.
  const name = getLabel('ENTER_ALERT_NM');
  return (
    <>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('SEL_TIME')}
        <Text style={{ color: theme.Error }}>*</Text>
      </Text>
      <View style={styles.times}>
        {TIMES.map((time) => (
          <TimeField
            key={time.name}
            label={getLabel(time.label)}
            title={getLabel(time.title)}
            value={schedule[time.name]}
            isOff={isOff}
            onChange={(ms) => change({ [time.name]: ms })}
          />
        ))}
      </View>
      <View style={[styles.card, isOff && styles.inert]}>
        <View style={styles.vehicle}>
          <Text style={[Typography.l, Typography.medium]}>{mo || reg}</Text>
          {mo && reg ? <Text style={styles.hint}>{reg}</Text> : null}
        </View>
        <TextInput
          accessibilityLabel={name}
          placeholder={`${name}*`}
          placeholderTextColor={theme.TextSecondary}
          value={title}
          onChangeText={(text) => change({ title: text })}
          style={styles.name}
        />
        <Text style={styles.hint}>{getLabel('ALERT_CALL_HEAD')}</Text>
        <View>
          {TOLD.map(({ type, label }) => (
            <LabelledCheckbox
              key={type}
              considerCheckedProp
              checked={notifTypes.includes(type)}
              onChange={() => tell(type, !notifTypes.includes(type))}
              textB={getLabel(label)}
            />
          ))}
          <SafeParkingGf vid={idx} chosen={gfIds} onSave={(ids) => change({ gfIds: ids })} />
        </View>
      </View>
    </>
  );
}

/**
 * Turning off pointer events makes the entire card ignore touches while it is being saved,
 * including the tags and checkboxes, which have no disabled state of their own here. The time
 * fields lie outside the card and are disabled one by one. The empty time box imitates an outlined
 * input, so the row looks alike before and after a choice.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.m, ...Typography.bold },
    times: { flexDirection: 'row', gap: 16 },
    time: { flex: 1 },
    empty: {
      minHeight: 42,
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: theme.BorderPrimary,
    },
    hint: { ...Typography.m, color: theme.TextSecondary },
    card: card(theme),
    inert: { pointerEvents: 'none' },
    vehicle: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
    name: {
      ...Typography.l,
      height: 48,
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderColor: theme.BackgroundQuaternary,
      color: theme.TextPrimary,
    },
  });
