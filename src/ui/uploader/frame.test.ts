import { expect, it } from 'vitest';
import { cutOf, dragFrame, type Frame, fitInto, type Grip } from './frame';

const AREA = { width: 300, height: 400 };
const FRAME: Frame = { left: 50, top: 50, right: 250, bottom: 350 };

it.each<[what: string, grip: Grip, dx: number, dy: number, result: Partial<Frame>]>([
  ['a corner goes along', { x: -1, y: -1 }, 20, -30, { left: 70, top: 20 }],
  ['a corner stays in the picture', { x: 1, y: 1 }, 500, 500, { right: 300, bottom: 400 }],
  ['a corner stops before the others', { x: 1, y: -1 }, -900, 900, { right: 98, top: 302 }],
  [
    'the whole frame keeps its size',
    { x: 0, y: 0 },
    -80,
    20,
    { left: 0, right: 200, top: 70, bottom: 370 },
  ],
])('%s', (_what, grip, dx, dy, result) => {
  expect(dragFrame(FRAME, grip, dx, dy, AREA)).toEqual({ ...FRAME, ...result });
});

it('finds the pixels behind the frame, never beyond the picture', () => {
  const picture = { width: 601, height: 1200 };
  const shown = fitInto(picture, AREA);
  expect(shown.height).toBe(400);
  const all = { left: 0, top: 0, right: shown.width + 0.4, bottom: 400.4 };
  expect(cutOf(all, shown, picture)).toEqual({ originX: 0, originY: 0, ...picture });
  expect(cutOf({ left: 10, top: 20, right: 110, bottom: 120 }, shown, picture)).toEqual({
    originX: 30,
    originY: 60,
    width: 300,
    height: 300,
  });
});
