import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { provide, type Reply } from '../../base/services';
import { AppConfig } from '../../host/config';
import { NetInfo } from '../connectivity';
import { dataForm, net } from '.';
import { send } from './send';

interface Received {
  method?: string;
  headers: IncomingMessage['headers'];
  body: string;
}

let server: Server;
let address: string;
let received: Received[];
let status: number;
let networkStates: unknown[][];

beforeAll(async () => {
  server = createServer(async (request, response) => {
    const chunks = await request.toArray();
    const origin = request.headers.origin ?? '';
    response.setHeader('access-control-allow-origin', origin);
    response.setHeader('access-control-allow-credentials', 'true');
    response.setHeader('access-control-allow-methods', '*, PATCH, PUT, DELETE');
    response.setHeader(
      'access-control-allow-headers',
      request.headers['access-control-request-headers'] ?? '',
    );
    if (request.method === 'OPTIONS') return response.end();
    received.push({
      method: request.method,
      headers: request.headers,
      body: Buffer.concat(chunks).toString(),
    });
    response.statusCode = status;
    return response.end('{"data":"kept"}');
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `http://localhost:${(server.address() as AddressInfo).port}/path`;
});
afterAll(() => server.close());

beforeEach(() => {
  received = [];
  status = 200;
  networkStates = [];
  const EE = new EventEmitter();
  EE.addEventListener(EVENT_TYPES.NETWORK_STATE, (...state) => networkStates.push(state));
  provide({ EE });
  NetInfo.startInstance();
  vi.spyOn(NetInfo.instance, 'checkConnectivity').mockImplementation((answer) => answer?.(true));
});
afterEach(() => vi.restoreAllMocks());

const reply = (start: (cb: (reply: Reply) => void) => void) => new Promise<Reply>(start);

/** The parts of a multipart body: name, then content. */
function partsOf({ headers, body }: Received): [string, string][] {
  const boundary = headers['content-type']?.split('boundary=')[1];
  expect(boundary).toBeTruthy();
  return body
    .split(`--${boundary}`)
    .slice(1, -1)
    .map((part) => {
      const [head = '', content = ''] = part.split('\r\n\r\n');
      return [/name="([^"]*)"/.exec(head)![1]!, content.trimEnd()];
    });
}

test.each(['Post', 'Patch', 'Put', 'Delete'] as const)('%sRequest sends JSON', async (name) => {
  const answer = await reply((cb) => net[`${name}Request`](address, { vid: 7 }, cb));
  expect(answer).toMatchObject({ status: 200, response: '{"data":"kept"}' });
  expect(received).toMatchObject([
    { method: name.toUpperCase(), body: '{"vid":7}', headers: { reqver: `${AppConfig.version}` } },
  ]);
  expect(received[0]!.headers['content-type']).toContain('application/json');
});

test('forms carry their fields and files as each operation wants them', async () => {
  const photo = new File(['pixels'], 'photo.jpg', { type: 'image/jpeg' });
  const fields = { nm: 'Papers', pages: [1, 2] };
  await reply((cb) => net.PostFileRequest(address, fields, [photo], cb));
  await reply((cb) => net.PostImageRequest(address, { ...fields, msg: 'Look' }, null, cb));
  await reply((cb) => net.MultiPartPostRequest(address, fields, { front: photo }, cb));
  await reply((cb) => net.MultiPartPatchRequest(address, fields, { side: [photo, photo] }, cb));
  expect(received.map(partsOf)).toEqual([
    [
      ['data', '{"nm":"Papers","pages":[1,2],"msg":""}'],
      ['files', 'pixels'],
    ],
    [
      ['nm', 'Papers'],
      ['pages', '[1,2]'],
      ['msg', 'Look'],
    ],
    [
      ['nm', 'Papers'],
      ['pages', '[1,2]'],
      ['front', 'pixels'],
    ],
    [
      ['nm', 'Papers'],
      ['pages', '1'],
      ['pages', '2'],
      ['side', 'pixels'],
      ['side', 'pixels'],
    ],
  ]);
});

it.each([
  ['text', 'POST', 'x'.repeat(1_000_000)],
  ['a form', 'POST', dataForm({ nm: 'Papers' }, [])],
  ['an answer', 'GET', undefined],
] as const)('tells that %s is on its way', async (_what, method, body) => {
  const onProgress = vi.fn();
  await reply((cb) => send(method, address, body, cb, onProgress));
  expect(onProgress).toHaveBeenCalled();
});

it('reports the network only after the caller has heard of a bad gateway or no answer', async () => {
  status = 502;
  const statesAtReply: number[] = [];
  const ask = (url: string) =>
    reply((cb) =>
      net.GetRequest(
        url,
        (answer, loaderId) => {
          statesAtReply.push(networkStates.filter(([isUp]) => !isUp).length, loaderId!);
          cb(answer);
        },
        5,
      ),
    );
  expect(await ask(address)).toMatchObject({ status: 502 });
  expect(await ask('http://localhost:1/nobody')).toMatchObject({ status: 0, response: '' });
  expect(statesAtReply).toEqual([0, 5, 1, 5]);
  expect(networkStates[0]).toEqual([true, 'api', null]);
  // Nothing has come back of the second one, so nobody was told that the servers can be reached.
  const isDown = [false, 'api', true];
  expect(networkStates.slice(-2)).toEqual([isDown, isDown]);
});
