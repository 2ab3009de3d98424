/**
 * What a live message costs on its way from the socket's frame through the figures of its vehicle to
 * the bus, with the storing of the last positions, against the parsing of its text alone.
 */
import { measureRounds, median } from './rounds';

const ROUNDS = 9;
const LIMIT = 3;

const rounds = await measureRounds<{ parse: number; whole: number }>(
  'tools/bench/messages/page.ts',
  ROUNDS,
);
const [parse, whole, ratio] = [
  median(rounds.map((round) => round.parse)),
  median(rounds.map((round) => round.whole)),
  median(rounds.map((round) => round.whole / round.parse)),
];
console.log(
  `a live message: ${whole.toFixed(2)} µs from frame to bus, ${parse.toFixed(2)} µs to parse: ${ratio.toFixed(2)} times`,
);
if (ratio > LIMIT) {
  console.error(`It may cost ${LIMIT} times what parsing its text costs.`);
  process.exitCode = 1;
}
