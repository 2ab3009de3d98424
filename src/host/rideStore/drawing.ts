import { observable } from '../../base/observable';
import { closeMap, drawRide, type RideLook } from '../history/picture';
import type { TrackPoint } from '../history/timeline';

type MapLook = Pick<RideLook, 'mapStyle' | 'begin' | 'end'>;
type TrackLook = Omit<RideLook, keyof MapLook>;

/** Pictures to be drawn, none of which may fail. What was asked for last is looked at now. */
const waiting: (() => Promise<void>)[] = [];
let isDrawing = false;

/** Pictures are wanted in several goes; so many ms after the last one the map for them is closed. */
const LINGER = 10_000;
let closing: ReturnType<typeof setTimeout> | undefined;

/** How the maps look on which rides are drawn from now on. */
export const mapLook = observable<MapLook>({ mapStyle: '[]' });

export async function drawAll(pictures: readonly (() => Promise<void>)[]): Promise<void> {
  waiting.unshift(...pictures);
  if (isDrawing) return;
  isDrawing = true;
  clearTimeout(closing);
  for (let next = waiting.shift(); next; next = waiting.shift()) await next();
  closing = setTimeout(closeMap, LINGER);
  isDrawing = false;
}

export const forgetPictures = (): void => {
  waiting.length = 0;
};

/** To be called by one of the pictures that wait; others draw with `pictureOf`. */
export async function drawNow(
  track: readonly TrackPoint[],
  look: TrackLook,
): Promise<string | undefined> {
  if (!track.length) return undefined;
  try {
    return await drawRide(track, { ...mapLook.get(), ...look });
  } catch (error) {
    console.warn('A ride has no picture', error);
    return undefined;
  }
}

/** The address of a map picture with a track, as soon as its turn has come. */
export const pictureOf = (
  track: readonly TrackPoint[],
  look: TrackLook,
): Promise<string | undefined> =>
  new Promise((resolve) => {
    drawAll([async () => resolve(await drawNow(track, look))]);
  });
