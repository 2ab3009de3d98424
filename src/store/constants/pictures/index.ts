/*
 * Gathers the packaged PNG pictures in one table and turns a name from it into an address. The
 * name picks the imported module, and expo-asset resolves that module to an asset whose uri is
 * returned. Nothing is awaited on the way, so other modules can ask for addresses while they are
 * still being loaded, as vehicleTypes.ts does for its placeholder photos.
 */
import { Asset } from 'expo-asset';
import bikeHA from './bikeHA.png';
import bikeIconShared from './bikeIconShared.png';
import bikeOS from './bikeOS.png';
import bikeSB from './bikeSB.png';
import bikeST from './bikeST.png';
import building from './building.png';
import carHA from './carHA.png';
import carIconShared from './carIconShared.png';
import carOS from './carOS.png';
import carSB from './carSB.png';
import carST from './carST.png';
import greenMarker_s from './greenMarker_s.png';
import home from './home.png';
import mapBike from './mapBike.png';
import mapCar from './mapCar.png';
import mapCycle from './mapCycle.png';
import mapRick from './mapRick.png';
import mapTruck from './mapTruck.png';
import mapUser from './mapUser.png';
import movingMarker from './movingMarker.png';
import parking from './parking.png';
import person from './person.png';
import photoBike from './photoBike.png';
import photoCar from './photoCar.png';
import photoRick from './photoRick.png';
import photoTruck from './photoTruck.png';
import redMarker_s from './redMarker_s.png';
import rickIconShared from './rickIconShared.png';
import snapshotBegin from './snapshotBegin.png';
import snapshotEnd from './snapshotEnd.png';
import staticMarker from './staticMarker.png';
import staticMarkerBlueBorder from './staticMarkerBlueBorder.png';
import staticMarkerGreen from './staticMarkerGreen.png';
import staticMarkerGrey from './staticMarkerGrey.png';
import staticMarkerRed from './staticMarkerRed.png';
import truckIconShared from './truckIconShared.png';
import wirelessIconShared from './wirelessIconShared.png';

/**
 * The shorthand keys make the identifier of an import the name that callers use, so renaming an
 * import renames the picture for them too. An import without an entry here can't be reached by
 * name.
 */
const files = {
  bikeHA,
  bikeIconShared,
  bikeOS,
  bikeSB,
  bikeST,
  building,
  carHA,
  carIconShared,
  carOS,
  carSB,
  carST,
  greenMarker_s,
  home,
  mapBike,
  mapCar,
  mapCycle,
  mapRick,
  mapTruck,
  mapUser,
  movingMarker,
  parking,
  person,
  photoBike,
  photoCar,
  photoRick,
  photoTruck,
  redMarker_s,
  rickIconShared,
  snapshotBegin,
  snapshotEnd,
  staticMarker,
  staticMarkerBlueBorder,
  staticMarkerGreen,
  staticMarkerGrey,
  staticMarkerRed,
  truckIconShared,
  wirelessIconShared,
};
/**
 * Derived from the table, so that a row elsewhere naming 'photoBike' is checked at compile time.
 */
export type PictureName = keyof typeof files;

/** The address of a packaged picture, as the map and image components take it. */
export const pictureAddress = (name: PictureName): string => Asset.fromModule(files[name]).uri;
