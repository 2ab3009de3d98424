import { flows as account } from './account';
import { flows as addresses } from './addresses';
import { flows as bluetooth } from './bluetooth';
import { flows as camera } from './camera';
import { flows as chat } from './chat';
import { flows as checkout } from './checkout';
import { flows as connection } from './connection';
import { flows as contacts } from './contacts';
import { flows as device } from './device';
import { flows as documents } from './documents';
import { flows as emergency } from './emergency';
import { flows as emergencyTrouble } from './emergencyTrouble';
import type { Flow } from './flow';
import { flows as fuel } from './fuel';
import { flows as gallery } from './gallery';
import { flows as garage } from './garage';
import { flows as help } from './help';
import { flows as home } from './home';
import { flows as install } from './install';
import { flows as installOthers } from './installOthers';
import { flows as insurance } from './insurance';
import { flows as live } from './live';
import { flows as lock } from './lock';
import { flows as map } from './map';
import { flows as notifications } from './notifications';
import { flows as ownRides } from './ownRides';
import { flows as pages } from './pages';
import { flows as profile } from './profile';
import { flows as record } from './record';
import { flows as rides } from './rides';
import { flows as safety } from './safety';
import { flows as score } from './score';
import { flows as shares } from './shares';
import { flows as shell } from './shell';
import { flows as shop } from './shop';
import { flows as signin } from './signin';
import { flows as start } from './start';
import { flows as stats } from './stats';
import { flows as store } from './store';
import { flows as vehicles } from './vehicles';
import { flows as voice } from './voice';

/** Every flow, in the order in which they are played. */
export const flows: Flow[] = [
  ...store,
  ...gallery,
  ...camera,
  ...contacts,
  ...voice,
  ...start,
  ...signin,
  ...profile,
  ...account,
  ...shell,
  ...home,
  ...help,
  ...vehicles,
  ...garage,
  ...install,
  ...installOthers,
  ...pages,
  ...insurance,
  ...checkout,
  ...shop,
  ...map,
  ...addresses,
  ...rides,
  ...record,
  ...ownRides,
  ...shares,
  ...live,
  ...fuel,
  ...stats,
  ...score,
  ...safety,
  ...emergency,
  ...emergencyTrouble,
  ...documents,
  ...notifications,
  ...chat,
  ...connection,
  ...bluetooth,
  ...lock,
  ...device,
];
