import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { originOf } from './origin';

export interface PageHandle {
  /** Says something to the page. */
  post(text: string): void;
}

export interface PageViewProps {
  uri: string;
  /** Is there for the page as its global variable `data`. */
  data?: unknown;
  onLoad: () => void;
  /** The page can't be reached. */
  onFail: () => void;
  /** Gets what the opened site says; nobody else is heard. */
  onMessage: (text: string) => void;
  ref: Ref<PageHandle>;
}

/** A page of the service. */
export function PageView({ uri, data, onLoad, onFail, onMessage, ref }: PageViewProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({ post: (text) => view.current?.postMessage(text) }));
  return (
    <WebView
      ref={view}
      source={{ uri }}
      injectedJavaScript={data === undefined ? undefined : `data = ${JSON.stringify(data)}; true;`}
      onLoad={onLoad}
      onError={onFail}
      onMessage={({ nativeEvent }) => {
        if (originOf(nativeEvent.url) === originOf(uri)) onMessage(nativeEvent.data);
      }}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
