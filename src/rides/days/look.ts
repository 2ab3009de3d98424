import { Realm } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import {
  checkIfHeatMapEnabled,
  getFourWheelerSpeedWindows,
  getThemedPalette,
  getTwoWheelerSpeedWindows,
} from '../../ui/theme/appearance';

/** The colours of a vehicle's track by its speed, whichever vehicle is selected. */
export const speedWindowsOf = (typ: number | null | undefined) =>
  isTwoWheeler(typ) ? getTwoWheelerSpeedWindows() : getFourWheelerSpeedWindows();

/** How the phone draws the days of a vehicle now. */
export const trackLook = (vid: number) => ({
  windows: speedWindowsOf(Realm.objectForPrimaryKey('Bikes', vid)?.typ),
  isHeatMap: checkIfHeatMapEnabled(),
  color: getThemedPalette().palette.Primary,
});

/** The circle in which a vehicle stands while its ride is played back. */
export const AROUND_VEHICLE = {
  fillColor: '#100094de',
  strokeColor: '#400094de',
  strokeWidth: 3,
  zIndex: 1,
};
