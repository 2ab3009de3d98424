import { flows as account } from './account';
import { flows as connection } from './connection';
import type { Flow } from './flow';
import { flows as map } from './map';
import { flows as profile } from './profile';
import { flows as signin } from './signin';

/** Every flow, in the order in which they are played. */
export const flows: Flow[] = [...signin, ...profile, ...account, ...connection, ...map];
