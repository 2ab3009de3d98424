/*
 * Turns frames from a phone's socket into requests that Fastify's `inject` runs in this process,
 * without a network connection. The phone's own cookie goes along as the session cookie, and the
 * answer returns as a frame with the same `r`.
 */
import type { FastifyInstance } from 'fastify';
import { oneOf, optional, readFields, record, text } from '../kit/fields';
import { METHODS } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { Phone } from '../phones';
import { SESSION_COOKIE } from '../sessions';
import type { Frame } from './frame';

const request = {
  req: record({ url: text, method: oneOf(...METHODS), jsonBody: optional(text) }),
};

export type Tunnel = (frame: Frame, phone: Phone) => Promise<void>;

/** Takes requests that come through a socket to the same operations as plain ones. */
export const openTunnel =
  (main: FastifyInstance, crm: FastifyInstance): Tunnel =>
  async ({ d, r }, phone) => {
    const data = (d ?? {}) as { hst?: unknown };
    const { req } = readFields(request, data);
    const [role] = Array.isArray(data.hst) ? data.hst : [data.hst];
    // A frame without `hst` gives the key `undefined` and so reaches `main`; `crm` has to be
    // named.
    const door = { crm, undefined: main }[String(role)] ?? refuse(`There is no server "${role}".`);
    const answer = await door
      .inject({
        method: req.method,
        url: req.url,
        headers: {
          cookie: `${SESSION_COOKIE}=${phone.cookie}`,
          ...(req.jsonBody !== undefined && { 'content-type': 'application/json' }),
        },
        payload: req.jsonBody,
      })
      .catch(() => undefined);
    // A connection that is cut on purpose cuts the whole tunnel.
    if (!answer) return phone.socket.terminate();
    // Without an `r` the request is still carried out, but its answer is dropped.
    if (r) phone.send({ r, d: { s: answer.statusCode, d: answer.payload } });
  };
