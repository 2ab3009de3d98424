/**
 * Describes the few calls and events of the Bluetooth library that the radio code relies on, and
 * gives undefined in place of a radio where no platform file takes over. Data travels as arrays of
 * byte values, and each listener comes back as a subscription that can be removed.
 */
interface Characteristic {
  service: string;
  characteristic: string;
}
interface Subscription {
  remove(): void;
}

/** What is used of the package `react-native-ble-manager`. */
export interface LowEnergy {
  start(options: { showAlert: boolean }): Promise<void>;
  /**
   * Of the words this may resolve to, lowEnergyRadio takes only 'on' as a working Bluetooth.
   */
  checkState(): Promise<string>;
  enableBluetooth(): Promise<void>;
  connect(id: string): Promise<void>;
  disconnect(id: string): Promise<void>;
  /**
   * The list may be absent, so a caller needs a default.
   */
  retrieveServices(id: string): Promise<{ characteristics?: Characteristic[] }>;
  startNotification(id: string, service: string, characteristic: string): Promise<void>;
  stopNotification(id: string, service: string, characteristic: string): Promise<void>;
  write(id: string, service: string, characteristic: string, data: number[]): Promise<void>;
  removeBond(id: string): Promise<void>;
  scan(options: { seconds: number }): Promise<void>;
  stopScan(): Promise<void>;
  onDiscoverPeripheral(hear: (found: { id: string; name?: string }) => void): Subscription;
  onDisconnectPeripheral(hear: (lost: { peripheral: string }) => void): Subscription;
  onDidUpdateState(hear: (news: { state: string }) => void): Subscription;
  onDidUpdateValueForCharacteristic(
    hear: (news: { peripheral: string; characteristic: string; value: number[] }) => void,
  ): Subscription;
}

/** iOS hides the addresses by which boards are found, so that only Android has it. */
export const lowEnergy: LowEnergy | undefined = undefined;
