import type { EventTable, PayloadOf } from '../base/bus';
import { Manager } from '../base/Manager';
import { WS } from '../base/services';
import { linksTracker, showToast } from '../host';
import { getLabel, Realm } from '../store';
import { BT_LOG_STATES } from '../store/constants';
import { closeLinks } from './bluetooth/BluetoothTransport';
import type { LinkEnd } from './bluetooth/needs';
import { getProtocols } from './boards/getProtocols';
import type { Board } from './boards/types';

/** After so long without a word our staff is told that the phone is still there, in ms. */
const KEEP_ALIVE = 5000;

type LogState = (typeof BT_LOG_STATES)[keyof typeof BT_LOG_STATES];
type Command = PayloadOf<'btc'>[0];

const { RESTRICT_LOGS, SEND_LOGS } = BT_LOG_STATES;

/** Joins the phone's Bluetooth with our servers, and brings commands to trackers over the air. */
export class BluetoothNetwork extends Manager<BluetoothNetwork>() {
  protected override readonly events: EventTable = {
    BT_MESSAGE: this.onMessage,
    BT_COMMAND: this.onCommand,
    OTA_COMMAND_RESPONSE: this.onOutput,
    WS_ONLINE_STATE: this.onConnection,
  };
  /** The trackers that the server has addressed. */
  readonly btProtocols: Record<number, Board> = {};
  btLogState: LogState = RESTRICT_LOGS;
  connectionTimeoutId: ReturnType<typeof setTimeout> | null = null;
  private readonly otaCallbacks: Record<number, Set<(line: string) => void>> = {};

  /** What each command of the server does; any other one is for the board itself. */
  private readonly commands: Readonly<Record<string, (board: Board, char: string) => void>> = {
    connect: (board) => this.connect(board),
    disconnect: (board) => board.disconnectBt(),
    btDiscoveryStart: (board) => board.startDiscovery(),
    btDiscoveryCancel: (board) => board.cancelDiscovery(),
    subscribe: (board, char) => board.subscribeExtra?.(char),
    unsubscribe: (board, char) => board.unsubscribeExtra?.(char),
    [SEND_LOGS]: () => {
      this.btLogState = SEND_LOGS;
    },
    [RESTRICT_LOGS]: () => {
      this.btLogState = RESTRICT_LOGS;
    },
  };

  override deinit(): void {
    super.deinit();
    this.stopPinging();
    // Nobody else's phone is to stay connected with the trackers of this user.
    closeLinks();
  }

  /** Lets our staff follow what happens on a link. */
  sendResponse(
    { deviceId, address, characteristic }: LinkEnd,
    state: string,
    data?: unknown,
  ): void {
    this.respond(deviceId, { addr: address, state, data, char: characteristic });
    if (this.connectionTimeoutId !== null) this.startPinging({ deviceId, address });
  }

  /** A tracker that this phone does not know has neither number nor address. */
  startPinging(end: { deviceId: number | null; address?: string }): void {
    this.stopPinging();
    this.connectionTimeoutId = setTimeout(() => {
      this.startPinging(end);
      this.respond(end.deviceId, { addr: end.address, state: 'p' });
    }, KEEP_ALIVE);
  }

  stopPinging(): void {
    if (this.connectionTimeoutId !== null) clearTimeout(this.connectionTimeoutId);
    this.connectionTimeoutId = null;
  }

  /** Hands over what trackers answer over the air, whichever of them, until the returned function is called. */
  subscribeOtaCommands(did: number, callback: (line: string) => void): () => void {
    const callbacks = this.otaCallbacks[did] ?? new Set();
    this.otaCallbacks[did] = callbacks;
    WS.sendJson('subtoDevCmd', { did });
    callbacks.add(callback);
    return () => {
      WS.sendJson('unsubtoDevCmd', { did });
      callbacks.delete(callback);
    };
  }

  /** Sends a command to a tracker over the air; `OTA_COMMAND_STATUS` tells whether it is online. */
  sendOtaMessage(imei: number, cmd: string): void {
    WS.sendJson('sendDevCmd', { imei, cmd });
  }

  private respond(did: number | null, d: Record<string, unknown>): void {
    WS.sendJson('btres', { did, d });
  }

  private onMessage(message: PayloadOf<'btMsg'>[0]): void {
    for (const did of Object.keys(this.btProtocols)) {
      this.respond(Number(did), { state: 'message', data: message });
    }
  }

  private onCommand({ did, cmd, char = '' }: Command): void {
    const board = this.boardOf(did);
    if (!board || !cmd) return;
    if (Object.hasOwn(this.commands, cmd)) this.commands[cmd]?.(board, char);
    else if (char) board.sendCommandOnExtraChar?.(cmd, char);
    else board.sendCommand(cmd);
  }

  private boardOf(did: number): Board | undefined {
    const board = this.btProtocols[did] ?? getProtocols(Realm.objectForPrimaryKey('Device', did));
    if (board) this.btProtocols[did] = board;
    return board;
  }

  private connect(board: Board): void {
    const connect = (board.connectDirectly ?? board.connectBt).bind(board);
    const failure = linksTracker(board.btInstance.isBle) ? 'BT_SUPPORT_FAILED' : 'BT_NOT_COMPAT';
    connect(true, (error, state) => {
      if (error) showToast(getLabel(failure));
      else if (state === true) showToast(getLabel('BT_SUPPORT_CONNECTED'));
    });
  }

  /** The server forgets who listens when the connection goes. */
  private onConnection(isOnline: boolean): void {
    if (!isOnline) return;
    for (const [did, callbacks] of Object.entries(this.otaCallbacks)) {
      if (callbacks.size) WS.sendJson('subtoDevCmd', { did: Number(did) });
    }
  }

  private onOutput(output: string): void {
    for (const piece of output.split('#')) {
      if (!piece) continue;
      const line = `#${piece}`.trim();
      for (const callbacks of Object.values(this.otaCallbacks)) {
        for (const callback of callbacks) callback(line);
      }
    }
  }
}
