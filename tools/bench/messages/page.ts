/** Sends live messages through the application, from the socket to whoever listens on the bus. */
import { EVENT_TYPES, EventEmitter } from '../../../src/base/bus';
import { EE, provide } from '../../../src/base/services';
import { EB, NativeBL } from '../../../src/host';
import { FakeSocket } from '../../../src/host/connectivity/FakeSocket';
import { Fabric } from '../../../src/log';
import { NetInfo } from '../../../src/net/connectivity';
import { WS } from '../../../src/net/sockets';
import { RealTimeDataHandler } from '../../../src/realtime';
import { Fuel, Stats } from '../../../src/stats';
import { Realm } from '../../../src/store';
import { startTestStore } from '../../../src/store/testing';
import { Common } from '../../../src/users';

const VEHICLES = 200;
const SECONDS = 300;

// Has to happen before `start` opens a connection. From then on a socket is an object in this
// page, and messages are handed to it without a network.
Object.assign(window, { WebSocket: FakeSocket });
Object.assign(NativeBL, {
  getCookie: (_: string, answer: (cookies: object) => void) => answer({ 'connect.sid': 'any' }),
  initFallPrefs() {},
  // What the phone knows of the past is no part of it.
  fetchRideHistory() {},
  fetchTimelineData() {},
});
Object.assign(EB, { sendMessage() {}, sendMessageToNative() {} });

/** Everybody drives, with a message a second. */
function messagesSince(start: number): string[] {
  const messages: string[] = [];
  // All vehicles report in one second before the next begins, so neighbouring messages belong to
  // different vehicles. That makes 60,000 messages, 300 for each vehicle.
  for (let second = 0; second < SECONDS; second++) {
    for (let vid = 1; vid <= VEHICLES; vid++) {
      const state = { motion: true, ignition: true, mainPower: true, relayState: false };
      const place = { lat: 26.9 + second * 1e-4 + vid * 1e-3, lng: 75.8 + second * 1.1e-4 };
      const figures = { alt: 431, spd: 43.2, brg: 121, ang: 4, hepe: 4, vepe: 6, temp: 34 };
      const d = { vid, ts: start + second, ...place, ...figures, ...state, rideid: start };
      // The texts are made in advance, so that making them is not timed.
      messages.push(JSON.stringify({ a: 'rtEvent', d }));
    }
  }
  return messages;
}

function start(): (message: string) => void {
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  provide({ WS: new WS() });
  const handler = new RealTimeDataHandler();
  provide({ RDH: handler });
  for (const manager of [NetInfo, Common, Stats, Fuel]) manager.startInstance();
  Realm.write(() => {
    Realm.create('User', { idx: 1, uh: 'u', fn: 'U', cmob: '+91', isCurr: true, selVeh: 1 });
    for (let idx = 1; idx <= VEHICLES; idx++) {
      Realm.create('Bikes', { idx, uid: 1, typ: 1, prod: 1, did: 1000 + idx });
    }
  });
  handler.init();
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  // The socket is taken right after the event, so it has to be opened while the event is being
  // sent.
  const socket = FakeSocket.last.accept();
  // Without a handler the message would vanish silently; the count in `measure` would then show
  // it.
  return (message) => socket.onmessage?.({ data: message });
}

function time(messages: readonly string[], take: (message: string) => void): number {
  const begin = performance.now();
  for (const message of messages) take(message);
  return performance.now() - begin;
}

/** Microseconds a message: to parse its text alone, and from its frame to the bus. */
function measure() {
  // Messages carry their time in whole seconds, not milliseconds.
  const now = Math.floor(Date.now() / 1000);
  const messages = messagesSince(now);
  const receive = start();
  let heard = 0;
  let metres = 0;
  EE.addEventListener(EVENT_TYPES.COMPUTED_REALTIME_DATA, ({ ride }) => {
    heard += 1;
    metres = ride.dst;
  });
  let parsed = 0;
  const parse = time(messages, (message) => {
    // Using the result keeps the engine from skipping the parsing as needless work.
    parsed += JSON.parse(message).d.spd;
  });
  // Storing happens once, after the last message, and its cost is shared out among all of them: 60
  // ms would add 1 µs to each.
  const whole = time(messages, receive) + time(['leave'], leave);
  // A quick result is worth nothing if messages were dropped on the way, so each must have reached
  // the bus and the last ride must have a distance.
  if (heard < messages.length || !metres || !parsed) throw new Error('Messages were lost.');
  const each = (ms: number) => (1000 * ms) / messages.length;
  return { parse: each(parse), whole: each(whole) };
}

/** The application leaves the foreground, and keeps the last positions. */
function leave(): void {
  // The browser's own property cannot be assigned, so one on the document itself hides it. The
  // event alone would still find the page visible.
  Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
  // `dispatchEvent` returns after its listeners have run, so the rows must be stored by now, one
  // for each vehicle, and their storing falls within the timed span.
  if (Realm.objects('LastSeen').length !== VEHICLES) throw new Error('Positions were not kept.');
}

Object.assign(window, { measure });
