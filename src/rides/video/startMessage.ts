import type { RideReference } from '../../base/bus';
import type { PlayedRide } from '../../host/map';
import { getLabel, Realm } from '../../store';
import {
  getMarkerConfig,
  PlaybackStrategy,
  RIDE_VIDEO_DUR,
  SECTION_DIFF_MINS,
  vehConventions,
} from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { getVehicleImg } from '../../texts/vehicleNames';
import {
  checkIfHeatMapEnabled,
  getCurrentMapConfig,
  getThemedPalette,
} from '../../ui/theme/appearance';
import { AROUND_VEHICLE, speedWindowsOf } from '../days/look';

/** What is to be seen in a video. Its first ride begins at `sdt`. */
export interface CaptureRequest extends RideReference {
  rides: readonly PlayedRide[];
  name: string;
  vehicleType?: number | null;
  /** Whether a tracker has told the track, or the phone has recorded it. */
  vehCap: 'hw' | 'ao';
}

/** All that the phone needs to play a day back by itself and to record that. */
export function startMessage({ vehicleType, ...request }: CaptureRequest) {
  const { vid } = request;
  const { rbegin: a, rend: b, rtVeh, rtMotion } = getMarkerConfig();
  const typ = vehicleType ?? Realm.objectForPrimaryKey('Bikes', vid)?.typ;
  return {
    ...getCurrentMapConfig(),
    ...request,
    playbackStrategy: PlaybackStrategy.TIME,
    polylineColor: getThemedPalette().palette.Primary,
    totalDurationMS: RIDE_VIDEO_DUR * 1000,
    sectionDiffMins: SECTION_DIFF_MINS,
    isHeatMap: checkIfHeatMapEnabled(),
    isWireless: !trackerIn(vid).knowsIgnition,
    windowArr: speedWindowsOf(typ),
    markers: { a, b },
    mwc: {
      ccfg: AROUND_VEHICLE,
      mcfg: { ...rtVeh, uri: getVehicleImg(vehicleType ?? vehConventions.bike) },
      mrcfg: rtMotion,
    },
    localizations: {
      speed: getLabel('SPEED'),
      speedunit: getLabel('KMPH'),
      avgspeed: getLabel('AVG_SPEED_TEXT'),
      time: getLabel('TIME'),
      timeunit: `${getLabel('HRS_TEXT')}:${getLabel('MIN_TEXT')}`,
      distance: getLabel('DISTANCE_TEXT'),
      distanceunit: getLabel('KILOMETERS_TEXT'),
    },
  };
}
