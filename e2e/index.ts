import { flows as account } from './account';
import type { Flow } from './flow';
import { flows as signin } from './signin';

/** Every flow, in the order in which they are played. */
export const flows: Flow[] = [...signin, ...account];
