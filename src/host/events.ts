import type { EventType, PayloadOf } from '../app/bus';

/** The events of the bus that only the phone sends. */
const HOST_EVENTS = [
  'fcmt',
  'pushToken',
  'chkNetResp',
  'jsup',
  'loc',
  'go',
  'atr',
  'nns',
  'rrnt',
  'mnt',
  'rnc',
  'newnotif',
  'drvEventTdy',
  'dcudi',
  'spa',
  'pkm',
  'hist',
  'su',
  'lscrd',
  'statd',
  'rsdt',
  'startd',
  'urh',
  'slr',
  'inrop',
  'olrf',
  'sdrc',
  'epd',
  'vts',
  'tljc',
  'slp',
  'tlmpd',
  'rmp',
  'sectionSnap',
  'fpc',
  'fds',
  'rfds',
  'csr',
  'mcdo',
  'mcs',
  'mcp',
  'mcdata',
  'bu',
  'rbkpp',
  'ubs',
] as const satisfies readonly EventType[];

export type HostEvent = (typeof HOST_EVENTS)[number];
export type HostEventListener = <Event extends HostEvent>(
  event: Event,
  ...payload: PayloadOf<Event>
) => void;

export const isHostEvent = (event: unknown): event is HostEvent =>
  (HOST_EVENTS as readonly unknown[]).includes(event);

/** Each event as the call that hands it to the application. */
const waiting: ((listener: HostEventListener) => void)[] = [];
let listener: HostEventListener | undefined;

/** Hands over what waits, one event after the other; a listener's failure costs no other event. */
function deliver(): void {
  try {
    while (listener && waiting.length) waiting.shift()?.(listener);
  } finally {
    if (listener && waiting.length) setTimeout(deliver, 0);
  }
}

/**
 * Tells the application something on the phone's account. It arrives after the running script has
 * ended, and waits while nobody listens.
 */
export function sendHostEvent<Event extends HostEvent>(
  event: Event,
  ...payload: PayloadOf<Event>
): void {
  waiting.push((application) => application(event, ...payload));
  setTimeout(deliver, 0);
}

/** The application has one listener, which passes everything on; the answer withdraws it. */
export function onHostEvent(application: HostEventListener): () => void {
  listener = application;
  setTimeout(deliver, 0);
  return () => {
    if (listener === application) listener = undefined;
  };
}
