/*
 * Lets the user set both ends of a range of days in a dialog and hands them over when the apply
 * button is pressed. The range lives in the class, not in React state, so the dialog's body shows
 * a snapshot and must be drawn again after each change. Pressing a side opens a separate day
 * chooser, whose answer replaces that side alone. A picked day stays in the range even if the
 * dialog is left without applying it.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { stampToDate } from '../../../texts/dateTime';
import { closeDialog, showDialog } from '../../dialogs';
import { Text, Touchable, touchableBackground } from '../../kit';
import { type ThemePalette, Typography, useTheme } from '../../theme';
import { DatePickerModal } from '../DatePickerModal';
import { daysFor, type Limits, type Range, type Side, wholeDays } from './rules';

export interface DateRangeOptions extends Limits {
  initialFromDate: Date;
  initialToDate: Date;
  /** Gets the beginning of the first day and the end of the last one, in epoch milliseconds. */
  onApplyPress: (from: number, to: number) => void;
  /** The key of the dialog. */
  mkey?: string;
}

/**
 * The order is that on the screen. `satisfies` checks each side against Range while the label keys
 * stay literal types.
 */
const SIDES = [
  ['from', 'START_DATE'],
  ['to', 'END_DATE'],
] as const satisfies readonly (readonly [Side, string])[];

function Dates({ range, onPress }: { range: Range; onPress: (side: Side) => void }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.dates}>
      {SIDES.map(([side, title]) => (
        <Touchable
          key={side}
          ripple={touchableBackground(theme.Quaternary)}
          onPress={() => onPress(side)}
          style={styles.date}
        >
          <Text style={styles.title}>{getLabel(title)}</Text>
          <Text style={styles.day}>{stampToDate(range[side])}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/** A dialog for the first and the last day of a range; it keeps what was chosen for the next time. */
export class CustomDateRangePicker {
  /**
   * Holds whole days at all times, since both places that set it go through wholeDays.
   */
  private range: Range;
  private readonly key: string;

  constructor(private readonly options: DateRangeOptions) {
    const { initialFromDate, initialToDate, mkey = 'customDateModal' } = options;
    this.range = wholeDays({ from: initialFromDate.getTime(), to: initialToDate.getTime() });
    this.key = mkey;
  }

  /**
   * An arrow property keeps `this` when it is handed on as a bare callback, as DateRangeDropDown
   * does with it.
   */
  showDatePicker = (): void => this.draw();

  closeDatePicker = (): void => closeDialog(this.key);

  /**
   * `isOpen` is true when a pick redraws the dialog that is already showing, and false when it is
   * first shown.
   */
  private draw(isOpen = false): void {
    // Reads the range at the press, so it passes on the latest pick.
    const apply = () => {
      this.options.onApplyPress(this.range.from, this.range.to);
      this.closeDatePicker();
    };
    const dialog = {
      title: getLabel('DATE_RANGE'),
      headerStyle: { textAlign: 'center' },
      dismissable: false,
      body: { renderable: <Dates range={this.range} onPress={this.choose} /> },
      butConfig: {
        mkey: this.key,
        buttons: [
          { title: getLabel('CANCEL_BUTTON') },
          {
            title: getLabel('APPLY_BUTTON'),
            positive: true,
            avoidDismiss: true,
            onPress: apply,
          },
        ],
      },
    } as const;
    showDialog(dialog, isOpen);
  }

  private choose = (side: Side): void => {
    // The other side is a bound: with 4 to 6 March chosen, the last day can't come before 4 March
    // or after today.
    const { from, to } = daysFor(side, this.range, this.options);
    const chooser = new DatePickerModal({
      initialDate: new Date(this.range[side]),
      minDate: new Date(from),
      maxDate: new Date(to),
      handleDatePicked: (day) => {
        // Whatever hour the chooser returns, 8 March as the last day becomes 8 March, 23:59:59.
        this.range = wholeDays({ ...this.range, [side]: day.getTime() });
        this.draw(true);
        chooser.closeDateTimePickerModal();
      },
    });
    chooser.openDateTimePickerModal();
  };
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    dates: { gap: 12 },
    date: {
      alignItems: 'center',
      gap: 4,
      padding: 12,
      borderRadius: 12,
      backgroundColor: theme.BackgroundSecondary,
    },
    title: { ...Typography.l, color: theme.TextSecondary },
    day: { ...Typography.xl, color: theme.TextPrimary },
  });
