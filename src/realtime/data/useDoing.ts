/*
 * Asks doingNow afresh on each render, and between renders redraws only when a message about this
 * vehicle would make the answer differ from the one on screen.
 */
import { useReducer } from 'react';
import { useEvents } from '../../base/bus';
import { useOnline } from '../../net';
import { type Doing, doingNow } from './doing';

/** What a vehicle does, at every moment. */
export function useDoing(vid: number): Doing {
  const isOnline = useOnline();
  // The count itself is never read; raising it is what forces a render.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const doing = doingNow(vid, isOnline);
  useEvents({
    COMPUTED_REALTIME_DATA: (record) =>
      record.vid === vid && doingNow(vid, isOnline) !== doing && redraw(),
  });
  return doing;
}
