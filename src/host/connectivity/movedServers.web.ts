import { storage } from '../storage/storage';

/**
 * Servers that a debug build is to find elsewhere, by role. Tests run each with servers of their own,
 * on whatever ports are free.
 */
export const movedServers = (): Readonly<Record<string, string>> =>
  JSON.parse(storage.get('servers') ?? '{}');
