import { flows as account } from './account';
import { flows as camera } from './camera';
import { flows as connection } from './connection';
import { flows as contacts } from './contacts';
import type { Flow } from './flow';
import { flows as gallery } from './gallery';
import { flows as link } from './link';
import { flows as live } from './live';
import { flows as map } from './map';
import { flows as pages } from './pages';
import { flows as places } from './places';
import { flows as playback } from './playback';
import { flows as profile } from './profile';
import { flows as shell } from './shell';
import { flows as signin } from './signin';
import { flows as start } from './start';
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
  ...vehicles,
  ...pages,
  ...map,
  ...places,
  ...playback,
  ...live,
  ...connection,
  ...link,
];
