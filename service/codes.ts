import { randomInt } from 'node:crypto';
import type { World } from './world';

const LIFE = 10 * 60_000;
/** So many codes go to one address, and so often a code may be mistyped. */
const LIMIT = 5;

interface Sent {
  code: string;
  until: number;
  count: number;
  mistakes: number;
}

/** Why there is no code, or why one is not accepted. */
interface CodeTrouble {
  msg: string;
  limitexhaust?: true;
}

export const USED_UP: CodeTrouble = {
  msg: 'That was too many OTPs. Please ask our support team for help.',
  limitexhaust: true,
};

/** The one-time codes that went out to mobile numbers and e-mail addresses. */
export class Codes {
  readonly #sent = new Map<string, Sent>();

  constructor(private readonly world: World) {}

  /** A new code takes the place of an earlier one. */
  send(to: string): CodeTrouble | undefined {
    const count = (this.#sent.get(to)?.count ?? 0) + 1;
    if (count > LIMIT) return USED_UP;
    const code = String(randomInt(100_000, 1_000_000));
    this.#sent.set(to, { code, until: this.world.now() + LIFE, count, mistakes: 0 });
    this.world.message(to, `${code} is your Tarvo OTP. Please don’t tell it to anyone.`);
    return undefined;
  }

  /** A code is good for one time. */
  check(to: string, code: string): CodeTrouble | undefined {
    const sent = this.#sent.get(to);
    if (!sent?.code || sent.until < this.world.now()) {
      return { msg: 'This OTP is no longer valid. Please ask for a new one.' };
    }
    if (sent.code !== code) {
      sent.mistakes++;
      return sent.mistakes < LIMIT ? { msg: 'This OTP is wrong. Please check it.' } : USED_UP;
    }
    sent.code = '';
    return undefined;
  }
}
