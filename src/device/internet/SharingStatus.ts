import { listen } from '../../base/bus';
import { observable } from '../../base/observable';
import { platform } from '../../host';
import { requestBluetoothPermission } from '../../platform';
import { BluetoothNetwork } from '../BluetoothNetwork';
import type { NewerRecord } from '../boards/types';
import type { SharingTracker } from './tracker';

/** How long the tracker may take to answer, in ms. */
const PATIENCE = 10_000;
/** The user can ask again after eight turns of the button's glyph. */
export const TURN = 1200;
const LOCK = 8 * TURN;
/** A tracker that was paired a moment ago is asked once more. */
const SETTLING = 5000;

const QUESTION = 'net_info';
/** The tracker's way to the internet over a phone. */
const OVER_PHONE = 'pan0';

export interface Status {
  /** Nothing is known yet. */
  isLoading: boolean;
  /** The tracker uses the phone's internet. */
  isActive: boolean;
  /** The server has reached the tracker with the last question. */
  isOnline: boolean;
  /** This phone shares its internet; of an iPhone it is only known whether its Bluetooth is on. */
  isPhoneReady: boolean;
  isAsking: boolean;
  isLocked: boolean;
  /** When the last answer came, in epoch seconds. */
  updatedTs: number;
}

const now = () => Date.now() / 1000;

const usesPhone = ({ default: ways = [], pan0: flags = [] }: NewerRecord): boolean =>
  ways.includes(OVER_PHONE) && flags.includes('UP');

/** Asks a tracker over the air whether it uses the internet of a phone. */
export class SharingStatus {
  readonly state = observable<Status>({
    isLoading: true,
    isActive: false,
    isOnline: false,
    isPhoneReady: false,
    isAsking: false,
    isLocked: true,
    updatedTs: now(),
  });
  private isOver = false;
  /** The server has reached the tracker with the question that is open. */
  private isReached = false;
  private patience?: ReturnType<typeof setTimeout>;
  private lock?: ReturnType<typeof setTimeout>;

  constructor(private readonly tracker: SharingTracker) {}

  /** Begins; the answer ends everything. `isFresh`: the tracker was paired a moment ago. */
  start(isFresh: boolean): () => void {
    this.isOver = false;
    let isAccepted = false;
    const stopListening = listen({
      OTA_COMMAND_SUBSCRIBE: () => {
        if (isAccepted) return;
        isAccepted = true;
        this.ask();
      },
      OTA_COMMAND_STATUS: ({ status }) => {
        this.isReached = status === 200;
        if (!this.isReached) this.conclude(false);
      },
    });
    const unsubscribe = BluetoothNetwork.instance.subscribeOtaCommands(this.tracker.did, (line) =>
      this.read(line),
    );
    const again = isFresh ? setTimeout(this.ask, SETTLING) : undefined;
    this.wait();
    return () => {
      this.isOver = true;
      for (const timer of [again, this.patience, this.lock]) clearTimeout(timer);
      unsubscribe();
      stopListening();
    };
  }

  ask = (): void => {
    this.change({ isAsking: true, isLocked: true });
    clearTimeout(this.lock);
    this.lock = setTimeout(() => this.change({ isLocked: false }), LOCK);
    this.wait();
    this.isReached = false;
    BluetoothNetwork.instance.sendOtaMessage(this.tracker.imei, QUESTION);
  };

  private change(news: Partial<Status>): void {
    this.state.set({ ...this.state.get(), ...news });
  }

  private wait(): void {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.conclude(false), PATIENCE);
  }

  private read(line: string): void {
    const { board } = this.tracker;
    if (board.parseCmd(line) !== QUESTION) return;
    this.isReached = true;
    this.conclude(usesPhone(board.parseData(line) as NewerRecord));
  }

  /** The tracker's side is known, or will not be; the phone's own follows. */
  private async conclude(isActive: boolean): Promise<void> {
    clearTimeout(this.patience);
    const isOnline = this.isReached;
    const isPhoneReady = await this.askPhone();
    if (this.isOver) return;
    const news = { isActive, isOnline, isPhoneReady, updatedTs: now() };
    this.change({ ...news, isLoading: false, isAsking: false });
    // Without a question nobody would ever unlock the next one.
    if (this.lock === undefined) this.change({ isLocked: false });
  }

  private async askPhone(): Promise<boolean> {
    const { board } = this.tracker;
    if (!platform.isAndroid) return new Promise((resolve) => board.isBluetoothOn(resolve));
    if (!(await requestBluetoothPermission())) return false;
    return new Promise((resolve) => board.getBluetoothTetheringStatus(resolve));
  }
}
