import { settings } from '../base/settings';
import { NativeBL, platform } from '.';
import { serverHosts } from './serverHosts';

const VERSION = { code: 371, name: '18.3.1', jsv: 306 } as const;

const device = NativeBL.deviceInfo;

/** Where the servers are, and how the application describes itself to them. */
export const AppConfig = {
  useSecure: settings.buildKind !== 'debug',
  ...serverHosts,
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
