/*
 * Plays the outbox rules against a make-believe server and two phones. A Phone passes its Outbox
 * state through afterSending, afterEnd, afterFailure and afterConnecting, as events reach it.
 * Messages go through up or uploads to Server.take and come back as copies through down. walk
 * first makes 150 random moves with losses, repeats and restarts, then lets everything run
 * smoothly, after which nothing may be left waiting. Time is a plain number that walk moves on, so
 * the test never really waits.
 */
import { expect, it, vi } from 'vitest';
import {
  afterConnecting,
  afterEnd,
  afterFailure,
  afterSending,
  EMPTY,
  isCopyOf,
  nameNew,
  nextStep,
  type Outbox,
  PATIENCE,
  type Waiting,
} from './outbox';

interface Message extends Waiting {
  text: string;
  isUpload: boolean;
}
interface Copy {
  idx: number;
  appId: number;
  appTs: number;
  text: string;
  dealerId: number;
}

/** The same numbers for the same seed. */
const dice = (seed: number) => {
  // The product stays below 2^53, so the arithmetic is exact. Seed 1 gives 48,271 first, and
  // 48,271 % 3000 = 271 is the first step of the clock in walk. A seed of 0 would stay 0.
  let state = seed;
  return (sides: number): number => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
};

/** The servers take each message once, by its name, whenever and however often it comes. */
class Server {
  readonly taken: Copy[] = [];

  take({ idx, appTs, text, dealerId }: Message): Copy {
    // The text is not compared: two messages of the same name would be taken as one, and the count
    // at the end of the test would fall short.
    const known = this.taken.find((copy) => copy.appId === idx && copy.appTs === appTs);
    if (known) return known;
    const copy = { idx: this.taken.length + 1, appId: idx, appTs, text, dealerId };
    this.taken.push(copy);
    return copy;
  }
}

class Phone {
  /** In the file. */
  waiting: Message[] = [];
  readonly copies = new Map<number, Copy>();
  private held = 0;
  private outbox: Outbox = EMPTY;
  isOnline = false;
  written = 0;
  /** On their way to the servers, and back; what answers a question for news says so. */
  up: Message[] = [];
  uploads: Message[] = [];
  down: { copies: Copy[]; isAnswer?: boolean }[] = [];

  constructor(private readonly name: string) {}

  write(dealerId: number, isUpload: boolean, now: number) {
    // Infinity when nothing waits, since Math.min then has no arguments; latest falls back to 0.
    const lowest = Math.min(...this.waiting.map(({ idx }) => idx));
    const latest = Math.max(0, ...[...this.waiting, ...this.copies.values()].map((m) => m.appTs));
    this.written += 1;
    const text = `${this.name}${this.written}`;
    this.waiting.push({ ...nameNew(lowest, latest, now), dealerId, text, isUpload });
    this.push(now);
  }

  push(now: number) {
    if (!this.isOnline) return;
    const { send } = nextStep(this.outbox, this.waiting, now);
    if (!send) return;
    const message = send as Message;
    const isUnderWay = (one: Message) => this.waiting.includes(one);
    expect(this.uploads.filter(isUnderWay), 'one at a time').toEqual([]);
    (message.isUpload ? this.uploads : this.up).push(message);
    this.outbox = afterSending(this.outbox, message, now, message.isUpload);
  }

  hearNext(now: number) {
    const { copies = [], isAnswer } = this.down.shift() ?? {};
    // Only an answer brings all that was missed; other news may have overtaken some of it.
    if (isAnswer) this.held = Math.max(this.held, ...copies.map(({ idx }) => idx));
    for (const copy of copies) this.hear(copy, now);
  }

  private hear(copy: Copy, now: number) {
    this.copies.set(copy.idx, copy);
    const own = this.waiting.find((message) => isCopyOf(copy, message));
    // The copy is of a message from the other phone, or has been heard before.
    if (!own) return;
    this.waiting = this.waiting.filter((message) => message !== own);
    this.outbox = afterEnd(this.outbox, own);
    this.push(now);
  }

  endUpload(copy: Copy | undefined, now: number) {
    const message = this.uploads.shift()!;
    if (copy) this.hear(copy, now);
    // Called after a success too, when hear may already have sent the next message.
    this.outbox = afterFailure(this.outbox, message);
    this.push(now);
  }

  connect(server: Server, now: number) {
    this.isOnline = true;
    this.outbox = afterConnecting(this.outbox);
    // Replaces what was still in down, which loses nothing, as the answer holds all above held.
    // With copies 1 to 5 taken and held at 2, down becomes 5, then 3, 4 and 5; hearing the lone 5
    // leaves held at 2, so a break right after it does not hide 3 and 4.
    this.down = [{ copies: server.taken.filter(({ idx }) => idx > this.held), isAnswer: true }];
    // What happens before the answer is ready is told first.
    if (server.taken.length) this.down.unshift({ copies: server.taken.slice(-1) });
    this.push(now);
  }

  disconnect() {
    this.isOnline = false;
    this.down = [];
  }

  /**
   * waiting, copies and held outlive a restart. So does up: what has left the phone can still
   * arrive.
   */
  restart() {
    this.disconnect();
    this.outbox = EMPTY;
    this.uploads = [];
  }
}

/** Two phones of one user, who writes to two dealers while nearly everything goes wrong. */
function walk(seed: number) {
  const roll = dice(seed);
  vi.spyOn(Math, 'random').mockImplementation(() => roll(1_000_000) / 1_000_000);
  const server = new Server();
  const phones = [new Phone('a'), new Phone('b')];
  let now = 1e12;

  const take = (message: Message) => {
    const copy = server.take(message);
    for (const each of phones) if (each.isOnline) each.down.push({ copies: [copy] });
    return copy;
  };
  const arrive = (phone: Phone) => {
    const message = phone.up.shift();
    if (message) take(message);
  };
  const upload = (phone: Phone, isTaken: boolean, isAnswered: boolean) => {
    // Only looked at here, as endUpload takes it off the list. A message that is taken but not
    // answered ends as a failure after PATIENCE, though the server has it; sent again, it must
    // meet its known copy.
    const [message] = phone.uploads;
    if (!message) return;
    const copy = isTaken ? take(message) : undefined;
    if (!isAnswered) now += PATIENCE;
    phone.endUpload(isAnswered ? copy : undefined, now);
  };
  const hear = (phone: Phone) => phone.hearNext(now);
  // Deeds listed twice are twice as likely: writing, arriving and hearing each have 2 chances in
  // 13.
  const deeds: ((phone: Phone) => void)[] = [
    (phone) => phone.write(1 + roll(2), !roll(3), now),
    (phone) => phone.write(1 + roll(2), !roll(3), now),
    arrive,
    arrive,
    hear,
    hear,
    (phone) => upload(phone, !!roll(3), !!roll(2)),
    // What was sent is lost, or comes twice.
    (phone) => void phone.up.shift(),
    (phone) => void phone.up.push(...phone.up.slice(0, 1)),
    (phone) => phone.disconnect(),
    (phone) => phone.connect(server, now),
    (phone) => phone.restart(),
    (phone) => {
      now += roll(2) * PATIENCE;
      phone.push(now);
    },
  ];
  for (let step = 0; step < 150; step++) {
    // The phones of one user may write in the same second.
    now += roll(3000);
    deeds[roll(deeds.length)]!(phones[step % 2]!);
  }

  // From here on nothing is lost, and PATIENCE goes by in each turn. The loop over down ends
  // because hearing may add to up or uploads, but not to down.
  for (let round = 0; round < 400; round++) {
    for (const phone of phones) {
      if (round % 50 === 0) phone.connect(server, now);
      while (phone.up.length) arrive(phone);
      upload(phone, true, true);
      while (phone.down.length) hear(phone);
      now += PATIENCE;
      phone.push(now);
    }
  }
  for (const phone of phones) phone.connect(server, now);
  for (const phone of phones) while (phone.down.length) hear(phone);
  return { server, phones };
}

it('brings everything that was written to its dealer, once and in order', () => {
  for (let seed = 1; seed <= 400; seed++) {
    const { server, phones } = walk(seed);
    const about = `seed ${seed}`;
    for (const phone of phones) {
      expect(phone.waiting, about).toEqual([]);
      expect(phone.copies.size, about).toBe(server.taken.length);
    }
    const texts = server.taken.map(({ text }) => text);
    expect(new Set(texts).size, about).toBe(texts.length);
    expect(texts.length, about).toBe(phones[0]!.written + phones[1]!.written);
    // Here "a1" means phone a and dealer 1, not the text a1. Order is asked for only within one
    // such pair.
    for (const [name, dealerId] of ['a1', 'a2', 'b1', 'b2'].map((key) => [...key] as string[])) {
      const order = server.taken
        .filter((copy) => copy.text[0] === name && copy.dealerId === Number(dealerId))
        .map(({ text }) => Number(text.slice(1)));
      // Compared as numbers, since the default sort would put 10 before 2.
      expect(order, about).toEqual([...order].sort((a, b) => a - b));
    }
  }
});
