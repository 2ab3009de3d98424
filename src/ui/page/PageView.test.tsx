import { fireEvent, render } from '@testing-library/react';
import { Linking } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { expect, it, vi } from 'vitest';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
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

it('lets only the service’s own site use the microphone', () => {
  const mayRecord = (uri: string) => {
    const { container } = render(
      <PageView ref={null} uri={uri} onLoad={vi.fn()} onFail={vi.fn()} onMessage={vi.fn()} />,
    );
    return container.querySelector('iframe')?.getAttribute('allow')?.includes('microphone');
  };
  const sites = [GetUrl(AppConfig.siteUrl, '/dealerconnect'), 'https://other.example/'];
  expect(sites.map(mayRecord)).toEqual([true, false]);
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

it('leaves numbers and mails on a page to the phone', async () => {
  let view: WebViewProps = {};
  vi.doMock('react-native-webview', () => ({
    WebView(props: WebViewProps) {
      view = props;
      return null;
    },
  }));
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const phone = await vi.importActual<typeof import('./PageView')>('./PageView.tsx');
  render(
    <phone.PageView
      ref={null}
      uri="https://site.example/"
      onLoad={vi.fn()}
      onFail={vi.fn()}
      onMessage={vi.fn()}
    />,
  );
  const links = [
    'https://other.example/',
    'about:blank',
    'tel:+915555500100',
    'mailto:a@b.example',
  ];
  const mayLoad = (url: string) => view.onShouldStartLoadWithRequest?.({ url } as never);
  expect(links.map(mayLoad)).toEqual([true, true, false, false]);
  expect(open.mock.calls.flat()).toEqual(links.slice(2));
});
