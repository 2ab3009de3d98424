import { record, text } from '../../base/shapes';
import { definePages } from '../../ui/navigation';
import type { Span } from '../range/ranges';
import type { ShownTotals } from './change';
import { StatView } from './detail/StatView';
import { DrivingEvent } from './events/DrivingEvent';
import type { EventKey } from './events/rules';
import { StatsRangeFilter } from './filter/StatsRangeFilter';
import { StatsRoot } from './home/StatsRoot';
import { RideScore } from './score/RideScore';

/** The phone has recorded what these pages show. */
interface ByPhone {
  isAO?: boolean;
}

declare module '../../ui/navigation/routes' {
  interface Routes {
    StatsHome: ByPhone | undefined;
    /** Chooses the range of time that the statistics are about. */
    StatsRange: ByPhone | undefined;
    /** `key`: the card of the statistics that is shown in depth. */
    DetailedStats: ByPhone & { key: string; __firebaseSuffix?: string };
    RideScore: ByPhone | undefined;
    /** One kind of driving event in a range. `hideInfo`: the page below has explained it already. */
    DrivingEvent: {
      key: EventKey;
      type: number;
      stats: ShownTotals;
      count: number;
      range: Span;
      hideInfo?: boolean;
    };
  }
}

definePages(
  {
    StatsHome: StatsRoot,
    StatsRange: StatsRangeFilter,
    DetailedStats: StatView,
    RideScore,
    DrivingEvent,
  },
  { DetailedStats: record({ key: text }), DrivingEvent: null },
);
