/*
 * Lists the user's vehicles as cards, or shows a note with a button for adding one when there are
 * none.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { vehiclesToChoose } from '../../store/selected';
import { useTables } from '../../ui/hooks';
import { Icon, Text, TextButton } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { GarageVehicle } from './GarageVehicle';

/** All vehicles of the user, those with a tracker first. */
export function Garage() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // The hook is called for its effect alone: vehiclesToChoose is a plain function, so the page
  // relies on this to be drawn again when a vehicle or a tracker changes.
  useTables('Bikes', 'Device');
  const vehicles = vehiclesToChoose();
  // A spacing of 8 leaves 16 between two cards, as margins don't collapse in React Native, and 16
  // above the first one together with the padding of the page.
  return (
    <ScrollView contentContainerStyle={[styles.page, !vehicles.length && styles.empty]}>
      {vehicles.map((vehicle) => (
        <GarageVehicle key={vehicle.idx} vehicle={vehicle} spacing={8} />
      ))}
      {vehicles.length === 0 && (
        <>
          <Icon name="garage" size={56} color={theme.TextSecondary} />
          <Text style={styles.note}>{getLabel('GARAGE_IS_EMPTY')}</Text>
          <TextButton
            title={getLabel('ADD_NEW_VEH')}
            titleColor={theme.Primary}
            onPress={() => navigate('ElectOption', { from: 'Garage' })}
          />
        </>
      )}
    </ScrollView>
  );
}

/**
 * Because of flexGrow the content fills the screen even when it is short; without it the empty
 * note could not be centred vertically.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 8 },
    empty: { alignItems: 'center', justifyContent: 'center', gap: 16 },
    note: { ...Typography.l, textAlign: 'center', color: theme.TextSecondary },
  });
