import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Account } from '../accounts';
import type { Upload } from '../uploads';
import type { World } from '../world';
import type { Fields, Values } from './fields';

export const METHODS = ['GET', 'POST', 'PATCH', 'PUT', 'DELETE'] as const;

interface Asked<Q extends Fields, B extends Fields> {
  world: World;
  query: Values<Q>;
  /** The members of a JSON body, or the texts of a form. */
  body: Values<B>;
  /** The files of a form. */
  files: readonly Upload[];
  request: FastifyRequest;
  /** For cookies and headers, and for answers that are not JSON: return what `send` gives. */
  reply: FastifyReply;
}

interface Definition<Q extends Fields, B extends Fields, More> {
  method: (typeof METHODS)[number];
  path: string;
  query?: Q;
  body?: B;
  /** What it returns is the `data` of the answer; `refuse` ends it with another status. */
  answer(asked: Asked<Q, B> & More): unknown;
}

export interface Operation extends Definition<Fields, Fields, { account: Account }> {
  /** Answers without a session, too. */
  isOpen: boolean;
}

type Nothing = Record<never, never>;

/** An operation of a signed-in user. */
export const operation = <Q extends Fields = Nothing, B extends Fields = Nothing>(
  definition: Definition<Q, B, { account: Account }>,
): Operation => ({ ...(definition as unknown as Operation), isOpen: false });

/** An operation that anybody may ask for. */
export const openOperation = <Q extends Fields = Nothing, B extends Fields = Nothing>(
  definition: Definition<Q, B, unknown>,
): Operation => ({ ...(definition as unknown as Operation), isOpen: true });
