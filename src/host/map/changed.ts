import type { MarkerOptions } from './types';

/** A marker's options after a change; a new picture takes the place of a document, too. */
export const changed = (options: MarkerOptions, changes: MarkerOptions): MarkerOptions => ({
  ...options,
  ...(changes.mcfg && { svgIc: undefined }),
  ...changes,
});
