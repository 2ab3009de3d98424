import { sendHostEvent } from '../events';
import { bringPast } from '../rideStore/days';
import { type NotedDay, notedDays } from '../rideStore/notedDays';
import { Handles } from '../slider/handles';
import { today } from '../today';
import type { ListData } from './types';

interface Shown {
  vid: number;
  /** The latest first. */
  days: readonly NotedDay[];
  colors: Readonly<Record<string, string>>;
  hasFuel: boolean;
  /** The day of which a video is being made. */
  captured?: number;
  /** No day has a ride with one of the chosen labels. */
  isWithoutMatch?: boolean;
  /** Days before the last one may be missing. */
  isPartial?: boolean;
}

/** Some days, with those that are as before as the same objects, of which no row has to be drawn again. */
function withKnown(days: readonly NotedDay[], before: readonly NotedDay[]): readonly NotedDay[] {
  const known = new Map(before.map((day) => [day.start, day]));
  const all = days.map((day) => {
    const earlier = known.get(day.start);
    return earlier && JSON.stringify(earlier) === JSON.stringify(day) ? earlier : day;
  });
  const isSame = all.length === before.length && all.every((day, i) => day === before[i]);
  return isSame ? before : all;
}

/** The days of one vehicle, for the view that lists them. */
export class DayList {
  shown: Shown = { vid: 0, days: [], colors: {}, hasFuel: false };
  scrollToTop = () => {};
  private tags: readonly string[] = [];
  /** Colours that wait for the next refresh. */
  private colors?: Shown['colors'];
  private all: readonly NotedDay[] = [];
  private count = -1;
  private readonly listeners = new Set<() => void>();
  private readonly stopListening = notedDays.onChange((vid) => {
    if (vid === this.shown.vid) this.refresh();
  });
  /** After midnight there is one more day that is over. */
  private readonly stopDays = today.subscribe(() => this.refresh());

  read = (): Shown => this.shown;

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  configure({ vid = 0, themeMap, showFuelStats = false }: Partial<ListData>): void {
    const colors = themeMap ?? this.shown.colors;
    this.count = -1;
    this.colors = undefined;
    this.show({ vid, days: [], colors, hasFuel: showFuelStats, isPartial: false });
    this.refresh();
  }

  applyTheme(colors: Shown['colors']): void {
    this.colors = colors;
  }

  applyFilters(tags: readonly string[] = []): void {
    this.tags = tags;
    this.show(this.chosen());
  }

  async refresh(): Promise<void> {
    const { vid } = this.shown;
    const colors = this.colors ?? this.shown.colors;
    const all = vid ? (await notedDays.of(vid)).reverse() : [];
    if (vid !== this.shown.vid) return;
    this.all = withKnown(all, this.all);
    this.show({ ...this.chosen(), colors });
    if (vid && all.length !== this.count) sendHostEvent('sdrc', { vid, count: all.length });
    this.count = all.length;
    const isPartial = !(await bringPast(vid));
    if (vid === this.shown.vid && isPartial !== this.shown.isPartial) this.show({ isPartial });
  }

  refreshOne(captured: number | undefined): void {
    this.show({ captured });
  }

  end(): void {
    this.stopListening();
    this.stopDays();
    this.listeners.clear();
  }

  private chosen(): Pick<Shown, 'days' | 'isWithoutMatch'> {
    const { all, tags } = this;
    if (!tags.length) return { days: all, isWithoutMatch: false };
    const days = all.filter(({ rides }) => rides?.some(({ tag }) => tag && tags.includes(tag)));
    return { days, isWithoutMatch: !days.length && all.length > 0 };
  }

  private show(changes: Partial<Shown>): void {
    const shown = { ...this.shown, ...changes };
    const names = Object.keys(changes) as (keyof Shown)[];
    if (names.every((name) => shown[name] === this.shown[name])) return;
    this.shown = shown;
    for (const listener of this.listeners) listener();
  }
}

export const lists = new Handles<DayList>();
