import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents, type VehiclePing } from '../../base/bus';
import { VehiclePicture } from '../../vehicles';
import { isOwn, type MapVehicle } from '../mapVehicle';

interface MarkerPictureProps {
  vehicle: MapVehicle;
  latest?: VehiclePing;
}

/** Somebody else's vehicle has the first look of its type. */
const marked = (vehicle: MapVehicle) =>
  isOwn(vehicle)
    ? vehicle
    : { idx: 0, typ: vehicle.vtyp ?? 0, icon: null, iconColor: null, img: null, hwtyp: null };

/** The vehicle as it is drawn on the map at this moment. */
export function MarkerPicture({ vehicle, latest }: MarkerPictureProps) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ UPDATE_MWC: redraw });
  return (
    <View style={styles.frame}>
      <VehiclePicture vehicle={marked(vehicle)} state={latest} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: 40, alignItems: 'center' } });
