import { takeHostEvent } from '../events';
import { acknowledge } from '../notifications/notifications';
import { openSocket } from './openSocket';

/** The host's own connections to the servers by their purpose. */
const sockets = new Map<string, { address: string; close: () => void }>();

/** Only the events of the host come in this way; anything else is dropped. */
async function receive(frame: unknown): Promise<void> {
  const { a: event, d: payload } = JSON.parse(String(frame));
  if (takeHostEvent(event, payload) && event === 'newnotif') await acknowledge(payload);
}

/** Holds a connection, opening it again after each loss; a new address replaces the old one. */
export function keepSocket(name: string, address: string, retryAfter: number): void {
  const before = sockets.get(name);
  if (before?.address === address) return;
  before?.close();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let socket: WebSocket;
  const open = () => {
    socket = openSocket(address);
    socket.onmessage = ({ data }) =>
      // The error may quote the message, which is private.
      receive(data).catch(({ name }) => console.warn(`A message for the phone is lost: ${name}`));
    socket.onclose = () => {
      timer = setTimeout(open, retryAfter);
    };
  };
  open();
  const close = () => {
    clearTimeout(timer);
    socket.onclose = null;
    socket.close();
  };
  sockets.set(name, { address, close });
}

export function closeSockets(): void {
  for (const { close } of sockets.values()) close();
  sockets.clear();
}
