import type { EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { Outlet } from '../../base/Outlet';
import { CL, WS } from '../../base/services';
import { Realm } from '../../store';
import { PATIENCE_MS } from '../requests/exchange';

/** A queued request that is sent again. */
export interface Replay {
  handler: string;
  /** The record to delete, with the next one to follow, once the answer has been handled. */
  offlineId: number;
  data: unknown;
}

/**
 * Names who sends a queued request again, by the path of the request:
 *
 *     replayers.plug({ [ADD_PATH]: ({ offlineId }) => send(offlineId) });
 *
 * The attempt is over when what it returns resolves, whatever came of it.
 */
export const replayers = new Outlet<Record<string, (replay: Replay) => unknown>>();

function dataOf(text: string | null): { idx?: unknown } | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

/**
 * Requests that must reach the server some time. A record stays until its request has been answered;
 * on every connection the records go back to their senders, the oldest first.
 */
export class OfflineData extends Manager<OfflineData>() {
  protected override readonly events: EventTable = {
    SAVE_OFFLINE_DATA: this.saveOfflineData,
    UPDATE_OFFLINE_DATA: this.updateOfflineData,
    DELETE_OFFLINE_DATA: this.deleteOfflineData,
    WS_ONLINE_STATE: this.onWSReady,
  };

  /** The records whose requests went out over this connection. */
  private readonly sent = new Set<number>();
  private connection?: WebSocket;
  /** A late answer must not meet another request under the number of its own. */
  private lastId = 0;
  private patience?: ReturnType<typeof setTimeout>;
  private isSettling = false;

  override deinit(): void {
    super.deinit();
    clearTimeout(this.patience);
  }

  saveOfflineData(handler: string, data: unknown, oldData?: unknown) {
    if (!replayers.get(handler)) {
      CL.logException(
        `Unable to save offline data due to missing handler (${handler}) in saveOfflineData`,
      );
      return undefined;
    }
    const id = Math.max(this.lastId, Realm.objects('OfflineData').max('id') ?? 0) + 1;
    this.lastId = id;
    Realm.write(() => {
      Realm.create('OfflineData', { id, handler, data: textOf(data), oldData: textOf(oldData) });
    });
    // Whoever makes a new request also sends it at once.
    if (WS?.isReady) this.sent.add(id);
    return Realm.objectForPrimaryKey('OfflineData', id);
  }

  /** What is on its way can't be changed: the answer to it would take the change along. */
  updateOfflineData(id: number, data: string) {
    if (!data || typeof data !== 'string' || this.sent.has(id)) return undefined;
    const record = Realm.objectForPrimaryKey('OfflineData', id);
    if (!record) return undefined;
    Realm.write(() => {
      record.data = data;
    });
    return record;
  }

  deleteOfflineData(id: number, processNext = false): void {
    const record = id && Realm.objectForPrimaryKey('OfflineData', id);
    if (record) Realm.write(() => Realm.delete(record));
    this.sent.delete(id);
    if (processNext) this.processOfflineData();
  }

  /** Hands the next record to its sender; the deletion of that record calls for the one after it. */
  processOfflineData(): void {
    clearTimeout(this.patience);
    if (this.isSettling) return;
    const replay = this.nextReplay();
    if (!replay) return;
    this.sent.add(replay.offlineId);
    // A record that gets no usable answer waits for the next connection, those behind it do not.
    this.patience = setTimeout(() => this.processOfflineData(), PATIENCE_MS);
    try {
      replayers.get(replay.handler)?.(replay);
    } catch (error) {
      CL.logException(`offline data: ${replay.handler}`, error);
      this.processOfflineData();
    }
  }

  /**
   * Sends once more what waits, also what has failed over this connection; resolves when that is over.
   * The servers know a change that comes twice.
   */
  async settle(): Promise<void> {
    const tried = new Set<number>();
    this.isSettling = true;
    for (let next = this.nextReplay(tried); next && WS?.isReady; next = this.nextReplay(tried)) {
      tried.add(next.offlineId);
      this.sent.add(next.offlineId);
      try {
        await replayers.get(next.handler)?.(next);
      } catch (error) {
        CL.logException(`offline data: ${next.handler}`, error);
      }
    }
    this.isSettling = false;
  }

  private onWSReady(isOnline: boolean): void {
    clearTimeout(this.patience);
    // What was sent before a new connection was ready did not go out.
    if (this.connection !== WS?.ws) this.sent.clear();
    this.connection = WS?.ws;
    if (isOnline) this.processOfflineData();
  }

  private nextReplay(busy: ReadonlySet<number> = this.sent): Replay | undefined {
    const overtaken = new Set<unknown>();
    for (const { id, handler, data: text } of Realm.objects('OfflineData').sorted('id')) {
      const data = dataOf(text);
      const subject = data?.idx;
      // A later change of the same thing must not reach the server before an earlier one.
      const isFree = !busy.has(id) && !overtaken.has(subject);
      if (isFree && replayers.get(handler)) return { handler, offlineId: id, data };
      if (subject !== undefined) overtaken.add(subject);
    }
    return undefined;
  }
}
