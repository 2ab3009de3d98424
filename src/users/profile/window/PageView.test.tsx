import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { startTestStore } from '../../../store/testing';
import { PageView } from './PageView';
import { addressFor, mayOpen, readMessage } from './rules';

afterEach(cleanup);

it('hears only the page that it has opened', () => {
  const onMessage = vi.fn();
  const uri = 'https://site.example/page?a=1';
  const { container } = render(
    <PageView ref={null} uri={uri} onLoad={vi.fn()} onFail={vi.fn()} onMessage={onMessage} />,
  );
  const own = container.querySelector('iframe')?.contentWindow;
  const say = (data: string, source: unknown, origin: string) =>
    window.dispatchEvent(
      new MessageEvent('message', { data, source: source as Window | null, origin }),
    );
  say('from another window', window, 'https://site.example');
  say('after it went elsewhere', own, 'https://other.example');
  say('its own', own, 'https://site.example');
  expect(onMessage.mock.calls).toEqual([['its own']]);
});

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
