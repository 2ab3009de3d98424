/*
 * Puts together the page about one vehicle. `VehicleProfile` finds the row by the id in the page's
 * parameters and leaves when there is none; `Content` turns it into plain values and hands them to
 * the sections. What a section shows depends on the vehicle and its tracker, and sections from
 * `vehicleNeeds` appear if they are registered. A header bar follows the scrolling through
 * `useHeaderBar`, while the back button stays in place above it.
 */
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel, Realm, type Row, type Values } from '../../store';
import { trackerOf } from '../../store/trackers';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { useLeaveWhen, useNavigation, useParams } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { MarkerSelector } from '../look/MarkerSelector';
import { vehicleNeeds } from '../needs';
import { UnmapDev } from '../removal/UnmapDev';
import { FuelFigures } from './FuelFigures';
import { Journey } from './Journey';
import { modelName, Photo } from './Photo';
import { SettingTiles } from './SettingTiles';
import { useHeaderBar } from './useHeaderBar';

/** Leads to where the user chooses how to hear of alerts. */
function NotificationChoices({ vehicle }: { vehicle: Values<'Bikes'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // Passes on the whole vehicle, not just its id, so the next page gets the values of this render.
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.vehicle_notif_prefs);
    navigate('NotifChoices', { vehicle });
  };
  return (
    <Touchable
      ripple={touchableBackground('rgba(255, 255, 255, 0.05)')}
      onPress={open}
      style={styles.row}
    >
      <Icon name="notisetting" size={22} color={theme.TextSecondary} style={styles.glyph} />
      <View style={styles.texts}>
        <Text style={[Typography.l, Typography.bold]}>{getLabel('NOTIF_PREF_HEADER')}</Text>
        <Text style={styles.quiet}>{getLabel('NOTIF_CHOICE_DESC')}</Text>
      </View>
      <Icon name="arrbigright" size={14} color={theme.TextSecondary} />
    </Touchable>
  );
}

/**
 * Expects a row that exists; its parent sees to that. The values are read anew on each render, so
 * changes in the store show once the parent renders again.
 */
function Content({ row }: { row: Row<'Bikes'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const { top } = useSafeAreaInsets();
  // The inset at the top is added because the bar is taller by the same amount.
  const bar = useHeaderBar(100 + top);
  const vehicle = row.toJSON();
  const { did, rly } = vehicle;
  // What the tracker can do decides on two sections: alert choices need one that knows the
  // ignition, and the setting tiles one with Bluetooth.
  const { knowsIgnition, hasBluetooth } = trackerOf(vehicle);
  const device = Realm.objectForPrimaryKey('Device', did)?.toJSON();
  // Needs both: a vehicle with `rly` set, and a registered component.
  const Relay = rly && vehicleNeeds.get('Relay');
  const Papers = vehicleNeeds.get('VehiclePapers');
  // Order matters here: the bar comes after the scroll view and the back button after the bar, so
  // each is drawn over the one before. The bar is hidden from screen readers, as its title repeats
  // what the photo's heading or details say. It shows make and model if both are known, and
  // otherwise the registration. The button is 36 high and starts 10 below the inset, which centres
  // it in the bar's 56.
  return (
    <View style={styles.page}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={bar.onScroll}
        contentContainerStyle={styles.content}
      >
        <Photo vehicle={vehicle} />
        <FuelFigures vehicle={vehicle} />
        {Relay ? (
          <View style={styles.card}>
            <Relay tappedVeh={vehicle} deviceId={did} />
          </View>
        ) : null}
        <MarkerSelector profile showBorder selectedVeh={vehicle} />
        <Journey vehicle={vehicle} />
        {Papers && <Papers vehicle={vehicle} />}
        <View>
          <View style={styles.rule} />
          {did && knowsIgnition ? <NotificationChoices vehicle={vehicle} /> : null}
          <View style={styles.rule} />
          {hasBluetooth && <SettingTiles tappedVeh={vehicle} device={device} />}
          <UnmapDev vehicle={vehicle} device={device} />
        </View>
      </ScrollView>
      <Animated.View
        aria-hidden
        style={[
          styles.bar,
          { height: 56 + top, paddingTop: top, transform: [{ translateY: bar.offset }] },
        ]}
      >
        <Animated.View style={{ opacity: bar.opacity }}>
          <Text numberOfLines={1} style={[Typography.l, Typography.bold]}>
            {vehicle.vmk && vehicle.mo ? modelName(vehicle) : vehicle.reg}
          </Text>
        </Animated.View>
      </Animated.View>
      <View style={[styles.back, { top: top + 10 }]}>
        <Icon
          name="arrleft"
          size={18}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={goBack}
        />
      </View>
    </View>
  );
}

/** All about one of the user's vehicles. The server may take it away meanwhile; then the page closes. */
export function VehicleProfile() {
  // The parameter may be text, whereas the primary key is a number.
  const { selVeh } = useParams<'EditVehicle'>();
  useTables('Bikes', 'Device', 'User');
  const vehicle = Realm.objectForPrimaryKey('Bikes', Number(selVeh));
  // Runs before the return, with or without a vehicle, as hooks must; until the page has closed,
  // nothing is drawn.
  useLeaveWhen(!vehicle);
  // The key makes React build the content anew for another vehicle, so that scroll position, a
  // failed photo or a running upload are not carried over.
  return vehicle ? <Content key={vehicle.idx} row={vehicle} /> : null;
}

/**
 * `bar` starts its title at 60 because the back button reaches to 12 + 36 = 48. The `99` after the
 * button's colour is an opacity of 153 / 255 = 0.6 and needs a six-digit hex colour before it.
 * `texts` takes the width left over, which pushes the arrow to the edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    content: { gap: 16, paddingBottom: 24 },
    card: {
      marginHorizontal: 16,
      padding: 16,
      borderRadius: 12,
      backgroundColor: theme.CardPrimary,
    },
    rule: { height: 1, backgroundColor: theme.BorderSeptenary },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      paddingHorizontal: 16,
      paddingVertical: 20,
    },
    glyph: { width: 24 },
    texts: { flex: 1, gap: 4 },
    quiet: { ...Typography.m, color: theme.TextSecondary },
    bar: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      justifyContent: 'center',
      paddingLeft: 60,
      paddingRight: 16,
      backgroundColor: theme.HeaderBackground,
    },
    // Seen on every photo, and not at all on the bar.
    back: {
      position: 'absolute',
      left: 12,
      alignItems: 'center',
      justifyContent: 'center',
      width: 36,
      height: 36,
      borderRadius: 18,
      backgroundColor: `${theme.HeaderBackground}99`,
    },
  });
