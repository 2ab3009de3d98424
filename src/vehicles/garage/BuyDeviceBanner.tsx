/*
 * Shows an offer to buy a tracker and, below it, a link for those who have one already. Buying
 * opens the products for this vehicle. Installing first changes over to the vehicle, then resets
 * the navigation and opens the scanner, so that what is scanned there concerns the vehicle whose
 * link was pressed.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, type Row } from '../../store';
import { Text } from '../../ui/kit';
import { openPage, pageOf, useNavigation } from '../../ui/navigation';
import { BraskInstall } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices } from '../Devices';
import { OfferCard } from '../offers/OfferCard';
import { changeOver } from '../selection';

/** The page on which the codes of a tracker are scanned. */
const SCANNER = 'ScanActivationCode';

/** Offers a tracker for a vehicle that has none, and to install one that is there already. */
export function BuyDeviceBanner({ vehicle }: { vehicle: Row<'Bikes'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const { reset } = useNavigation();
  const { garage_purchase, garage_install_text } = CL.analyticsEvents.button_click;
  const buy = () => {
    CL.logCustom(garage_purchase);
    openPage('Products', { vid: vehicle.idx });
  };
  const install = () => {
    CL.logCustom(garage_install_text);
    // The remaining steps are in the callback and so wait for changeOver to call it; placed after
    // the call, they could run while another vehicle is still selected.
    changeOver(vehicle, 'GarageVehicle', () => {
      // The reset has to come before the scanner is opened, or it could replace the page that was
      // just opened.
      reset('Bike');
      // What explains the installation comes meanwhile; it goes on without, too.
      Devices.instance.getInstallationResources(vehicle.toJSON());
      openPage(SCANNER);
    });
  };
  // The offer is always drawn, but the question and its link only if the scanner page is
  // registered.
  return (
    <View style={styles.banner}>
      <OfferCard
        picture={<BraskInstall />}
        title={getLabel('SECURE_YOUR_VEHICLE')}
        text={getLabel('SECURE_VEHICLE_DESC')}
        look={{ ground: [theme.OfferCard1, theme.OfferCard2], ink: theme.OfferCardText }}
        onPress={buy}
      />
      {pageOf(SCANNER) && (
        <Text style={styles.question}>
          {`${getLabel('BOUGHT_DEVICE')} `}
          <Text accessibilityRole="link" onPress={install} style={styles.link}>
            {getLabel('INSTALL_NOW')}
          </Text>
        </Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    banner: { gap: 12, padding: 16, paddingTop: 4 },
    question: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
    link: { ...Typography.bold, color: theme.Primary },
  });
