import type Svg from 'react-native-svg';
import { afterEach, expect, test } from 'vitest';
import { platform } from '../phone/platform';
import { pngOf } from './pngOf';

afterEach(() => {
  Object.assign(platform, { isAndroid: true });
});

const drawing = (answer?: (size: object) => string) =>
  ({
    props: { width: 270, height: 360 },
    toDataURL: (tell: (data?: string) => void, size: object) => tell(answer?.(size)),
  }) as unknown as Svg;

test.each([
  [true, { width: 810, height: 1080 }],
  [false, { width: 270, height: 360 }],
])(
  'a picture is filled by its drawing, on Android (%s) and on iPhones',
  async (isAndroid, size) => {
    Object.assign(platform, { isAndroid });
    const asked = await pngOf(drawing(JSON.stringify), { width: 810, height: 1080 });
    expect(JSON.parse(asked)).toEqual(size);
  },
);

test('a drawing that gives no picture is a failure', async () => {
  await expect(pngOf(drawing(), { width: 1, height: 1 })).rejects.toThrow();
});
