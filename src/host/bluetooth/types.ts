type Answer<T> = (answer: T) => void;

/** The phone's Bluetooth. What comes of an operation is told by events, unless it takes a callback. */
export interface BluetoothModule {
  /** Ends in `connOnOpen` or `connOnError`. */
  Connect(address: string, isBle: boolean): void;
  /** `connOnClose` follows. */
  Disconnect(address: string): void;
  /** Writes a text to the command channel of a tracker. */
  SendOverBT(address: string, text: string): void;
  /** The same for another channel; its answers come as `connOnExtraData`. */
  sendCommandOnExtraChar(address: string, text: string, uuid: string, isBle: boolean): void;
  subscribeExtraCharacteristics(address: string, uuid: string, isBle: boolean): void;
  unsubscribeExtraCharacteristics?(address: string, uuid: string, isBle: boolean): void;
  startDiscovery(): void;
  cancelDiscovery(): void;
  isBluetoothOn(callback: Answer<boolean>): void;
  /** Asks the user to switch Bluetooth on. */
  requestBluetooth(): void;
  /** The name by which others see the phone. */
  getAdapterName(callback: Answer<string>): void;
  /** Opens the settings of the phone where it shares its internet over Bluetooth. */
  moveAndHighlightTethering(): void;
  isBtTetheringOn(callback: Answer<boolean>): void;
  isDeviceDiscoverable(callback: Answer<boolean>): void;
  /** Lets others see the phone for a while. */
  startDiscoverability(callback: Answer<boolean>): void;
  /** Forgets a device that the phone is paired with. */
  unpairDevice?(address: string): void;
  isDeviceConnected(address: string, callback: Answer<boolean>): void;
}

/** What the phone's Bluetooth tells of its own accord. */
export interface BluetoothEvents {
  btMsg: { action: string; data: unknown };
  connOnOpen: { address: string };
  connOnData: { address: string; data: string; uuid: string };
  connOnClose: { address: string };
  connOnError: { address: string; [more: string]: unknown };
  connOnExtraData: { address: string; characteristic: string; data: unknown };
  connOnSubscription: { address: string; uuid: string };
}
