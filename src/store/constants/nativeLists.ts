/*
 * Pairs the id of each list with a function that builds its resources from a label lookup. The
 * texts are therefore looked up anew on each call and not once at import, while glyphs and the
 * currency come straight from constants.
 */
import { fontelloGlyphMap } from '../../base/glyphs';
import type { LabelArguments, LabelKey } from '../labels/define';
import { CURRENCY } from './application';
import { DAYS_AB, MONTH_AB } from './calendar';
import { publicTransportOptions } from './phoneRides';

export type GetLabel = <K extends LabelKey>(key: K, ...args: LabelArguments<K>) => string;

/** The lists that the phone draws itself, with the texts and glyphs that each needs. */
export const RVAdapters = {
  RideListType: {
    id: 1,
    // The transport glyphs are keyed by `idx`, not by position: the option with idx 3 and icon
    // 'bus' becomes the entry 3 with that icon's glyph.
    resources: (getLabel: GetLabel) => ({
      months: MONTH_AB.map((key) => getLabel(key)),
      days: DAYS_AB.map((key) => getLabel(key)),
      km: getLabel('KILOMETERS_TEXT'),
      today: getLabel('TODAY'),
      hrs: getLabel('HRS_TEXT'),
      min: getLabel('MIN_TEXT'),
      sec: getLabel('SEC_TEXT'),
      updateFuel: getLabel('UPDATE_FUELLOG'),
      currency: CURRENCY,
      topRightIcon: fontelloGlyphMap.trash,
      topLeftIcon: fontelloGlyphMap.loader,
      litres: getLabel('L'),
      rideIcon: fontelloGlyphMap.rides,
      pubTransTypes: Object.fromEntries(
        publicTransportOptions.map(({ idx, icon }) => [idx, fontelloGlyphMap[icon]]),
      ),
      cycleIcon: fontelloGlyphMap.cycleicon,
      deleteRides: getLabel('DELETE_RIDES'),
      showRides: getLabel('SHOW_RIDES'),
    }),
  },
  NotifListType: { id: 2, resources: () => undefined },
} as const;
