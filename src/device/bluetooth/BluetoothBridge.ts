import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import {
  Bluetooth,
  type BluetoothEvents,
  type BluetoothModule,
  onBluetoothEvent,
} from '../../host';
import { requestBluetoothPermission } from '../../platform';
import { BT_ACTIONS } from './actions';
import { linkNeeds } from './needs';
import { withoutKeys } from './withoutKeys';

type LinkEvent = Exclude<keyof BluetoothEvents, 'btMsg'>;
type Route = (address: string, event: LinkEvent, payload: BluetoothEvents[LinkEvent]) => void;

const LINK_EVENTS: readonly LinkEvent[] = [
  'connOnOpen',
  'connOnData',
  'connOnClose',
  'connOnError',
  'connOnExtraData',
  'connOnSubscription',
];

const { BOND_BONDED, BOND_NONE, BT_CLOSED, BT_LOG, BT_OPENED, NEARBY_PERM_DENIED } = BT_ACTIONS;

/** Takes over the operations of the phone's module, wherever that keeps them. */
const Operations = class {
  constructor() {
    const module: Record<string, unknown> = { ...Bluetooth };
    for (const name in Bluetooth) module[name] = Bluetooth[name as keyof BluetoothModule];
    Object.assign(this, module);
  }
} as new () => BluetoothModule;

/** Brings the application what the phone's Bluetooth tells, and the phone what is wanted of it. */
export class BluetoothBridge extends Operations {
  private subscriptions: (() => void)[] = [];

  constructor(private readonly route: Route) {
    super();
    this.addNativeListeners();
  }

  addNativeListeners(): void {
    this.removeNativeListeners();
    this.subscriptions = [
      onBluetoothEvent('btMsg', (message) => this.btMsg(message)),
      ...LINK_EVENTS.map((event) =>
        onBluetoothEvent(event, (payload) => {
          if (isRecord(payload) && payload.address) this.route(payload.address, event, payload);
        }),
      ),
    ];
  }

  removeNativeListeners(): void {
    for (const remove of this.subscriptions) remove();
    this.subscriptions = [];
  }

  btMsg({ action, data }: BluetoothEvents['btMsg']): void {
    if (!data || (action === BT_LOG && !linkNeeds.get('wantsLog')?.())) return;
    if (action === NEARBY_PERM_DENIED) this.askForNearbyDevices();
    if (action === BOND_NONE || action === BOND_BONDED) {
      const bond = { address: String(data), allowed: action === BOND_BONDED };
      EE.emitEvent(EVENT_TYPES.BT_DEVICE_BONDING, bond);
    }
    if (action === BT_OPENED || action === BT_CLOSED) {
      EE.emitEvent(EVENT_TYPES.BT_STATUS, action === BT_OPENED);
    }
    EE.emitEvent(EVENT_TYPES.BT_MESSAGE, { action, data: withoutKeys(data) });
  }

  private async askForNearbyDevices(): Promise<void> {
    const isGranted = await requestBluetoothPermission().catch(() => false);
    EE.emitEvent(EVENT_TYPES.BT_PERM_STATUS, isGranted);
  }
}
