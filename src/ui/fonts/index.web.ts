import { faces } from './faces';
import { indicRules } from './indic';

const rules = Object.entries(faces).map(
  ([name, file]) => `@font-face{font-family:"${name}";src:url(${file});font-display:block}`,
);
const style = document.createElement('style');
style.textContent = [...rules, ...indicRules].join('\n');
document.head.append(style);

/** A browser draws at once, and fetches any other face when a text first needs it. */
export const useTextFonts = (): boolean => true;
