/*
 * Shows the rides of the phone's vehicle, either as a list of days or as the rides recorded
 * offline, with a switch between the two when there are offline rides. The page itself holds the
 * chosen labels and the position of the switch, so both outlive the lists below, which come and
 * go. Labels travel from the filter dialog into state and from there through an effect into
 * `DailyRides`. A bar above the list leads to the rides that are still waiting for upload.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { isTwoWheeler, PRODUCTS } from '../../../store/constants';
import { useTables } from '../../../ui/hooks';
import { FilterPill, Icon, Switch, Text, Touchable } from '../../../ui/kit';
import { showModalDropdown } from '../../../ui/menu';
import { openPage, useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { phoneVehicle } from '../../own/phoneVehicle';
import { openRideLabelFilterModal } from '../label/openRideLabelFilterModal';
import { DailyRides, type DailyRidesHandle } from './DailyRides';
import { LocalRides, localRides } from './LocalRides';
import { unSyncedRides } from './UnSyncedRides';

/**
 * A menu with a single entry, which opens the page for sharing. Opening the menu and choosing the
 * entry are logged as separate events.
 */
function HeaderKebab() {
  const { theme } = useTheme();
  const ref = useRef<View>(null);
  const { dailyRidesMenu_Open, dailyRidesMenu_shareRides } = CL.analyticsEvents.button_click;
  const { width } = useWindowDimensions();
  const share = () => {
    CL.logCustom(dailyRidesMenu_shareRides);
    openPage('ShareTab');
  };
  const open = () => {
    CL.logCustom(dailyRidesMenu_Open);
    const options = [{ text: getLabel('SHARED_RIDE_TITLE'), onPress: share }];
    // Placed from the left edge: on a window 360 wide it starts at 164, which leaves 196 to the
    // right edge.
    showModalDropdown(options, null, { top: 48, left: width - 196 });
  };
  return (
    <View ref={ref} style={{ paddingHorizontal: 12, paddingVertical: 4 }}>
      <Icon
        name="more"
        size={16}
        color={theme.TextSecondary}
        accessibilityLabel={getLabel('MORE_OPTIONS')}
        onPress={open}
      />
    </View>
  );
}

/** The rides tab: the days of a vehicle, or what the phone has recorded offline. */
export function RidesCommon() {
  const { theme, styles } = useTheme(makeStyles);
  const { isAO = false } = useParams<'Rides'>();
  const { setOptions, navigate } = useNavigation();
  const [isOffline, setOffline] = useState(false);
  const [labels, setLabels] = useState<readonly string[]>([]);
  // Null while `LocalRides` is shown, because `DailyRides` is not mounted then.
  const days = useRef<DailyRidesHandle>(null);
  // The tab stays while another vehicle is chosen in the one beside it.
  useTables('Rides', 'LocalRides', 'Bikes', 'User');
  // Read again in each render and not kept in state, so the page follows a change of vehicle.
  const vehicle = phoneVehicle(isAO);
  const isOnTwoWheels = isTwoWheeler(vehicle?.typ);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the header belongs to the same page
  useEffect(() => {
    // With `isAO` the header is left as it is: neither the title nor the menu is set from here.
    if (isAO) return;
    const title = getLabel(isOnTwoWheels ? 'DAILY_RIDES' : 'DAILY_DRIVES');
    setOptions({ title, headerRight: () => <HeaderKebab /> });
  }, [isAO, isOnTwoWheels]);
  // The chosen labels hold as long as they are shown.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another vehicle has a list of its own
  useEffect(() => {
    // A list that has just been mounted knows no labels. That happens on the way back from the
    // offline rides, and for another vehicle, because `key` then replaces `DailyRides`. The ref is
    // already attached when this effect runs.
    if (!isOffline) days.current?.applyFilters(labels);
  }, [isOffline, labels, vehicle?.idx]);

  // Has to stay below the hooks, which React needs in the same order whether there is a vehicle or
  // not.
  if (!vehicle) return null;
  // The check after this one sets state while rendering, so React renders again at once. It ends
  // there, because `isOffline` is false the second time.
  const hasOfflineRides = vehicle.prod === PRODUCTS.TarvoAO && localRides(vehicle.idx).length > 0;
  // The switch goes with the last of these rides, and nobody could leave their list without it.
  if (isOffline && !hasOfflineRides) setOffline(false);
  // Asks for the vehicle without `isAO`, just as the page `UnSyncedRides` does, so the number on
  // the bar fits the list behind it.
  const waiting = unSyncedRides(phoneVehicle()?.idx).length;
  const { offline_ride_switch, online_ride_switch, filter_tags_free_rides } =
    CL.analyticsEvents.button_click;
  const filter = () => {
    CL.logCustom(filter_tags_free_rides);
    // The dialog starts with the present choice and gives the new one to `setLabels`; the effect
    // above passes it to the list.
    openRideLabelFilterModal({ preLabels: labels }, setLabels);
  };
  const change = (toOffline: boolean) => {
    CL.logCustom(toOffline ? offline_ride_switch : online_ride_switch);
    setOffline(toOffline);
  };
  // The row of choices is left out when it would hold neither pill nor switch, as its padding
  // alone would leave a gap.
  return (
    <View style={styles.page}>
      {(isAO || hasOfflineRides) && (
        <View style={styles.choices}>
          {isAO && (
            <FilterPill title={getLabel('FILTER_BY_TAGS')} count={labels.length} onPress={filter} />
          )}
          {hasOfflineRides && (
            <View style={styles.offline}>
              <Text style={styles.small}>{getLabel('OFFLINE_RIDES')}</Text>
              <Switch
                accessibilityLabel={getLabel('OFFLINE_RIDES')}
                value={isOffline}
                onValueChange={change}
                trackColor={{ true: theme.Tertiary, false: theme.TextSecondary }}
                thumbColor={isOffline ? theme.Primary : theme.DisabledButton}
              />
            </View>
          )}
        </View>
      )}
      {waiting > 0 && (
        <Touchable onPress={() => navigate('UnSyncedRides')} style={styles.waiting}>
          <Text style={styles.small}>{getLabel('RIDES_WAITING', waiting)}</Text>
          <Icon name="arrbigright" size={10} color={theme.TextSecondary} />
        </Touchable>
      )}
      {isOffline ? (
        <LocalRides />
      ) : (
        <DailyRides key={vehicle.idx} ref={days} vehicle={vehicle} isAO={isAO} />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 },
    offline: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 12,
      borderRadius: 8,
      backgroundColor: theme.CardTertiary,
    },
    small: { ...Typography.s, ...Typography.bold, color: theme.TextSecondary },
    waiting: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 44,
      paddingHorizontal: 16,
      backgroundColor: theme.CardTertiary,
    },
  });
