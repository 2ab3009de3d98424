import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { getLabel, Realm, type Values } from '../../store';
import { APP_NAME, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { checkTarvoDevice } from '../../store/trackers';
import { Text, TouchableScale } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { NimboSIM } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { initiateSubscriptionPayment } from './payment';

const PRICE = '₹699';

type Vehicle = Values<'Bikes'>;

const isRecharged = ({ idx }: Vehicle) => REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(idx);

/** A tracker with a SIM card of its own tells nothing before that has been activated. */
export const lacksSim = (vehicle: Vehicle): boolean =>
  !!vehicle.did &&
  !checkTarvoDevice(vehicle.idx) &&
  !Realm.getValueFromKeyValue(isRecharged(vehicle));

/** Offers to activate the SIM card of a tracker that can't report without it. */
export function ActivateSIMCard({ vehicle }: { vehicle: Vehicle }) {
  const { theme, styles } = useTheme(makeStyles);
  const { has, navigate } = useNavigation();
  const pay = () => {
    CL.logCustom(CL.analyticsEvents.button_click.homeCard_simActivate);
    const purchase = { src: `${APP_NAME} SIM Recharge`, simRecharge: true };
    initiateSubscriptionPayment(vehicle, purchase, (error) => {
      if (error) return;
      Realm.setKeyValue(isRecharged(vehicle), true);
      if (has('LoadVehicle')) navigate('LoadVehicle');
      else EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, 'NimboRecharge');
    });
  };
  return (
    <TouchableScale
      activeScale={0.98}
      rippleBackground={theme.RipplePrimary}
      onPress={pay}
      style={styles.card}
    >
      <NimboSIM />
      <View style={styles.texts}>
        <Text style={styles.title}>{getLabel('ACTIVATE_SIM_CARD')}</Text>
        <Text style={Typography.m}>
          {getLabel('RECHARGE_SIM_ACTIVATE', getLabel('ONE_YEAR'), PRICE)}
        </Text>
      </View>
    </TouchableScale>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      padding: 16,
      borderRadius: 12,
      backgroundColor: theme.WarningCard,
    },
    texts: { flex: 1, gap: 4 },
    title: { ...Typography.l, ...Typography.bold, color: theme.WarningPrimary },
  });
