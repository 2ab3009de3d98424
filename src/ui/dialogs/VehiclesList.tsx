import { StyleSheet, View } from 'react-native';
import { Realm } from '../../store/Realm';
import type { Row } from '../../store/tables';
import { checkZelmor } from '../../store/trackers';
import { getVehicleName } from '../../texts/vehicleNames';
import { LabelledCheckbox } from '../kit/LabelledCheckbox';
import { type ThemePalette, Typography } from '../theme';

interface VehiclesListProps {
  /** The ids of the ticked vehicles. */
  value: readonly number[];
  theme: ThemePalette;
  onChange: (vid: number, isTicked: boolean) => void;
  /** Which vehicles with a tracker are offered; those whose tracker knows geofences by default. */
  isOffered?: (vehicle: Row<'Bikes'>) => boolean;
}

const knowsFences = ({ fs }: Row<'Bikes'>) => !checkZelmor(fs);

/** A check list of the user's vehicles for the body of a dialog. */
export const getVehiclesList = ({
  value,
  theme,
  onChange,
  isOffered = knowsFences,
}: VehiclesListProps) => (
  <View style={styles.list}>
    {[...Realm.objects('Bikes').filtered('did != null')].filter(isOffered).map((vehicle) => (
      <LabelledCheckbox
        key={vehicle.idx}
        textA={getVehicleName(vehicle)}
        styleA={styles.name}
        checkBoxColor={theme.Primary}
        containerStyle={styles.row}
        checked={value.includes(vehicle.idx)}
        onChange={(isTicked) => onChange(vehicle.idx, isTicked)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { marginTop: 5, gap: 20 },
  name: { ...Typography.s, marginRight: 8 },
  // The boxes stand below one another, however long the names are.
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
