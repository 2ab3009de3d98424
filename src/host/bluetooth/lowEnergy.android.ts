/*
 * On Android the library's default export itself serves as the radio.
 */
import BleManager from 'react-native-ble-manager';
import type { LowEnergy } from './lowEnergy';

export const lowEnergy: LowEnergy = BleManager;
