import { createElement, useEffect, useImperativeHandle, useRef } from 'react';
import { originOf } from './origin';
import type { PageViewProps } from './PageView';

/** In a browser nobody can reach into the page, so it gets its data as a first message. */
export function PageView({ uri, data, onLoad, onFail, onMessage, ref }: PageViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const post = (text: string) =>
    frame.current?.contentWindow?.postMessage(text, { targetOrigin: originOf(uri) });
  useImperativeHandle(ref, () => ({ post }));

  const listener = useRef(onMessage);
  listener.current = onMessage;
  useEffect(() => {
    const hear = ({ source, origin, data: text }: MessageEvent) => {
      const isOurs = source === frame.current?.contentWindow && origin === originOf(uri);
      if (isOurs) listener.current(text);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [uri]);

  return createElement('iframe', {
    ref: frame,
    src: uri,
    title: 'Tarvo',
    onLoad: () => {
      if (data !== undefined) post(JSON.stringify({ action: 'data', message: data }));
      // A frame also says so of the browser's own error page.
      fetch(uri, { mode: 'no-cors' }).then(onLoad, onFail);
    },
    style: { flex: 1, border: 0 },
  });
}
