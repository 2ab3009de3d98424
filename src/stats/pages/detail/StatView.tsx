/*
 * Finds the card named in the route and shows its statistics for the chosen range, or a message
 * where there is nothing to draw. The inner component loads the two series, then picks between a
 * message, a spinner and the full view of chart and list. Presses in the chart and in the list go
 * through one function that drills down into the pressed part. The hooks run ahead of the early
 * returns, since React needs the same hooks on each render.
 */
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { MissingDays } from '../../../rides';
import { getLabel } from '../../../store';
import { Spinner } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { getStatCards, getStatUI, type StatCardData } from '../cards';
import { useDrillDown } from '../useDrillDown';
import { useStatistics } from '../useStatistics';
import { useStatsVehicle } from '../useStatsVehicle';
import { FuelSpending } from './FuelSpending';
import { ListView } from './ListView';
import { NotAvailable } from './NotAvailable';
import { StatPanel } from './StatPanel';
import { ViewSelector } from './ViewSelector';

/** A card of the statistics in depth: its two figures over the chosen range, and in each part of it. */
export function StatView() {
  const { key, isAO } = useParams<'DetailedStats'>();
  const vehicle = useStatsVehicle(isAO);
  // Looked up once, on the first render; a later change of key or vehicle does not replace the
  // card.
  const [card] = useState(() => getStatCards(vehicle).find((one) => one.key === key));
  return card ? <Details card={card} /> : <NotAvailable label={getLabel('NO_DATA')} />;
}

function Details({ card }: { card: StatCardData }) {
  const { theme } = useTheme();
  // The same choice as in StatPanel, so the series asked for here are the ones it reads.
  const [first, second] = card.graphs ?? card.sections;
  const statistics = useStatistics({ graphs: [first, second] });
  const drillDown = useDrillDown('DetailedStats', useParams<'DetailedStats'>(), card.key);
  const {
    vehicle,
    range,
    totals,
    series,
    flavour,
    flavours,
    chooseFlavour,
    isLoading,
    isComplete,
    tryAgain,
  } = statistics;

  // A bar counts only if its value is not zero: [0, 0] and [0, 3] have bars, [0, 0] and [0, 0]
  // have none.
  const hasBars = [...series[first], ...series[second]].some(({ y }) => y);
  // Absent totals and a distance of 0 are treated alike, and isComplete tells them apart: with
  // complete data the vehicle really stood still, otherwise a retry is offered. This comes before
  // the check for bars, which would otherwise blame unknown fuel use for a range without any
  // distance.
  if (!isLoading && (!vehicle || !totals?.distance)) {
    return isComplete ? (
      <NotAvailable label={getLabel('VACATION_DESC')} />
    ) : (
      <NotAvailable label={getLabel('UNABLE_TO_CONNECT')} onRetry={tryAgain} />
    );
  }
  // It has been on the road, but nobody knows what it burns or what that costs.
  if (!isLoading && !hasBars) return <NotAvailable label={getLabel('FUEL_USE_UNKNOWN')} />;
  // Does nothing while the vehicle is unknown; place passes on where the press came from.
  const open = (bar: { fromTs: number; toTs: number }, place: 'tooltip' | 'list') =>
    vehicle && drillDown(vehicle.idx, flavour, bar, place);
  // The list takes its times from the first series and pairs the second by place. If the second
  // has no point there, the row shows 0 for it.
  const rows = series[first].map(({ fromTs, toTs, y }, place) => ({
    fromTs,
    toTs,
    data: [
      { value: y, type: first, color: getStatUI(first).color },
      { value: series[second][place]?.y ?? 0, type: second, color: getStatUI(second).color },
    ],
  }));
  return (
    <ScrollView contentContainerStyle={styles.content}>
      {!isComplete && <MissingDays onRetry={tryAgain} />}
      <ViewSelector options={flavours} selected={flavour} onChange={chooseFlavour} />
      {isLoading || !vehicle ? (
        <Spinner color={theme.Primary} size="large" style={styles.spinner} />
      ) : (
        // Another range has another graph, with nothing chosen in it.
        <Fragment key={`${range.label} ${range.frTs} ${flavour}`}>
          <StatPanel {...statistics} card={card} onPress={(bar) => open(bar, 'tooltip')} />
          {card.key === 'FUEL' && <FuelSpending vehicle={vehicle} span={range} />}
          <ListView
            type={card.key}
            flavour={flavour}
            data={rows}
            onPress={(fromTs, toTs) => open({ fromTs, toTs }, 'list')}
          />
        </Fragment>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 12, paddingHorizontal: 16, paddingBottom: 16 },
  spinner: { marginVertical: 40 },
});
