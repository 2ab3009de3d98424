/*
 * A centred page with a picture that suits the vehicle, the message its caller passes in, and a
 * retry button only where the caller hands over a way to try again. It decides nothing about why
 * data is absent: the label and the presence of onRetry carry that.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getLabel } from '../../../store';
import { isTwoWheeler } from '../../../store/constants';
import { Text, TextButton } from '../../../ui/kit';
import { TravellingBike, TravellingCar } from '../../../ui/pictures';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { useStatsVehicle } from '../useStatsVehicle';

/** Says why there are no figures. */
export function NotAvailable({ label, onRetry }: { label: string; onRetry?: () => void }) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  // Follows the window, so the picture keeps 70% of its width: 280 on a window 400 wide.
  const { width } = useWindowDimensions();
  // The hook runs on each render, but the state keeps its first answer, so the picture does not
  // change while the page stays mounted.
  const [vehicle] = useState(useStatsVehicle());
  const Picture = isTwoWheeler(vehicle?.typ) ? TravellingBike : TravellingCar;
  return (
    <View style={styles.page}>
      <Picture theme={themeName} width={width * 0.7} height={200} style={styles.picture} />
      <Text style={styles.text}>{label}</Text>
      {onRetry && (
        <TextButton title={getLabel('TRY_AGAIN')} titleColor={theme.Primary} onPress={onRetry} />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 36 },
    picture: { marginTop: -96, marginBottom: 24 },
    text: { textAlign: 'center', color: theme.TextSecondary },
  });
