import { expect, it } from 'vitest';
import { list, maybe, number, record, text } from './shapes';

it('reads numbers that have come as text, and leaves out only what is none', () => {
  const dealers = record({
    dealers: list(record({ idx: number, name: text }, { make: maybe(number) })),
  });
  const data = {
    dealers: [
      { idx: '501', name: '7', make: '-1.5' },
      { idx: 'A1', name: 'Without an id' },
      { idx: 502, name: 'Pink City Wheels', make: 'none' },
    ],
  };
  expect(dealers(data)).toBe(true);
  expect(data.dealers).toEqual([
    { idx: 501, name: '7', make: -1.5 },
    { idx: 502, name: 'Pink City Wheels' },
  ]);
});
