/*
 * Lists the speed alerts and leads to adding, editing and deleting them. The list is never changed
 * on the phone: it is fetched again after a return to this page, after the connection comes back
 * and after a deletion. Adding and editing share one form, which gets the alert as a navigation
 * parameter.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { CL } from '../../base/services';
import { didWork, useOnline } from '../../net';
import { getLabel } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { showWorkDialog } from '../../ui/dialogs';
import { useFetched, useSelectedVehicle } from '../../ui/hooks';
import { FAB, Fetched } from '../../ui/kit';
import { useNavigation, useReturn } from '../../ui/navigation';
import { OverspeedSVG } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import { type SpeedAlert, SpeedAlertBL } from '../triggers/customAlert';
import { AlertCard } from './AlertCard';

export function SpeedAlerts() {
  const { theme, isDarkTheme } = useTheme();
  const { height } = useWindowDimensions();
  const { navigate } = useNavigation();
  const isOnline = useOnline();
  const alerts = useFetched(SpeedAlertBL.get);
  // The form hands nothing back when it closes, so a saved alert shows up only through this new
  // request.
  useReturn(alerts.again);
  // They may have changed while the phone was offline.
  useEvents({ WS_ONLINE_STATE: (isBack) => isBack && alerts.again() });
  const isCar = !isTwoWheeler(useSelectedVehicle()?.typ);
  const events = CL.analyticsEvents.button_click;
  // Without an alert the form starts from its defaults, and saving inserts; with one, its `idx`
  // makes saving an update.
  const open = (event: string, alert?: SpeedAlert) => {
    CL.logCustom(event);
    navigate('SpeedAlertInput', { alert });
  };
  const confirmDeletion = (alert: SpeedAlert) => {
    CL.logCustom(events.delete_alert_speed_alerts);
    showWorkDialog({
      mkey: 'confSpdDel',
      text: getLabel('CONF_SPD_DEL'),
      yes: getLabel('DELETE_HEADER'),
      async work() {
        // A failed deletion ends here with false, so the list is not fetched again and the card
        // stays.
        if (!didWork(await SpeedAlertBL.delete(alert))) return false;
        alerts.again();
        return true;
      },
    });
  };

  // While offline the failure takes the place of the alerts, even of those already fetched, since
  // they may be outdated.
  return (
    <View style={styles.page}>
      <Fetched
        of={isOnline ? alerts : { failure: getLabel('SLOW_INTERNET') }}
        none={getLabel('NO_SPEED_ALERTS')}
        picture={<OverspeedSVG car={isCar} isDarkTheme={isDarkTheme} theme={theme} />}
        style={{ justifyContent: 'flex-start', paddingTop: height / 4 }}
      >
        {(known) => (
          <ScrollView contentContainerStyle={styles.list}>
            {known.map((alert) => (
              <AlertCard
                key={alert.idx}
                alert={alert}
                onEdit={() => open(events.edit_alert_speed_alerts, alert)}
                onDelete={() => confirmDeletion(alert)}
              />
            ))}
          </ScrollView>
        )}
      </Fetched>
      <FAB onClick={() => open(events.add_alert_speed_alerts)} />
    </View>
  );
}

/**
 * The deep bottom padding lets the last card be scrolled well clear of the lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 12, padding: 16, paddingBottom: 128 },
});
