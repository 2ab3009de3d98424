import { wayTo } from './connectivity';

/** A phone's toolkit numbers its connections, so that other parts of the phone can use them, too. */
interface Numbered {
  _socketId?: number;
}

let latest = 0;

/** What a connection is called among the jobs of the phone that share it. */
export const numberOf = (socket: WebSocket | undefined): number | undefined =>
  (socket as Numbered | undefined)?._socketId;

/**
 * Opens a connection to our servers. Its address holds the session cookie, which the platform's own
 * error would repeat.
 */
export function openSocket(address: string): WebSocket {
  try {
    const socket: WebSocket & Numbered = new WebSocket(wayTo(address));
    socket._socketId ??= ++latest;
    return socket;
  } catch {
    throw new Error('The platform refuses the address of a connection.');
  }
}
