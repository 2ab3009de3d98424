import type { Shape } from '../../ui/pictures/shapes';
import { across, type Corner, outline } from '../outline';

/** What every vehicle of the family is made of, besides its two paints. */
export const GLASS = '#222222';
export const HEADLAMP = '#FFBE00';

type Outline = readonly Corner[];

/** Outlines filled alike. An outline that runs the other way round cuts a hole. */
export const part = (fill: string, ...outlines: Outline[]): Shape => ({
  path: outlines.map(outline).join(''),
  fill,
});

/** Outlines filled alike, where each one inside another cuts a hole. */
export const pierced = (fill: string, ...outlines: Outline[]): Shape => ({
  ...part(fill, ...outlines),
  fillRule: 'evenodd',
  clipRule: 'evenodd',
});

/** Sets a body without a darker rim off from a ground of its own colour. */
export const EDGE = { stroke: GLASS, strokeOpacity: 0.3, strokeWidth: 0.35 };

/** Outlines on the right side, each followed by its counterpart on the left. */
export const bothSides = (...right: Outline[]): Outline[] =>
  right.flatMap((corners) => [corners, across(corners)]);
