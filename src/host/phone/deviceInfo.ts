import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { keptRandom } from '../storage/keptRandom';
import { storage } from '../storage/storage';
import type { DeviceInfo } from '../types';

export const deviceInfo: DeviceInfo = {
  systemManufacturer: Device.manufacturer ?? '',
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  deviceId: Device.modelId ?? Device.designName ?? '',
  systemName: Device.osName ?? '',
  systemVersion: Device.osVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  appFlavour: 'standard',
  uniqueId: keptRandom(storage, 'uniqueId', 16),
};
