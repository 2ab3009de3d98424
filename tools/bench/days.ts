/** What the figures of ten years of days cost beside a plain loop over arrays that adds up the same. */
import { measureRounds, median } from './rounds';

const ROUNDS = 9;
const LIMIT = 3;

const rounds = await measureRounds<{ loop: number; sums: number }>(
  'tools/bench/days/page.ts',
  ROUNDS,
);
const [loop, sums, ratio] = [
  median(rounds.map((round) => round.loop)),
  median(rounds.map((round) => round.sums)),
  median(rounds.map((round) => round.sums / round.loop)),
];
console.log(
  `ten years of days: ${sums.toFixed(2)} ms as stored, ${loop.toFixed(2)} ms in arrays: ${ratio.toFixed(2)} times`,
);
if (ratio > LIMIT) {
  console.error(`They may cost ${LIMIT} times what a plain loop costs.`);
  process.exitCode = 1;
}
