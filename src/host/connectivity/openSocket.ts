import { wayTo } from './connectivity';

/**
 * Opens a connection to our servers. Its address holds the session cookie, which the platform's own
 * error would repeat.
 */
export function openSocket(address: string): WebSocket {
  try {
    return new WebSocket(wayTo(address));
  } catch {
    throw new Error('The platform refuses the address of a connection.');
  }
}
