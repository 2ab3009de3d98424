/*
 * Fills the dropped-down part of the panel: a title row with an icon that leads to the garage,
 * then a scrolling list of vehicles that ends with the button for adding one. It keeps no state of
 * its own. The opacities follow the panel's height, which the caller animates, and presses go
 * straight back to the caller, which does the logging and navigation.
 */
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { getLabel, type Row } from '../../store';
import { Icon, Text, Touchable } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import { ARROW, ROW } from './measures';
import { SingleVehicle } from './SingleVehicle';

type Opacity = Animated.AnimatedInterpolation<number>;

interface GarageListProps {
  vehicles: readonly Row<'Bikes'>[];
  planOpacity: Opacity;
  /**
   * Apart from `planOpacity`, because the caller lets the button fade in later when there are no
   * other vehicles.
   */
  addOpacity: Opacity;
  onSelect: (vehicle: Row<'Bikes'>) => void;
  onGarage: () => void;
  onAdd: () => void;
}

/** What drops down below the selected vehicle: the others, and the way to add one. */
export function GarageList({ vehicles, planOpacity, addOpacity, ...on }: GarageListProps) {
  const { theme } = useTheme();
  return (
    <>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
          {getLabel('MY_GARAGE')}
        </Text>
        <Icon
          name="setting"
          size={16}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('MANAGE_VEHICLES')}
          onPress={on.onGarage}
        />
      </View>
      <ScrollView bounces={false} style={styles.list}>
        {vehicles.map((vehicle) => (
          <SingleVehicle
            key={vehicle.idx}
            vehicle={vehicle}
            planOpacity={planOpacity}
            onPress={() => on.onSelect(vehicle)}
          />
        ))}
        <Animated.View style={{ opacity: addOpacity }}>
          <Touchable hitSlop={{ top: 8 }} style={styles.add} onPress={on.onAdd}>
            <Icon name="add-1" size={16} color={theme.Primary} />
            <Text style={[Typography.m, Typography.bold, { color: theme.Primary }]}>
              {getLabel('ADD_NEW_VEH')}
            </Text>
          </Touchable>
        </Animated.View>
      </ScrollView>
    </>
  );
}

/**
 * These heights must add up to what `listHeight` reckons, (others + 2) * ROW. With two vehicles:
 * title 60, rows 120, button 36 and margin 24 make 240, which is 4 * 60. The margin keeps the list
 * clear of the arrow.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: ROW,
    paddingHorizontal: 16,
  },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: ROW - ARROW,
  },
  list: { marginBottom: ARROW },
});
