import type { InfoBar } from '../../base/bus';

export type Bar = InfoBar;

/** The bars that are shown, and those that wait behind a more important bar of their key. */
export interface Bars {
  visible: readonly Bar[];
  waiting: readonly Bar[];
}

export const NO_BARS: Bars = { visible: [], waiting: [] };

const without = (bars: readonly Bar[], key: string) => bars.filter((bar) => bar.key !== key);

/** A bar that is shown again keeps its place. */
const put = (bars: readonly Bar[], bar: Bar) =>
  bars.some((other) => other.key === bar.key)
    ? bars.map((other) => (other.key === bar.key ? bar : other))
    : [...bars, bar];

function show({ visible, waiting }: Bars, bar: Bar): Bars {
  const shown = visible.find((other) => other.key === bar.key);
  if (!bar.priority || !shown?.priority || bar.priority === shown.priority) {
    return { visible: put(visible, bar), waiting };
  }
  const [first, second] = bar.priority < shown.priority ? [bar, shown] : [shown, bar];
  return { visible: put(visible, first), waiting: put(waiting, second) };
}

function hide({ visible, waiting }: Bars, { key, priority }: Bar): Bars {
  if (!priority) return { visible: without(visible, key), waiting };
  const shown = visible.find((bar) => bar.key === key);
  const next = waiting.find((bar) => bar.key === key);
  if (shown?.priority === priority) {
    return {
      visible: next ? put(visible, next) : without(visible, key),
      waiting: without(waiting, key),
    };
  }
  const isGone = !shown || next?.priority === priority;
  return { visible, waiting: isGone ? without(waiting, key) : waiting };
}

/** The bars after one more record: of each key the bar with the lowest priority number is shown. */
export const withBar = (bars: Bars, bar: Bar): Bars =>
  bar.show ? show(bars, bar) : hide(bars, bar);
