import { CL } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { KeptSocket } from '../../host';
import { forLog } from '../../log';
import type { Action } from './toBus';

/** An action with its data, or the answer to a request with its number. */
export interface Frame {
  a?: unknown;
  d?: unknown;
  r?: unknown;
}

/** What may be logged of a frame, which may have been cut off. */
const outline = (text: string) =>
  `${/^\{"a":"(\w+)"/.exec(text)?.[1] ?? 'a frame'}, ${forLog(text)}`;

/** A binary frame as text, one character for each byte; none when that cannot be. */
function textOf(frame: ArrayBuffer): string | undefined {
  let text = '';
  for (const byte of new Uint8Array(frame)) {
    if (byte >= 0x80) return undefined;
    text += String.fromCharCode(byte);
  }
  return text;
}

/** A connection for records. The server begins with "ready"; what it says before that does not count. */
export abstract class Connection extends KeptSocket {
  /** Names the connection in the log. */
  protected abstract readonly name: string;
  protected abstract readonly actions: Readonly<Record<string, Action>>;
  /** The server has said "ready" over the present socket; what it is asked before that is lost. */
  protected hasBegun = false;
  protected override answersPings = true;

  protected abstract onReady(): void;

  protected override close(): void {
    super.close();
    this.hasBegun = false;
  }

  /** False when the connection is not open; then nothing was sent. */
  protected send(frame: Frame): boolean {
    if (!this.isOpen) return false;
    this.ws?.send(JSON.stringify(frame));
    return true;
  }

  protected receive(data: string | ArrayBuffer): void {
    if (!this.hasBegun) this.receiveFirst(data);
    else if (this.noteSign(data)) this.receiveMessage(data);
  }

  private receiveFirst(data: unknown): void {
    let frame: unknown;
    try {
      frame = JSON.parse(data as string);
    } catch {
      // The answer to a ping.
      this.pingedAt.shift();
      return;
    }
    if (isRecord(frame)) this.receiveFirstFrame(frame);
  }

  protected receiveFirstFrame({ a }: Frame): void {
    if (a !== 'ready') return;
    this.hasBegun = true;
    this.onReady();
  }

  private receiveMessage(data: string | ArrayBuffer): void {
    const text = typeof data === 'string' ? data : textOf(data);
    if (text === undefined) {
      const error = new Error('this string seems to contain (still encoded) multibytes');
      CL.logException(`${this.name} refused a binary frame`, error);
      return;
    }
    this.receiveText(text);
  }

  protected receiveText(text: string): void {
    let frame: unknown;
    try {
      frame = JSON.parse(text);
    } catch (error) {
      CL.logException(`${this.name} onString json parse failed, msg: ${outline(text)}`, error);
      return;
    }
    if (isRecord(frame) && this.receiveFrame(frame)) return;
    CL.logCrashMessage(`${this.name} refused ${outline(text)}`);
  }

  /** False when the data are not what the action promises; an unknown action is ignored. */
  protected receiveFrame({ a, d }: Frame): boolean {
    const isKnown = typeof a === 'string' && Object.hasOwn(this.actions, a);
    return isKnown ? this.actions[a]!(d) : true;
  }
}
