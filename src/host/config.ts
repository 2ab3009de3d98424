import { type BuildKind, settings } from '../base/settings';
import { movedServers, NativeBL, platform } from '.';

const VERSION = { code: 371, name: '18.3.1', jsv: 306 } as const;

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
  return { ...settings.releaseHosts, ...Object.fromEntries(debugHosts) };
}

const device = NativeBL.deviceInfo;

/** Where the servers are, and how the application describes itself to them. */
export const AppConfig = {
  useSecure: settings.buildKind !== 'debug',
  ...hostsFor(settings.buildKind),
  ...(settings.buildKind === 'debug' && movedServers()),
  sharedRidePath: '/tlshared',
  aoSharedRidePath: '/shared',
  version: VERSION.code,
  versionName: VERSION.name,
  source: platform.os,
  userAgent: [
    device.systemName,
    device.systemVersion,
    device.systemManufacturer,
    device.model,
    device.deviceId,
  ].join('|'),
  prodId: 1,
  flavour: device.appFlavour,
  uuid: device.uniqueId,
  mob_model: device.model,
  mob_brand: device.brand,
  mob_os_version: device.systemVersion,
  jsv: VERSION.jsv,
  build: device.buildNumber,
  versions: `B${device.buildNumber}.V${VERSION.name}.J${VERSION.jsv}`,
  deviceId: device.deviceId,
} as const;
