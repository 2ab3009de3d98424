/*
 * Opens a card with three wheels, for hour, minute and AM or PM, in a modal that the caller names
 * by a key. The wheels write into one shared object without drawing the card anew, and the save
 * button turns that object into milliseconds and a text for `onSave`. Saving doesn't close the
 * modal.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MC } from '../../base/services';
import { getLabel } from '../../store/labels';
import { Button } from '../kit/Button';
import { Text } from '../kit/Text';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { type Meridiem, type TimeOfDay, timeOfDay } from './timeOfDay';
import { WheelNumberPicker } from './WheelNumberPicker';

/**
 * A starting hour has to be one of these, 1 to 12, since the wheel looks it up here to find its
 * first position; 17 is given as 5 with `PM`.
 */
const HOURS = Array.from({ length: 12 }, (_, i) => i + 1);
const MINUTES = Array.from({ length: 60 }, (_, i) => i);
const MERIDIEMS: Meridiem[] = ['AM', 'PM'];
/**
 * Stands in for whatever parts of the time the caller leaves out: `{ hr: 8 }` opens at 8:30 PM.
 */
const DEFAULT: TimeOfDay = { hr: 5, min: 30, mer: 'PM' };

interface TimeChooserProps {
  title?: string;
  timeObj?: Partial<TimeOfDay>;
  /** Called with the milliseconds since midnight and the text of the chosen time. */
  onSave?: (ms: number, text: string) => void;
}

function TimeChooser({ title, timeObj, onSave }: TimeChooserProps) {
  const { theme, styles } = useTheme(makeStyles);
  // A copy, so turning the wheels doesn't change the caller's object. A ref is enough, as each
  // wheel keeps its own position; a new `timeObj` has no effect while this chooser stays mounted.
  const time = useRef<TimeOfDay>({ ...DEFAULT, ...timeObj });
  const save = () => {
    // Read at the press, so it takes in the last turn of each wheel. The default of 5:30 PM is
    // 17.5 hours after midnight, which makes 63,000,000 ms.
    const { ms, text } = timeOfDay(time.current);
    onSave?.(ms, text);
  };
  const digits = {
    textStyle: styles.digits,
    selectedTextStyle: styles.chosenDigits,
    dividerColor: theme.BorderPrimary,
  };
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.wheels}>
        <WheelNumberPicker
          {...digits}
          accessibilityLabel={getLabel('HOUR')}
          data={HOURS}
          selectedValue={time.current.hr}
          onValueChange={(hr) => {
            time.current.hr = hr;
          }}
        />
        <WheelNumberPicker
          {...digits}
          accessibilityLabel={getLabel('MINUTE')}
          data={MINUTES}
          selectedValue={time.current.min}
          onValueChange={(min) => {
            time.current.min = min;
          }}
        />
        <WheelNumberPicker
          accessibilityLabel="AM / PM"
          data={MERIDIEMS}
          selectedValue={time.current.mer}
          onValueChange={(mer) => {
            time.current.mer = mer;
          }}
          textStyle={styles.meridiem}
          selectedTextStyle={styles.chosenMeridiem}
          dividerWidth={0}
        />
      </View>
      <Button
        title={getLabel('SAVE_BUTTON')}
        onPress={save}
        titleStyle={{ color: theme.Primary }}
        style={styles.save}
      />
    </View>
  );
}

interface TimePickerParams extends TimeChooserProps {
  butConfig: { mkey: string };
  onBackPress?: () => void;
  backPressNoDismiss?: boolean;
}

/** Opens the time chooser, or changes the open one; the caller closes it by its key. */
function openTimePicker(params: TimePickerParams, update = false): void {
  // Takes out what concerns the modal; the rest are the props of the chooser.
  const { butConfig, onBackPress, backPressNoDismiss, ...chooser } = params;
  const record = {
    key: butConfig.mkey,
    style: { padding: 0 },
    content: <TimeChooser {...chooser} />,
    // The caller's handler runs first, and the flag is then returned to the modal's owner,
    // undefined if the caller hasn't set it.
    onRequestClose: () => {
      onBackPress?.();
      return { backPressNoDismiss };
    },
  };
  if (update) MC.update(record);
  else MC.open(record);
}

export const TimePicker = { openTimePicker };

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      margin: 20,
      padding: 20,
      gap: 12,
      borderRadius: 20,
      backgroundColor: theme.CardTertiary,
    },
    title: { textAlign: 'center', color: theme.TextSecondary },
    wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
    digits: { fontSize: 24, color: theme.TextSecondary },
    chosenDigits: { fontSize: 30, fontWeight: '500', color: theme.TextPrimary },
    meridiem: { ...Typography.s, color: theme.TextSecondary },
    chosenMeridiem: { fontWeight: '500', color: theme.TextPrimary },
    save: { borderRadius: 12, backgroundColor: theme.Transparent, borderColor: theme.Transparent },
  });
