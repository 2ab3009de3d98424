import type { Account } from '../accounts';
import type { Feature } from '../kit/feature';
import {
  flag,
  integer,
  listOf,
  number,
  optional,
  type readFields,
  text,
  type Values,
} from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { later } from '../later';
import { layout } from '../site/layout';
import type { World } from '../world';

const SOS = 911;
/** Seconds in which somebody who has pressed the button can think better of it. */
const COUNT_DOWN = 5;
const TERMS = '/sosterms.html';

const coord = listOf(number);

/** One call for help: who was asked to come, who can't, and who does. */
interface Call {
  victim: { uid: number; nm: string; cmob: string; coord: readonly number[] };
  asked: Set<Account>;
  declined: Set<Account>;
  coming: Set<Account>;
  /** The number of the notice by which they were asked. */
  notice: number;
}

/** The calls for help in one world, and where the phones of those in an emergency are. */
class Emergencies {
  readonly calls = new Map<number, Call>();
  readonly places = new Map<number, readonly number[]>();
  /** Who helped in the call that ended last, for the rating. */
  readonly helped = new Map<number, readonly Account[]>();
  #lastNotice = SOS * 1000;

  constructor(private readonly world: World) {}

  callOf(victimId: number): Call {
    return this.calls.get(victimId) ?? refuse('This call for help is over.', 410);
  }

  /** Asks everybody else whose phone is on; the town is small. */
  begin(account: Account, given: Pick<Call['victim'], 'nm' | 'cmob' | 'coord'>) {
    const { idx: uid } = account;
    if (this.calls.has(uid)) return this.move(account, given.coord);
    const others = [...this.world.accounts.values()].filter(
      (other) =>
        other !== account && other.listeners.size && !other.household.userSett[0]?.isSosOff,
    );
    const id = ++this.#lastNotice;
    const victim = { uid, ...given };
    const call: Call = {
      victim,
      asked: new Set(others),
      declined: new Set(),
      coming: new Set(),
      notice: id,
    };
    this.calls.set(uid, call);
    for (const other of others) {
      const notif = { vid: other.household.bikes[0]?.idx ?? uid, t: SOS, victim };
      const title = `${given.nm} needs help`;
      this.world.tellHosts(other, 'notice', { id, title, text: 'Can you come?', notif });
    }
    // Nobody is there to be asked: the victim had better know.
    if (!others.length) later(1000, () => this.tellVictim(call));
  }

  tellVictim(call: Call) {
    const { victim, coming } = call;
    const account = this.world.accounts.get(victim.uid);
    if (!account || this.calls.get(victim.uid) !== call) return;
    const helpers = [...coming].map(({ idx, household }) => {
      const [{ fn, ln, cmob }] = household.userDetails;
      return { uid: idx, fn, ln, cmob, coord: this.places.get(idx) };
    });
    this.world.tell(account, 'emergencyResponders', helpers);
  }

  /** Somebody does not come, or no longer; they may think better of it, also on another phone. */
  without(call: Call, account: Account) {
    const wasComing = call.coming.delete(account);
    call.declined.add(account);
    this.takeBackNotice(account, call);
    const isNobodyLeft = [...call.asked].every((one) => call.declined.has(one));
    if (wasComing || isNobodyLeft) this.tellVictim(call);
  }

  end(victim: Account) {
    const { idx } = victim;
    const call = this.calls.get(idx);
    if (!call) return;
    this.calls.delete(idx);
    this.helped.set(idx, [...call.coming]);
    // It may have been ended on another phone.
    this.tellOver(victim, idx);
    for (const account of call.asked) {
      this.tellOver(account, idx);
      this.takeBackNotice(account, call);
    }
  }

  private takeBackNotice(account: Account, { notice }: Call) {
    this.world.tellHosts(account, 'noticeOver', notice);
  }

  tellOver(account: Account, victimId: number) {
    this.world.tell(account, 'terminateEmergency', victimId);
  }

  /** Lets those who have helped know what it was worth. */
  thank({ idx, household }: Account, words: string) {
    const [{ fn }] = household.userDetails;
    for (const helper of this.helped.get(idx) ?? []) {
      this.world.message(helper.household.userDetails[0].cmob, `${fn} rates your help ${words}`);
    }
  }

  /** Victim and helpers see each other come nearer. */
  move(account: Account, place: readonly number[]) {
    this.places.set(account.idx, place);
    const own = this.calls.get(account.idx);
    if (own) {
      own.victim.coord = place;
      for (const other of own.asked) this.world.tell(other, 'emergencyVictim', own.victim);
    }
    for (const call of this.calls.values()) if (call.coming.has(account)) this.tellVictim(call);
  }
}

const known = new WeakMap<World, Emergencies>();
function emergenciesOf(world: World): Emergencies {
  const emergencies = known.get(world) ?? new Emergencies(world);
  known.set(world, emergencies);
  return emergencies;
}

interface Asked<Body> {
  emergencies: Emergencies;
  account: Account;
  body: Body;
}

/** An operation that does something and has nothing to say. */
const order = <B extends Parameters<typeof readFields>[0]>(
  name: string,
  body: B,
  run: (asked: Asked<Values<B>>) => void,
) =>
  operation({
    method: 'POST',
    path: `/gl/users/sos/${name}`,
    body,
    answer({ world, account, body }) {
      run({ emergencies: emergenciesOf(world), account, body: body as Values<B> });
      return true;
    },
  });

const termsPage = layout({
  title: 'Emergency help',
  body: '<p>Call for help only when you need it, and come only when it is safe for you.</p>',
  script: '',
});

/** Calling others for help, and coming to those who do. */
export const emergency: Feature = {
  operations: [
    order(
      'sendAlert',
      { coord, uuid: text, fn: text, ln: optional(text), cmob: text },
      ({ emergencies, account, body: { fn, ln = '', cmob, coord } }) =>
        emergencies.begin(account, { nm: `${fn} ${ln}`.trim(), cmob, coord }),
    ),
    order('updateMobileLocation', { coord, uuid: text }, ({ emergencies, account, body }) =>
      emergencies.move(account, body.coord),
    ),
    order('cancelAlert', {}, ({ emergencies, account }) => emergencies.end(account)),
    order('closeAlert', {}, ({ emergencies, account }) => emergencies.end(account)),
    operation({
      method: 'POST',
      path: '/gl/users/sos/isEmergencyActive',
      body: { uid: integer },
      answer: ({ world, body }) => emergenciesOf(world).calls.has(body.uid),
    }),
    order('refuseResponder', { responderId: integer }, ({ emergencies, account, body }) => {
      const call = emergencies.callOf(account.idx);
      const helper = [...call.coming].find(({ idx }) => idx === body.responderId);
      if (!helper) return refuse('This person is not coming any more.', 404);
      emergencies.without(call, helper);
      call.asked.delete(helper);
      emergencies.tellOver(helper, account.idx);
    }),
    order(
      'addRatings',
      { rating: integer, comment: optional(text), uid: integer },
      ({ emergencies, account, body: { rating, comment } }) => {
        if (rating < 1 || rating > 5) refuse('A rating has one to five stars.');
        emergencies.thank(account, `${rating} of 5${comment ? `: ${comment}` : ''}`);
      },
    ),

    order('acceptRequest', { victimId: integer }, ({ emergencies, account, body }) => {
      const call = emergencies.callOf(body.victimId);
      if (!call.asked.has(account)) refuse('Others are helping already.', 403);
      call.declined.delete(account);
      call.coming.add(account);
      emergencies.tellVictim(call);
    }),
    order('rejectRequest', { victimId: integer }, ({ emergencies, account, body }) => {
      const call = emergencies.callOf(body.victimId);
      // Another phone of theirs may have accepted meanwhile, and only that one can take it back.
      if (!call.coming.has(account)) emergencies.without(call, account);
    }),
    order('abortRequest', { victimId: integer }, ({ emergencies, account, body }) =>
      emergencies.without(emergencies.callOf(body.victimId), account),
    ),

    operation({
      method: 'GET',
      path: '/gl/users/sos/getCountDownTime',
      answer: () => ({ remainingTime: COUNT_DOWN }),
    }),
    operation({
      method: 'GET',
      path: '/gl/users/sos/getSosTermsUrl',
      answer: () => TERMS,
    }),
    openOperation({
      method: 'GET',
      path: TERMS,
      answer: ({ reply }) => reply.type('text/html; charset=utf-8').send(termsPage),
    }),
    operation({
      method: 'POST',
      path: '/gl/users/sos/toggleEmergencyFeature',
      body: { force: optional(flag), isSosOff: optional(flag) },
      answer({ world, account, body }) {
        const [settings] = account.household.userSett;
        if (!settings) return refuse('You have no settings yet.', 404);
        settings.isSosOff = body.force ? body.isSosOff === true : !settings.isSosOff;
        world.changed(account);
        return { isSosOff: settings.isSosOff };
      },
    }),
  ],
};
