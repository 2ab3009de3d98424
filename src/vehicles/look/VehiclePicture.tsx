import type { StyleProp, ViewStyle } from 'react-native';
import { vehConventions } from '../../store/constants';
import { photoOf } from '../vehicle/photo';
import { chosenColor, type MarkedVehicle, styleOf } from './look';
import { PhotoPin } from './PhotoPin';
import { ShadedMarker } from './ShadedMarker';

interface VehiclePictureProps {
  vehicle: MarkedVehicle;
  style?: StyleProp<ViewStyle>;
}

/** A vehicle as its user has it on the map, at rest. */
export function VehiclePicture({ vehicle, style }: VehiclePictureProps) {
  const { comp } = styleOf(vehicle);
  const color = chosenColor(vehicle);
  if (!comp) return <PhotoPin photo={photoOf(vehicle)} color={color.primary} style={style} />;
  const shade = vehicle.typ === vehConventions.bike ? ([28, 16] as const) : ([22, 26] as const);
  return <ShadedMarker marker={comp} color={color} shade={shade} style={style} />;
}
