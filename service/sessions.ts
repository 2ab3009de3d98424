import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Account } from './accounts';

export const SESSION_COOKIE = 'connect.sid';
/** The code with which a socket is closed when nobody is signed in. */
export const NO_SESSION = 4401;

/**
 * A session's cookie names the account and is signed, so that it still holds after the service was
 * started anew; phones and browsers then simply connect again. It is made of letters and digits
 * alone, which look the same in headers, addresses and scripts.
 */
export class Sessions {
  readonly #ended = new Set<string>();

  constructor(
    private readonly accounts: ReadonlyMap<number, Account>,
    private readonly secret: string,
  ) {}

  begin(account: Account): string {
    const id = `${account.idx}x${randomBytes(16).toString('hex')}`;
    return id + this.#sign(id);
  }

  end(cookie: string) {
    this.#ended.add(cookie);
  }

  /** Whose session this is; nobody's when it is over or not one of ours. */
  accountOf(cookie = ''): Account | undefined {
    const [, id, idx, signature] = /^((\d+)x\w{32})(\w{64})$/.exec(cookie) ?? [];
    if (!id || !signature || this.#ended.has(cookie)) return undefined;
    const isOurs = timingSafeEqual(Buffer.from(signature), Buffer.from(this.#sign(id)));
    return isOurs ? this.accounts.get(Number(idx)) : undefined;
  }

  #sign(id: string): string {
    return createHmac('sha256', this.secret).update(id).digest('hex');
  }
}
