import type { Map as GLMap } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { CAMERA } from '../types';
import { MapCamera } from './MapCamera';

test.each([
  ['follows', CAMERA.FOLLOWS],
  ['shows', CAMERA.SHOWS],
])('the flight to a marker ends before the camera %s it', (_case, camera) => {
  let isZooming = false;
  const easeTo = vi.fn();
  const far = { lat: 20, lng: 70 };
  const map = {
    easeTo,
    flyTo: () => {
      isZooming = true;
    },
    isZooming: () => isZooming,
    isMoving: () => true,
    getBearing: () => 0,
    getZoom: () => 4,
    getCenter: () => far,
    getBounds: () => ({
      getNorth: () => 30,
      getSouth: () => 10,
      getEast: () => 80,
      getWest: () => 60,
    }),
    project: () => ({ dist: () => 500, x: -1, y: -1 }),
  };
  const place = { latitude: 26, longitude: 75 };
  const view = new MapCamera(map as unknown as GLMap, document.createElement('div'));
  view.fly(place, 17, 0, 0, 2000);
  view.attend(place, 0, camera, 9000, {});
  expect(easeTo).not.toHaveBeenCalled();
  isZooming = false;
  view.attend(place, 0, camera, 9000, {});
  expect(easeTo).toHaveBeenCalledOnce();
});
