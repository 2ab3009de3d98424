/*
 * Reads the committed icon font byte by byte and checks it against the glyph table and the
 * recipes. The table directory is parsed once on loading, and the later reads find their place
 * through it. Code points lead to glyph numbers, and those to the bytes of the outlines, which the
 * tests compare.
 */
import { readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { fontelloConfig } from '../../src/base/glyphs';
import { buildFont, MARK } from './font';

const file = readFileSync('assets/fonts/fontello.ttf');

/** The start of each table of the font file. */
const tables = new Map(
  Array.from({ length: file.readUInt16BE(4) }, (_, i) => {
    const entry = 12 + 16 * i;
    return [file.toString('latin1', entry, entry + 4), file.readUInt32BE(entry + 8)];
  }),
);
/**
 * A table that the font lacks gives NaN, at which the buffer's read methods throw rather than read
 * from a wrong place.
 */
const at = (table: string, offset: number) => (tables.get(table) ?? Number.NaN) + offset;

/** Code point to glyph number, from the 32-bit character map. */
function readCharacters(): Map<number, number> {
  const characters = new Map<number, number>();
  for (let i = 0; i < file.readUInt16BE(at('cmap', 2)); i++) {
    const map = at('cmap', file.readUInt32BE(at('cmap', 8 + 8 * i)));
    if (file.readUInt16BE(map) !== 12) continue;
    for (let group = 0; group < file.readUInt32BE(map + 12); group++) {
      const [first, last, glyph] = [0, 4, 8].map((o) =>
        file.readUInt32BE(map + 16 + 12 * group + o),
      );
      // Codes of a group run in step with its glyphs: with first 100, last 102 and glyph 5, code
      // 101 gets 101 + 5 - 100 = 6.
      for (let code = first!; code <= last!; code++) characters.set(code, glyph! + code - first!);
    }
  }
  return characters;
}

/** The bytes that draw a glyph: none for an empty one. */
function readOutline(glyph: number): Buffer {
  const long = file.readUInt16BE(at('head', 50)) === 1;
  // A glyph ends where the next one starts, so equal offsets mean an empty one. The short form
  // stores halved offsets, hence the doubling.
  const [start, end] = [glyph, glyph + 1].map((n) =>
    long ? file.readUInt32BE(at('loca', 4 * n)) : 2 * file.readUInt16BE(at('loca', 2 * n)),
  );
  return file.subarray(at('glyf', start!), at('glyf', end!));
}

describe('the icon font', () => {
  const characters = readCharacters();

  it('has the metrics that the application counts on', () => {
    expect(file.readUInt16BE(at('head', 18))).toBe(fontelloConfig.units_per_em);
    expect(file.readInt16BE(at('hhea', 4))).toBe(fontelloConfig.ascent);
    expect(file.readInt16BE(at('hhea', 6))).toBe(
      fontelloConfig.ascent - fontelloConfig.units_per_em,
    );
  });

  it('draws every glyph of the table, each with a picture of its own', () => {
    const names = new Map<string, string>();
    for (const { css, code } of fontelloConfig.glyphs) {
      // As latin1 each byte becomes one character, so equal strings mean equal outlines; buffers
      // as keys would be compared by identity.
      const outline = readOutline(characters.get(code) ?? 0).toString('latin1');
      expect(outline, `${css} is empty`).not.toBe('');
      expect(names.get(outline), `${css} looks like another glyph`).toBeUndefined();
      names.set(outline, css);
    }
  });

  it('is built from the present recipes', () => {
    const mark = readFileSync('assets/fonts/mark.ttf');
    // `Buffer.compare` gives 0 for equal bytes. This can hold across builds because `buildFont`
    // fixes the timestamp.
    const isPresent = !Buffer.compare(file, buildFont()) && !Buffer.compare(mark, buildFont(MARK));
    expect(isPresent, 'run: npx tsx tools/icon-font/build.ts').toBe(true);
  });
});
