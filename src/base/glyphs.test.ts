/*
 * Checks the table that assigns code points to icon names: that no name or character is used
 * twice, and that the runs begin and end where they should.
 */
import { expect, test } from 'vitest';
import { fontelloConfig, fontelloGlyphMap } from './glyphs';

test('every glyph has a name and a character of its own', () => {
  // A name used twice would leave one key in the map, and two runs that overlap would give two
  // names the same character; either way the set ends up smaller than the list of glyphs.
  const characters = new Set(Object.values(fontelloGlyphMap));
  expect(characters.size).toBe(fontelloConfig.glyphs.length);
});

test('runs of names end where the font has gaps', () => {
  // The first and last names of the longer runs are compared, because a name added or left out
  // shifts each one after it in its run: `fall` stays at 0xe94d only while 325 names stand before
  // it.
  const ends = ['rupee-circle', 'battery-2', 'right-circle', 'fall', 'co2', 'duration'] as const;
  const after = ['accel-bike', 'rick-edit', 'home-ic', 'person-outline', 'whatsapp'] as const;
  const codes = [...ends, ...after].map((name) => fontelloGlyphMap[name].charCodeAt(0));
  expect(codes).toEqual([
    0xe800, 0xe805, 0xe808, 0xe94d, 0xe954, 0xe956, 0xe958, 0xe962, 0xe9a0, 0xe9a2, 0xf232,
  ]);
});
