import { BluetoothBridge } from './BluetoothBridge';
import { BluetoothConnection } from './BluetoothConnection';

/** The links of this phone, one for each address. */
export class BluetoothTransport {
  readonly btConnections = new Map<string, BluetoothConnection>();
  readonly btNative = new BluetoothBridge((address, event, payload) =>
    this.onBtNativeSignal(address, event, payload),
  );

  getConnection(address: string, isBle: boolean, deviceId: number): BluetoothConnection {
    const known = this.btConnections.get(address);
    if (known) return known;
    const connectionObj = { address, isBle, deviceId };
    const connection = new BluetoothConnection({ connectionObj, btNative: this.btNative });
    this.btConnections.set(address, connection);
    return connection;
  }

  onBtNativeSignal(address: string, eventName: string, payload: object): void {
    const connection = this.btConnections.get(address);
    if (!connection) {
      console.warn('No connection instance found to give native bluetooth data');
      return;
    }
    const handler = connection[eventName as keyof BluetoothConnection];
    if (typeof handler !== 'function') {
      console.warn(`No handler for signal ${eventName} present in connection instance`);
      return;
    }
    (handler as (payload: object) => void).call(connection, payload);
  }

  closeAll(): void {
    for (const connection of this.btConnections.values()) connection.leave();
  }
}

let transport: BluetoothTransport | undefined;

/** The link to an address. The first one wakes the phone's Bluetooth for us. */
export function connectionTo(address: string, isBle: boolean, deviceId: number) {
  transport ??= new BluetoothTransport();
  return transport.getConnection(address, isBle, deviceId);
}

export const closeLinks = (): void => transport?.closeAll();
