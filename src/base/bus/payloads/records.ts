/** Records that events of several themes carry. */

/** What a server sent and nobody has looked into yet. */
export type ServerRecord = Readonly<Record<string, unknown>>;

/** A live message of a vehicle; without `lat` and `lng` it knows no position. */
export interface VehiclePing {
  vid: number;
  /** Epoch seconds. */
  ts: number;
  lat?: number | null;
  lng?: number | null;
  alt?: number | null;
  /** Metres that the position and the altitude may be off. */
  hepe?: number | null;
  vepe?: number | null;
  /** km/h. */
  spd?: number | null;
  brg?: number | null;
  /** Lean angle in degrees. */
  ang?: number | null;
  temp?: number | null;
  ignition?: boolean | null;
  motion?: boolean | null;
  mainPower?: boolean | null;
  relayState?: boolean | null;
  rideid?: number | null;
  devid?: number | null;
  /** When the vehicle last gave a sign of life without a position. */
  hbtTs?: number | null;
}

/** A span of one vehicle's time, in epoch seconds. */
export interface VehicleSpan {
  vid: number;
  fromTs: number;
  toTs: number;
}

/** A day or ride to show. */
export interface RideReference {
  rid?: number;
  sdt: number;
  vid: number;
}

/** A ride recorded by a phone. */
export interface PhoneRide {
  idx: number;
  vid: number;
  typ: number;
  sdt?: number;
  /** Recorded points. */
  ec?: number;
}

/** An own share that has started or ended. */
export interface ShareChange {
  vid: number;
  share: boolean;
  tkn?: string;
  /** The shared rides; 0 for a live position. */
  rid?: number | readonly number[];
}

/**
 * How a payment has ended, as far as the phone knows. Money may have come when it is `unconfirmed`; a
 * `busy` one has not begun, as another payment is under way.
 */
export type PaymentEnd = 'paid' | 'broken off' | 'unconfirmed' | 'busy';
export type PaymentClose = (error: string | null, data: unknown, end: PaymentEnd) => void;

/** An order that the server has opened with the payment gateway. */
export interface PaymentRecord {
  /** The gateway's id of us; asked for when the record has none. */
  key?: string;
  /** Amounts in the smallest unit of the currency. */
  order: { id: string; amount: number; amount_due: number; currency: string };
  description?: string;
  /** The service's own transaction; `payFor` is one of `PAYMENT_TYPES`. */
  tr: { tr_id: string | number; payFor?: number };

  /** What analytics hears of it: the plan, the data plan that it renews, the tracker's model. */
  plan?: {
    month?: number;
    amt?: number;
    /** Before the offer. */
    ogAmt?: number;
    offer?: { src: string; amt: number; month: number };
  };
  sub?: { did?: number | null; monthAmt?: number | null };
  hardware?: string;

  /** What is paid for, in any words: as long as its money may be on the way, nobody pays for it again. */
  about?: string;
  /** A payment for the same that the servers could not judge, with its proof. */
  earlier?: PaymentRecord['tr'] & { resp?: unknown };
  /** Hears the end: no error only when the server has seen the payment. */
  close?: PaymentClose;
}
