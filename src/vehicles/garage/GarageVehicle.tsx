/*
 * Draws the card of one vehicle, both in the garage and in the account tab. The title is always
 * there; below it come the engine lock and the terms if the vehicle has a tracker, and otherwise
 * the offer to buy one. The card makes one log function and hands it to these parts, so that they
 * needn't know where the card stands. Parts that live elsewhere are looked up in vehicleNeeds when
 * drawn, and left out if they are not there.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, type Row } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { fittingOf, hasFourWires, trackerOf } from '../../store/trackers';
import { useKeyValue } from '../../ui/hooks';
import { Button, Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VehicleTitle } from '../look/VehicleTitle';
import { vehicleNeeds } from '../needs';
import { BuyDeviceBanner } from './BuyDeviceBanner';
import { Terms } from './Terms';

/**
 * Takes the plain name of an event; the card adds the prefix for the account tab.
 */
type Log = (event: string) => void;

interface GarageVehicleProps {
  vehicle: Row<'Bikes'>;
  /** The card stands in the account tab, for the selected vehicle. */
  fromProfile?: boolean;
  /** Above and below the card. */
  spacing?: number;
}

/** Who the vehicle is; it leads to its profile. */
function Title({ vehicle, log }: { vehicle: Row<'Bikes'>; log: Log }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const open = () => {
    log(CL.analyticsEvents.button_click.garage_vehicle);
    navigate('EditVehicle', { selVeh: vehicle.idx });
  };
  return (
    <Touchable onPress={open} ripple={touchableBackground(theme.Quaternary)} style={styles.title}>
      <VehicleTitle vehicle={vehicle} />
      <Icon name="arrbigright" size={14} color={theme.TextSecondary} />
    </Touchable>
  );
}

/** Locks the engine, or offers to have it locked one day. */
function EngineLock({ vehicle, fromProfile, log }: GarageVehicleProps & { log: Log }) {
  // The hook has to stay above the early returns, since React needs the same hooks in each render.
  const { theme, styles } = useTheme(makeStyles);
  const Relay = vehicleNeeds.get('Relay');
  // A vehicle with rly set gets the control itself and never the button that offers it.
  if (vehicle.rly) {
    if (!Relay) return null;
    return <Relay hideHeader hideFooter tappedVeh={vehicle.toJSON()} deviceId={vehicle.did} />;
  }
  const { garage_relay_toggle, four_wire_relay_enable_garage } = CL.analyticsEvents.button_click;
  // Four wires matter only in the account tab. In the garage such a tracker is treated like the
  // others, and gets the button only if locksEngine is set.
  const needsWiring = fromProfile && hasFourWires(fittingOf(vehicle).wiredConf);
  const openModal = vehicleNeeds.get('openRelayEnableModal');
  // With needsWiring the button depends on the modal alone, and locksEngine is not asked. In the
  // other case it depends on locksEngine alone, and a missing modal does no harm.
  if (needsWiring ? !openModal : !trackerOf(vehicle).locksEngine) return null;
  const enable = () => {
    log(needsWiring ? four_wire_relay_enable_garage : garage_relay_toggle);
    // The button is not drawn when the modal is needed but missing, so the optional call always
    // finds it here.
    if (needsWiring) openModal?.();
    else openPage('EnableRelay', { vehicle: vehicle.toJSON() });
  };
  return (
    <Button
      accessibilityLabel={getLabel('ENABLE_LOCK_FEATURE')}
      onPress={enable}
      style={styles.enable}
      containerStyle={styles.enableArea}
    >
      <Icon name="relay-unlock" size={18} color={theme.Primary} />
      <Text style={styles.enableText}>{getLabel('ENABLE_LOCK_FEATURE')}</Text>
    </Button>
  );
}

/** Leads to the notifications, and says how many are new. */
function Notifications({ vid, log }: { vid: number; log: Log }) {
  const { theme, styles } = useTheme(makeStyles);
  const [unread] = useKeyValue(REALM_KEY_VALUE_KEYS.UNREAD_NOTIFS);
  // The unread ones are kept by vehicle id; no entry at all, or none for this vehicle, counts as
  // 0.
  const count = unread?.[vid]?.length ?? 0;
  // For example, 0 gives the plain heading, 1 has a text of its own, and 3 is put into the text
  // for several.
  const text =
    count > 1 ? getLabel('NEW_NOTIFS', count) : getLabel(count ? '1_NEW_NOTIF' : 'NOTIF_HEADER');
  const open = () => {
    log(CL.analyticsEvents.button_click.garage_notifs);
    openPage('Notifications');
  };
  return (
    <Touchable onPress={open} ripple={touchableBackground(theme.Quaternary)} style={styles.strip}>
      <Icon name="bell-1" size={18} color={theme.TextPrimary} />
      <Text style={Typography.m}>{text}</Text>
    </Touchable>
  );
}

/** A vehicle with all that can be done about it. */
export function GarageVehicle({ vehicle, fromProfile = false, spacing = 0 }: GarageVehicleProps) {
  const { styles } = useTheme(makeStyles);
  // In the account tab an event x is logged as Profile_x, which keeps the two places apart in the
  // statistics.
  const log: Log = (event) => CL.logCustom(fromProfile ? `Profile_${event}` : event);
  const { idx, did } = vehicle;
  // Whether there is a tracker is decided by did alone, so the parts in the first branch can rely
  // on having one.
  return (
    <View style={[styles.card, { marginVertical: spacing }]}>
      <Title vehicle={vehicle} log={log} />
      {did ? (
        <>
          <EngineLock vehicle={vehicle} fromProfile={fromProfile} log={log} />
          <Terms did={did} log={log} />
          {fromProfile && <Notifications vid={idx} log={log} />}
        </>
      ) : (
        <BuyDeviceBanner vehicle={vehicle} />
      )}
    </View>
  );
}

/**
 * The overflow is hidden so that the coloured strip and the ripples don't reach beyond the round
 * corners.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { borderRadius: 15, overflow: 'hidden', backgroundColor: theme.CardPrimary },
    title: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 80, padding: 16 },
    enableArea: { paddingHorizontal: 16, paddingBottom: 8 },
    enable: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 8,
      backgroundColor: theme.Transparent,
      borderColor: theme.Primary,
    },
    enableText: { ...Typography.s, ...Typography.bold, flexShrink: 1, color: theme.Primary },
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 48,
      paddingHorizontal: 16,
      backgroundColor: theme.CardQuinary,
    },
  });
