import { takeHostEvent } from '../events';
import { showNotice, takeBackNotice } from '../notices/notices';
import { KeptSocket } from './KeptSocket';

/** One of the host's own connections. Only notices and the events of the host come in this way. */
class HostSocket extends KeptSocket {
  constructor(
    address: string,
    protected override retryAfter: number,
  ) {
    super();
    this.open(address);
  }

  protected receive(data: string | ArrayBuffer): void {
    if (!this.noteSign(data)) return;
    try {
      const { a: event, d: payload } = JSON.parse(String(data));
      if (event === 'notice') showNotice(payload);
      else if (event === 'noticeOver') takeBackNotice(payload);
      else takeHostEvent(event, payload);
    } catch (error) {
      // The error itself may quote the message, which is private.
      console.warn(`A message for the phone is lost: ${(error as Error).name}`);
    }
  }
}

/** By their purpose. */
const sockets = new Map<string, HostSocket>();

/** Holds a connection; a new address replaces the old one. */
export function keepSocket(name: string, address: string, retryAfter: number): void {
  const before = sockets.get(name);
  if (before?.address === address) return;
  before?.dispose();
  sockets.set(name, new HostSocket(address, retryAfter));
}

/** Opens the connections anew; one that is just waiting for that goes on waiting. */
export function renewSockets(): void {
  for (const socket of sockets.values()) if (socket.ws) socket.reopen();
}

export function closeSockets(): void {
  for (const socket of sockets.values()) socket.dispose();
  sockets.clear();
}
