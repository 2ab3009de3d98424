import { useEffect, useMemo, useReducer, useState, useSyncExternalStore } from 'react';
import { useEvents } from '../../base/bus';
import { Realm } from '../../store';
import type { StatType } from '../../store/constants';
import { useNavigation, useParams } from '../../ui/navigation';
import type { GraphPoint } from '../figures/series';
import type { Vehicle } from '../figures/sources';
import type { Flavour } from '../range/flavours';
import type { Chosen, Span } from '../range/ranges';
import { Stats } from '../Stats';
import { useBrought } from '../useBrought';
import { type Change, changeOf, type ShownTotals, shownTotals } from './change';
import { useStatsVehicle } from './useStatsVehicle';

/** What a page of the statistics shows. */
export interface Statistics<Graph extends StatType = never> {
  /** Whose figures these are; nobody's as long as no vehicle is selected. */
  vehicle: Vehicle | undefined;
  /** The range that the page is about. It changes at once, its figures follow. */
  range: Chosen;
  /** The figures of the range, as far as they are known; absent without a vehicle. */
  totals: ShownTotals | undefined;
  /** By how many percent each has changed since the time as long before. */
  change: Change;
  /** The bars of each graph, the oldest first. */
  series: Readonly<Record<Graph, readonly GraphPoint[]>>;
  /** What a bar stands for, and what it can stand for in this range. */
  flavour: Flavour;
  flavours: readonly Flavour[];
  chooseFlavour(flavour: Flavour): void;
  /** Nothing is known of this range yet, but somebody may still tell. */
  isLoading: boolean;
  /** Nothing is missing: without a network, days may be. */
  isComplete: boolean;
  /** Asks once more for what is missing. */
  tryAgain(): void;
}

interface Wanted<Graph extends StatType> {
  /** What is drawn as graphs besides the totals. */
  graphs?: readonly Graph[];
  /** Only rides with one of these labels count. */
  tags?: readonly string[];
}

/** What the figures are worked out of; whatever else changes does not matter to them. */
const TABLES = [
  'Bikes',
  'DailyRides',
  'RideStats',
  'Rides',
  'LocalRides',
  'FuelLogs',
  'Mileages',
  'CityFuelPrices',
] as const;

type Series<Graph extends StatType> = Record<Graph, readonly GraphPoint[]>;

/**
 * The figures of the range that the user has chosen, as they are stored; and once more when the servers
 * or the phone's history have told something new.
 */
export function useStatistics<Graph extends StatType = never>({
  graphs = [],
  tags = [],
}: Wanted<Graph> = {}): Statistics<Graph> {
  const { isAO } = useParams<'StatsHome'>();
  const vehicle = useStatsVehicle(isAO);
  const commits = useSyncExternalStore(Realm.onCommit, () => Realm.countCommits(TABLES));

  // A page below others keeps the range from which the user went deeper.
  const [depth] = useState(() => Stats.instance.selectedRanges.length);
  const [, drawRange] = useReducer((count: number) => count + 1, 0);
  useEvents({
    UPDATED_STATS_RANGE: drawRange,
    UPDATED_DEFAULT_STATS_RANGE: drawRange,
  });
  const { curr: range, prev, selection } = Stats.instance.getSelectedRange(depth);

  const flavours = Stats.getFlavourOptions(range.frTs, range.toTs);
  const [chosen, chooseFlavour] = useState<Flavour>();
  const isOffered = chosen !== undefined && flavours.includes(chosen);
  const flavour = isOffered ? chosen : Stats.instance.getDefaultFlavour(range);
  if (chosen !== flavour) chooseFlavour(flavour);

  const question = JSON.stringify([vehicle?.idx, selection, range.frTs]);
  const frTs = prev.toTs > 0 ? prev.frTs : range.frTs;
  const { answered, askAgain } = useBrought(question, vehicle, { frTs, toTs: range.toTs });
  const { addListener } = useNavigation();
  // The vehicle may have gone on while the user was elsewhere.
  useEffect(() => addListener('focus', () => askAgain()), [addListener, askAgain]);

  const wanted = JSON.stringify([graphs, flavour, tags]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when there is something new
  const figures = useMemo(() => {
    const read = (span: Span) =>
      vehicle && span.toTs > 0
        ? shownTotals(Stats.instance.totals(vehicle, span, tags))
        : undefined;
    const totals = read(range);
    const bars = graphs.map((stat) => [
      stat,
      vehicle ? Stats.instance.series(vehicle, range, flavour, stat) : [],
    ]);
    return {
      totals,
      change: totals ? changeOf(totals, read(prev)) : {},
      series: Object.fromEntries(bars) as Series<Graph>,
    };
  }, [question, answered, commits, wanted]);

  const isAsking = !!vehicle && answered.question !== question;
  const isLoading = isAsking && !figures.totals?.distance;
  const { isComplete } = answered;
  return {
    vehicle,
    range,
    ...figures,
    flavour,
    flavours,
    chooseFlavour,
    isLoading,
    isComplete,
    tryAgain: askAgain,
  };
}
