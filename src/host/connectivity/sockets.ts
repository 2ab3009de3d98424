import { takeHostEvent } from '../events';
import { showNotice } from '../notices/notices';
import { onConnectivity } from './connectivity';
import { openSocket } from './openSocket';

/** The host's own connections to the servers by their purpose. */
const sockets = new Map<string, { address: string; close: () => void }>();

/** Only notices and the events of the host come in this way; anything else is dropped. */
function receive(frame: unknown): void {
  const { a: event, d: payload } = JSON.parse(String(frame));
  if (event === 'notice') showNotice(payload);
  else takeHostEvent(event, payload);
}

/** Holds a connection, opening it again after each loss; a new address replaces the old one. */
export function keepSocket(name: string, address: string, retryAfter: number): void {
  const before = sockets.get(name);
  if (before?.address === address) return;
  before?.close();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let socket: WebSocket;
  const close = () => {
    clearTimeout(timer);
    socket.onclose = null;
    socket.onmessage = null;
    socket.close();
  };
  const openLater = () => {
    close();
    timer = setTimeout(open, retryAfter);
  };
  const open = () => {
    socket = openSocket(address);
    socket.onmessage = ({ data }) => {
      try {
        receive(data);
      } catch (error) {
        // The error itself may quote the message, which is private.
        console.warn(`A message for the phone is lost: ${(error as Error).name}`);
      }
    };
    socket.onclose = openLater;
  };
  open();
  // A socket that has lost its network may not notice for hours.
  const stopWatching = onConnectivity(openLater);
  sockets.set(name, {
    address,
    close() {
      stopWatching();
      close();
    },
  });
}

export function closeSockets(): void {
  for (const { close } of sockets.values()) close();
  sockets.clear();
}
