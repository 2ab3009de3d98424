import { type BuildKind, settings } from '../base/settings';
import { movedServers } from './connectivity/movedServers';

/** The ports of the servers that a debug build looks for at the development address. */
export const DEBUG_PORTS = {
  glHost: 9092,
  qemHost: 9091,
  wsHost: 9099,
  siteUrl: 9000,
  communityHost: 9000,
  appEPHost: 9096,
  sellerHost: 8888,
} as const;

export type HostRole = keyof typeof settings.releaseHosts;

/** The host of every server role, as a name or as address and port. */
export function hostsFor(kind: BuildKind): Record<HostRole, string> {
  if (kind === 'staging') return settings.stagingHosts;
  if (kind === 'release') return settings.releaseHosts;
  const debugHosts = Object.entries(DEBUG_PORTS).map(([role, port]) => [
    role,
    `${settings.developmentAddress}:${port}`,
  ]);
  return { ...settings.releaseHosts, ...Object.fromEntries(debugHosts), ...movedServers() };
}

/** Those of this build. */
export const serverHosts = hostsFor(settings.buildKind);
