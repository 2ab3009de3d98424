import { fireEvent, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { PageView } from './PageView';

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

it('shows a page at once, and only then looks whether it could be reached', async () => {
  const ask = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'));
  vi.stubGlobal('fetch', ask);
  const [onLoad, onFail] = [vi.fn(), vi.fn()];
  const uri = 'https://site.example/';
  const { container } = render(
    <PageView ref={null} uri={uri} onLoad={onLoad} onFail={onFail} onMessage={vi.fn()} />,
  );
  fireEvent.load(container.querySelector('iframe')!);
  expect([onLoad.mock.calls.length, onFail.mock.calls.length]).toEqual([1, 0]);
  expect(ask).toHaveBeenCalledWith(uri, expect.objectContaining({ method: 'HEAD' }));
  await vi.waitFor(() => expect(onFail).toHaveBeenCalledOnce());
  vi.unstubAllGlobals();
});
