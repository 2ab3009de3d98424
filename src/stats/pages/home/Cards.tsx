/*
 * Lists the cards of a vehicle: riding behaviour first, where the tracker can report it, then one
 * card for each entry of getStatCards with two figures side by side. All figures come in as props
 * from the statistics of the range. A press first announces the title and back arrow of the next
 * page over the bus and then navigates there; the home page puts its own title back when it gets
 * the focus again.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { MissingDays } from '../../../rides';
import { getLabel, type LabelKey } from '../../../store';
import { trackerOf } from '../../../store/trackers';
import { BackButton, useNavigation } from '../../../ui/navigation';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import type { Vehicle } from '../../figures/sources';
import { getStatCards } from '../cards';
import type { Statistics } from '../useStatistics';
import { CardSection } from './CardSection';
import { RidingScore } from './RidingScore';
import { StatCard } from './StatCard';

/** The header stands above the stack, so that its arrow has to be told which page to leave. */
function announce(card: string, title: LabelKey, goBack: () => void): void {
  // The key of the card completes the name of the logged event.
  CL.logCustom(CL.analyticsEvents.button_click.stats_card_tap_ + card);
  EE.emitEvent(EVENT_TYPES.UPDATE_STATS_OPTIONS, {
    title: getLabel(title),
    // Wrapped so that goBack is called without arguments; the callers pass pop, which would take
    // anything handed to it as the number of pages to leave.
    headerLeft: () => <BackButton onPress={() => goBack()} />,
  });
}

/**
 * Picked from Statistics so that the home page can spread its whole result into this component.
 */
interface CardsProps
  extends Pick<Statistics, 'totals' | 'change' | 'range' | 'isComplete' | 'tryAgain'> {
  /**
   * Required here, although the statistics may lack one: the home page draws no cards until there
   * is a vehicle.
   */
  vehicle: Vehicle;
}

/** The figures of a vehicle; each card leads to its graphs. */
export function Cards({ vehicle, totals, change, range, isComplete, tryAgain }: CardsProps) {
  const { styles } = useTheme(makeStyles);
  const { navigate, pop } = useNavigation();
  return (
    <View style={styles.list}>
      {!isComplete && <MissingDays onRetry={tryAgain} />}
      {!!vehicle.did && trackerOf(vehicle).tellsEvents && (
        <StatCard
          title={getLabel('RIDING_BEHAVIOUR')}
          disabled={!totals?.distance}
          onPress={() => {
            // The page is headed RIDING_SCORE, unlike its card, which is titled RIDING_BEHAVIOUR.
            // Without any distance, or before the totals are there, the card is disabled and this
            // is never reached.
            announce('SCORE', 'RIDING_SCORE', pop);
            navigate('RideScore');
          }}
        >
          <RidingScore
            distance={totals?.distance}
            rideScore={totals?.rideScore}
            change={change.rideScore}
            from={range.frTs}
            vehicleType={vehicle.typ}
            isUnknown={!isComplete || totals?.isScoreMissing}
          />
        </StatCard>
      )}
      {getStatCards(vehicle).map(({ key, title, sections: [left, right] }) => (
        <StatCard
          key={key}
          title={getLabel(title)}
          onPress={() => {
            // Here the page takes over the title of the card.
            announce(key, title, pop);
            navigate('DetailedStats', { key, __firebaseSuffix: key });
          }}
        >
          <View style={styles.sections}>
            <CardSection type={left} value={totals?.[left]} change={change[left]} />
            <View style={styles.rule} />
            <CardSection type={right} value={totals?.[right]} change={change[right]} />
          </View>
        </StatCard>
      ))}
    </View>
  );
}

/**
 * The sections share the width equally, with the rule as a thin line between them.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 8, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 16 },
    sections: { flexDirection: 'row' },
    rule: { width: 0.5, backgroundColor: theme.BorderPrimary },
  });
