import { type IframeHTMLAttributes, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Palette } from '../theme';
import { isOwnSite, originOf } from './origin';
import type { PageViewProps } from './PageView';

/** A page of the application itself belongs to its site. */
const siteOf = ({ uri, html }: PageViewProps) =>
  html === undefined ? originOf(uri) : location.origin;

/** In a browser nobody can reach into the page, so it gets its data as a first message. */
export function PageView(props: PageViewProps) {
  const { uri, html, data, onLoad, onFail, ref } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const site = siteOf(props);
  const [isShown, setShown] = useState(false);
  const post = (text: string) => {
    if (site) frame.current?.contentWindow?.postMessage(text, { targetOrigin: site });
  };
  useImperativeHandle(ref, () => ({ post, stepBack: () => false }));

  const listener = useRef(props.onMessage);
  listener.current = props.onMessage;
  useEffect(() => {
    const hear = ({ source, origin, data: text }: MessageEvent) => {
      const isOurs = source === frame.current?.contentWindow && origin === site;
      if (isOurs) listener.current(text);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [site]);

  const load = () => {
    setShown(true);
    props.onMove?.();
    if (data !== undefined) post(JSON.stringify({ action: 'data', message: data }));
    onLoad();
    // A frame also says so of the browser's own error page.
    if (html === undefined) fetch(uri, { method: 'HEAD', mode: 'no-cors' }).catch(onFail);
  };
  const content: IframeHTMLAttributes<HTMLIFrameElement> =
    html === undefined ? { src: uri } : { srcDoc: html };
  return (
    <iframe
      ref={frame}
      {...content}
      title="Tarvo"
      allow={`autoplay; fullscreen${isOwnSite(uri) ? '; microphone' : ''}`}
      inert={props.isInert}
      onLoad={load}
      // Pages count on a white ground, as every browser has it.
      style={{ flex: 1, border: 0, ...(isShown && { backgroundColor: Palette.PureWhite }) }}
    />
  );
}
