import { getHourMin } from '../../../base/time/clock';
import { inUnits, inUnitsPerHour } from '../../../base/units';
import { labels } from '../../slider/labels';
import type { Slider } from '../../slider/Slider';
import { CAMERA, type Camera, type DrawingOperations } from '../types';
import { linesOf, type TrackLine } from './lines';
import { type Track, wayBetween } from './Track';
import type { PlaybackConfiguration, PlaybackMessage, StretchFigures } from './types';

/** What playback asks of the map that it draws on. */
export interface TrackMap
  extends Pick<DrawingOperations, 'createMWC' | 'moveMWC' | 'changeMWC' | 'clearMWC'> {
  /** Shows these lines in place of the ones before. */
  drawTrack(lines: readonly TrackLine[]): void;
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');
const hoursAndMinutes = (seconds: number) =>
  `${twoDigits(seconds / 3600)}:${twoDigits((seconds / 60) % 60)}`;

type Way = Pick<StretchFigures, 'dst' | 'dur' | 'runningTime'>;

/** A track on a map and under a slider, with a stretch of it chosen and the vehicle somewhere on it. */
export class Scene {
  /** Of the chosen stretch. */
  private topSpeed = 0;

  constructor(
    readonly track: Track,
    readonly slider: Slider,
    public config: PlaybackConfiguration,
    private readonly map: TrackMap,
    private readonly tell: (message: PlaybackMessage) => void,
  ) {
    const { markers, mwc, sliderConfig = {} } = config;
    const { mcfg, ccfg } = mwc;
    slider.nameOf = (part) => getHourMin(new Date(track.at(part * track.last).ts * 1000));
    slider.configure(sliderConfig);
    for (const options of [{ mcfg: markers.a }, { mcfg: markers.b }, { mcfg, ccfg }]) {
      map.createMWC(options.mcfg.key, options, track.moments[0]!, 0, 0, CAMERA.STAYS);
    }
    this.showStretch();
    this.showVehicle();
    this.frameStretch();
  }

  /** Where the thumbs are on the track: the ends at moments, the playhead also between them. */
  get places() {
    const { slider, track } = this;
    const from = Math.round(slider.state.from * track.last);
    const to = Math.round(slider.state.to * track.last);
    return { from, head: Math.min(to, Math.max(from, slider.state.head * track.last)), to };
  }

  /** Takes the playhead and the vehicle to a place. */
  go(place: number, camera?: Camera, duration?: number): void {
    this.slider.show({ head: this.track.last ? place / this.track.last : 0 });
    this.showVehicle(camera, duration);
  }

  /** Shows the vehicle where the playhead is, and how it has got there. */
  showVehicle(camera: Camera = CAMERA.STAYS, duration = 0): void {
    const { track, config, places } = this;
    const now = track.at(places.head);
    this.map.moveMWC(config.mwc.mcfg.key, now, now.bearing, 0, camera, duration);
    const way = wayBetween(track.at(places.from), now);
    const [speed, distance, average, time] = config.tv.handles.map((handle) => labels.get(handle));
    speed?.write(inUnitsPerHour(now.spd).toFixed(1));
    distance?.write(inUnits(way.dst).toFixed(1));
    average?.write(inUnitsPerHour(this.averageOf(way)).toFixed(1));
    time?.write(hoursAndMinutes(way.dur));
  }

  /** While the vehicle is on its way it has another picture. */
  dressVehicle(isOnItsWay: boolean): void {
    const { mcfg, mrcfg } = this.config.mwc;
    this.map.changeMWC(mcfg.key, { mcfg: isOnItsWay ? mrcfg : mcfg });
    // The new picture may lie another way.
    this.showVehicle();
  }

  showStretch(): void {
    const { track, config, places } = this;
    const { from, to } = places;
    const { a, b } = config.markers;
    this.map.moveMWC(a.key, track.moments[from]!, 0, 0, CAMERA.STAYS, 0);
    this.map.moveMWC(b.key, track.moments[to]!, 0, 0, CAMERA.STAYS, 0);
    this.map.drawTrack(linesOf(track.moments, from, to, config));
    const figures = track.figures(from, to);
    this.topSpeed = figures.tps;
    const sections = config.vehCap === 'hw' && track.sections;
    this.tell({ a: 'STATS', d: { ...figures, avs: this.averageOf(figures), ...sections } });
  }

  frameStretch(): void {
    const { from, to } = this.places;
    this.tell({ a: 'BOUNDS', d: this.track.bounds(from, to) });
  }

  tellStretch(): void {
    const { moments } = this.track;
    const { from, to } = this.places;
    const isByRide = this.config.vehCap === 'ao';
    this.tell({ a: 'SELSEG', d: isByRide ? [moments[from]!.ride, moments[to]!.ride] : [from, to] });
  }

  /** Takes everything off the map. */
  end(): void {
    const { markers, mwc } = this.config;
    for (const { key } of [markers.a, markers.b, mwc.mcfg]) this.map.clearMWC(key);
    this.map.drawTrack([]);
    this.slider.onMove = undefined;
  }

  /** In km/h. A wireless tracker can't tell a vehicle that waits from one that is parked. */
  private averageOf({ dst, dur, runningTime }: Way): number {
    const time = this.config.isWireless ? runningTime : dur;
    const average = time ? (dst / time) * 3.6 : 0;
    // Over a few seconds the positions are too rough to tell.
    return Math.min(average, this.topSpeed || average);
  }
}
