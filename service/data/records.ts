/** The records of a user as the servers send them: the members of the static data, by their names. */
interface User {
  idx: number;
  uh: string;
  fn: string;
  ln: string;
  cmob: string;
  mbv: boolean;
  eml?: string;
  /** The path of the profile picture. */
  dp?: string | null;
  emv?: boolean;
  isCurr: true;
  [more: string]: unknown;
}

export interface Device {
  idx: number;
  vid: number;
  imei: number;
  rls: 0 | 1;
  rlc: number;
  [more: string]: unknown;
}

export interface Vehicle {
  idx: number;
  uid: number;
  typ: number;
  prod: number;
  did: number | null;
  img?: string | null;
  dev?: Device;
  [more: string]: unknown;
}

export interface FuelLog {
  idx: number;
  vid: number;
  uid: number;
  fcost: number;
  frate: number;
  fvol: number;
  fdt: number;
  odo: number;
  tfull: boolean;
  isValidFl: boolean;
  created: number;
  edited?: number;
}

interface Contact {
  idx: number;
  nm: string;
  cmob: string;
  vid: number;
  ctrName: string;
}

export interface Share {
  tkn: string;
  vid: number;
  uid: number;
  liveSharing: boolean;
  ts: number;
  /** Hours; for ever when left out. */
  duration?: number;
  [more: string]: unknown;
}

/** Rides, or the live location of a phone, which stands in for a ride with the number 0. */
export interface PhoneShare extends Share {
  rid: readonly number[];
}

/** What a vehicle's tracker is paid for; times in ms. */
export interface DataPlan {
  vid: number;
  sed: number;
  /** Months that a renewal lasts, and its price in rupees. */
  subs_months: number;
  subsAmt: number;
  /** When the SIM card in the tracker ends. */
  simSed?: number;
  [more: string]: unknown;
}

/** A tracker that was bought, and how far it has come. */
export interface Order {
  idx: number;
  vehId: number | null;
  status: string;
  states: { stage: string; status: string; ts?: number }[];
}

/** What phones remind of, until the user answers. */
export interface Reminder {
  /** When it fell due, in ms. */
  ts: number;
  title: string;
  body: string;
  /** The user may put it off. */
  snooze: boolean;
  userAck: boolean;
  /** It comes again then, in ms. */
  again?: number;
}

/** A document or a bill; times in ms, but for `cdt`. */
export interface Paper {
  idx: number;
  cdt: number;
  vid?: number | null;
  type: number;
  /** The names of its pages, in the order in which they are shown. */
  files: readonly string[];
  reminder: Reminder | Record<string, never>;
  /** Of a document. */
  docNm?: string;
  expDt?: number;
  /** Of a bill, with what the next service depends on: months, and kilometres. */
  title?: string;
  billDt?: number;
  billAmt?: number;
  shopName?: string;
  shopContact?: string;
  warrDt?: number;
  durReminder?: number;
  dstReminder?: number;
}

/** An insurance against accidents, from the day it was bought. Times in ms. */
export interface Policy {
  idx: number;
  /** For whom it is, was told then. */
  appliedTs?: number;
  /** It is there since then. */
  approvedTs?: number;
  validTill?: number;
  [more: string]: unknown;
}

/** Something that a user has asked support. */
export interface Issue {
  idx: number;
  cdt: number;
  vid: number | null;
  itype: number;
  title: string;
  desc: string;
  apptSlot?: { from: number; to: number };
  tkn: string;
  closed: boolean;
  /** How far it has come, and who looks after it. */
  status: string;
  assignedTo: string;
  /** The user wants to be called. */
  cbRequested?: boolean;
}

/** Something that a user wants to be told of. What else it says depends on its kind. */
export interface Trigger {
  idx: number;
  title: string;
  vehIdArr: readonly number[];
  /** Created then, in ms. */
  ts: number;
  /** 1: too fast, 2: a geofence, 4: a parked vehicle. */
  typ: number;
  isEnabled?: boolean;
  spdLmt?: number;
  thrshld?: number;
  gfTyp?: number;
  r?: number;
  clat?: number;
  clong?: number;
  gfCts?: readonly { nm: string; mob: number }[];
  spTyp?: number;
  sts?: number;
  ets?: number;
  notifTypes?: readonly number[];
  gfIds?: readonly number[];
  skipTill?: number;
  img?: string;
}

type Records = readonly Readonly<Record<string, unknown>>[];

/** Everything slow-changing that the servers know of a user. */
export interface Household {
  userDetails: [User];
  userSett: { uid: number; lang: number; alang: number; atyp: number; isSosOff?: boolean }[];
  insurance: Records;
  eCont: Contact[];
  sharedWithMe: { active: Records; inactive: Records; veh: Records };
  bikes: Vehicle[];
  triggersData: readonly Trigger[];
  fuellogs: FuelLog[];
  mileages: Records;
  glSubs: DataPlan[];
  glWarranties: Records;
  warrOffers: Records;
  sharing: { active: Share[]; inactive: Records; veh: Records };
  pairedDevices: Records;
  greetings: Records;
  devReview?: { review: Readonly<Record<string, unknown>> };
  documents: Paper[];
  bills: Paper[];
  accInsurance: Policy[];
}
