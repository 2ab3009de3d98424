import { MC, type ReplyCallback, waitingOverlay } from '../../base/services';
import { net } from '../http';
import { type End, exchange, PATIENCE_MS, type Start } from './exchange';
import * as tunnel from './tunnel';

const OVERLAY = 'appLoader';

/** Hands a reply on; that there is none is nothing these callbacks hear of. */
const toCallback = (cb?: ReplyCallback) => (end: End) => {
  if (typeof end === 'object') cb?.(end);
};

/**
 * Requests that the user waits for: an overlay covers the window until the last of them has ended.
 * Replies that come too late are dropped.
 */
class NetLoader {
  private mayCover = false;
  private lastRequest = 0;
  private readonly waitingFor = new Set<number | 'action'>();
  private actionTimer?: ReturnType<typeof setTimeout>;

  /** Until this call requests run without the overlay. */
  initLoader(): void {
    this.mayCover = true;
  }

  /** Covers the window for an action that is no request, for as long as a request may take. */
  showLoader(): void {
    clearTimeout(this.actionTimer);
    this.actionTimer = setTimeout(() => this.closeLoader(), PATIENCE_MS);
    this.cover('action');
  }

  /** The end of such an action; requests that still wait keep the overlay up. */
  closeLoader(): void {
    clearTimeout(this.actionTimer);
    this.uncover('action');
  }

  /** Covers the window from the start of a request to its end. */
  during = (start: Start, onEnd: (end: End) => void, patience?: number): boolean => {
    this.lastRequest += 1;
    const id = this.lastRequest;
    this.cover(id);
    return exchange(
      start,
      (end) => {
        try {
          onEnd(end);
        } finally {
          this.uncover(id);
        }
      },
      patience,
    );
  };

  XHRGetRequest = (url: string, cb?: ReplyCallback): void => {
    this.during((onReply) => net.GetRequest(url, onReply), toCallback(cb));
  };
  XHRPostRequest = this.plain(net.PostRequest);
  XHRPatchRequest = this.plain(net.PatchRequest);
  XHRPutRequest = this.plain(net.PutRequest);
  XHRDeleteRequest = this.plain(net.DeleteRequest);

  /** An upload may take its time: it has neither overlay nor limit. */
  XHRFormPostRequest = net.PostFileRequest;

  WSGetRequest = (hst: tunnel.TunnelHost, url: string, cb?: ReplyCallback): boolean =>
    this.during((onReply) => tunnel.GetRequest(hst, url, onReply), toCallback(cb));
  WSPostRequest = this.tunnelled(tunnel.PostRequest);
  WSPatchRequest = this.tunnelled(tunnel.PatchRequest);
  WSPutRequest = this.tunnelled(tunnel.PutRequest);
  WSDeleteRequest = this.tunnelled(tunnel.DeleteRequest);

  private plain(send: typeof net.PostRequest) {
    return (url: string, body: unknown, cb?: ReplyCallback): void => {
      this.during((onReply) => send(url, body, onReply), toCallback(cb));
    };
  }

  private tunnelled(send: typeof tunnel.PostRequest) {
    return (hst: tunnel.TunnelHost, url: string, body: unknown, cb?: ReplyCallback): boolean =>
      this.during((onReply) => send(hst, url, body, onReply), toCallback(cb));
  }

  private cover(reason: number | 'action'): void {
    if (!this.mayCover) return;
    this.waitingFor.add(reason);
    MC.open({
      key: OVERLAY,
      content: waitingOverlay,
      style: { padding: 0 },
      // In an emergency it is about what lies below, and nobody would get past it.
      canWait: true,
      onRequestClose: () => ({ backPressNoDismiss: true }),
    });
  }

  private uncover(reason: number | 'action'): void {
    if (this.waitingFor.delete(reason) && this.waitingFor.size === 0) MC.close(OVERLAY);
  }
}

let loader: NetLoader | undefined;

/** The one loader of the application; `reset` puts a new one in its place. */
export function getLoaderInstance(reset = false): NetLoader {
  if (reset || !loader) loader = new NetLoader();
  return loader;
}
