import { AppConfig } from '../../host/config';
import { phoneShares, Rides, runningShares, TimelineHelper } from '../../rides';
import { PRODUCTS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import type { OwnVehicle } from '../mapVehicle';

export interface Share {
  tkn: string;
  vid: number;
}

export interface Way {
  /** The live shares that there are, of one vehicle or of any. */
  shares(vid?: number): Share[];
  start(vid: number): void;
  stop(share: Share): void;
  /** Where the shared position can be seen. */
  path: string;
  log: Record<
    'start' | 'stop',
    'strt_shre_dashbrd' | 'stop_shre_dashbrd' | 'strt_shre_urdashbrd' | 'stop_shre_urdashbrd'
  >;
}

const userHandle = () => currentUser()?.uh ?? '';

/** The position of a tracker, which the server knows by itself. */
const tracker: Way = {
  shares: (vid) => (vid ? runningShares(vid) : []),
  start: (vid) =>
    TimelineHelper.instance.startLiveLocationSharing({ vid, liveSharing: true, uh: userHandle() }),
  stop: (share) => TimelineHelper.instance.stopLiveLocationSharing(share),
  path: AppConfig.sharedRidePath,
  log: { start: 'strt_shre_dashbrd', stop: 'stop_shre_dashbrd' },
};

/** The position of the phone, which it has to tell as long as the share lasts. */
const phone: Way = {
  shares: (vid) => phoneShares(vid).toJSON(),
  start: (vid) => Rides.instance.startRideShare({ vid, rid: 0, uh: userHandle() }),
  stop: ({ vid }) => Rides.instance.stopRideShare({ vid, rid: 0 }),
  path: AppConfig.aoSharedRidePath,
  log: { start: 'strt_shre_urdashbrd', stop: 'stop_shre_urdashbrd' },
};

export const isByPhone = ({ prod }: Pick<OwnVehicle, 'prod'>) => prod === PRODUCTS.TarvoAO;

export const wayOf = (vehicle: OwnVehicle): Way => (isByPhone(vehicle) ? phone : tracker);
