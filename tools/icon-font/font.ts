import svg2ttf from 'svg2ttf';
import { fontelloConfig, type GlyphName } from '../../src/base/glyphs';
import { toFontOutline } from './contours';
import { advances, glyphs } from './glyphs';
import { FINENESS, outline } from './outline';

const { units_per_em: EM, ascent: ASCENT, glyphs: CHARACTERS } = fontelloConfig;

/** The service's mark by itself: the first page shows no other glyph, and comes without the rest. */
export const MARK = CHARACTERS.filter(({ css }) => css === 'tarvo-tm');

/** The icon sets keep 2 of their 24 units free on each side; a glyph uses the whole em. */
const FULL_SIZE = EM / 20 / FINENESS;

function svgGlyph({ css, code }: { css: GlyphName; code: number }): string {
  const path = outline(glyphs[css]);
  const { fLeft, fTop, fRight, fBottom } = path.computeTightBounds();
  const advance = EM * (advances[css] ?? 1);
  const scale = Math.min(
    css in advances ? Number.POSITIVE_INFINITY : FULL_SIZE,
    advance / (fRight - fLeft),
    EM / (fBottom - fTop),
  );
  // Centred, and turned over: a font counts upwards from the base line.
  const x = advance / 2 - (scale * (fLeft + fRight)) / 2;
  const y = ASCENT - EM / 2 + (scale * (fTop + fBottom)) / 2;
  const d = toFontOutline(path.transform(scale, 0, x, 0, -scale, y, 0, 0, 1));
  return `<glyph glyph-name="${css}" unicode="&#${code};" horiz-adv-x="${advance}" d="${d}"/>`;
}

/** The icon font, or a few glyphs of it, as a TrueType file. */
export function buildFont(characters = CHARACTERS): Uint8Array {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="fontello" horiz-adv-x="${EM}">
    <font-face font-family="fontello" units-per-em="${EM}" ascent="${ASCENT}" descent="${ASCENT - EM}"/>
    ${characters.map(svgGlyph).join('\n')}
  </font></defs></svg>`;
  return svg2ttf(svg, {
    copyright: 'With icons under the Apache License 2.0; see LICENSE.txt beside this font.',
    description: 'Icons of the application',
    url: 'https://www.apache.org/licenses/LICENSE-2.0',
    // No date, so that the same recipes always give the same file.
    ts: 0,
  }).buffer;
}
