/** A place where an account is signed in, as the servers list it. */
export interface Session {
  _id: string;
  uuid: string;
  ts: number;
  src?: string;
  brand?: string;
  mod?: string;
  osver?: string;
  webTkn?: string;
  os?: string;
}

/** An id as the servers' database makes them: it begins with the time. */
export const idAt = (time: number, place: number): string =>
  Math.floor(time / 1000).toString(16) + place.toString(16).padStart(16, '0');

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Where else everybody is signed in when the service starts: an older phone, and a browser. */
export const elsewhere = (now: number): { app: Session[]; web: Session[] } => ({
  app: [
    {
      _id: idAt(now - 400 * DAY, 1),
      uuid: 'older-phone',
      ts: now - 12 * DAY,
      src: 'android',
      brand: 'Hawa',
      mod: 'Jharokha 5',
      osver: '12',
      webTkn: 'set',
    },
  ],
  web: [
    { _id: idAt(now - 40 * DAY, 2), uuid: 'browser-at-home', ts: now - 5 * HOUR, os: 'Windows 11' },
  ],
});
