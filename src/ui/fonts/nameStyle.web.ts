import type { TextStyle } from 'react-native';

/** The family of `index.web.ts` that has the letters of these names, and no others of their scripts. */
export const nameStyle: TextStyle = { fontFamily: 'LanguageNames' };
