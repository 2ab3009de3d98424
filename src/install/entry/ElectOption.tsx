/*
 * Lets the user choose between fitting a tracker, using the app without one, and registering one
 * that is fitted already. Which cards appear depends on the vehicle in the parameters and on
 * whether the current navigation knows `NewDevice`. Each choice leads to its own page, and what is
 * known of the vehicle goes along where that page takes it.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getLabel, Realm } from '../../store';
import { isTwoWheeler, PRODUCTS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { AuthBanner } from '../../ui/kit';
import { useGoBack, useNavigation, useParams } from '../../ui/navigation';
import { ExploreApp, InstallYourself, MapDevice } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import { LogOutButton, Services, useStep } from '../../users';
import { Devices } from '../../vehicles';
import { FeatureCard } from './FeatureCard';

const PICTURE = { width: '100%', height: 88 } as const;

/** What the phone alone can do. */
const FEATURES = ['MAN_REC_RIDES', 'TRACK_FUEL_CONS', 'CHK_SPD', 'CHK_STATS'] as const;

/** Whether a tracker comes into a vehicle now. */
export function ElectOption() {
  const { theme } = useTheme();
  const { has, navigate } = useNavigation();
  // Missing when there is nothing to go back to; the banner then has no back button and the page
  // offers to log out instead.
  const goBack = useGoBack();
  const params = useParams<'ElectOption'>();
  const { selVeh } = params;
  useStep('add vehicle');
  useEffect(() => Services.instance.getDevBuyPath(), []);

  // The stored vehicle comes first; the one from the parameters stands in when none is selected.
  const install = () => {
    // What explains the installation comes meanwhile; it goes on without, too.
    Devices.instance.getInstallationResources(selectedVehicle()?.toJSON() ?? selVeh);
    navigate('ScanActivationCode', { addingFreshVeh: true });
  };
  // Passes the parameters on unchanged, then stores the flag under `SHOW_CHOOSE_PATH_FLAG`.
  const explore = () => {
    navigate('AddVehicle', params);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_CHOOSE_PATH_FLAG, true);
  };
  const isCar = !isTwoWheeler(selectedVehicle()?.typ);
  // Goes to one card at a time: to the one for exploring or, when that is left out, to the one for
  // `NewDevice`.
  const ownColor = { backgroundColor: theme.OfferCard2 };
  // Set only if the vehicle's product is `TarvoHW`. It then hides the card for exploring and
  // travels to `NewDevice`; for another product that page gets undefined.
  const veh = selVeh?.prod === PRODUCTS.TarvoHW ? selVeh : undefined;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <AuthBanner showBack={!!goBack} onBackPress={goBack} />
      <FeatureCard
        title={getLabel('INSTALL_GPS_NOW')}
        dynamicDesc="ELECT_INSTALL"
        dynamicArr={[getLabel('TARVO_DEVICE')]}
        dynamicSubDesc={getLabel('LETS_DO_NOW')}
        image={<InstallYourself car={isCar} {...PICTURE} />}
        onPress={install}
      />
      {!veh && (
        <FeatureCard
          title={getLabel('EXPLORE_APP')}
          description={FEATURES.map((feature) => getLabel(feature))}
          image={<ExploreApp {...PICTURE} />}
          style={ownColor}
          onPress={explore}
        />
      )}
      {/* The first steps have no such page. */}
      {has('NewDevice') && (
        <FeatureCard
          title={getLabel('MAP_DEVICE')}
          description={getLabel('MAP_DEVICE_DESC')}
          image={<MapDevice {...PICTURE} />}
          style={veh && ownColor}
          onPress={() => navigate('NewDevice', { veh })}
        />
      )}
      {!goBack && <LogOutButton />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
