/*
 * Defines the dealer requests and the shapes that their answers must have. Each goes through ask,
 * which adds the role and the common options. The list of dealers also passes through answerOf
 * with an error label of its own, while the other requests return their plain outcome for the
 * caller to judge.
 */
import { isRecord, list, maybe, number, record, type Shape, text } from '../../../base/shapes';
import { answerOf, type RequestOptions, request } from '../../../net';
import { currentUser } from '../../../store/selected';

/** The vehicle that is linked with a dealer. */
export interface MappedVehicle {
  idx: number;
  /**
   * Without a make no dealer service counts as available, whatever the city.
   */
  mk?: number | null;
  mo?: string | null;
}

/**
 * Mirrors the dealer shape below, so a change to one needs the same change in the other.
 */
export interface Dealer {
  idx: number;
  name: string;
  /** The file of the dealer's picture. */
  atchmnt?: string | null;
  address?: { area?: string | null; city?: string | null };
}

/**
 * The order matters: options come after loader, so a request can turn it off, but before role,
 * which therefore cannot be overridden.
 */
const ask = <T>(options: RequestOptions<T>) =>
  request<T>({ loader: true, ...options, role: 'sellerHost' });

/**
 * Checks only that the answer is a record; the fields inside it are not checked.
 */
const anyRecord: Shape<Record<string, unknown>> = isRecord;
const line = maybe(text);

export const findDealer = (refCode: string) =>
  ask({
    path: '/user/dealerConnect/getSubordinatesDealer',
    query: { refCode },
    shape: maybe(record({}, { dealerName: line })),
  });

/** Resolves with the link: the dealer's id, and that of whoever has recommended us. */
export const linkDealer = (body: object) =>
  ask({ method: 'POST', path: '/user/dealerConnect/mapDealer', body, shape: anyRecord });

/** Resolves with the user's own row. */
export const sendReferralCode = (refCode: string) =>
  ask({
    method: 'POST',
    path: '/user/dealerConnect/useReferralCode',
    body: { refCode },
    shape: anyRecord,
  });

/**
 * No shape is given, as the caller looks only at whether the request worked.
 */
export const sendNoReferral = () =>
  ask({ method: 'POST', path: '/user/dealerConnect/skipReferral', body: {} });

const address = record({}, { area: line, city: line });
const dealer = record({ idx: number, name: text }, { atchmnt: line, address });

/**
 * The city is that of the current user at the moment of the call, and undefined if there is none.
 */
export const getDealers = (makeId: number | null) =>
  answerOf(
    ask({
      path: '/user/dealerconnect/getDealers',
      query: { vMake: makeId, cid: currentUser()?.cid },
      loader: false,
      shape: record({}, { dealers: list(dealer), file_atchmnt_url: text }),
    }),
    'ERR_FTCH_DLRS',
  );
