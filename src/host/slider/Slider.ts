import { Handles } from './handles';

/** The two ends of the chosen stretch, and the playhead between them. */
export type Thumb = 'from' | 'head' | 'to';

/** In hundredths of the track: how far the ends can be drawn, and where the left one begins. */
export interface SliderConfig {
  min?: number;
  left?: number;
  uthresh?: number;
}

/** Parts of the track from 0 to 1. */
export interface SliderState extends Readonly<Record<Thumb, number>> {
  /** The ends can be moved; the playhead always can. */
  readonly canChoose: boolean;
}

/** The ends never meet, so that each can be taken hold of again. */
const APART = 0.02;

const within = (least: number, part: number, most: number) => Math.min(most, Math.max(least, part));

/** Where the thumbs of a slider are, for its view and for whatever is bound to it. */
export class Slider {
  state: SliderState = { from: 0, head: 0, to: 1, canChoose: true };
  /** Hears what the user moves; a thumb is settled when it has been let go. */
  onMove?: (thumb: Thumb, isSettled: boolean) => void;
  /** What a place on the track stands for, for those who can't see it. */
  nameOf = (part: number): string => `${Math.round(part * 100)} %`;
  private limits = { least: 0, most: 1 };
  private readonly listeners = new Set<() => void>();

  constructor(config: SliderConfig = {}) {
    this.configure(config);
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  configure({ min = 0, left = min, uthresh = 100 }: SliderConfig): void {
    const [start, end] = [left / 100, uthresh / 100];
    this.limits = { least: min / 100, most: end };
    this.show({ from: start, head: start, to: end, canChoose: true });
  }

  show(changes: Partial<SliderState>): void {
    this.state = { ...this.state, ...changes };
    for (const listener of this.listeners) listener();
  }

  /** Moves a thumb as far as the others let it; at rest the playhead stays with the left end. */
  move(thumb: Thumb, part: number, isSettled: boolean): void {
    const { from, head, to, canChoose } = this.state;
    const { least, most } = this.limits;
    if (thumb === 'head') this.show({ head: within(from, part, to) });
    else if (!canChoose) return;
    else if (thumb === 'to') {
      const end = within(from + APART, part, most);
      this.show({ to: end, head: Math.min(head, end) });
    } else {
      const start = within(least, part, to - APART);
      this.show({ from: start, head: head === from ? start : Math.max(head, start) });
    }
    this.onMove?.(thumb, isSettled);
  }
}

export const sliders = new Handles<Slider>();
