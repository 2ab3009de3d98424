import type { SliderConfig } from '../../slider';
import type { CircleStyle, MarkerPicture } from '../types';

/** Times in epoch seconds; without an end the rest of the day belongs to it. */
export interface PlayedRide {
  vid: number;
  sdt: number;
  edt?: number | null;
  /** The first and the last point, where they are known. */
  fromTs?: number | null;
  toTs?: number | null;
  idx?: number;
  src?: number | string | null;
}

type KeyedMarker = MarkerPicture & { key: string };

export interface PlaybackConfiguration {
  rides: readonly PlayedRide[];
  /** A tracker records whole days, which are cut into sections; a phone records single rides. */
  vehCap: 'hw' | 'ao';
  /** Minutes without a ride after which the next section begins. */
  sectionDiffMins: number;
  /** The average speed leaves out the time in which the vehicle stood. */
  isWireless: boolean;
  strokeWidth: number;
  polylineColor: string;
  /** Colours the track by speed: each colour from so many km/h on, the lowest first. */
  isHeatMap: boolean;
  windowArr: readonly { value: number; color: string }[];
  /** The ends of the chosen stretch. */
  markers: { a: KeyedMarker; b: KeyedMarker };
  /** The vehicle at rest and on its way. */
  mwc: { ccfg?: CircleStyle; mcfg: KeyedMarker; mrcfg: MarkerPicture };
  /** Labels for speed, distance, average speed and time. */
  tv: { handles: readonly number[]; style?: object };
  /** Playback advances by time (0) or by distance (1). */
  playbackStrategy: 0 | 1;
  /** How long the chosen stretch plays. */
  totalDurationMS: number;
  sliderConfig?: SliderConfig;

  // For the phone's own map, which draws these in its own way.
  strokeColor?: string;
  cirlce?: CircleStyle;
  showLeanAngle?: boolean;
  isVehZelmor?: boolean;
}

/** The figures of a stretch: metres, seconds, km/h, degrees and epoch seconds. */
export interface StretchFigures {
  dst: number;
  dur: number;
  /** The part of `dur` in which the vehicle moved. */
  runningTime: number;
  tps: number;
  mang: number;
  avs: number;
  sdt: number;
  edt: number;
  /** With a tracker: how many points the sections up to each one have, and all together. */
  ecArr?: readonly number[];
  ec?: number;
  timelineEc?: number;
}

export type PlaybackMessage =
  /** The numbers of the first and the last point; of a phone's rides those of the rides. */
  | { a: 'SELSEG'; d: readonly [from: number, to: number] }
  | { a: 'STATS'; d: StretchFigures }
  /** What the camera should show. */
  | { a: 'BOUNDS'; d: readonly [south: number, west: number, north: number, east: number] }
  /** Nobody knows the track yet; it is asked for again until it is there. */
  | { a: 'UNKNOWN'; d?: undefined }
  | { a: 'PLAYBACK_STARTED' | 'PLAYBACK_PAUSED' | 'PLAYBACK_STOPPED'; d?: undefined };

/** The point of the chosen stretch that can be marked. */
export const MARKED = { TOP_SPEED: 0, LEAN_ANGLE: 1 } as const;

/** Each request to play, pause or stop is answered by a message about what it has led to. */
export interface PlaybackOperations {
  /** Draws the track of some rides, and plays it with a slider. */
  bindSlider(slider: number, configuration: PlaybackConfiguration): void;
  startPlayback(): void;
  pausePlayback(): void;
  stopPlayback(): void;
  markValOnMap(value: (typeof MARKED)[keyof typeof MARKED]): void;
}
