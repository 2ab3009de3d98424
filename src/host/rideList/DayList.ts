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
  /** After midnight the latest day is no longer today. */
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
    this.show({ vid, days: [], colors, hasFuel: showFuelStats });
    this.refresh();
  }

  applyTheme(colors: Shown['colors']): void {
    this.colors = colors;
  }

  applyFilters(tags: readonly string[] = []): void {
    this.tags = tags;
    this.show({ days: this.chosen() });
  }

  async refresh(): Promise<void> {
    const { vid } = this.shown;
    const colors = this.colors ?? this.shown.colors;
    const all = vid ? (await notedDays.of(vid)).reverse() : [];
    if (vid !== this.shown.vid) return;
    this.all = all;
    this.show({ days: this.chosen(), colors });
    if (vid && all.length !== this.count) sendHostEvent('sdrc', { vid, count: all.length });
    this.count = all.length;
    bringPast(vid);
  }

  refreshOne(captured: number | undefined): void {
    this.show({ captured });
  }

  end(): void {
    this.stopListening();
    this.stopDays();
    this.listeners.clear();
  }

  private chosen(): readonly NotedDay[] {
    const { all, tags } = this;
    if (!tags.length) return all;
    return all.filter(({ rides }) => rides?.some(({ tag }) => tag && tags.includes(tag)));
  }

  private show(changes: Partial<Shown>): void {
    this.shown = { ...this.shown, ...changes };
    for (const listener of this.listeners) listener();
  }
}

export const lists = new Handles<DayList>();
