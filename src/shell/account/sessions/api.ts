import { list, maybe, number, record, type Shape, text } from '../../../base/shapes';
import { type Answer, ask } from '../../../net';
import { inOrder } from './rules';

/** Where the account is signed in: a phone, or a browser when `web` is set. */
export interface Session {
  /** 24 hexadecimal digits, which begin with the time of the sign-in. */
  _id: string;
  /** The installation; some old sessions have none. */
  uuid?: string;
  /** When it was last used, in ms. */
  ts: number;
  web?: true;
  /** A browser's system. */
  os?: string;
  /** A phone's platform, maker, model and system. */
  src?: string;
  brand?: string;
  mod?: string;
  osver?: string;
  /** The phone's browser shows notifications, too. */
  webTkn?: string;
}

/** Those of phones and those of browsers; where there are none, the list may be missing. */
export interface SessionLists {
  app?: readonly Session[] | null;
  web?: readonly Session[] | null;
}

const beginsWithTime: Shape<string> = (id): id is string =>
  typeof id === 'string' && /^[\da-f]{8}/i.test(id);
const sessions = list(
  record(
    { _id: beginsWithTime, ts: number },
    { uuid: text, os: text, src: text, brand: text, mod: text, osver: text },
  ),
);

export async function fetchSessions(): Promise<Answer<Session[]>> {
  const answer = await ask<SessionLists | null | undefined>({
    role: 'qemHost',
    path: '/crm/users/users/getallusersessions',
    context: 'getallusersessions',
    shape: maybe(record({}, { app: sessions, web: sessions })),
  });
  return answer.ok ? { ok: true, data: inOrder(answer.data) } : answer;
}

export const endSession = ({ uuid, web }: Session) =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/users/deleteusersession',
    body: { uuid, web },
    loader: true,
    context: 'deleteusersession',
  });
