import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import type { Row } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { closeDialog } from '../../ui/dialogs';
import { useTables } from '../../ui/hooks';
import { Touchable } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import { hasMarker } from '../look/look';
import { VehicleNames } from '../look/VehicleNames';
import { VehiclePicture } from '../look/VehiclePicture';
import { planBadge } from '../plans/badges';
import { PlanNote } from '../plans/PlanNote';
import { changeOver } from '../selection';
import { Vehicles } from '../Vehicles';

export const PICKER = 'vehPopupKey';

type Vehicle = Row<'Bikes'>;

export interface SelectVehicleProps {
  /** Each row says how long the vehicle's data plan still runs. */
  showSubscription?: boolean;
  /** Lists only vehicles with a tracker. */
  filtered?: boolean;
  /** The id of the vehicle to highlight in place of the selected one. */
  selected?: number;
  /** Takes the vehicle; otherwise the whole application changes over to it. */
  onSelect?: (vehicle: Vehicle) => void;
  /** The overlay from which the list was opened; it closes when the application changes over. */
  modalKey?: string;
}

function select(vehicle: Vehicle, modalKey?: string): void {
  if (vehicle.idx === selectedVehicle()?.idx) return;
  closeDialog(PICKER);
  if (modalKey) closeDialog(modalKey);
  changeOver(vehicle, 'Drawer', () => {
    EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK);
    EE.emitEvent(EVENT_TYPES.RESET_DRAWER_SCREENS);
  });
}

/** The user's vehicles to choose from. */
export function SelectVehicle({
  showSubscription = true,
  filtered = false,
  selected = selectedVehicle()?.idx,
  onSelect,
  modalKey,
}: SelectVehicleProps) {
  const { theme, styles } = useTheme(makeStyles);
  useTables('Bikes', 'Device', 'DevSubscriptions', 'User');
  const { vehicles } = Vehicles.instance;
  const listed = filtered ? vehicles.filtered('did != null') : vehicles;

  const pick = (vehicle: Vehicle) => {
    if (!onSelect) return select(vehicle, modalKey);
    onSelect(vehicle);
    closeDialog(PICKER);
  };
  return (
    <View accessibilityRole="radiogroup">
      {listed.map((vehicle) => {
        if (!hasMarker(vehicle.typ)) return null;
        const isSelected = vehicle.idx === selected;
        return (
          <Touchable
            key={vehicle.idx}
            accessibilityRole="radio"
            aria-checked={isSelected}
            activeOpacity={0.6}
            onPress={() => pick(vehicle)}
            style={[styles.row, isSelected && { backgroundColor: theme.BackgroundSecondary }]}
          >
            <VehiclePicture vehicle={vehicle} style={styles.picture} />
            <VehicleNames vehicle={vehicle} />
            {showSubscription && (
              <PlanNote badge={planBadge(vehicle.did)} style={[Typography.s, Typography.medium]} />
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const makeStyles = () =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8, paddingHorizontal: 16 },
    picture: { width: 40, alignItems: 'center' },
  });
