import { sendHostEvent } from '../events';
import { position } from '../position/position';
import { drawAll, drawNow, mapLook, pictureOf } from '../rideStore/drawing';
import { within } from '../within';
import { dayAround } from './calendar';
import { ridesOf, type TrackPoint, totalOf } from './timeline';
import { latestRides, trackOf } from './tracks';
import type { DailyRideModule, RideRecord, TimelineEntry } from './types';

/** How long a picture waits for the addresses at its ends, in ms. */
const PATIENCE = 5000;

/** Of the tracks that were last asked for. */
let latestColor = '#1677d2';

async function linesOf({ lat, lng }: TrackPoint) {
  const address = await within(PATIENCE, position.addressOf({ lat, lng }));
  const { premises, knownName, sublocality, locality } = address ?? {};
  const [line1 = '', line2 = ''] = [premises ?? knownName, sublocality, locality].filter(Boolean);
  return { line1, line2 };
}

/** One ride, or all of a day, with the points that it went through. */
function describe(vid: number, rides: readonly TimelineEntry[], track: readonly TrackPoint[]) {
  const [sdt, edt] = [rides[0]!.fromTs, rides.at(-1)!.toTs];
  const points = track.filter(({ ts }) => ts >= sdt && ts <= edt);
  const total = totalOf(rides);
  const avs = (total.dst / total.dur) * 3.6;
  const record: RideRecord = { vid, sdt, edt, ...total, avs, ec: points.length };
  return { record, points };
}

export const dailyRides: DailyRideModule = {
  initRideSnap(mapStyle, { a, b }) {
    mapLook.set({ mapStyle, begin: a, end: b });
  },
  /** The map that draws goes by itself. Others may still wait for their pictures. */
  deinitRideSnap() {},

  async getDailyRideBySdt(vid, time, callback) {
    const inDay = time < 0 ? (await latestRides(vid)).at(-1)?.fromTs : time;
    const { from, to } = dayAround(inDay);
    const track = await trackOf(vid, from, to);
    const rides = ridesOf(track.points);
    if (!rides.length) return callback(null);
    const { record, points } = describe(vid, rides, track.points);
    const imgUri = await pictureOf(points, { color: latestColor });
    callback({ ...record, imgUri });
  },

  async getDailyRideSections(vid, time, pause, _fuel, _isWireless, isLatestOnly, color, callback) {
    latestColor = color;
    const { from, to } = dayAround(time);
    const track = await trackOf(vid, from, to);
    if (track.until === undefined) return callback(null);
    const rides = ridesOf(track.points, pause * 60).reverse();
    const sections = rides
      .slice(0, isLatestOnly ? 1 : rides.length)
      .map((ride) => describe(vid, [ride], track.points));
    callback(sections.map(({ record }) => record));
    drawAll(
      sections.map(({ record: { sdt }, points }) => async () => {
        const [snap, pointA, pointB] = await Promise.all([
          drawNow(points, { color }),
          linesOf(points[0]!),
          linesOf(points.at(-1)!),
        ]);
        sendHostEvent('sectionSnap', { sdt, snap, pointA, pointB });
      }),
    );
  },
};
