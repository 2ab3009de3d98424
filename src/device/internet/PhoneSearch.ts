import { AppState } from 'react-native';
import { observable } from '../../base/observable';
import { CL } from '../../base/services';
import { platform, showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { Devices } from '../../vehicles';
import { type Found, nearest, withRecord } from './found';
import type { SharingTracker } from './tracker';

/** In seconds. */
const SCAN = 30;
/** How often a pairing is tried that the server doesn't take down, and how long it rests before, in ms. */
const ATTEMPTS = 3;
const PAUSE = 2000;

interface Search {
  isSearching: boolean;
  found: readonly Found[];
  /** The address of the device that the tracker is being paired with. */
  pairing?: string;
}

interface SearchWishes {
  /** The tracker uses this phone's internet from now on, and the server knows. */
  onPaired(): void;
  /** Nothing says that this is the user's phone. */
  askAbout(found: Found): void;
}

/** Has a tracker look for this phone and pair with it. */
export class PhoneSearch {
  readonly state = observable<Search>({ isSearching: true, found: [] });
  /** The name by which the tracker sees this phone. */
  ownName = '';
  private isOver = false;
  private stopWaiting = () => {};

  constructor(
    private readonly tracker: SharingTracker,
    private readonly wishes: SearchWishes,
  ) {}

  /** Begins; the answer ends everything. */
  start(): () => void {
    this.isOver = false;
    this.tracker.board.getBluetoothAdapterName((name) => {
      this.ownName = name;
    });
    this.scan();
    return () => {
      this.isOver = true;
      this.stopWaiting();
    };
  }

  scan = (): void => {
    const { board } = this.tracker;
    this.change({ isSearching: true, found: [] });
    if (platform.isAndroid) {
      board.getBluetoothDiscoverableState((isVisible) => {
        if (!isVisible) board.makeBluetoothDiscoverable(() => {});
        this.listen();
      });
      return;
    }
    // An iPhone can be found only while its Bluetooth settings are open.
    this.stopWaiting();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'background') return;
      this.stopWaiting();
      this.listen();
    });
    this.stopWaiting = () => subscription.remove();
  };

  /** One device at a time. */
  async pair(address: string): Promise<void> {
    const { isSearching, pairing } = this.state.get();
    if (pairing) return;
    this.change({ pairing: address });
    if (isSearching) await this.stopScan();
    const isPaired = await this.record(address);
    if (this.isOver) return;
    this.change({ pairing: undefined });
    if (isPaired) this.wishes.onPaired();
  }

  private change(news: Partial<Search>): void {
    this.state.set({ ...this.state.get(), ...news });
  }

  private listen(): void {
    this.tracker.board.startNearbyScan(SCAN, (error, isDone, record) => {
      if (this.isOver) return;
      if (error) CL.logException('The search for phones has failed', error);
      if (error || isDone) this.end();
      else if (typeof record === 'object') {
        const found = withRecord(this.state.get().found, record, this.ownName);
        this.change({ found });
        if (!platform.isAndroid) this.pairOwn();
      }
    });
  }

  private end(): void {
    this.change({ isSearching: false });
    const { found, pairing } = this.state.get();
    const likely = nearest(found);
    if (!platform.isAndroid && likely && !pairing) this.wishes.askAbout(likely);
  }

  /** Where there is no list to choose from, only the phone's own name is certain enough. */
  private pairOwn(): void {
    const own = this.state.get().found.find(({ name }) => name === this.ownName);
    if (own) this.pair(own.address);
  }

  private stopScan(): Promise<void> {
    return new Promise((resolve) => {
      this.tracker.board.stopNearbyScan(() => {
        this.change({ isSearching: false });
        resolve();
      });
    });
  }

  /** Whether the pairing stands at the tracker and at the server; if not, the user has been told. */
  private async record(address: string): Promise<boolean> {
    for (let attempt = 1; !this.isOver; attempt++) {
      if (!(await this.join(address))) {
        if (!this.isOver) showToast(getLabel('RELAY_ALERT_HEADER'));
        return false;
      }
      const { did } = this.tracker;
      const answer = await Devices.instance.markPairing(this.ownName, address, did);
      if (answer.ok || attempt === ATTEMPTS) return didWork(answer);
      showToast(getLabel('RETRYING'));
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
    return false;
  }

  private join(address: string): Promise<boolean> {
    return new Promise((resolve) => {
      this.tracker.board.pairDevice(address, (error, record) => {
        const event = record?.event?.[0];
        if (error || event === 'DISCONNECTED') resolve(false);
        else if (event === 'CONNECTED') resolve(true);
      });
    });
  }
}
