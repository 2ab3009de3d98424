/** What it costs to cut a day's track into rides, beside one plain pass over it, and to play it back. */
import { measureRounds, median } from './rounds';

const ROUNDS = 5;
const LIMIT = 3;
/** At 60 frames a second most of each belongs to the map; in ms. */
const FRAME_LIMIT = 1;

const rounds = await measureRounds<Record<'pass' | 'rides' | 'frame', number>>(
  'tools/bench/tracks/page.ts',
  ROUNDS,
);
const [rides, ratio, frame] = [
  median(rounds.map((round) => round.rides)),
  median(rounds.map((round) => round.rides / round.pass)),
  median(rounds.map((round) => round.frame)),
];
console.log(
  `20,000 track points: cut into rides in ${rides.toFixed(2)} ms, ${ratio.toFixed(2)} times a plain pass; a frame of playback takes ${(1000 * frame).toFixed(1)} µs`,
);
if (ratio > LIMIT || frame > FRAME_LIMIT) {
  console.error(`They may take ${LIMIT} times a plain pass, and a frame ${FRAME_LIMIT} ms.`);
  process.exitCode = 1;
}
