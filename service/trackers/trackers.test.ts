/*
 * Starts one service for all the tests and talks to its trackers both through a signed-in phone
 * and through Bluetooth sockets. `Link` stands for the Bluetooth side: it sends commands and puts
 * the pieces that arrive back together into lines. The tests share the service's state, so their
 * order matters: relay counts build on what was done before, and the second test makes the servers
 * leave and come back before the third needs them.
 */
import { createHmac } from 'node:crypto';
import { afterAll, beforeAll, expect, test } from 'vitest';
import WebSocket from 'ws';
import { type Service, startService } from '..';
import { signIn, TestSocket } from '../testing';

let service: Service;
let phone: TestSocket;
const user = '+915555500014';
/**
 * Looks the record up at each call, so a test reads its present values; an unknown number throws.
 */
const device = (did: number) =>
  service.control.account(user).household.bikes.find(({ dev }) => dev?.idx === did)!.dev!;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  phone = TestSocket.main(service, await signIn(service, user));
  await phone.next('ready');
});
afterAll(() => service.stop());

/** A phone beside a tracker; lines come as they are put together from what arrives. */
class Link {
  readonly #socket: WebSocket;
  readonly #lines: string[] = [];
  #rest = '';
  #wake = () => {};
  readonly opened: Promise<unknown>;
  readonly closed: Promise<unknown>;

  constructor(did: number) {
    // Puts a colon after every two digits, so "A1B2C3" becomes "A1:B2:C3"; the service takes them
    // out again.
    const address = String(device(did).mac).match(/../g)!.join(':');
    this.#socket = new WebSocket(`ws://${service.hosts.trackers}/bluetooth/trackers/${address}`);
    this.opened = new Promise((resolve) => this.#socket.on('open', resolve));
    this.closed = new Promise((resolve) => this.#socket.on('close', resolve));
    this.#socket.on('message', (message) => {
      const [event, { data }] = JSON.parse(message.toString());
      if (event !== 'connOnData') return;
      // A line may be spread over several messages. The last piece of the split is whatever has no
      // line end yet, or empty text if the line was complete, and it waits for the next message.
      const lines = (this.#rest + data).split('\r\n');
      this.#rest = lines.pop()!;
      this.#lines.push(...lines);
      this.#wake();
    });
  }

  get rest() {
    return this.#rest;
  }

  /**
   * Looks at the queue again after each waking, since a message may bring only half a line.
   * `#wake` holds a single waiter: a later call takes the place of an earlier one that still
   * waits.
   */
  async line(): Promise<string> {
    for (;;) {
      const line = this.#lines.shift();
      if (line !== undefined) return line;
      await new Promise<void>((resolve) => {
        this.#wake = resolve;
      });
    }
  }

  ask(data: string): Promise<string> {
    this.#socket.send(JSON.stringify({ data }));
    return this.line();
  }
}

test('a tracker has one lock and one count, over the air and over Bluetooth', async () => {
  phone.send({ a: 'relay', d: { idx: 3204, state: 1 } });
  await phone.next('relay_done');
  expect(await phone.next('rls')).toEqual({ did: 3204, rls: 1, rlp: true, rlc: 6 });
  expect(await phone.next('rls')).toEqual({ did: 3204, rls: 1, rlp: false, rlc: 7 });

  const link = new Link(3204);
  // The board opens with "#solve" and the challenge, so the second word is what has to be signed.
  const [, challenge = ''] = (await link.line()).split(' ');
  expect(await link.ask('\r\n#conf_get OUT_CNF DOUT_1\r\n')).toBe('#conf_get cmd_status=LOCKED');
  const digest = createHmac('sha256', String(device(3204).cyp))
    .update(challenge)
    .digest('hex');
  expect(await link.ask(`\r\n#solved ${digest}\r\n`)).toBe('#solve success');
  const answer = await link.ask('\r\n#conf_set OUT_CNF DOUT_1=0\r\n');
  // The count carries on from the 7 that the lock over the air left behind.
  expect(answer).toBe('#conf_set OUT_CNF DOUT_1=0,8');

  const ends = service.control.fault({ at: '#conf_save', how: 'cut' });
  // Not awaited, because the line never gets its end and the promise stays pending.
  link.ask('\r\n#conf_save\r\n');
  await link.closed;
  ends();
  // The full answer "#conf_save cmd_status=OK" has 24 characters; the link is cut after the first
  // half, which leaves these 12.
  expect(link.rest).toBe('#conf_save c');
});

test('an old tracker obeys its key, also while the servers are gone', async () => {
  await service.control.leave();
  const link = new Link(3205);
  const key = device(3205).cyp;
  service.control.handle({ did: 3205, engine: true });
  // This board says nothing of its own accord, so there is no first line to wait for, and sending
  // before the socket is open would throw.
  await link.opened;
  // Gets no answer, so it is not awaited. The next `ask` takes over `#wake`, and the line that
  // comes goes to that one.
  link.ask('wrong_RLYS_1_\n');
  expect(await link.ask(`${key}_IGNSETT_1_\n`)).toMatch(/^\[\d+]ADCV=1802&IGNB=12&IGNL=1790$/);
  // RLYS is still 0 although the line with the wrong key asked for 1.
  expect(await link.ask(`${key}_RLYSETT_1_\n`)).toMatch(/RLYS=0&RLYC=2$/);
  await service.control.comeBack();
});

test('a command goes over the air while the tracker is in reach', async () => {
  phone = TestSocket.main(service, await signIn(service, user));
  await phone.next('ready');
  const imei = device(3204).imei;
  phone.send({ a: 'subtoDevCmd', d: { did: 3204 } });
  expect(await phone.next('subtoDevCmd')).toEqual({ did: 3204 });
  phone.send({ a: 'sendDevCmd', d: { imei, cmd: 'net_info' } });
  expect(await phone.next('sendDevCmd')).toEqual({ status: 200 });
  // The 200 only reports the sending; the board's own answer arrives separately, hence the
  // polling.
  await expect.poll(() => phone.received).toContain('> #net_info default=wwan0 pan0=DOWN');
  service.control.handle({ did: 3204, isOffline: true });
  phone.send({ a: 'sendDevCmd', d: { imei, cmd: 'net_info' } });
  expect(await phone.next('sendDevCmd')).toEqual({ status: 404 });
});
