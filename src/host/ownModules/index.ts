import { forgetTracks } from '../history';
import { rideLists } from '../rideList';
import { forgetRides } from '../rideStore';
import type { HostModules } from '../types';
import { EB } from './EB';
import { Firebase } from './Firebase';
import { NativeBL } from './NativeBL';

/** What every build from here runs on, unless the phone brings the product's own modules. */
export const ownModules: HostModules = {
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
