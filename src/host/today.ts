import { AppState } from 'react-native';
import { getDayEndTS } from '../base/time/boundaries';
import { type DayStart, getSDTfromTS } from '../base/time/dates';

/** The clock may also be set while the application is in front; in ms. */
const LOOK_EVERY = 60_000;
/** Clocks are corrected by a little all the time; in ms. */
const SET_BY = 10_000;

const read = (): DayStart => getSDTfromTS(Date.now() / 1000);

/** How far the clock is ahead of the time that the application has run. */
const lead = () => Date.now() - performance.now();

const listeners = new Set<() => void>();
let end = () => {};

function follow(): () => void {
  let known = { day: read(), lead: lead() };
  let timer: ReturnType<typeof setTimeout>;
  const look = () => {
    clearTimeout(timer);
    timer = setTimeout(look, Math.min(LOOK_EVERY, getDayEndTS() + 1 - Date.now()));
    const before = known;
    known = { day: read(), lead: lead() };
    if (known.day === before.day && Math.abs(known.lead - before.lead) < SET_BY) return;
    for (const listener of [...listeners]) listener();
  };
  look();
  // Timers stand still while the phone sleeps.
  const front = AppState.addEventListener('change', (state) => state === 'active' && look());
  return () => {
    clearTimeout(timer);
    front.remove();
  };
}

/** What day it is. Whoever shows or counts it hears when that changes, or when the clock is set. */
export const today = {
  get: read,

  /** The answer withdraws the listener. */
  subscribe(listener: () => void): () => void {
    if (!listeners.size) end = follow();
    listeners.add(listener);
    return () => {
      if (listeners.delete(listener) && !listeners.size) end();
    };
  },
};
