import cookie from '@fastify/cookie';
import cors from '@fastify/cors';
import multipart from '@fastify/multipart';
import websocket from '@fastify/websocket';
import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import { type Fields, readFields } from './kit/fields';
import { METHODS, type Operation } from './kit/operation';
import { Refusal, refuse } from './kit/refusal';
import { SIGNATURE } from './scripts';
import { SESSION_COOKIE } from './sessions';
import { LARGEST, type Upload } from './uploads';
import type { World } from './world';

/** Pages of the machine that the service runs on may ask, from any port. */
const isNeighbour = ({ headers: { origin, host } }: FastifyRequest) =>
  !!origin && URL.canParse(origin) && new URL(origin).hostname === host?.replace(/:\d+$/, '');

/** Without the query, which may carry what is private. */
const nameOf = ({ method, url }: FastifyRequest) => `${method} ${url.split('?')[0]}`;

async function readForm(request: FastifyRequest) {
  const texts: Record<string, unknown> = {};
  const files: Upload[] = [];
  for await (const part of request.parts()) {
    if (part.type === 'file') {
      files.push({ type: part.mimetype, bytes: await part.toBuffer() });
    } else {
      // A list comes as several parts of one name.
      const before = texts[part.fieldname];
      texts[part.fieldname] = before === undefined ? part.value : [before, part.value].flat();
    }
  }
  return { texts, files };
}

async function answer(
  world: World,
  { isOpen, query = {}, body = {}, ...operation }: Operation,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const account = world.sessions.accountOf(request.cookies[SESSION_COOKIE]);
  if (!account && !isOpen) refuse('Please log in first.', 401);
  const form = request.isMultipart() ? await readForm(request) : undefined;
  const read = (fields: Fields, given: unknown) =>
    readFields(fields, typeof given === 'object' && given ? { ...given } : {});
  const data = await operation.answer({
    world,
    account: account!,
    query: read(query, request.query),
    body: read(body, form?.texts ?? request.body),
    files: form?.files ?? [],
    request,
    reply,
  });
  return data === reply ? reply : { data };
}

/** Adds a websocket to a door. */
export type Sockets = (door: FastifyInstance) => unknown;

/** One of the servers: it answers its operations and refuses everything else. */
export async function openDoor(
  world: World,
  operations: readonly Operation[],
  sockets: readonly Sockets[],
): Promise<FastifyInstance> {
  const door = Fastify({ bodyLimit: 2 * LARGEST, forceCloseConnections: true });
  await door.register(cookie);
  await door.register(cors, {
    delegator: (request, done) =>
      done(null, {
        origin: isNeighbour(request),
        credentials: true,
        methods: [...METHODS],
        exposedHeaders: [SIGNATURE],
        maxAge: 600,
      }),
  });
  await door.register(multipart, { limits: { fileSize: LARGEST, files: 20 } });
  await door.register(websocket, { options: { maxPayload: 1_000_000 } });

  /** Requests whose answers get lost. */
  const unheard = new WeakSet<FastifyRequest>();
  door.addHook('onRequest', async (request, reply) => {
    if (request.method === 'OPTIONS') return undefined;
    const fault = await world.faults.strike(request.url);
    switch (fault?.how) {
      case 'refuse':
        return reply.code(fault.status ?? 500).send({ data: fault.data ?? 'Out of order.' });
      case 'garbage':
        return reply.type('application/json').send('{"data": {"idx": 17, "fco');
      case 'cut':
        reply.hijack();
        reply.raw.destroy();
        return reply;
      case 'silence':
        return reply.hijack();
      case 'loss':
        unheard.add(request);
        return undefined;
      default:
        return undefined;
    }
  });
  door.setNotFoundHandler((request, reply) => {
    world.complain(`${nameOf(request)} is unknown here`);
    reply.code(404).send({ data: 'The server doesn’t know this request.' });
  });
  door.setErrorHandler((error, request, reply) => {
    const { status, data } =
      error instanceof Refusal
        ? error
        : { status: (error as { statusCode?: number }).statusCode ?? 500, data: `${error}` };
    world.complain(`${nameOf(request)} was refused (${status}): ${JSON.stringify(data)}`);
    reply.code(status).send({ data });
  });

  for (const operation of operations) {
    door.route({
      method: operation.method,
      url: operation.path,
      async handler(request, reply) {
        const said = await answer(world, operation, request, reply);
        return unheard.has(request) ? reply.hijack() : said;
      },
    });
  }
  for (const addTo of sockets) addTo(door);
  await door.ready();
  return door;
}
