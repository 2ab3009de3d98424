import type { StyleProp, ViewStyle } from 'react-native';
import type { MarkerState } from '../../markers/types';
import type { Row } from '../../store';
import { HW_TYPE, vehConventions } from '../../store/constants';
import { photoOf } from '../vehicle/photo';
import { chosenColor, type MarkedVehicle, styleOf } from './look';
import { PhotoPin } from './PhotoPin';
import { ShadedMarker } from './ShadedMarker';

interface VehiclePictureProps {
  vehicle: MarkedVehicle & Pick<Row<'Bikes'>, 'hwtyp'>;
  /** How the vehicle is doing; at rest when nothing is said. */
  state?: MarkerState;
  style?: StyleProp<ViewStyle>;
}

/** These trackers do not live on the vehicle's battery. */
const SELF_POWERED: readonly unknown[] = [HW_TYPE.TARVO_WIRELESS, HW_TYPE.TARVO_NIMBO];

/** A vehicle as its user has it on the map. */
export function VehiclePicture({ vehicle, state, style }: VehiclePictureProps) {
  const { comp } = styleOf(vehicle);
  const color = chosenColor(vehicle);
  if (!comp) return <PhotoPin photo={photoOf(vehicle)} color={color.primary} style={style} />;
  const isSelfPowered = SELF_POWERED.includes(vehicle.hwtyp);
  return (
    <ShadedMarker
      marker={comp}
      color={color}
      shade={vehicle.typ === vehConventions.bike ? [28, 16] : [22, 26]}
      state={state && { ...state, mainPower: isSelfPowered || state.mainPower }}
      style={style}
    />
  );
}
