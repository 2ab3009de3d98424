import WebSocket from 'ws';
import type { Service } from './index';

/** Signs in as a person would and gives the session cookie as a browser keeps it. */
export async function signIn(
  { hosts }: Service,
  cmob = '+915555500001',
  pwd = 'pinkcity',
): Promise<string> {
  const response = await fetch(`http://${hosts.qemHost}/crm/users/login/`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ cmob, pwd }),
  });
  const cookie = /connect\.sid=([^;]+)/.exec(response.headers.get('set-cookie') ?? '')?.[1];
  if (!cookie) throw new Error(`Sign-in failed: ${await response.text()}`);
  return cookie;
}

interface Frame {
  r?: number;
  d?: { msync?: number };
}

/** A plain socket client that keeps what it receives until it is asked for. */
export class TestSocket {
  readonly #socket: WebSocket;
  readonly received: string[] = [];
  /** From then on the service knows of the connection. */
  readonly opened: Promise<void>;
  readonly closed: Promise<number>;
  #wake = () => {};

  constructor(address: string) {
    this.#socket = new WebSocket(address);
    this.#socket.on('message', (data) => {
      this.received.push(data.toString());
      this.#wake();
    });
    this.opened = new Promise((resolve) => this.#socket.once('open', resolve));
    this.closed = new Promise((resolve) => this.#socket.on('close', resolve));
    this.#socket.on('error', () => {});
  }

  static main({ hosts }: Service, cookie: string) {
    return new TestSocket(`ws://${hosts.wsHost}/wss?cookie=${encodeURIComponent(cookie)}&uuid=t1`);
  }

  send(frame: object | string) {
    this.#socket.send(typeof frame === 'string' ? frame : JSON.stringify(frame));
  }

  /** The next frame that is a record. */
  async frame<T>(): Promise<T> {
    for (;;) {
      const text = this.received.shift();
      if (text?.startsWith('{')) return JSON.parse(text);
      if (text === undefined) {
        await new Promise<void>((resolve) => {
          this.#wake = resolve;
        });
      }
    }
  }

  /** The data of the next frame that fits; those before it are dropped. */
  async next<T = unknown>(fits: string | ((frame: Frame) => boolean)): Promise<T> {
    for (;;) {
      const frame = await this.frame<Frame & { a?: string; d: T }>();
      if (typeof fits === 'string' ? frame.a === fits : fits(frame)) return frame.d;
    }
  }

  close() {
    this.#socket.close();
  }
}
