import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { useOnline } from '../../net';
import { getLabel } from '../../store';
import { vehConventions } from '../../store/constants';
import { showDialog } from '../../ui/dialogs';
import { useSelectedVehicle } from '../../ui/hooks';
import { FAB, Text, TextButton } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { OverspeedSVG } from '../../ui/pictures';
import { Typography, useTheme } from '../../ui/theme';
import { type SpeedAlert, SpeedAlertBL } from '../triggers/customAlert';
import { AlertCard } from './AlertCard';

/** The alerts as the servers have them, asked for anew whenever the page is shown or comes online. */
function useSpeedAlerts() {
  const isOnline = useOnline();
  const [alerts, setAlerts] = useState<readonly SpeedAlert[]>();
  const [isLoading, setLoading] = useState(true);
  const load = useCallback(async () => {
    setLoading(true);
    const answer = await SpeedAlertBL.get();
    setLoading(false);
    if (answer.ok) setAlerts(answer.data);
    else showToast(answer.text, true);
  }, []);
  useFocusEffect(
    useCallback(() => {
      if (isOnline) load();
    }, [isOnline, load]),
  );
  return { isOnline, isLoading, alerts, load };
}

export function SpeedAlerts() {
  const { theme, isDarkTheme } = useTheme();
  const { height } = useWindowDimensions();
  const { navigate } = useNavigation();
  const { isOnline, isLoading, alerts, load } = useSpeedAlerts();
  const isCar = useSelectedVehicle()?.typ !== vehConventions.bike;
  const events = CL.analyticsEvents.button_click;
  const open = (event: string, alert?: SpeedAlert) => {
    CL.logCustom(event);
    navigate('SpeedAlertInput', { alert });
  };
  const confirmDeletion = (alert: SpeedAlert) => {
    CL.logCustom(events.delete_alert_speed_alerts);
    const remove = async () => {
      const answer = await SpeedAlertBL.delete(alert);
      if (answer.ok) load();
      else showToast(answer.text, true);
    };
    showDialog({
      body: { text: getLabel('CONF_SPD_DEL') },
      butConfig: {
        mkey: 'confSpdDel',
        buttons: [
          { title: getLabel('CANCEL_BUTTON') },
          { title: getLabel('DELETE_HEADER'), positive: true, onPress: remove },
        ],
      },
    });
  };

  let message: string | undefined;
  if (!isOnline) message = getLabel('SLOW_INTERNET');
  else if (isLoading) message = `${getLabel('PLEASE_WAIT_MSG')}...`;
  else if (!alerts) message = getLabel('SOMETHING_WRONG');
  else if (!alerts.length) message = getLabel('NO_SPEED_ALERTS');
  const hasFailed = isOnline && !isLoading && !alerts;
  return (
    <View style={styles.page}>
      {message === undefined ? (
        <ScrollView contentContainerStyle={styles.list}>
          {alerts?.map((alert) => (
            <AlertCard
              key={alert.idx}
              alert={alert}
              onEdit={() => open(events.edit_alert_speed_alerts, alert)}
              onDelete={() => confirmDeletion(alert)}
            />
          ))}
        </ScrollView>
      ) : (
        <View style={[styles.message, { paddingTop: height / 4 }]}>
          {isOnline && !isLoading && alerts && (
            <OverspeedSVG car={isCar} isDarkTheme={isDarkTheme} theme={theme} />
          )}
          <Text accessibilityLiveRegion="polite" style={styles.text}>
            {message}
          </Text>
          {hasFailed && (
            <TextButton title={getLabel('TRY_AGAIN')} titleColor={theme.Primary} onPress={load} />
          )}
        </View>
      )}
      <FAB onClick={() => open(events.add_alert_speed_alerts)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { gap: 12, padding: 16, paddingBottom: 128 },
  message: { flex: 1, alignItems: 'center', paddingHorizontal: 32, gap: 24 },
  text: { ...Typography.l, textAlign: 'center' },
});
