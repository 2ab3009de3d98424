import type { Fix } from '../types';
import { LOCATION, type LocationState } from './locationStates';
import { position } from './position';

/** In a cellar a phone looks for its first position without end; in ms. */
const PATIENCE = 30_000;

/** Reports where the phone is, or what keeps it from being found, until the answer is called. */
export function follow(interval: number, report: (news: Fix | LocationState) => void): () => void {
  const silence = setTimeout(report, PATIENCE, LOCATION.unavailable);
  const stop = position.watch(interval, (news) => {
    clearTimeout(silence);
    report(news);
  });
  return () => {
    clearTimeout(silence);
    stop();
  };
}
