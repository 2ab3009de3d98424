import { CL } from '../../base/services';
import type { Shape } from '../../base/shapes';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import type { HostRole } from '../../host/serverHosts';
import { BAD_GATEWAY, type Method, send } from '../http/send';
import { type End, exchange, PATIENCE_WITH_FILES_MS, type Start } from './exchange';
import { getLoaderInstance } from './NetLoader';
import { getParsedResponse } from './replies';
import { HOSTS, type TunnelHost, through } from './tunnel';

export type Query = Readonly<Record<string, string | number | boolean | null | undefined>>;

export interface RequestOptions<T = unknown> {
  /** The main API by default. */
  role?: HostRole;
  method?: Method;
  path: string;
  /** Members without a value are left out. */
  query?: Query;
  /** Anything with a JSON form, or a form with files. */
  body?: unknown;
  /** The tunnel by default, where it leads to the server; it needs a signed-in user. */
  road?: 'tunnel' | 'plain';
  /** Covers the window while the user waits. */
  loader?: boolean;
  /** Says in the log what was asked for; the path without its query, by default. */
  context?: string;
  /** The reply itself is what was asked for, without `data` around it. */
  isBare?: boolean;
  /** Checks what was asked for; data of another shape are as good as unreadable. */
  shape?: Shape<T>;
}

type Failure = 'not sent' | 'no answer' | 'unreadable';

/** What was asked for, a refusal by the server, or the reason why there is no answer. */
export type Outcome<T> =
  | { ok: true; outcome: 'answer'; status: 200; data: T }
  | { ok: false; outcome: 'answer'; status: number; data: unknown }
  | { ok: false; outcome: Failure; status: 0; data: undefined };

const TUNNELS: Readonly<Partial<Record<HostRole, TunnelHost>>> = {
  glHost: HOSTS.GL,
  qemHost: HOSTS.CRM,
};

function queryText(query: Query): string {
  const parts = Object.entries(query)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  return parts.length > 0 ? `?${parts.join('&')}` : '';
}

const startOf =
  ({ role = 'glHost', method = 'GET', path, query = {}, body, road }: RequestOptions): Start =>
  (onReply, onProgress) => {
    const url = path + queryText(query);
    const isForm = body instanceof FormData;
    if (road !== 'plain' && !isForm && role in TUNNELS) {
      return through(method)(TUNNELS[role], url, body, onReply);
    }
    const content = isForm ? body : JSON.stringify(body);
    const stop = send(method, GetUrl(AppConfig[role], url), content, onReply, onProgress);
    // Files that go on after a gap in the network would be there twice once the user sends them again.
    return isForm ? stop : undefined;
  };

function read<T>(
  end: End,
  { path, context = path.split('?')[0], isBare, shape }: RequestOptions<T>,
): Outcome<T> {
  const fail = (outcome: Failure): Outcome<T> => {
    CL.logCrashMessage(`${context}: ${outcome}`);
    return { ok: false, outcome, status: 0, data: undefined };
  };
  if (typeof end === 'string') return fail(end);
  const { status } = end;
  if (status === 0 || status === BAD_GATEWAY) return fail('no answer');
  let isReadable = true;
  const reply = getParsedResponse<{ data: T }>(end, context, () => {
    isReadable = false;
  });
  const data = (isBare ? reply : reply?.data) as T;
  // Whoever stands before the servers refuses in words of its own, which say nothing to the user.
  if (status !== 200) return { ok: false, outcome: 'answer', status, data };
  const isGood = isReadable && (!shape || shape(data));
  return isGood ? { ok: true, outcome: 'answer', status, data } : fail('unreadable');
}

const hasFiles = (body: unknown): boolean =>
  body instanceof FormData && [...body.values()].some((part) => typeof part !== 'string');

/**
 * Asks the server. It always ends, after 30 seconds of silence at the latest, with files after 2 minutes,
 * and never rejects.
 */
export function request<T = unknown>(options: RequestOptions<T>): Promise<Outcome<T>> {
  return new Promise((resolve) => {
    const run = options.loader ? getLoaderInstance().during : exchange;
    const patience = hasFiles(options.body) ? PATIENCE_WITH_FILES_MS : undefined;
    run(startOf(options), (end) => resolve(read(end, options)), patience);
  });
}
