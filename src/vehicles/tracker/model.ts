import type { Row } from '../../store';
import {
  NIMBO_FS,
  TARVO_PRODUCT_FS,
  TARVO_PRODUCT_TYPES_LABELS,
  WIRELESS_FS,
} from '../../store/constants';
import { checkTarvoNimbo, checkTarvoWisp } from '../../store/trackers';

/** The product name of a vehicle's tracker; an empty text when it has none. */
export function trackerModel({ idx, did, fs }: Pick<Row<'Bikes'>, 'idx' | 'did' | 'fs'>): string {
  if (!did) return '';
  if (checkTarvoWisp(idx)) return WIRELESS_FS;
  if (checkTarvoNimbo(idx)) return NIMBO_FS;
  const { BRASK, BRASK_MAX } = TARVO_PRODUCT_FS;
  return TARVO_PRODUCT_TYPES_LABELS[fs === BRASK_MAX ? BRASK_MAX : BRASK] ?? '';
}
