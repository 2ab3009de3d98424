/*
 * Builds the entries of the range picker for one vehicle's notifications. Times are in ms here, as
 * in Criteria, while notifsOf compares seconds.
 */
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { D_PICKER_OPT_KEYS } from '../../store/constants';
import { getFormattedDate, stampToDate } from '../../texts/dateTime';
import type { RangeOption, RangeOptions } from '../../ui/pickers';
import { notifsOf } from './rows';
import { beginnings, type Criteria } from './rules';

const { TODAY, MONTH, YEAR, ALL, CUSTOM } = D_PICKER_OPT_KEYS;

/** The ranges to choose from, with how many notifications of the ticked kinds each has. */
export function rangeOptions(
  vid: number,
  { notifTypes, selectedPickerKey, range }: Criteria,
  now: number,
): RangeOptions {
  const events = CL.analyticsEvents.button_click;
  const from = beginnings(now);
  const { month, year } = getFormattedDate(now, true, true);
  const option = (
    key: keyof typeof from,
    name: string,
    label: string,
    analyticsId: string,
  ): RangeOption => {
    // The count follows the ticked kinds but not the range chosen now, so each entry tells what
    // choosing it would show. A beginning of 1,700,000,000,000 ms is asked for as 1,700,000,000 s.
    const { length } = notifsOf(vid, { notifTypes, range: { from: from[key] / 1000 } });
    return { label, listLabel: `${name} (${length})`, fromTs: from[key], toTs: now, analyticsId };
  };
  // Dates count as the user's own only while the custom entry is chosen and has an end; otherwise
  // that entry has an empty label and spans from 0 to now.
  const own = selectedPickerKey === CUSTOM && range?.to ? { from: range.from, to: range.to } : null;
  const [today, all] = [getLabel('TODAY'), getLabel('ALL')];
  return {
    [TODAY]: option(TODAY, today, today, events.today_sel_notifFilters),
    [MONTH]: option(MONTH, getLabel('THIS_MONTH'), month, events.thisMonth_sel_notifFilters),
    [YEAR]: option(YEAR, getLabel('THIS_YEAR'), String(year), events.thisYear_sel_notifFilters),
    [ALL]: option(ALL, all, all, events.all_sel_notifFilters),
    [CUSTOM]: {
      label: own ? `${stampToDate(own.from)}  ➔  ${stampToDate(own.to)}` : '',
      listLabel: getLabel('CUSTOM_DATES'),
      fromTs: own?.from ?? 0,
      toTs: own?.to ?? now,
    },
  };
}
