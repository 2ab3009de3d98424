import { hasPosition } from './geo';

/** A vehicle that is faster runs, whatever its tracker says of the engine. */
export const RUNNING_FROM_KMH = 5;
/** After so many seconds without a message nobody knows any more what a vehicle does. */
export const SILENCE = 60;

interface Message {
  lat?: number | null;
  lng?: number | null;
  /** In km/h. */
  spd?: number | null;
  ignition?: boolean | null;
}

/** Whether the vehicle ran when it sent the message; without a position its speed says nothing. */
export const ran = (message: Message): boolean =>
  !!message.ignition || (hasPosition(message) && (message.spd ?? 0) > RUNNING_FROM_KMH);
