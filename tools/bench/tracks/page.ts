/** Cuts a day with many track points into its rides, and plays it back on a map that draws nothing. */
import { sphericalCosinus } from '../../../src/base/geo';
import { ridesOf, type TrackPoint, totalOf } from '../../../src/host/history/timeline';
import { Scene, type TrackMap } from '../../../src/host/map/playback/Scene';
import { Track } from '../../../src/host/map/playback/Track';
import type { PlaybackConfiguration } from '../../../src/host/map/types';
import { Slider } from '../../../src/host/slider/Slider';

const POINTS = 20_000;
const morning = new Date().setHours(6, 0, 0, 0) / 1000;

/** Five rides with a rest after each. */
const points: TrackPoint[] = Array.from({ length: POINTS }, (_, i) => ({
  ts: morning + 2 * i + Math.floor((5 * i) / POINTS) * 900,
  lat: 26.9 + Math.sin(i / 500) / 20,
  lng: 75.8 + Math.cos(i / 700) / 20,
  spd: 30 + (i % 40),
  ang: i % 30,
  ignition: true,
}));

/** One pass over the points for the sums alone. */
function addUp() {
  let [dst, tps] = [0, 0];
  for (let i = 1; i < points.length; i++) {
    const [from, to] = [points[i - 1]!, points[i]!];
    dst += sphericalCosinus(from.lat, from.lng, to.lat, to.lng);
    tps = Math.max(tps, to.spd);
  }
  return { dst, tps };
}

const RUNS = 100;
/** The quickest of many runs, each so often that a clock can tell: others are slowed by the machine. */
function time(work: () => unknown, often = 10): number {
  let best = Number.POSITIVE_INFINITY;
  for (let i = 0; i < RUNS; i++) {
    const start = performance.now();
    for (let run = 0; run < often; run++) work();
    best = Math.min(best, (performance.now() - start) / often);
  }
  return best;
}

const nothing = () => {};
const blankMap: TrackMap = {
  createMWC: nothing,
  moveMWC: nothing,
  changeMWC: nothing,
  clearMWC: nothing,
  drawTrack: nothing,
};
const marker = { key: 'marker' };
const look: PlaybackConfiguration = {
  rides: [],
  vehCap: 'hw',
  sectionDiffMins: 2,
  isWireless: false,
  strokeWidth: 4,
  polylineColor: '#0000ff',
  isHeatMap: true,
  windowArr: [{ value: 60, color: '#ff0000' }],
  markers: { a: marker, b: marker },
  mwc: { mcfg: marker, mrcfg: {} },
  tv: { handles: [] },
  playbackStrategy: 0,
  totalDurationMS: 30_000,
};

/** Milliseconds for the plain pass, for the rides with their sums, and for one frame of playback. */
function measure() {
  const rides = ridesOf(points);
  const isSame = Math.abs(totalOf(rides).dst / addUp().dst - 1) < 0.01;
  if (rides.length !== 5 || !isSame) throw new Error(`These are ${rides.length} other rides`);
  const track = new Track([points], { pause: 120, byDistance: false });
  const scene = new Scene(track, new Slider(), look, blankMap, nothing);
  let place = 0;
  const frame = time(() => {
    place = (place + 11) % track.last;
    scene.go(track.placeAt(track.at(place).passed));
  }, 5000);
  return { pass: time(addUp), rides: time(() => totalOf(ridesOf(points))), frame };
}

Object.assign(window, { measure });
