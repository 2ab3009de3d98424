import type { Ride } from './rides';

/**
 * The work that is measured, each task in the fastest way that a contestant offers. The numbers it
 * gives back are compared.
 */
export interface Contestant {
  /** Stores rides in one transaction, in place of those with the same key. */
  upsert(rides: readonly Ride[]): void;
  /** Reads four fields of a ride. */
  readByKey(idx: number): number;
  /** The distance of the rides that began in a time: `sdt` has an index. */
  distanceBetween(from: number, to: number): number;
  /** The distance of a vehicle's rides: `vid` has none. */
  distanceOf(vid: number): number;
  /** A vehicle's visible rides, newest first. */
  list(vid: number): List;
  /** Changes a ride in a transaction of its own. */
  change(idx: number, changes: Pick<Ride, 'vid' | 'sdt' | 'dst'>): void;
  /** Reads every field of every ride. */
  readAll(): number;
  close?(): void;
}

/** A list on a screen: it shows how many rides there are, and the first of them. */
export interface List {
  read(): number;
}

export const SHOWN = 20;

export interface ContestantKind {
  name: string;
  /** Opens an empty store, or one from the content of a file. */
  open(content?: unknown): Promise<Contestant>;
  /** The content of a file with these rides. */
  fileWith(rides: readonly Ride[]): Promise<unknown>;
}
