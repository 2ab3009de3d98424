/** What the servers say to somebody who is not signed in. */

/** A mobile number; nothing at all is known about a new one. Of the facts only the texts are checked. */
export interface KnownNumber {
  /** A code went out a moment ago. */
  otpwait?: unknown;
  /** No more codes go out. */
  limitexhaust?: unknown;
  /** The account has a password. */
  pwd?: unknown;
  /** The number is verified. */
  mbv?: unknown;
  fn?: string | null;
  isRestorable?: unknown;
  msg?: string | null;
}

/** Whose number or address a code has proven. */
export interface Proven {
  pwd?: unknown;
  fn?: string | null;
  mn?: string | null;
  ln?: string | null;
}

/** The user's own row, still to be checked. */
export type UserRecord = Readonly<Record<string, unknown>>;

export interface SignUpBody {
  cmob: string;
  isd: string;
  eml: string;
  emlChk: true;
  pwd: string;
  nm: string;
  uh: string;
  cid?: number;
  cName?: string;
  sid?: number;
  sName?: string;
}

/** Instead of a new user: the address or number has an account already, and a code went there. */
export interface Merge {
  otp?: unknown;
  merge?: unknown;
  eml?: unknown;
  cmob?: unknown;
}

export interface TourPage {
  /** Labels. */
  TITLE?: string;
  DESCRIPTION?: string;
  /** The picture's file name by theme, where there is a picture. */
  IMAGE?: Readonly<Record<string, string>>;
}

export interface Tour {
  /** Where the pictures are. */
  prefix: string;
  carousels: readonly TourPage[];
}
