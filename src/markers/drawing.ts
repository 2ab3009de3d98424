import type { Picture } from '../ui/pictures/shapes';
import type { MarkerColor, MarkerState } from './types';

/** What a screen tells the picture of a vehicle: its colours, and how the vehicle is doing. */
export interface PreviewProps {
  primary?: string;
  secondary?: string;
  ignition?: boolean | null;
  motion?: boolean | null;
  /** Whether the vehicle supplies the tracker; nothing when that isn't known. */
  mp?: boolean | null;
  spd?: number | null;
}

/** One marker style: a document for the map, and a picture for screens. */
export interface Drawing {
  document(color: MarkerColor, state: MarkerState): string;
  preview: Picture<PreviewProps>;
}

/** The size of every document. */
export const FRAME = [37, 54] as const;

/** Keeps texts by a key: with every message the map asks again for one of the same few. */
export function keeping(): (key: string, make: () => string) => string {
  const kept = new Map<string, string>();
  return (key, make) => {
    const text = kept.get(key) ?? make();
    kept.set(key, text);
    return text;
  };
}
