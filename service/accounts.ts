import type { WebSocket } from 'ws';
import type { Chat } from './chats';
import type { Calendar } from './data/calendar';
import { BOXED } from './data/models';
import { GREETINGS, WARRANTY_PLANS } from './data/notices';
import { PEOPLE, type Person, type Standing } from './data/people';
import type { Household, Issue, Order, PhoneShare, Vehicle } from './data/records';
import { elsewhere, type Session } from './data/sessions';
import type { Phone } from './phones';

/** A user as the servers know them, with the phones that are connected at the moment. */
export interface Account {
  idx: number;
  pwd: string;
  standing?: Standing;
  hasOffers?: true;
  /** The language of the phone that logged in last. */
  alang?: number;
  household: Household;
  /** The live location of a phone and the rides that it has recorded, shared by link. */
  phoneShares: PhoneShare[];
  orders: Order[];
  /** Where trackers are sent. */
  addresses: { idx: number }[];
  /** Payments that have begun, by their transactions, and what happens once the money has come. */
  payments: Map<string, { order: string; deliver: () => void; isPaid?: boolean }>;
  /** What support was asked; unknown until somebody looks. */
  issues?: Issue[];
  /** When that has changed last. */
  issuesChanged?: number;
  /** The conversations with dealers, once there are some. */
  chats?: Chat[];
  /** Where else the user is signed in when the service starts. */
  sessions: Record<'app' | 'web', Session[]>;
  /** Where rides by public transport belong; it is no vehicle of the household. */
  publicTransport?: Vehicle;
  /** What a phone has told of its last backup. */
  backup?: object;
  /** When the household changed last; phones compare it with what they have. */
  changed: number;
  phones: Set<Phone>;
  /** The connections of the phones' own services, and the one of each phone that events come over. */
  hosts: Set<WebSocket>;
  listeners: Set<WebSocket>;
  /** The time of the newest notice that one of the phones has received. */
  noticedUntil: number;
}

const PUBLIC_TRANSPORT = 6;
export const transportEntry = (idx: number, uid: number): Vehicle => ({
  idx,
  uid,
  typ: PUBLIC_TRANSPORT,
  prod: 2,
  did: null,
});

const nothing = () => ({ active: [], inactive: [], veh: [] });

/** The account of a person, as it is when the service starts or the person signs up. */
export function accountOf(person: Person, at: Calendar, now: number): Account {
  const { idx, pwd, standing, hasOffers, fn, ln, uh, cmob, eml } = person;
  const household: Household = {
    userDetails: [
      {
        idx,
        uh,
        fn,
        ln,
        cmob,
        mob: cmob.slice(3),
        eml,
        mbv: person.isMobileVerified ?? true,
        emv: person.isEmailVerified ?? true,
        isCurr: true,
        ctrid: 1269750,
        ctrName: 'India',
        sid: 29,
        sName: 'Rajasthan',
        cid: 290,
        cName: 'Jaipur',
        uts: at(-60, 12),
      },
    ],
    userSett: [{ uid: idx, lang: 1, alang: 1, atyp: 1 }],
    insurance: [],
    eCont: [],
    sharedWithMe: nothing(),
    bikes: [],
    triggersData: [],
    fuellogs: [],
    mileages: [],
    glSubs: [],
    glWarranties: [],
    warrOffers: WARRANTY_PLANS,
    sharing: nothing(),
    pairedDevices: [],
    greetings: GREETINGS,
    documents: [],
    bills: [],
    accInsurance: [],
    ...person.household?.(at, idx),
  };
  return {
    idx,
    pwd,
    standing,
    hasOffers,
    household,
    phoneShares: [],
    orders: [],
    addresses: [],
    payments: new Map(),
    publicTransport: person.transport ? transportEntry(person.transport, idx) : undefined,
    changed: now,
    sessions: elsewhere(now),
    phones: new Set(),
    hosts: new Set(),
    listeners: new Set(),
    noticedUntil: now,
  };
}

export const openAccounts = (at: Calendar, now: number): Map<number, Account> =>
  new Map(PEOPLE.map((person) => [person.idx, accountOf(person, at, now)]));

/** The accounts and what each is for, to be shown in a terminal. */
export function accountTable(): string {
  const rows = PEOPLE.map(({ cmob, eml, pwd, shows }) => [cmob, eml, pwd && `"${pwd}"`, shows]);
  rows.unshift(['number', 'email', 'password', 'what it is for']);
  // The wireless one: it needs neither wires nor Bluetooth.
  const { uid, imei } = BOXED.find(({ hwtyp }) => hwtyp === 2)!;
  const way = `goes on to sign-up, and can fit the tracker ${uid}, IMEI ${imei}`;
  rows.push(['any other', '', '', `an unknown number: ${way}`]);
  const widths = [0, 1, 2].map((column) => Math.max(...rows.map((row) => row[column]!.length)));
  return rows
    .map((row) => row.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join('  '))
    .join('\n');
}
