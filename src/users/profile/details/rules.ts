import type { Row } from '../../../store';
import type { LabelKey } from '../../../store/labels';
import { DobVal, IsValidName } from '../../../texts/validation';

/** A state or a city, as the server lists them. */
interface Place {
  idx: number;
  nm: string;
}

export interface Details {
  fn: string;
  mn: string;
  ln: string;
  /** In ms. */
  dob: number | null;
  add: string;
  country?: { gid: number; nm: string };
  state?: Place;
  city?: Place;
}

/** What there is to choose from; undefined while it is on its way. */
interface Choices {
  states: readonly Place[] | undefined;
  cities: readonly Place[] | undefined;
}

type User = Row<'User'>;

const placeOf = (idx: number | null | undefined, nm: string | null | undefined) =>
  idx && idx > 0 ? { idx, nm: nm ?? '' } : undefined;

/** The user's details as a form holds them. */
export const detailsOf = (user: User): Details => ({
  fn: user.fn,
  mn: user.mn ?? '',
  ln: user.ln ?? '',
  dob: user.dob ?? null,
  add: user.add ?? '',
  country: user.ctrid && user.ctrid > 0 ? { gid: user.ctrid, nm: user.ctrName ?? '' } : undefined,
  state: placeOf(user.sid, user.sName),
  city: placeOf(user.cid, user.cName),
});

export type Field = 'fn' | 'mn' | 'ln' | 'dob' | 'state' | 'city';

const NAMES = [
  { field: 'fn', message: 'INVALID_FNAME_MSG', mayBeEmpty: false },
  { field: 'mn', message: 'INVALID_MNAME_MSG', mayBeEmpty: true },
  { field: 'ln', message: 'INVALID_LNAME_MSG', mayBeEmpty: false },
] as const;

/** Another country needs a state, and another state a city, if there are any. */
const lacksState = ({ country, state }: Details, stored: Details) =>
  country?.gid !== stored.country?.gid && !state;
const lacksCity = ({ state, city }: Details, stored: Details) =>
  state?.idx !== stored.state?.idx && !city;

/** Whether only a list that is still on its way can tell if a state or a city is missing. */
export const isTooEarly = (details: Details, stored: Details, { states, cities }: Choices) =>
  (!states && lacksState(details, stored)) || (!cities && lacksCity(details, stored));

/** The first thing that can't be saved as it is. Names that were not touched stay as they are. */
export function findMistake(
  details: Details,
  stored: Details,
  { states, cities }: Choices,
): { field: Field; message: LabelKey } | undefined {
  const { dob } = details;
  for (const { field, message, mayBeEmpty } of NAMES) {
    const name = details[field];
    const isFit = name ? IsValidName(name) : mayBeEmpty;
    if (name !== stored[field] && !isFit) return { field, message };
  }
  if (!details.fn) return { field: 'fn', message: 'INVALID_FNAME_MSG' };
  if (dob && dob !== stored.dob && !DobVal(dob)) {
    return { field: 'dob', message: 'DOB_ERROR_MESSAGE' };
  }
  if (states?.length && lacksState(details, stored)) {
    return { field: 'state', message: 'STATE_ERROR' };
  }
  if (cities?.length && lacksCity(details, stored)) {
    return { field: 'city', message: 'CITY_ERROR' };
  }
  return undefined;
}

/** The members of the server's record; -1 says that there is no such place. */
const recordOf = ({ fn, mn, ln, dob, add, country, state, city }: Details) => ({
  fn,
  mn,
  ln,
  dob,
  add: add.trim(),
  ctrid: country?.gid ?? -1,
  ctrName: country?.nm ?? null,
  sid: state?.idx ?? -1,
  sName: state?.nm ?? null,
  cid: city?.idx ?? -1,
  cName: city?.nm ?? null,
});
type UserChanges = Partial<ReturnType<typeof recordOf>>;

const PLACE = ['ctrid', 'ctrName', 'sid', 'sName', 'cid', 'cName'];

/**
 * What has to be sent: only what differs. A country, a state and a city go together, as another phone may
 * have changed the others meanwhile.
 */
export function changesOf(details: Details, stored: Details): UserChanges {
  const before: Readonly<Record<string, unknown>> = recordOf(stored);
  const record = Object.entries(recordOf(details));
  const changed = record.filter(([name, value]) => value !== before[name]).map(([name]) => name);
  const sent = changed.some((name) => PLACE.includes(name)) ? [...changed, ...PLACE] : changed;
  return Object.fromEntries(record.filter(([name]) => sent.includes(name)));
}
