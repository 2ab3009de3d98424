/*
 * Shows a card with the total cost of a vehicle's fill-ups in a span, or nothing when there is no
 * cost. The total is read from `Fuel` on each render, and a press opens the fuel log.
 */
import { StyleSheet } from 'react-native';
import { CL } from '../../../base/services';
import { price } from '../../../texts/units';
import { useTables } from '../../../ui/hooks';
import { DynamicLabel, Icon, Touchable } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Vehicle } from '../../figures/sources';
import { Fuel } from '../../fuel/Fuel';
import type { Span } from '../../range/ranges';
import { getStatUI } from '../cards';
import { inkOf } from '../charts/ink';

/** What was paid at fill-ups in a span; leads to them. */
export function FuelSpending({ vehicle, span }: { vehicle: Vehicle; span: Span }) {
  const { theme, isDarkTheme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  useTables('FuelLogs');
  // The end passed on is one less than `toTs`, so that a moment equal to `toTs` is not asked for:
  // a span from 1000 to 2000 asks for 1000 to 1999.
  const { totalCost } = Fuel.instance.getFuelStatsByDur(vehicle.idx, span.frTs, span.toTs - 1);
  // This return has to stay below the hooks, since React needs them called in the same order on
  // every render.
  if (!totalCost) return null;
  // `inkOf` shifts the bar colour towards white or black until it is readable as small text. It
  // reads the colour as six hex digits after a `#`.
  const color = inkOf(getStatUI('fuelSpending').color, isDarkTheme);
  return (
    <Touchable
      onPress={() => {
        CL.logCustom(CL.analyticsEvents.button_click.stat_fuel_log);
        // Only the vehicle goes along, not the span.
        navigate('FuelLog', { selVeh: vehicle });
      }}
      style={styles.card}
    >
      <DynamicLabel
        name="TANK_REFILL_WORTH"
        dynamicArr={[price(Math.round(totalCost))]}
        dynamicContentProps={{ style: { ...Typography.bold, color } }}
        style={styles.text}
      />
      <Icon name="arrsmallright" size={10} color={theme.TextSecondary} />
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: 16,
      borderWidth: 0.4,
      borderRadius: 12,
      borderColor: theme.BorderSenary,
      backgroundColor: theme.BackgroundQuaternary,
    },
    text: { ...Typography.s, flex: 1, color: theme.TextSecondary },
  });
