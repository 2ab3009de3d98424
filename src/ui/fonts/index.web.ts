import { faces } from './faces';
import { indicRules } from './indic';

/** Texts are there at once, in a font of the browser's own until ours has come; glyphs have no other. */
const displayOf = (name: string) => (name === 'fontello' ? 'block' : 'swap');

const rules = Object.entries(faces).map(
  ([name, file]) =>
    `@font-face{font-family:"${name}";src:url(${file});font-display:${displayOf(name)}}`,
);
const style = document.createElement('style');
style.textContent = [...rules, ...indicRules].join('\n');
document.head.append(style);

/** A browser draws at once, and fetches any other face when a text first needs it. */
export const useTextFonts = (): boolean => true;
