import { StyleSheet, View } from 'react-native';
import { Realm } from '../../store/Realm';
import { checkZelmor } from '../../store/trackers';
import { getVehicleName } from '../../texts/vehicleNames';
import { LabelledCheckbox } from '../kit/LabelledCheckbox';
import type { ThemePalette } from '../theme';

interface VehiclesListProps {
  /** The ids of the ticked vehicles. */
  value: readonly number[];
  theme: ThemePalette;
  onChange: (vid: number, isTicked: boolean) => void;
}

/** A check list of the user's vehicles whose tracker knows geofences, for the body of a dialog. */
export const getVehiclesList = ({ value, theme, onChange }: VehiclesListProps) => (
  <View style={styles.list}>
    {[...Realm.objects('Bikes').filtered('did != null')]
      .filter((vehicle) => !checkZelmor(vehicle.fs))
      .map((vehicle) => (
        <LabelledCheckbox
          key={vehicle.idx}
          textA={getVehicleName(vehicle)}
          checkBoxColor={theme.Primary}
          checked={value.includes(vehicle.idx)}
          onChange={(isTicked) => onChange(vehicle.idx, isTicked)}
        />
      ))}
  </View>
);

const styles = StyleSheet.create({ list: { marginTop: 5, gap: 20 } });
