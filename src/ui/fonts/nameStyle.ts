import type { TextStyle } from 'react-native';

/** For languages named in their own words. A phone has all letters; `nameStyle.web.ts` brings these. */
export const nameStyle: TextStyle = {};
