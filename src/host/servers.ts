import { settings } from '../base/settings';
import { wayTo } from './connectivity/connectivity';
import { keepIfRoom } from './storage/keepIfRoom';
import { storage } from './storage/storage';

/** How long the servers may take for an answer, in ms. */
const PATIENCE = 30_000;

/** Keeps the address below for when the phone works without the application. */
const KEY = 'serverAddress';

/** Where the servers want to hear which notification has come last; unknown until the sign-in. */
let notificationAddress: string | undefined;
const waiting = new Set<() => void>();

/** Resolves when the servers are next known together with a session for them. */
export const untilNextSignIn = () => new Promise<void>((resolve) => waiting.add(resolve));

/** Resolves when that is so for the first time. */
export const untilSignedIn = untilNextSignIn();

export const isSignedIn = (): boolean => notificationAddress !== undefined;

export function acknowledgeAt(address: string): void {
  notificationAddress = address;
  keepIfRoom(KEY, address);
  for (const goOn of waiting) goOn();
  waiting.clear();
}

async function send(address: string, body?: object): Promise<Response> {
  const message = body && {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  };
  const signal = AbortSignal.timeout(PATIENCE);
  return fetch(wayTo(address), { credentials: 'include', signal, ...message });
}

/** These refusals say nothing of what was asked: there is no session just now, or no time for it. */
const NOT_NOW = [401, 408, 429];
export const isForLater = (status: number): boolean => status >= 500 || NOT_NOW.includes(status);

interface Question {
  query?: Readonly<Record<string, number | string>>;
  /** What the servers are told. */
  body?: object;
  /** Is asked also when nobody has signed in since the start: the session of the last time may do. */
  isForBackground?: boolean;
}

/**
 * Asks the servers on the phone's own account, or tells them something. After a restart this waits
 * until the session has been read.
 */
export async function askServers(
  request: keyof typeof settings.ownRequests,
  { query = {}, body, isForBackground = false }: Question,
): Promise<Response> {
  const known = isForBackground ? (storage.get(KEY) ?? undefined) : undefined;
  if (!known) await untilSignedIn;
  const address = new URL(settings.ownRequests[request], notificationAddress ?? known);
  for (const [name, value] of Object.entries(query)) address.searchParams.set(name, `${value}`);
  return send(address.href, body);
}

/** Confirms notifications, a list as JSON text, by the time of the newest. */
export async function acknowledge(notifications: string): Promise<void> {
  if (!notificationAddress) return;
  try {
    const times: number[] = JSON.parse(notifications).map(({ wts }: { wts: number }) => wts);
    await send(notificationAddress, { wts: Math.max(...times) });
  } catch (error) {
    // The error itself may quote a notification, which is private.
    console.warn(`Notifications are not confirmed: ${(error as Error).name}`);
  }
}
