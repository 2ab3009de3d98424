import { StyleSheet, View } from 'react-native';
import { THEMES, type ThemeName } from '../theme';
import {
  BikeSVG,
  CarSVG,
  ConnectionErrorSVG,
  ConnectionSVG,
  PhoneTetheringSVG,
} from './art/internetSharing';
import { Pulse } from './Pulse';

interface TetheringStatusProps {
  themeName?: ThemeName;
  /** The vehicle has more than two wheels. */
  car?: boolean;
  /** The phone's internet doesn't reach it. */
  error?: boolean;
}

/** A phone, what lies between, and the vehicle: whether the internet is shared shows at a glance. */
export function TetheringStatus({ themeName, car, error }: TetheringStatusProps) {
  const { palette } = themeName === 'Ocean' ? THEMES.OCEAN : THEMES.AMBER;
  return (
    <View style={styles.row}>
      <PhoneTetheringSVG themeName={themeName} error={error} />
      <View style={styles.link}>
        {error ? (
          <ConnectionErrorSVG />
        ) : (
          <Pulse>
            <ConnectionSVG color={palette.Primary} />
          </Pulse>
        )}
      </View>
      <View style={styles.vehicle}>{car ? <CarSVG width="100%" /> : <BikeSVG width="100%" />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { marginHorizontal: 20 },
  // A narrow phone shows a smaller vehicle, not half of one.
  vehicle: { flexShrink: 1, width: 174 },
});
