import type { Position } from './types';

/** Where a marker is, and how it points, in degrees. */
export interface Stand extends Position {
  bearing: number;
}

/** A marker turns faster than it moves. */
const TURN = 500;
/** The smallest change that is seen: in points on the screen, and in degrees. */
const POINTS = 0.25;
const DEGREES = 2;

const within = (part: number) => Math.min(1, Math.max(0, part));

/** The way of a marker from one stand to the next, at an even speed. */
export class Glide {
  private readonly turn: number;
  private readonly turnTime: number;

  constructor(
    private readonly from: Stand,
    private readonly to: Stand,
    private readonly start: number,
    private readonly duration: number,
  ) {
    this.turn = ((to.bearing - from.bearing + 540) % 360) - 180;
    this.turnTime = Math.min(TURN, duration);
  }

  at(now: number): Stand {
    const { from, to } = this;
    const passed = now - this.start;
    const way = this.duration > 0 ? within(passed / this.duration) : 1;
    const turned = this.duration > 0 ? within(passed / this.turnTime) : 1;
    return {
      latitude: from.latitude + (to.latitude - from.latitude) * way,
      longitude: from.longitude + (to.longitude - from.longitude) * way,
      bearing: (from.bearing + this.turn * turned + 360) % 360,
    };
  }

  isOver(now: number): boolean {
    return now >= this.start + this.duration;
  }

  /** How long it takes until the marker looks different. */
  stepTime(pointsToADegree: number, now: number): number {
    const { from, to } = this;
    const way = Math.hypot(to.latitude - from.latitude, to.longitude - from.longitude);
    const moves = (way * pointsToADegree) / POINTS;
    const turns = now < this.start + this.turnTime ? Math.abs(this.turn) / DEGREES : 0;
    return Math.min(
      moves ? this.duration / moves : this.duration,
      turns ? this.turnTime / turns : this.duration,
    );
  }
}
