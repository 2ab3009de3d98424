import type { Map as GLMap } from 'maplibre-gl';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Drawing, drawWhenSeen } from './drawing';

let show: (isIntersecting: boolean) => void;
let isMoving: boolean;
let isSlow: boolean;
let drawing: Drawing;
const draw = vi.fn();
const resize = vi.fn();
const frame = document.createElement('div');
const setWidth = (clientWidth: number) =>
  Object.defineProperty(frame, 'clientWidth', { value: clientWidth, configurable: true });
let map: GLMap;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(tell: (entries: { isIntersecting: boolean }[]) => void) {
        show = (isIntersecting) => tell([{ isIntersecting }]);
      }
      observe() {}
      disconnect() {}
    },
  );
  [isMoving, isSlow] = [false, false];
  map = { triggerRepaint: draw, resize, redraw: draw, isMoving: () => isMoving } as never;
  drawing = drawWhenSeen(map, frame, () => isSlow);
});
afterEach(() => {
  drawing.stop();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test('a map that nobody sees is not drawn, but ends its flight, and is drawn once it is seen', async () => {
  show(false);
  map.triggerRepaint();
  await Promise.resolve();
  expect(draw).not.toHaveBeenCalled();
  isMoving = true;
  map.triggerRepaint();
  await Promise.resolve();
  expect(draw).toHaveBeenCalledOnce();
  isMoving = false;
  show(true);
  expect(draw).toHaveBeenCalledTimes(2);
  // A page that lies over it leaves it on the screen.
  setWidth(390);
  drawing.cover(true);
  show(true);
  expect([drawing.isSeen, draw.mock.calls.length]).toEqual([false, 2]);
  drawing.cover(false);
  expect([drawing.isSeen, draw.mock.calls.length]).toEqual([true, 3]);
});

test('a covered map keeps its size', () => {
  setWidth(0);
  map.resize();
  map.redraw();
  expect([resize, draw].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  setWidth(390);
  map.resize();
  map.redraw();
  expect([resize, draw].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('one that moves slowly is drawn every other frame, and no more once it is gone', () => {
  isSlow = true;
  map.triggerRepaint();
  map.triggerRepaint();
  expect(draw).not.toHaveBeenCalled();
  vi.advanceTimersByTime(30);
  expect(draw).toHaveBeenCalledOnce();
  map.triggerRepaint();
  drawing.stop();
  vi.advanceTimersByTime(30);
  expect(draw).toHaveBeenCalledOnce();
});
