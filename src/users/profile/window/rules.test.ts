import { expect, it } from 'vitest';
import { startTestStore } from '../../../store/testing';
import { addressFor, mayOpen } from './rules';

it.each(['https://site.example/page', 'https://site.example/page?a=1'])(
  'tells %s the theme',
  (uri) => {
    startTestStore();
    const { pathname, searchParams } = new URL(addressFor(uri, 'Amber'));
    expect([pathname, searchParams.get('themeName')]).toEqual(['/page', 'Amber']);
  },
);

it.each([
  ['https://store.example/app', true],
  ['market://details?id=app', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  [undefined, false],
])('may open %s: %s', (address, expected) => {
  expect(mayOpen(address)).toBe(expected);
});
