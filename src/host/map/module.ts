import type { MapOperations, RNMapModule } from './types';

const maps = new Map<number, MapOperations>();
let last = 0;

/** Makes a map reachable for the module's operations until the returned function is called. */
export function register(map: MapOperations): { handle: number; unregister: () => void } {
  const handle = ++last;
  maps.set(handle, map);
  return { handle, unregister: () => maps.delete(handle) };
}

/** Hands an operation on to its map; one that is gone has nothing to do any more. */
const to =
  <Name extends keyof MapOperations>(name: Name) =>
  (handle: number, ...given: Parameters<MapOperations[Name]>): void => {
    const map = maps.get(handle) as Record<Name, (...given: unknown[]) => void> | undefined;
    map?.[name](...given);
  };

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
};
