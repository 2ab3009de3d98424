import { surroundings } from '../panel/surroundings';

const connected = () => navigator.onLine && !surroundings.get().offline;

/** Tells each change of the browser's connection: true when it has one. */
export function onConnectivity(listener: (connected: boolean) => void): () => void {
  let last = connected();
  const check = () => {
    if (connected() === last) return;
    last = connected();
    listener(last);
  };
  window.addEventListener('online', check);
  window.addEventListener('offline', check);
  const chosen = surroundings.subscribe(check);
  return () => {
    window.removeEventListener('online', check);
    window.removeEventListener('offline', check);
    chosen();
  };
}

export const hasInternet = async (): Promise<boolean> => connected();

/** Where a request to this address goes: nowhere while the panel says that the internet is gone. */
export const wayTo = (address: string): string =>
  surroundings.get().offline ? address.replace(/\/\/[^/?]*/, '//offline.invalid') : address;
