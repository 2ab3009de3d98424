import type { DEBUG_PORTS } from '../src/host/serverHosts';

type Expected = typeof DEBUG_PORTS;

/** The servers that this process stands in for, each on a port of its own. */
export const PORTS = {
  main: 9092,
  crm: 9091,
  socket: 9099,
  site: 9000,
  endpoint: 9096,
  seller: 8888,
  files: 9095,
} as const satisfies {
  main: Expected['glHost'];
  crm: Expected['qemHost'];
  socket: Expected['wsHost'];
  site: Expected['siteUrl'];
  endpoint: Expected['appEPHost'];
  seller: Expected['sellerHost'];
  files: number;
};

/** Where people and `curl` control the service, from this machine only. */
export const CONTROL_PORT = 9090;

export type Role = keyof typeof PORTS;

/** The first part of a path names the server that answers it. */
const ROLE_OF: Record<string, Role> = {
  '': 'main',
  gl: 'main',
  crm: 'crm',
  payments: 'crm',
  user: 'seller',
  vehicle: 'crm',
  image: 'files',
  installation: 'files',
  insurer: 'files',
  mail: 'files',
  map: 'files',
  mobileapp: 'files',
  pictures: 'files',
};

export const roleOf = (path: string): Role => ROLE_OF[path.split(/[/?]/)[1] ?? ''] ?? 'site';
