import type { Flow } from './flow';

/** Every flow, in the order in which they are played. */
export const flows: Flow[] = [];
