import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { type MainSocket, provide, type ReplyCallback } from '../../base/services';
import { number, record } from '../../base/shapes';
import type { Fabric } from '../../log';
import { exchange } from './exchange';
import { getLoaderInstance } from './NetLoader';
import { type RequestOptions, request } from './request';
import { GetRequest, HOSTS, PostRequest } from './tunnel';

const sendJson = vi.fn<MainSocket['sendJson']>();
const MC = { open: vi.fn(), update: vi.fn(), close: vi.fn(), closeAll: vi.fn(), setAside: vi.fn() };
const CL = { logCrashMessage: vi.fn(), logException: vi.fn() };

/** Answers the tunnelled request with this number, counted from 0. */
const answer = (i: number, status: number, response: string) =>
  (sendJson.mock.calls[i]![2] as ReplyCallback)({ status, response });

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  sendJson.mockReturnValue(true);
  provide({ WS: { sendJson } as unknown as MainSocket, MC, CL: CL as unknown as Fabric });
});
afterEach(() => {
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

const ask = (options: Partial<RequestOptions> = {}) =>
  request({ path: '/gl/users', context: 'the test', ...options });

test('the tunnel names the server, the operation and the body', () => {
  const cb = () => {};
  GetRequest(HOSTS.GL, '/gl/a', cb, 3);
  PostRequest(HOSTS.CRM, '/crm/b', { idx: 1 });
  const frames = sendJson.mock.calls.map(([a, d]) => JSON.parse(JSON.stringify({ a, d })));
  expect(frames).toEqual([
    { a: 'exapireq', d: { req: { url: '/gl/a', method: 'GET' } } },
    {
      a: 'exapireq',
      d: {
        hst: ['crm', expect.stringMatching(/^https?:/)],
        req: { url: '/crm/b', method: 'POST', jsonBody: '{"idx":1}' },
      },
    },
  ]);
  expect(sendJson.mock.calls[0]!.slice(2)).toEqual([cb, 3]);
});

/** An upload that stays under way. */
class Upload {
  static readonly abort = vi.fn();
  static readonly moved = { onprogress() {} };
  readonly abort = Upload.abort;
  readonly upload = Upload.moved;
  open() {}
  setRequestHeader() {}
  send() {}
}

describe('a request ends', () => {
  test.each([
    ['with the data', 200, '{"data":{"idx":5}}', { ok: true, status: 200, data: { idx: 5 } }],
    ['with nothing to say', 200, '', { ok: true, status: 200, data: undefined }],
    [
      'with a refusal',
      403,
      '{"data":"Not yours."}',
      { ok: false, status: 403, data: 'Not yours.' },
    ],
    [
      'with a refusal by a server in between',
      401,
      'Unauthorized',
      { ok: false, outcome: 'answer', status: 401, data: undefined },
    ],
    ['with something unreadable', 200, '{"da', { ok: false, outcome: 'unreadable', status: 0 }],
    ['without an answer', 0, '', { ok: false, outcome: 'no answer' }],
    ['before the server was reached', 502, 'Bad gateway', { ok: false, outcome: 'no answer' }],
  ])('%s', async (_how, status, response, outcome) => {
    const end = ask();
    answer(0, status, response);
    expect(await end).toMatchObject(outcome);
  });

  it('with data of the right shape, if it is told one', async () => {
    const shape = record({ idx: number });
    const ends = [ask({ shape }), ask({ shape })];
    answer(0, 200, '{"data":{"idx":"A5"}}');
    answer(1, 200, '{"data":{"idx":5}}');
    expect(await Promise.all(ends)).toMatchObject([{ outcome: 'unreadable' }, { ok: true }]);
  });

  it('at once when it could not be sent', async () => {
    sendJson.mockReturnValue(false);
    expect(await ask()).toMatchObject({ ok: false, outcome: 'not sent' });
  });

  it('at once when it cannot be put together', async () => {
    const halfAnEmoji = '\ud83d';
    expect(await ask({ query: { nm: halfAnEmoji } })).toMatchObject({ outcome: 'not sent' });
    expect(CL.logException).toHaveBeenCalledOnce();
  });

  it('after 30 seconds of silence, whatever comes later', async () => {
    const end = ask();
    vi.advanceTimersByTime(30_000);
    answer(0, 200, '{"data":"late"}');
    expect(await end).toMatchObject({ ok: false, outcome: 'no answer' });
  });

  it.each([
    ['30 seconds', 'text', 30_000],
    ['2 minutes', new Blob(['pixels']), 120_000],
  ])('with a form after %s without a sign of life', async (_time, part, patience) => {
    vi.stubGlobal('XMLHttpRequest', Upload);
    const body = new FormData();
    body.append('part', part);
    const end = ask({ method: 'POST', body });
    vi.advanceTimersByTime(20_000);
    Upload.moved.onprogress();
    vi.advanceTimersByTime(patience - 1);
    expect(Upload.abort).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(Upload.abort).toHaveBeenCalledOnce();
    expect(await end).toMatchObject({ outcome: 'no answer' });
    vi.unstubAllGlobals();
  });

  it('later while its upload still moves', () => {
    const ends: unknown[] = [];
    let onProgress = () => {};
    const takeBack = vi.fn();
    exchange(
      (_, moved) => {
        onProgress = moved;
        return takeBack;
      },
      (end) => ends.push(end),
    );
    vi.advanceTimersByTime(29_000);
    onProgress();
    vi.advanceTimersByTime(29_000);
    expect(ends).toEqual([]);
    expect(takeBack).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1000);
    onProgress();
    expect(ends).toEqual(['no answer']);
    expect(takeBack).toHaveBeenCalledOnce();
  });
});

it('encodes the query and leaves out what has no value', () => {
  ask({ query: { nm: 'a&b ü', skip: 0, all: false, vid: null, did: undefined } });
  answer(0, 200, '');
  expect(sendJson.mock.calls[0]![1]).toMatchObject({
    req: { url: '/gl/users?nm=a%26b%20%C3%BC&skip=0&all=false' },
  });
});

describe('the loader', () => {
  beforeEach(() => getLoaderInstance(true).initLoader());

  it('stays up for the last request that waits, and cannot be dismissed', async () => {
    const first = ask({ loader: true });
    const second = ask({ loader: true });
    expect(MC.open.mock.lastCall![0].onRequestClose()).toEqual({ backPressNoDismiss: true });
    answer(0, 200, '');
    await first;
    expect(MC.close).not.toHaveBeenCalled();
    answer(1, 200, '');
    await second;
    expect(MC.close).toHaveBeenCalledExactlyOnceWith('appLoader');
  });

  it('drops late replies, and closes at once when nothing could be sent', () => {
    const cb = vi.fn();
    const loader = getLoaderInstance();
    expect(loader.WSGetRequest(HOSTS.GL, '/a', cb)).toBe(true);
    vi.advanceTimersByTime(29_900);
    answer(0, 200, 'in time');
    loader.WSPostRequest(HOSTS.GL, '/b', {}, cb);
    vi.advanceTimersByTime(30_000);
    expect(MC.close).toHaveBeenCalledTimes(2);
    answer(1, 200, 'late');
    sendJson.mockReturnValue(false);
    expect(loader.WSPutRequest(HOSTS.GL, '/c', {}, cb)).toBe(false);
    expect(MC.close).toHaveBeenCalledTimes(3);
    expect(cb.mock.calls).toEqual([[{ status: 200, response: 'in time' }]]);
  });

  it('covers other actions as well, for 30 seconds at most', () => {
    const loader = getLoaderInstance();
    loader.showLoader();
    loader.WSGetRequest(HOSTS.GL, '/a');
    loader.closeLoader();
    expect(MC.close).not.toHaveBeenCalled();
    answer(0, 200, '');
    expect(MC.close).toHaveBeenCalledTimes(1);
    loader.showLoader();
    vi.advanceTimersByTime(30_000);
    expect(MC.close).toHaveBeenCalledTimes(2);
  });

  it('lets requests run without an overlay until the application can show one', async () => {
    getLoaderInstance(true);
    const end = ask({ loader: true });
    answer(0, 200, '{"data":1}');
    expect(await end).toMatchObject({ ok: true, data: 1 });
    expect(MC.open).not.toHaveBeenCalled();
  });
});
