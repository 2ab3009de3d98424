import type { Drive } from './types';

/** Where backups are kept: without modules of its own the phone reaches no account for them. */
export const drive: Drive | undefined = undefined;
