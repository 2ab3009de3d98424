import { keptRandom } from '../storage/keptRandom';
import { storage } from '../storage/storage.web';
import type { DeviceInfo } from '../types';
import { platform } from './platform.web';

/** By the word that the browser's own description holds; the first match counts. */
const BROWSERS = {
  Edg: 'Edge',
  OPR: 'Opera',
  Firefox: 'Firefox',
  Chrome: 'Chrome',
  Safari: 'Safari',
};

const browser = Object.entries(BROWSERS).find(([word]) => navigator.userAgent.includes(`${word}/`));

export const deviceInfo: DeviceInfo = {
  systemManufacturer: 'Browser',
  brand: 'Browser',
  model: browser?.[1] ?? 'Browser',
  deviceId: 'browser',
  ...(platform.isAndroid
    ? { systemName: 'Android', systemVersion: '15' }
    : { systemName: 'iOS', systemVersion: '18.0' }),
  buildNumber: '1',
  appFlavour: 'standard',
  uniqueId: keptRandom(storage, 'uniqueId', 16),
};
