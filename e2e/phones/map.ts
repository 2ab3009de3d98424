import type { Platform } from './modules';
import type { View } from './views';

/** What the application gives a view; React Native leaves out what the phone's own view does not take. */
const givenTo = ({ owner }: View) =>
  Object.entries((owner as { pendingProps: object }).pendingProps).filter(
    ([name, value]) => value !== undefined && !/^(children|ref|style|on[A-Z].*)$/.test(name),
  );

/** All that can be seen in a marker. */
const drawn = (view: View): boolean =>
  /Image|Svg|Paragraph|Text/.test(view.kind) || view.children.some(drawn);

/** How far something in a marker is turned, in degrees. */
export function turnOf({ props, children }: View): number | undefined {
  const turn = /rotate\D*(\d+)deg/.exec(JSON.stringify(props.transform ?? ''))?.[1];
  if (turn !== undefined) return Number(turn);
  return children.map(turnOf).find((found) => found !== undefined);
}

/** Android's map forgets what stands where something new is put in, and never takes it away again. */
export const keepsPlaces = (before: readonly number[], now: readonly number[]): boolean => {
  const stay = before.filter((tag) => now.includes(tag));
  return stay.every((tag, i) => now[i] === tag);
};

/** Android's map takes the edges of circles in pixels. */
const PIXELS_TO_A_POINT = 3;

/** What the phone's own map can't do anything with, as soon as it gets it. */
export function faultsOf(view: View, platform: Platform): string[] {
  if (!view.kind.startsWith('RNMaps')) return [];
  const lost = givenTo(view).filter(([name]) => !(name in view.props));
  const faults = lost.map(([name]) => `${view.kind} does not take "${name}"`);
  // Apple's map then puts a pin of its own there, for good.
  if (platform === 'ios' && view.kind === 'RNMapsMarker' && !drawn(view))
    faults.push('A marker is empty when it comes');
  // Only Android's circles have this name.
  if (view.kind === 'RNMapsCircle' && Number(view.props.strokeWidth) < PIXELS_TO_A_POINT)
    faults.push('The edge of a circle is thinner than a point');
  return faults;
}
