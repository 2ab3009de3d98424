/*
 * Lists the user's vehicles in the settings, with a button below for adding another. The rows are
 * put together anew each time the page is drawn: vehicles are read from the store, matched with
 * their trackers and copied into plain objects. A press on a row opens the profile of that vehicle
 * by its id.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel, Realm, type Values } from '../../store';
import { kindOf } from '../../store/constants';
import { ownVehicles } from '../../store/selected';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VehicleNames } from '../look/VehicleNames';

interface Listed {
  vehicle: Values<'Bikes'>;
  /**
   * Missing only for a vehicle without a tracker, as one whose tracker can't be found is not
   * listed.
   */
  device?: Values<'Device'>;
}

/** All vehicles, those with a tracker first; one whose tracker is still unknown waits for it. */
function listed(): Listed[] {
  const all = ownVehicles();
  // Say 7 has tracker 70, 8 has tracker 80 that is not stored yet, and 9 has none: the list is 7,
  // then 9. Vehicle 8 appears once the row for 80 is there.
  const tracked = all
    .filtered('did != null')
    .toJSON()
    .flatMap((vehicle) => {
      const device = Realm.objectForPrimaryKey('Device', vehicle.did)?.toJSON();
      // An empty array makes flatMap drop the vehicle, which a plain map could not do.
      return device ? [{ vehicle, device }] : [];
    });
  // The two filters exclude each other, so no vehicle is listed twice and its id can serve as the
  // key of its row.
  return [
    ...tracked,
    ...all
      .filtered('did == null')
      .toJSON()
      .map((vehicle) => ({ vehicle })),
  ];
}

function VehicleRow({ vehicle, device }: Listed) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // The warning needs clbd to be exactly false. With no tracker, or with a value that is not
  // known, nothing is claimed about the calibration.
  return (
    <Touchable
      ripple={touchableBackground(theme.RippleBackgroundSecondary)}
      onPress={() => navigate('EditVehicle', { selVeh: vehicle.idx })}
      style={styles.row}
    >
      <Icon
        name={kindOf(vehicle.typ).glyph}
        size={25}
        color={theme.TextSecondary}
        style={styles.glyph}
      />
      <View style={styles.texts}>
        <VehicleNames isLong vehicle={vehicle} />
        {device?.clbd === false && (
          <Text style={styles.warning}>
            <Icon name="alert" size={10} color={theme.Error} />
            {` ${getLabel('THIS_NOT_CALIBRATED')}`}
          </Text>
        )}
      </View>
      <Icon name="arrsmallright" size={12} color={theme.TextSecondary} />
    </Touchable>
  );
}

/** Leads to the profile of each vehicle, and to a new one. */
export function VehSettings() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // A tracker that arrives later has to bring its vehicle into the list, so Device is watched as
  // well as Bikes.
  useTables('Bikes', 'Device');
  // The button stands outside the ScrollView and therefore stays in view however long the list is.
  return (
    <View style={styles.page}>
      <ScrollView>
        {listed().map(({ vehicle, device }) => (
          <VehicleRow key={vehicle.idx} vehicle={vehicle} device={device} />
        ))}
      </ScrollView>
      <Touchable
        ripple={touchableBackground(theme.RippleBackgroundSecondary)}
        onPress={() => navigate('ElectOption', { from: 'VehicleSettings' })}
        style={styles.add}
      >
        <Icon name="adddevice" size={22} color={theme.Primary} />
        <Text style={styles.addText}>{getLabel('ADD_NEW_VEH')}</Text>
      </Touchable>
    </View>
  );
}

/**
 * The fixed width of the glyph makes the names begin at the same place in each row, whatever the
 * icon.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      padding: 16,
      borderBottomWidth: 1,
      borderColor: theme.BorderSeptenary,
      backgroundColor: theme.CardPrimary,
    },
    glyph: { width: 32 },
    texts: { flex: 1, gap: 4 },
    warning: { ...Typography.s, ...Typography.bold, color: theme.Error },
    add: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      minHeight: 48,
      margin: 16,
      borderRadius: 24,
      backgroundColor: theme.CardPrimary,
    },
    addText: { ...Typography.l, ...Typography.bold, color: theme.Primary },
  });
