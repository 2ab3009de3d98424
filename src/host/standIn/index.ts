import { forgetTracks } from '../history';
import type { HostModules } from '../types';
import { EB } from './EB';
import { Firebase } from './Firebase';
import { NativeBL } from './NativeBL';

/** Our own host modules, for where the phone brings none. */
export const standIn: HostModules = {
  NativeBL,
  EB,
  Firebase,
  // The lists are drawn by the application here, with its own texts.
  RV: { setLangRes() {} },
  EventBus: {
    cleanAppData: (_vehicles, done) =>
      forgetTracks()
        .catch((error) => console.error('The history of the vehicles stays', error))
        .then(done),
  },
};
