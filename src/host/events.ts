import type { EventType, PayloadOf } from '../base/bus';
import { either, flag, list, maybe, number, record, type Shape, text } from '../base/shapes';
import { ping } from './position/ping';

const aboutVehicle = record({ vid: number });
const notification = record({}, { vid: number, t: number });
const phoneRide = record({ idx: number, vid: number, typ: number }, { sdt: number, ec: number });
const migration = record({}, { day: number, percent: number });
const nothing = null;

/** The events of the bus that only the phone sends, each with what it carries. */
const HOST_EVENTS = {
  fcmt: text,
  pushToken: either(text, record({ apn: text })),
  chkNetResp: flag,
  jsup: text,
  atr: nothing,
  go: text,
  su: text,
  loc: either(number, record({ lat: number, lng: number }, { hepe: number, spd: number })),

  nns: notification,
  rrnt: notification,
  mnt: nothing,
  rnc: record({ count: number }),
  newnotif: text,
  drvEventTdy: list(record({ vid: number, ts: number, lat: number, lng: number, t: number })),
  dcudi: nothing,
  spa: record({ vid: number, ignition: flag, ts: number, t: number }),
  ubs: record({ vid: number, voltLvl: number }),
  pkm: aboutVehicle,

  hist: ping,
  lscrd: record({ ts: number }),
  statd: maybe(record({}, { ec: number, shared: flag })),
  sdrc: record({ count: number }, { vid: number }),
  epd: record({ vid: number, fromTs: number, toTs: number }),
  vts: record({ vid: number }, { denominator: number, numerator: number }),
  tljc: nothing,
  slp: nothing,
  tlmpd: migration,
  rmp: migration,
  sectionSnap: record({ sdt: number }, { snap: text }),

  rsdt: record({ idx: number, typ: number }, { sdt: number, ec: number }),
  startd: phoneRide,
  stopd: phoneRide,
  urh: record({ vid: number, dur: number, dst: number, ec: number, tps: number }),
  slr: aboutVehicle,
  olrf: aboutVehicle,
  inrop: record({}),

  fpc: flag,
  fds: flag,
  rfds: nothing,
  csr: flag,

  mcdo: flag,
  mcs: text,
  mcp: number,
  mcdata: record({ sdt: number, vid: number }, { rid: number }),

  bu: list(record({}, { data: text })),
  rbkpp: record(
    {},
    {
      backupProgress: flag,
      uploadingOnDrive: flag,
      percent: number,
      hasFailed: flag,
      hasNone: flag,
    },
  ),
} satisfies {
  [Event in EventType]?: PayloadOf<Event> extends [] ? null : Shape<PayloadOf<Event>[0]>;
};

export type HostEvent = keyof typeof HOST_EVENTS;
type HostEventListener = <Event extends HostEvent>(
  event: Event,
  ...payload: PayloadOf<Event>
) => void;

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

/** The same for a payload that a shape has checked. */
type Send = (event: HostEvent, ...payload: unknown[]) => void;

/** Takes an event that was made elsewhere. False when the phone sends none of this kind and content. */
export function takeHostEvent(event: unknown, payload?: unknown): boolean {
  if (typeof event !== 'string' || !Object.hasOwn(HOST_EVENTS, event)) return false;
  const shape: Shape<unknown> | null = HOST_EVENTS[event as HostEvent];
  if (shape && !shape(payload)) return false;
  (sendHostEvent as Send)(event as HostEvent, ...(shape ? [payload] : []));
  return true;
}

/** While the phone sleeps, what it tells only piles up. */
const PILE = 10;

/** Whether the application is there and awake to hear what it is told. */
export const isHeard = (): boolean => listener !== undefined && waiting.length < PILE;

/** The application has one listener, which passes everything on; the answer withdraws it. */
export function onHostEvent(application: HostEventListener): () => void {
  listener = application;
  setTimeout(deliver, 0);
  return () => {
    if (listener === application) listener = undefined;
  };
}
