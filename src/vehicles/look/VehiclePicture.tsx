import type { StyleProp, ViewStyle } from 'react-native';
import type { MarkerState } from '../../markers/types';
import { isTwoWheeler, kindOf, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useKeyValue } from '../../ui/hooks';
import { Icon } from '../../ui/kit';
import { useTheme } from '../../ui/theme';
import { chosenColor, hasMarker, type MarkedVehicle, stateShown, styleOf } from './look';
import { PhotoPin } from './PhotoPin';
import { ShadedMarker } from './ShadedMarker';

const { SEL_VEH_ICON, SEL_VEH_COLOR, CACHED_VEH } = REALM_KEY_VALUE_KEYS;

interface VehiclePictureProps {
  vehicle: MarkedVehicle;
  /** How the vehicle is doing; at rest when nothing is said. */
  state?: MarkerState;
  style?: StyleProp<ViewStyle>;
}

/** A vehicle as its user has it on the map; it follows every choice that the user makes. */
export function VehiclePicture({ vehicle, state, style }: VehiclePictureProps) {
  const { theme } = useTheme();
  useKeyValue(SEL_VEH_ICON(vehicle.idx));
  useKeyValue(SEL_VEH_COLOR(vehicle.idx));
  useKeyValue(CACHED_VEH(vehicle.idx));
  if (!hasMarker(vehicle.typ)) {
    return <Icon name={kindOf(vehicle.typ).glyph} size={28} color={theme.TextSecondary} />;
  }
  const { comp } = styleOf(vehicle);
  if (!comp) return <PhotoPin vehicle={vehicle} style={style} />;
  return (
    <ShadedMarker
      marker={comp}
      color={chosenColor(vehicle)}
      shade={isTwoWheeler(vehicle.typ) ? [28, 16] : [22, 26]}
      state={state && stateShown(vehicle, state)}
      style={style}
    />
  );
}
