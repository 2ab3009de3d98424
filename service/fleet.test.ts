import { expect, it } from 'vitest';
import { Fleet } from './fleet';

it('lets a tracker that was taken off tell nothing more, and begin anew when it is fitted again', () => {
  let time = Date.UTC(2026, 5, 1, 6);
  const fleet = new Fleet(
    () => time,
    () => false,
    () => {},
  );
  const isDriving = (vid: number) => fleet.reportOf(vid)?.ignition;
  fleet.add(9, time / 1000);
  time += 20_000;
  expect(isDriving(9)).toBe(true);

  const phone = { ts: time / 1000, lat: 27, lng: 75, hepe: 4, spd: 0, ignition: false };
  // One that is new, and one of the demonstration.
  for (const vid of [9, 2001]) {
    fleet.remove(vid);
    fleet.place({ vid, ...phone });
    expect(fleet.lastSeen(vid)).toMatchObject({ lat: 27 });
  }
  fleet.add(9);
  time += 20_000;
  expect(isDriving(9)).toBe(false);
  fleet.stop();
});
