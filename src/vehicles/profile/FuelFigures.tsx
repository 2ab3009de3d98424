/*
 * Shows a vehicle's tank capacity and mileage as two tiles side by side, each with a pencil that
 * opens the dialog for changing it. `FuelFigures` reads the values and decides what a press does,
 * while `Figure` just draws what it is given. The tank capacity comes with the vehicle, but the
 * mileage is looked up by the vehicle's id.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { Fuel, mileageOf } from '../../stats';
import { getLabel, type Values } from '../../store';
import { hasFuelTank } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { showUpdateMileageModal } from './mileage';

type Vehicle = Values<'Bikes'>;

interface FigureProps {
  value: number;
  unit: string;
  name: string;
  onEdit: () => void;
}

/**
 * The name labels the group and is repeated in the pencil's label, since two pencils that both
 * said "edit" could not be told apart by a screen reader.
 */
function Figure({ value, unit, name, onEdit }: FigureProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View role="group" aria-label={name} style={styles.tile}>
      <View style={styles.figure}>
        <Text style={styles.value}>
          {value}
          <Text style={styles.unit}>{` ${unit}`}</Text>
        </Text>
        <Text style={styles.name}>{name}</Text>
      </View>
      <Icon
        name="edit"
        size={16}
        color={theme.Primary}
        accessibilityLabel={`${getLabel('EDIT_BUTTON')}: ${name}`}
        onPress={onEdit}
      />
    </View>
  );
}

/** What the tank holds and how far a litre goes; nothing for what burns no litres. */
export function FuelFigures({ vehicle }: { vehicle: Vehicle }) {
  const { styles } = useTheme(makeStyles);
  // The hooks stand before the early return for vehicles without a tank, because React needs them
  // in the same order on each render.
  useTables('Mileages');
  const { idx: vid, tcap } = vehicle;
  if (!hasFuelTank(vehicle)) return null;
  const { button_click } = CL.analyticsEvents;
  // The press is logged before the dialog opens, so it counts even if nothing is saved;
  // `analyticsID` goes along as a separate event name for the dialog.
  const changeTank = () => {
    CL.logCustom(button_click.vehicle_tank_capacity);
    const analyticsID = button_click.save_tank_cpcty_VS;
    Fuel.instance.showTankCapacityModal({ vid, tcap, analyticsID });
  };
  const changeMileage = () => {
    CL.logCustom(button_click.vehicle_vehicle_mileage);
    showUpdateMileageModal(vid);
  };
  // An unknown capacity is shown as 0, but the dialog gets the `tcap` of the vehicle as it is.
  return (
    <View style={styles.row}>
      <Figure value={tcap ?? 0} unit={getLabel('L')} name={getLabel('TANK')} onEdit={changeTank} />
      <Figure
        value={mileageOf(vid)}
        unit={getLabel('KM_L')}
        name={getLabel('VEHICLE_MILEAGE')}
        onEdit={changeMileage}
      />
    </View>
  );
}

/**
 * `flex: 1` on both tiles splits the row evenly, however long their texts are.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
    tile: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'flex-start',
      padding: 16,
      paddingRight: 8,
      borderRadius: 12,
      backgroundColor: theme.CardPrimary,
    },
    figure: { flex: 1, gap: 4 },
    value: { ...Typography.xl, ...Typography.bold },
    unit: { ...Typography.m, color: theme.TextSecondary },
    name: { ...Typography.s, color: theme.TextSecondary },
  });
