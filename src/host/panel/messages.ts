import type { HostEvent } from '../events';

interface Message {
  event: HostEvent;
  /** The payload as it is written in the panel; absent when the event has none. */
  payload?: string;
  /** The payload is this very text; otherwise the text is JSON. */
  isText?: boolean;
}

const now = Math.floor(Date.now() / 1000);

/** Messages that reach a phone from outside, each with an example. */
export const MESSAGES: Record<string, Message> = {
  Notification: { event: 'nns', payload: '{"vid": 2001, "t": 204}' },
  'Several notifications': {
    event: 'newnotif',
    payload: `[{"vid": 2001, "t": 204, "wts": ${now}}]`,
    isText: true,
  },
  'Tapped notification': { event: 'rrnt', payload: '{"vid": 2001}' },
  'Parking alert': {
    event: 'spa',
    payload: `{"vid": 2001, "ignition": true, "ts": ${now}, "t": 204}`,
  },
  'Opened link': { event: 'su', payload: 'http://localhost:9000/tlshared/?tkn=demo', isText: true },
  'Downloaded update': { event: 'atr' },
};
