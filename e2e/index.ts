import { flows as account } from './account';
import { flows as connection } from './connection';
import type { Flow } from './flow';
import { flows as gallery } from './gallery';
import { flows as link } from './link';
import { flows as live } from './live';
import { flows as map } from './map';
import { flows as playback } from './playback';
import { flows as profile } from './profile';
import { flows as shell } from './shell';
import { flows as signin } from './signin';
import { flows as start } from './start';
import { flows as store } from './store';
import { flows as vehicles } from './vehicles';

/** Every flow, in the order in which they are played. */
export const flows: Flow[] = [
  ...store,
  ...gallery,
  ...start,
  ...signin,
  ...profile,
  ...account,
  ...shell,
  ...vehicles,
  ...map,
  ...playback,
  ...live,
  ...connection,
  ...link,
];
