import type { WebSocket } from 'ws';

/** One phone's or browser's main connection. */
export class Phone {
  /** With this the push service would reach it. */
  pushToken?: string;
  /** Ends the reports of the vehicles that it follows. */
  unfollow = () => {};

  constructor(
    readonly socket: WebSocket,
    readonly uuid: string,
    readonly cookie: string,
    /** The name under which it reaches this machine; links have to lead there, too. */
    readonly reaches: string,
    /** Its platform, maker, model and system, as it says. */
    readonly about: Partial<Record<'src' | 'brand' | 'mod' | 'osver', string>>,
  ) {}

  tell(action: string, data?: unknown) {
    this.send({ a: action, d: data });
  }

  send(frame: object) {
    this.socket.send(JSON.stringify(frame));
  }
}
