import { forgetTracks } from '../history';
import { rideLists } from '../rideList';
import { forgetRides } from '../rideStore';
import type { HostModules } from '../types';
import { EB } from './EB';
import { Firebase } from './Firebase';
import { NativeBL } from './NativeBL';

/** Our own host modules, for where the phone brings none. */
export const standIn: HostModules = {
  NativeBL,
  EB,
  Firebase,
  RV: rideLists,
  EventBus: {
    cleanAppData: (_vehicles, done) =>
      Promise.all([forgetTracks(), forgetRides()])
        .catch((error) => console.error('The history of the vehicles stays', error))
        .then(() => done()),
  },
};
