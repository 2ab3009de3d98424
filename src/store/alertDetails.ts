/** What the rules of the table `Triggers` say: each keeps it as JSON, whose members depend on its kind. */
import { flag, list, number, record, type Shape, text } from '../base/shapes';

const fence = record(
  { clat: number, clong: number },
  {
    /** Metres. */
    r: number,
    gfTyp: number,
    isEnabled: flag,
    /** Who is told by text message. */
    gfCts: list(record({ mob: number }, { nm: text })),
  },
);

/** The times of a schedule are ms after midnight; `sts` of an instant parking is when it began. */
const parking = record(
  {},
  {
    spTyp: number,
    sts: number,
    ets: number,
    notifTypes: list(number),
    gfIds: list(number),
    ts: number,
    isEnabled: flag,
    /** A day's turn that began before then is left out. */
    skipTill: number,
    /** The address of a photo. */
    img: text,
  },
);

/** Gives nothing for details that nobody can read. */
const reader =
  <Details>(shape: Shape<Details>) =>
  ({ meta }: { readonly meta: string }): Details | undefined => {
    try {
      const details: unknown = JSON.parse(meta);
      return shape(details) ? details : undefined;
    } catch {
      return undefined;
    }
  };

export const readFence = reader(fence);
export const readParking = reader(parking);

export type Parking = NonNullable<ReturnType<typeof readParking>>;
