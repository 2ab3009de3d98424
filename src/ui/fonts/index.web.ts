import names from '../../../assets/fonts/languageNames.woff2';
import mark from '../../../assets/fonts/mark.ttf';
import { fontelloGlyphMap } from '../../base/glyphs';
import { faces } from './faces';
import { indicRules } from './indic';

/** Texts are there at once, in a font of the browser's own until ours has come; glyphs have no other. */
const displayOf = (name: string) => (name === 'fontello' ? 'block' : 'swap');

const rules = Object.entries(faces).map(
  ([name, file]) =>
    `@font-face{font-family:"${name}";src:url(${file});font-display:${displayOf(name)}}`,
);

/**
 * The first page names each language in its own words, and needs no whole scripts for that. The file
 * holds the letters of हिंदी, मराठी, தமிழ் and ಕನ್ನಡ, cut out of the fonts in `indic.ts` by pyftsubset.
 */
const nameRules = [
  `@font-face{font-family:"LanguageNames-regular";src:url(${faces['NunitoSans-regular']});font-display:swap}`,
  `@font-face{font-family:"LanguageNames-regular";src:url(${names});unicode-range:U+0900-0CFF;font-display:swap}`,
];

/** Nor does it need the whole icon font for the service's mark. */
const markCode = fontelloGlyphMap['tarvo-tm'].charCodeAt(0).toString(16);
const markRule = `@font-face{font-family:"fontello";src:url(${mark});unicode-range:U+${markCode};font-display:block}`;

// A built page has them before any script has come.
if (!document.getElementById('faces')) {
  const style = document.createElement('style');
  style.id = 'faces';
  style.textContent = [...rules, markRule, ...nameRules, ...indicRules].join('\n');
  document.head.append(style);
}

/** A browser draws at once, and fetches any other face when a text first needs it. */
export const useTextFonts = (): boolean => true;
