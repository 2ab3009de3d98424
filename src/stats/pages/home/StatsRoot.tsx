import { type RefObject, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { EE, RDH } from '../../../base/services';
import { DailyRide } from '../../../rides';
import { getLabel } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { useKeyValue } from '../../../ui/hooks';
import { Loader } from '../../../ui/kit';
import { container, useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { statsNeeds } from '../../needs';
import { Stats } from '../../Stats';
import { cutDrillDown } from '../cutDrillDown';
import { useStatistics } from '../useStatistics';
import { Cards } from './Cards';
import { LabelFilter } from './LabelFilter';
import { withSTT } from './withSTT';

/** Pages that lie over the home, in its own stack. */
const DEEPER = ['DetailedStats', 'RideScore'];

/** Comes back to the home with the range at which the user has arrived. */
function returnHome(tab: string): void {
  const page = container.getCurrentRoute()?.name;
  if (tab !== 'Statistics' || !page || !DEEPER.includes(page)) return;
  const { group, range } = Stats.instance.getSelectedRange().selection;
  Stats.instance.updateSelectedRange(group, range);
  cutDrillDown(1);
}

/** A tracker that nobody has heard of may wait for its SIM card to be paid for. */
function useMissingSim(vid: number | undefined, isAO: boolean): boolean {
  const [isRecharged] = useKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(vid ?? 0));
  return !!trackerIn(vid).sellsSim && !isAO && !isRecharged && !RDH.lastSeenMap[vid ?? 0]?.ts;
}

/** What the selected vehicle has done in the chosen range, on cards that lead deeper. */
function Home({ scrollRef }: { scrollRef: RefObject<ScrollView | null> }) {
  const { styles } = useTheme(makeStyles);
  const { isAO = false } = useParams<'StatsHome'>();
  const { addListener } = useNavigation();
  const [labels, setLabels] = useState<string[]>([]);
  const statistics = useStatistics({ tags: labels });
  const { vehicle, totals, isLoading } = statistics;
  const [isWorking, setWorking] = useState(() => !!DailyRide.instance?.generatingDailyRides());
  useEvents({ SET_RIDE_NOTIF_LOADER_STATE: setWorking, TAB_BAR_PRESSED: returnHome });
  useEffect(
    () =>
      addListener('focus', () =>
        EE.emitEvent(EVENT_TYPES.UPDATE_STATS_OPTIONS, {
          title: getLabel('STATS_HEADER'),
          headerLeft: undefined,
        }),
      ),
    [addListener],
  );

  const NimboRecharge = statsNeeds.get('NimboRecharge');
  const isSimMissing = useMissingSim(vehicle?.idx, isAO);
  if (isSimMissing && NimboRecharge) return <NimboRecharge vehicle={vehicle} />;
  // Figures that are known are not hidden while more are on their way.
  const isWaiting = isLoading || (isWorking && !totals?.distance);
  return (
    <View style={styles.page}>
      <ScrollView ref={scrollRef}>
        {isAO && <LabelFilter labels={labels} onChange={setLabels} />}
        {vehicle && <Cards {...statistics} vehicle={vehicle} />}
      </ScrollView>
      {isWaiting && <Loader />}
    </View>
  );
}

export const StatsRoot = withSTT(Home);

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({ page: { flex: 1, backgroundColor: theme.Background } });
