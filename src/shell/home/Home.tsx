/*
 * Chooses between the two home pages by the selected vehicle and lays the vehicle switcher over
 * them. With no vehicle, or one that is app-only, FreeHome is shown; otherwise TrackerHome. It
 * also turns navigation events from elsewhere into opened pages.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEvents } from '../../base/bus';
import { isAppOnly } from '../../store/selected';
import { useSelectedVehicle } from '../../ui/hooks';
import { openPage } from '../../ui/navigation';
import { closedHeight, VehicleSwitcher } from '../../vehicles';
import { shellNeeds } from '../needs';
import { FreeHome } from './FreeHome';
import { NewFeature } from './NewFeature';
import { TrackerHome } from './TrackerHome';
import { useFirstSteps } from './useFirstSteps';
import { useReplacement } from './useReplacement';

/** Other rooms ask by these events for a page above the tabs. */
function usePageRequests(): void {
  useEvents({
    NAVIGATE_TABBAR: (target) =>
      typeof target === 'string'
        ? openPage(target)
        : openPage(target.name, target.data as Readonly<Record<string, unknown>>),
    // With a screen the params are nested for the inner navigator; without one they go to the
    // route itself.
    NAVIGATE_IN_APP_STACK: (route, screen, params) =>
      openPage(route, screen ? { screen, params } : params),
    NAV_TO_SETTINGS: () => openPage('Settings', { openSubsModal: true }),
  });
}

/** What the user sees first: the selected vehicle, where it is, and what can be done. */
export function Home() {
  const { top } = useSafeAreaInsets();
  const selected = useSelectedVehicle();
  // No selection counts as free, so TrackerHome is reached only with a vehicle, which its non-null
  // assertion relies on.
  const isFree = !selected || isAppOnly(selected);
  usePageRequests();
  useFirstSteps();
  useReplacement(!selected);

  const vehicle = selected?.toJSON();
  const closed = closedHeight(top);
  // The content starts 16 below the closed switcher, while the emergency button sits right at its
  // edge.
  const below = closed + 16;
  const EmergencyAlertButton = shellNeeds.get('EmergencyAlertButton');
  // The key joins idx and did, so a change of either mounts TrackerHome afresh and no state of the
  // former vehicle or tracker stays.
  return (
    <View style={styles.page}>
      {isFree ? (
        <FreeHome vehicle={vehicle} top={below} />
      ) : (
        <TrackerHome key={`${selected.idx} ${selected.did}`} vehicle={vehicle!} top={below} />
      )}
      {EmergencyAlertButton && <EmergencyAlertButton top={closed} />}
      <VehicleSwitcher freeUser={isFree} />
      {!isFree && <NewFeature />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
