import { CL } from '../../../base/services';
import type { Answer } from '../../../net';
import { getLabel } from '../../../store';
import type { EventCounts } from '../../days/events';
import type { GraphPoint } from '../../figures/series';
import type { Vehicle } from '../../figures/sources';
import type { Flavour } from '../../range/flavours';
import type { Span } from '../../range/ranges';
import { Stats } from '../../Stats';
import type { EventKey } from './rules';

interface Question {
  key: EventKey;
  vehicle: Vehicle | undefined;
  span: Span;
  flavour: Flavour;
  /** It has happened at all. */
  isKnown: boolean;
}

/** How often something has happened in each part of a span. */
export async function countEvents({
  key,
  vehicle,
  span,
  flavour,
  isKnown,
}: Question): Promise<Answer<readonly GraphPoint<EventCounts>[]>> {
  try {
    const data = vehicle ? await Stats.instance.eventCounts(vehicle, span, flavour) : [];
    // Without a connection nobody may know when it was: rows of zeros would be untrue.
    if (!isKnown || data.some(({ y }) => y[key])) return { ok: true, data };
  } catch (error) {
    CL.logException('driving events', error);
  }
  return { ok: false, text: getLabel('NO_DATA') };
}
