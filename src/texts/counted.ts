import { getLabel } from '../store/labels';

/** What is counted: the label of one, and that of any other number. */
const LABELS = {
  day: ['ONE_DAY', 'DAYS'],
  dayLeft: ['ONE_DAY_LEFT', 'N_DAYS_LEFT'],
  hour: ['ONE_HOUR', 'HOURS'],
  month: ['1MONTH_DATA_PLAN_TEXT', 'MONTH_DATA_PLAN_TEXT'],
  monthOfData: ['1MONTH_APP_SUB_TEXT', 'MONTH_APP_SUB_TEXT'],
  offer: ['1_OFFER', 'N_OFFERS'],
  ride: ['ONE_RIDE', 'N_RIDES'],
  time: ['ONE_TIME', 'N_TIMES'],
  selectedVehicle: ['ONE_FENCE_VEHICLE', 'FENCE_VEHICLES'],
} as const;

/** How many there are, in words: `1 day`, `5 days`, `once`. */
export function counted(count: number, what: keyof typeof LABELS): string {
  const [one, other] = LABELS[what];
  return count === 1 ? getLabel(one) : getLabel(other, count);
}
