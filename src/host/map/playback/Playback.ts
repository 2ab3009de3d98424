import { getDayEndTS } from '../../../base/time/boundaries';
import { trackOf } from '../../history/tracks';
import { Slider, sliders, type Thumb } from '../../slider/Slider';
import { CAMERA } from '../types';
import { Scene, type TrackMap } from './Scene';
import { Track } from './Track';
import {
  MARKED,
  type PlaybackConfiguration,
  type PlaybackMessage,
  type PlaybackOperations,
  type PlayedRide,
} from './types';

/** A page that was hidden or busy goes on where it was; in ms. */
const LONGEST_FRAME = 100;
/** While an end is being drawn the map and the figures follow it so often, in ms. */
const BREATH = 100;
/** In ms. */
const GLIDE = 400;
/** Milliseconds after which a day that nobody knows yet is asked for again. */
const PATIENCE = 10_000;

const NOTHING = { dst: 0, dur: 0, runningTime: 0, tps: 0, mang: 0, avs: 0 };

const spanOf = ({ vid, sdt, edt, fromTs, toTs }: PlayedRide) => ({
  vid,
  from: fromTs ?? sdt,
  to: toTs ?? edt ?? Math.floor(getDayEndTS(sdt * 1000) / 1000),
});

/** Plays the track of some rides on a map: the vehicle, the slider and the running figures go along. */
export class Playback implements PlaybackOperations {
  private wanted?: PlaybackConfiguration;
  private scene?: Scene;
  private state: 'STARTED' | 'PAUSED' | 'STOPPED' = 'STOPPED';
  private frame = 0;
  private latestFrame = 0;
  private isHeld = false;
  private latestBreath = -BREATH;
  private retry?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly map: TrackMap,
    private readonly tell: (message: PlaybackMessage) => void,
  ) {}

  async bindSlider(handle: number, config: PlaybackConfiguration): Promise<void> {
    const { scene } = this;
    const isKnown = scene?.config.rides === config.rides;
    if (isKnown && scene.config.polylineColor !== config.polylineColor) {
      // The same track in another colour: what is chosen or plays stays as it is.
      this.wanted = config;
      scene.config = config;
      scene.showStretch();
      return;
    }
    this.end();
    this.wanted = config;
    const spans = config.rides.map(spanOf);
    const rides = await Promise.all(spans.map(({ vid, from, to }) => trackOf(vid, from, to + 1)));
    // Another track has been asked for, or the map is gone.
    if (this.wanted !== config) return;
    const isTracked = config.vehCap === 'hw';
    if (rides.some(({ until }) => until === undefined)) {
      // Figures would say that the vehicle has stood.
      this.tell({ a: 'UNKNOWN' });
      this.retry = setTimeout(() => this.bindSlider(handle, config), PATIENCE);
      return;
    }
    const tracks = rides.map(({ points }) => points);
    const track = new Track(tracks, {
      pause: isTracked ? config.sectionDiffMins * 60 : Number.POSITIVE_INFINITY,
      byDistance: config.playbackStrategy === 1,
    });
    if (track.moments.length) {
      // Without a slider there is still a track to play.
      const slider = sliders.get(handle) ?? new Slider();
      this.scene = new Scene(track, slider, config, this.map, this.tell);
      slider.onMove = (thumb, isSettled) => this.follow(thumb, isSettled);
    } else if (isTracked && spans[0]) {
      const { from: sdt, to: edt } = spans[0];
      this.tell({ a: 'STATS', d: { ...NOTHING, sdt, edt, ...track.sections } });
    } else {
      // The application has figures of its own for a phone's rides.
      this.answer();
    }
  }

  startPlayback(): void {
    const { scene } = this;
    if (scene) {
      const { from, head, to } = scene.places;
      scene.slider.show({ canChoose: false });
      if (head === to) scene.go(from);
      this.enter('STARTED');
      this.latestFrame = performance.now();
      this.frame = requestAnimationFrame(this.step);
    }
    this.answer();
  }

  pausePlayback(): void {
    if (this.state === 'STARTED') this.enter('PAUSED');
    this.answer();
  }

  stopPlayback(): void {
    const { scene } = this;
    scene?.slider.show({ head: scene.slider.state.from, canChoose: true });
    this.enter('STOPPED');
    this.answer();
  }

  markValOnMap(value: number): void {
    const { scene } = this;
    if (!scene) return;
    const { from, to } = scene.places;
    const field = value === MARKED.LEAN_ANGLE ? 'ang' : 'spd';
    scene.go(scene.track.topOf(field, from, to), CAMERA.SHOWS, GLIDE);
  }

  /** Leaves the map and the slider as they were. */
  end(): void {
    clearTimeout(this.retry);
    cancelAnimationFrame(this.frame);
    this.scene?.end();
    this.scene = undefined;
    this.wanted = undefined;
    this.state = 'STOPPED';
    this.isHeld = false;
  }

  private enter(state: typeof this.state) {
    cancelAnimationFrame(this.frame);
    this.state = state;
    this.scene?.dressVehicle(state === 'STARTED');
  }

  /** Tells what a request has led to: without a track nothing plays. */
  private answer() {
    this.tell({ a: `PLAYBACK_${this.state}` });
  }

  /** Takes playback a frame further; this must not take longer for a longer track. */
  private step = () => {
    const { scene } = this;
    if (!scene) return;
    const now = performance.now();
    const time = Math.min(now - this.latestFrame, LONGEST_FRAME);
    this.latestFrame = now;
    if (!this.isHeld) {
      const { track, config } = scene;
      const { from, head, to } = scene.places;
      const end = track.at(to).passed;
      const pace = (end - track.at(from).passed) / config.totalDurationMS;
      const passed = track.at(head).passed + time * pace;
      if (passed >= end) {
        this.stopPlayback();
        return;
      }
      scene.go(track.placeAt(passed));
    }
    this.frame = requestAnimationFrame(this.step);
  };

  /** Goes along with what the user moves. */
  private follow(thumb: Thumb, isSettled: boolean) {
    const { scene } = this;
    if (!scene) return;
    this.isHeld = !isSettled;
    scene.showVehicle();
    const now = performance.now();
    if (thumb === 'head' || (!isSettled && now - this.latestBreath < BREATH)) return;
    this.latestBreath = now;
    scene.tellStretch();
    scene.showStretch();
    if (isSettled) scene.frameStretch();
  }
}
