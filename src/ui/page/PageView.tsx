import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { platform } from '../../host';
import { openAddress } from '../../platform';
import { Palette } from '../theme';
import { originOf } from './origin';

export interface PageHandle {
  /** Says something to the page, as long as it is one of the opened site. */
  post(text: string): void;
  /**
   * Shows the page before, and tells whether there is one. A browser lets nobody do so but the page
   * itself.
   */
  stepBack(): boolean;
}

export interface PageViewProps {
  uri: string;
  /** Is shown in place of what is at the address; it then belongs to that site. */
  html?: string;
  /** Go with the request; a browser has cookies of its own. */
  headers?: Readonly<Record<string, string>>;
  /** Is there for the page as its global variable `data`. */
  data?: unknown;
  /** The page listens at its window on every phone, not at its document on Android. */
  listensAtWindow?: boolean;
  /** Ask for the page each time anew. */
  isFresh?: boolean;
  /** Only shows something: neither fingers nor the keyboard get into it. */
  isInert?: boolean;
  onLoad: () => void;
  /** The page can't be reached, or its server has only an error to show. */
  onFail: () => void;
  /** It shows another page, or has begun to. */
  onMove?: () => void;
  /** Gets what the opened site says; nobody else is heard. */
  onMessage: (text: string) => void;
  ref: Ref<PageHandle>;
}

const PAGES = ['http://*', 'https://*'];
/** Left to itself the view first asks Android who takes them, and hears of nobody. */
const CALLS = ['tel:*', 'mailto:*', 'sms:*'];

/** Hands to the phone what is for the phone. */
function mayLoad({ url }: { url: string }): boolean {
  const isCall = /^(tel|mailto|sms):/i.test(url);
  if (isCall) openAddress(url);
  return !isCall;
}

/** A page of the service. */
export function PageView({ uri, html, headers, data, onLoad, onFail, ...props }: PageViewProps) {
  const view = useRef<WebView>(null);
  const site = originOf(uri);
  const hasFailed = useRef(false);
  const [isShown, setShown] = useState(false);
  /** A link may have led elsewhere, where nobody is to hear or get anything. */
  const onSite = (script: string) =>
    `if (location.origin === ${JSON.stringify(site)}) { ${script} } true;`;
  const post = (text: string) => {
    const target = platform.isAndroid && !props.listensAtWindow ? 'document' : 'window';
    const event = `new MessageEvent('message', { data: ${JSON.stringify(text)} })`;
    view.current?.injectJavaScript(onSite(`${target}.dispatchEvent(${event});`));
  };
  const canStepBack = useRef(false);
  const stepBack = () => {
    view.current?.goBack();
    return canStepBack.current;
  };
  useImperativeHandle(props.ref, () => ({ post, stepBack }));
  return (
    <WebView
      ref={view}
      source={html === undefined ? { uri, headers } : { html, baseUrl: uri }}
      injectedJavaScript={
        data === undefined ? undefined : onSite(`window.data = ${JSON.stringify(data)};`)
      }
      originWhitelist={[...PAGES, ...CALLS]}
      onShouldStartLoadWithRequest={mayLoad}
      // An iPhone's pages have cookies of their own; Android's share the application's anyway.
      sharedCookiesEnabled
      // Android would tell any page where the phone is, unasked, once the application may know it.
      geolocationEnabled={false}
      cacheEnabled={!props.isFresh}
      mediaPlaybackRequiresUserAction={false}
      allowsInlineMediaPlayback
      bounces={false}
      overScrollMode="never"
      onLoad={() => {
        // An error page loads, too.
        if (hasFailed.current) return;
        setShown(true);
        onLoad();
      }}
      onError={onFail}
      onHttpError={() => {
        hasFailed.current = true;
        onFail();
      }}
      onNavigationStateChange={({ canGoBack }) => {
        canStepBack.current = canGoBack;
        props.onMove?.();
      }}
      onMessage={({ nativeEvent }) => {
        if (originOf(nativeEvent.url) === site) props.onMessage(nativeEvent.data);
      }}
      style={[styles.page, isShown && styles.ground]}
      containerStyle={props.isInert && styles.inert}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  /** Pages count on it, as every browser has it. */
  ground: { backgroundColor: Palette.PureWhite },
  inert: { pointerEvents: 'none' },
});
