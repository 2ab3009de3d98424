import { settings } from '../base/settings';
import { wayTo } from './connectivity/connectivity';

/** How long the servers may take for an answer, in ms. */
const PATIENCE = 30_000;

/** Where the servers want to hear which notification has come last; unknown until the sign-in. */
let notificationAddress: string | undefined;
let tellSignedIn = () => {};

/** Resolves when the servers first are known together with a session for them. */
export const untilSignedIn = new Promise<void>((resolve) => {
  tellSignedIn = resolve;
});

export const isSignedIn = (): boolean => notificationAddress !== undefined;

export function acknowledgeAt(address: string): void {
  notificationAddress = address;
  tellSignedIn();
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

interface Question {
  query?: Readonly<Record<string, number | string>>;
  /** What the servers are told. */
  body?: object;
}

/**
 * Asks the servers on the phone's own account, or tells them something. After a restart this waits
 * until the session has been read.
 */
export async function askServers(
  request: keyof typeof settings.ownRequests,
  { query = {}, body }: Question,
): Promise<Response> {
  await untilSignedIn;
  const address = new URL(settings.ownRequests[request], notificationAddress);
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
