import { expect, it, vi } from 'vitest';
import { startTestStore } from '../../../store/testing';
import { addressFor, mayOpen, readMessage } from './rules';

it.each(['https://site.example/page', 'https://site.example/page?a=1'])(
  'tells %s the theme',
  (uri) => {
    startTestStore();
    const { pathname, searchParams } = new URL(addressFor(uri, 'Amber'));
    expect([pathname, searchParams.get('themeName')]).toEqual(['/page', 'Amber']);
  },
);

it('understands messages and nothing else', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(readMessage('{"action": "go-back"}')).toEqual({ action: 'go-back', data: {} });
  for (const text of ['', 'backPressed', 'null', '{"action": 1}', { action: 'go-back' }]) {
    expect(readMessage(text)).toBeUndefined();
  }
});

it.each([
  ['https://store.example/app', true],
  ['market://details?id=app', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  [undefined, false],
])('may open %s: %s', (address, expected) => {
  expect(mayOpen(address)).toBe(expected);
});
