import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { getAppUpdatesUrl } from '../../../net/http/genericParams';
import { Realm } from '../../../store';
import {
  DEFAULT_FEATURE_FLAG,
  NEW_FEATURE_FLAG,
  REALM_KEY_VALUE_KEYS,
} from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { currentUser, vehiclesToChoose } from '../../../store/selected';
import { getBikeNameObj } from '../../../texts/vehicleNames';
import { useTables } from '../../../ui/hooks';
import { Icon, Text, Touchable, touchableBackground } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { LogoSVG } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Vehicle } from './rules';
import { useStep } from './useStep';

/** How far the user has followed the announcements of new versions. */
const ANNOUNCED = REALM_KEY_VALUE_KEYS.CURRENT_FEATURE_FLAG_SP;
const ANNOUNCE_AFTER_MS = 1500;

/** Shows what the latest version brings, once for each announcement. */
function announceVersion(): void {
  const seen = Realm.getValueFromKeyValue(ANNOUNCED) ?? DEFAULT_FEATURE_FLAG;
  if (seen >= NEW_FEATURE_FLAG) return;
  Realm.setKeyValue(ANNOUNCED, NEW_FEATURE_FLAG);
  setTimeout(() => {
    if (!Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.LATEST_APP_VER)) return;
    const uri = getAppUpdatesUrl('/app-update-slide', 'selectBike', 'rs');
    EE.emitEvent(EVENT_TYPES.NAV_GOTO, 'WebWindow', { uri });
  }, ANNOUNCE_AFTER_MS);
}

/** Which of several vehicles to begin with. */
export function SelectDevice() {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const { navigate, reset } = useNavigation();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  useTables('Bikes', 'User');
  useStep('choose vehicle');
  const name = currentUser()?.fn;

  const choose = (vehicle: Vehicle) =>
    EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, vehicle, 'SelectDevice', announceVersion, () =>
      reset('LoadVehicle', { chosen: vehicle.idx }),
    );

  return (
    <View style={[styles.page, { paddingTop: top + 32 }]}>
      <LogoSVG themeName={themeName} width={width * 0.65} height={width * 0.105} />
      <View style={styles.head}>
        <Text style={Typography.l}>
          {`${getLabel('HELLO_TEXT')} `}
          <Text style={Typography.bold}>{name}</Text>
        </Text>
        <Text accessibilityRole="header" style={[Typography.xl, Typography.bold]}>
          {getLabel('SELECT_VEHICLE')}
        </Text>
      </View>
      <ScrollView style={styles.list}>
        {vehiclesToChoose().map((vehicle) => {
          const names = getBikeNameObj(vehicle, true);
          return (
            <Touchable
              key={vehicle.idx}
              onPress={() => choose(vehicle)}
              ripple={touchableBackground(theme.RippleBackgroundSecondary)}
              style={styles.row}
            >
              <View style={styles.names}>
                <Text style={[Typography.l, Typography.bold]}>{names?.primary}</Text>
                {names?.secondary ? <Text style={styles.model}>{names.secondary}</Text> : null}
              </View>
              <Icon name="arrsmallright" size={20} color={theme.Primary} />
            </Touchable>
          );
        })}
      </ScrollView>
      <Touchable
        onPress={() => navigate('ElectOption', { from: 'SelectDevice' })}
        ripple={touchableBackground(theme.RippleBackgroundSecondary)}
        style={styles.add}
      >
        <Icon name="adddevice" size={24} color={theme.Primary} />
        <Text style={[Typography.l, { color: theme.Primary }]}>{getLabel('ADD_NEW_VEH')}</Text>
      </Touchable>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, alignItems: 'center', paddingHorizontal: 16 },
    head: { alignSelf: 'stretch', marginTop: 48, marginBottom: 16, gap: 8 },
    list: { alignSelf: 'stretch', borderTopWidth: 1, borderTopColor: theme.BorderTertiary },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 72,
      paddingHorizontal: 8,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderTertiary,
    },
    names: { flex: 1, gap: 4 },
    model: { ...Typography.m, color: theme.TextSecondary },
    add: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      minHeight: 64,
    },
  });
