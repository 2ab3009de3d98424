import names from '../../../assets/fonts/languageNames.woff2';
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

const style = document.createElement('style');
style.textContent = [...rules, ...nameRules, ...indicRules].join('\n');
document.head.append(style);

/** A browser draws at once, and fetches any other face when a text first needs it. */
export const useTextFonts = (): boolean => true;
