/**
 * The services that live as long as the process, as live bindings: whoever imports one always sees
 * what start-up has put there. This module imports types only, so anything may import it.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Fabric } from '../log/Fabric';
import type { Row, Values } from '../store';
import type { EventEmitter } from './bus/EventEmitter';
import type { VehiclePing } from './bus/payloads/records';
import type { ComputedRealtimeData } from './bus/payloads/vehiclePayloads';
import type { Position } from './geo';

/** What a request gets back: a status as HTTP has them, and the body as text. */
export interface Reply {
  status: number;
  response: string;
}
export type ReplyCallback = (reply: Reply, loaderId?: number) => void;

/** What features may use of the main connection. */
export interface MainSocket {
  /** The platform's socket, for host jobs that share it. */
  readonly ws?: WebSocket;
  /** What is sent now goes out. */
  readonly isReady?: boolean;
  /** Whether the server was heard in the last seconds. If not, it is asked for a sign. */
  isHeard(): boolean;
  /**
   * False when the connection is not ready; then nothing was sent and `cb` is never called. When it is
   * lost before the answer, `cb` hears status 0.
   */
  sendJson(action: string, data?: unknown, cb?: ReplyCallback, loaderId?: number): boolean;
  initBS(reason: string): void;
  chkjsup(): void;
  dispose(): void;
}

/** What features may use of the connection for live shares. */
export interface SharingSocket {
  /** The platform's socket, for host jobs that share it. */
  readonly ws?: WebSocket;
  /** False when the message was queued until the connection is ready. */
  sendJson(action: string, data?: unknown): boolean;
  init(): void;
  dispose(): void;
}

type ByVehicle<T> = Readonly<Record<number, T | undefined>>;

/** What others may use of the live data of the user's vehicles. */
export interface RealTimeData {
  /** Today's figures; each record stays the same object and is changed in place. */
  readonly computedDataMap: ByVehicle<ComputedRealtimeData>;
  readonly isRideOngoingMap: ByVehicle<boolean>;
  /** The last message that knew a position. */
  readonly lastSeenMap: ByVehicle<VehiclePing & Position>;
  /** Today's figures include what the phone had missed. */
  readonly isHistoryFetchedMap: ByVehicle<boolean>;
  readonly userInRealm?: Row<'User'>;
  /** The selected vehicle, with its newest fill-up and its mileage in km per litre. */
  readonly selVeh?: Values<'Bikes'>;
  readonly latestFL?: Row<'FuelLogs'>;
  readonly latestFuelVolume: number;
  readonly latestMlg: number;
  /** Starts, also anew, for the user and the vehicle that are selected now. */
  init(): void;
  deinit(): void;
  /** Follows the vehicles also while the selected one has no tracker, until the answer is called. */
  watch(): () => void;
  /** Asks the server for the messages of all vehicles with a tracker. */
  subscribeToRTData(): void;
  onLastSeenWS(lastSeen: readonly VehiclePing[], lastPing?: readonly VehiclePing[]): void;
}

/** An overlay above every screen; opening the same key again replaces it. */
export interface ModalRecord {
  key: string;
  content: ReactNode;
  /** Laid over the frame around the content, which keeps 20 from each edge. */
  style?: StyleProp<ViewStyle>;
  /** Asked when the back key is pressed while this overlay is on top. */
  // biome-ignore lint/suspicious/noConfusingVoidType: most have nothing to answer
  onRequestClose?: () => { backPressNoDismiss?: boolean } | undefined | void;
  cleanup?: () => void;
  /** Nothing else is shown as long as it is open, whatever comes to open meanwhile. */
  isUrgent?: boolean;
  /** It opens by itself, and waits unseen until nothing on the screen is more urgent. */
  canWait?: boolean;
}
export interface ModalController {
  open(record: ModalRecord): void;
  /** Changes an open overlay; nothing happens when none has this key. */
  update(record: Partial<ModalRecord> & { key: string }): void;
  close(key: string): void;
  closeAll(): void;
  /** Clears the view of the screen: what is open can't be seen until the answer is called, and goes on. */
  setAside(): () => void;
}

/** A question or notice to the user; the labels' texts, not their keys. */
export interface AlertRecord {
  title?: string;
  body?: { text: string };
  /** A tap beside the dialog closes it. */
  dismissable?: boolean;
  /** The back key leaves it open. */
  backPressNoDismiss?: boolean;
  onBackPress?: () => void;
  canWait?: boolean;
  butConfig?: {
    mkey?: string;
    buttons?: readonly { title: string; positive?: boolean; onPress?: () => void }[];
  };
}

export interface RestartOptions {
  exception?: string;
  displayMsg?: string;
}

/** The event bus. */
export let EE: EventEmitter;
/** The logger; absent until start-up has created it. */
export let CL: Fabric;
export let WS: MainSocket;
export let WS_S: SharingSocket;
export let RDH: RealTimeData;
export let MC: ModalController;
/** What covers the window while the user waits for a request; drawn by the UI kit. */
export let waitingOverlay: ReactNode;
export let alertDialog: (dialog: AlertRecord) => void;
export let RESTART: (options?: RestartOptions) => void;
/**
 * The application is online: its main connection is open and past the ready frame. Whoever asks reads
 * this, and screens draw with `useOnline`; the connection alone sets it, and tells `WS_ONLINE_STATE`.
 */
export let WS_ONLINE = false;
/** The session cookie; never to be logged. */
export let COOKIE = '';
/** The user has just signed in or signed up. */
export let newLogin = false;

const setters = {
  EE: (value: EventEmitter) => {
    EE = value;
  },
  CL: (value: Fabric) => {
    CL = value;
  },
  WS: (value: MainSocket) => {
    WS = value;
  },
  WS_S: (value: SharingSocket) => {
    WS_S = value;
  },
  RDH: (value: RealTimeData) => {
    RDH = value;
  },
  MC: (value: ModalController) => {
    MC = value;
  },
  waitingOverlay: (value: ReactNode) => {
    waitingOverlay = value;
  },
  alertDialog: (value: typeof alertDialog) => {
    alertDialog = value;
  },
  RESTART: (value: typeof RESTART) => {
    RESTART = value;
  },
  WS_ONLINE: (value: boolean) => {
    WS_ONLINE = value;
  },
  COOKIE: (value: string) => {
    COOKIE = value;
  },
  newLogin: (value: boolean) => {
    newLogin = value;
  },
};
type Setters = typeof setters;
export type Services = { [K in keyof Setters]: Parameters<Setters[K]>[0] };

/** Puts services in place; start-up does so in its order, tests with what they need. */
export function provide(services: Partial<Services>): void {
  for (const [name, value] of Object.entries(services)) {
    (setters[name as keyof Setters] as (value: unknown) => void)(value);
  }
}
