/** Measures of a chart, in points. */
export const AXIS = 52;
export const BAR = 20;
/** What is free above the highest bar, and below the bars for the names of their places. */
export const ABOVE = 50;
export const BELOW = 60;
export const TOOLTIP = 140;
const PLACE = 50;
const MARGIN = 6;
const FEWEST = 4;

/** Where the places of the bars are; a few of them fill the page that is seen at once. */
export function layOut(count: number, page: number, fillDummy = false) {
  const places = fillDummy && count ? Math.max(count, FEWEST) : count;
  const width = Math.max(places * PLACE + 2 * MARGIN, page);
  const step = (width - 2 * MARGIN) / Math.max(places, 1);
  return { width, step, centreOf: (place: number) => MARGIN + step * (place + 0.5) };
}

/** Where a tooltip over a place begins; it stays within what is seen of the chart. */
export const tooltipLeft = (centre: number, offset: number, page: number): number =>
  Math.max(offset, Math.min(centre - TOOLTIP / 2, offset + page - TOOLTIP));

/** The marks on a vertical axis, as parts of its height. */
export const ticksOf = (count: number): number[] =>
  Array.from({ length: count }, (_, i) => (i + 1) / count);

interface Series {
  bars: readonly { value: number; color?: string }[];
  /** The value of a bar that is as high as the axis. */
  max: number;
}

export interface Column {
  /** The bars that stand side by side at a place, with their heights as parts of the axis. */
  bars: { value: number; share: number; left: number; color?: string }[];
  centre: number;
  /** The highest of them. */
  share: number;
}

const shareOf = (value: number, max: number) =>
  max > 0 ? Math.min(1, Math.max(0, value / max)) : 0;

/** The bars of one or two series over the same places. */
export function columnsOf(series: readonly Series[], centreOf: (place: number) => number) {
  return (series[0]?.bars ?? []).map((_, place): Column => {
    const centre = centreOf(place);
    const bars = series.flatMap(({ bars, max }, i) => {
      const bar = bars[place];
      const left = centre + BAR * (i - series.length / 2);
      return bar ? [{ ...bar, left, share: shareOf(bar.value, max) }] : [];
    });
    return { bars, centre, share: Math.max(...bars.map(({ share }) => share)) };
  });
}

export interface Arrows {
  left: boolean;
  right: boolean;
}

/** Which ways a chart can be scrolled from where it stands. */
export const arrowsAt = (offset: number, visible: number, content: number): Arrows => ({
  left: offset > 10,
  right: Math.round(offset + visible) < Math.round(content),
});
