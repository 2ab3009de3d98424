import { Handles } from '../slider/handles';
import { Playback } from './playback/Playback';
import type { TrackMap } from './playback/Scene';
import type {
  DrawingOperations,
  MapOperations,
  PlaybackMessage,
  PlaybackOperations,
  RNMapModule,
} from './types';

type DrawnMap = DrawingOperations & TrackMap;

const maps = new Handles<{ drawing: DrawnMap; playback: Playback }>();

/** Makes a map reachable for the module's operations until the returned function is called. */
export function register(drawing: DrawnMap, tell: (message: PlaybackMessage) => void) {
  const playback = new Playback(drawing, tell);
  const { handle, unregister } = maps.register({ drawing, playback });
  return {
    handle,
    unregister() {
      unregister();
      playback.end();
    },
  };
}

type Operation<Name extends keyof MapOperations> = (
  handle: number,
  ...given: Parameters<MapOperations[Name]>
) => void;

const call = (target: object | undefined, name: string, given: unknown[]) =>
  (target as Record<string, (...given: unknown[]) => void> | undefined)?.[name]?.(...given);

/** Hands an operation on to its map; one that is gone has nothing to do any more. */
const to =
  <Name extends keyof DrawingOperations>(name: Name): Operation<Name> =>
  (handle, ...given) =>
    call(maps.get(handle)?.drawing, name, given);

const toPlayback =
  <Name extends keyof PlaybackOperations>(name: Name): Operation<Name> =>
  (handle, ...given) =>
    call(maps.get(handle)?.playback, name, given);

export const RNMap: RNMapModule = {
  configure: to('configure'),
  createMWC: to('createMWC'),
  moveMWC: to('moveMWC'),
  changeMWC: to('changeMWC'),
  clearMWC: to('clearMWC'),
  createFence: to('createFence'),
  showInfoWindow: to('showInfoWindow'),
  moveCameraWithBrg: to('moveCameraWithBrg'),
  fitToCoordinates: to('fitToCoordinates'),
  coordinateForPoint: to('coordinateForPoint'),
  bindSlider: toPlayback('bindSlider'),
  startPlayback: toPlayback('startPlayback'),
  pausePlayback: toPlayback('pausePlayback'),
  stopPlayback: toPlayback('stopPlayback'),
  markValOnMap: toPlayback('markValOnMap'),
};
