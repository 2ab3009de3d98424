import { JSDOM } from 'jsdom';
import type { View } from './views';

type Ask = (address: string, init?: RequestInit) => Promise<Response>;
type Tell = (event: string, payload: object) => void;

/** Loads the page of a web view, whose scripts then run as in a browser. */
export async function loadPage({ props }: View, ask: Ask, tell: Tell): Promise<Document> {
  const { uri } = props.newSource as { uri: string };
  const state = { url: uri, title: '', loading: false, canGoBack: false, canGoForward: false };
  const reply = await ask(uri);
  const { window } = new JSDOM(await reply.text(), {
    url: uri,
    runScripts: 'dangerously',
    pretendToBeVisual: true,
    beforeParse(window) {
      const postMessage = (data: string) => tell('topMessage', { ...state, data });
      const fetch: Ask = (address, init) => ask(new URL(address, uri).href, init);
      Object.assign(window, { ReactNativeWebView: { postMessage }, fetch });
    },
  });
  // Phones have no other moment for it.
  window.eval(String(props.injectedJavaScript ?? ''));
  tell('topLoadingFinish', state);
  return window.document;
}
