import { deviceInfo } from '../phone/deviceInfo';
import { system } from '../phone/system';
import { lowEnergy } from './lowEnergy';
import { lowEnergyRadio } from './lowEnergyRadio';
import { fail, say } from './mayConnect';
import type { BluetoothModule } from './types';

/** A phone without a module of its own that could reach a tracker, and without the package for it. */
const noRadio: BluetoothModule = {
  Connect(address) {
    say('btDenied', address);
    fail(address, 'This phone has no way to reach a tracker');
  },
  Disconnect() {},
  SendOverBT() {},
  sendCommandOnExtraChar() {},
  subscribeExtraCharacteristics() {},
  startDiscovery() {},
  cancelDiscovery() {},
  isBluetoothOn: (callback) => callback(false),
  requestBluetooth() {},
  getAdapterName: (callback) => callback(deviceInfo.model),
  moveAndHighlightTethering: system.openSettings,
  isBtTetheringOn: (callback) => callback(false),
  isDeviceDiscoverable: (callback) => callback(false),
  startDiscoverability: (callback) => callback(false),
  isDeviceConnected: (_address, callback) => callback(false),
};

export const radio: BluetoothModule = lowEnergy
  ? { ...noRadio, ...lowEnergyRadio(lowEnergy) }
  : noRadio;
