import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Account } from './accounts';
import { idAt, type Session } from './data/sessions';
import type { Phone } from './phones';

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
  /** Where each session is in use, by its cookie; most phones are offline for a part of the day. */
  readonly #places = new Map<string, Session>();

  constructor(
    private readonly accounts: ReadonlyMap<number, Account>,
    private readonly secret: string,
  ) {}

  begin(account: Account): string {
    const id = `${account.idx}x${randomBytes(16).toString('hex')}`;
    return id + this.#sign(id);
  }

  /** Ends a session, and the connections of whoever uses it. */
  end(cookie: string) {
    const phones = this.accountOf(cookie)?.phones ?? [];
    this.#ended.add(cookie);
    for (const phone of phones) if (phone.cookie === cookie) phone.socket.close(NO_SESSION);
  }

  /** Ends the sessions of those of an account's phones that are meant, connected or not. */
  endAt(account: Account, isMeant: (uuid: string) => boolean) {
    for (const [cookie, { uuid }] of this.#of(account)) if (isMeant(uuid)) this.end(cookie);
  }

  /** Notes that a phone is there. */
  see({ cookie, uuid, about }: Phone, ts: number) {
    const _id = this.#places.get(cookie)?._id ?? idAt(ts, this.#places.size + 3);
    this.#places.set(cookie, { _id, uuid, ts, ...about });
  }

  /** The phones on which an account is signed in, each once. */
  placesOf(account: Account): Session[] {
    const places = this.#of(account).map(([, place]) => [place.uuid, place] as const);
    return [...new Map(places).values()];
  }

  /** Whose session this is; nobody's when it is over or not one of ours. */
  accountOf(cookie = ''): Account | undefined {
    const [, id, idx, signature] = /^((\d+)x\w{32})(\w{64})$/.exec(cookie) ?? [];
    if (!id || !signature || this.#ended.has(cookie)) return undefined;
    const isOurs = timingSafeEqual(Buffer.from(signature), Buffer.from(this.#sign(id)));
    return isOurs ? this.accounts.get(Number(idx)) : undefined;
  }

  #of(account: Account) {
    return [...this.#places].filter(([cookie]) => this.accountOf(cookie) === account);
  }

  #sign(id: string): string {
    return createHmac('sha256', this.secret).update(id).digest('hex');
  }
}
