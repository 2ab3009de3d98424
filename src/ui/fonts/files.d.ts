/**
 * Lets TypeScript accept imported font files, typed by their ending.
 */
declare module '*.ttf' {
  import type { FontSource } from 'expo-font';

  const font: FontSource;
  export default font;
}

declare module '*.woff2' {
  /** Only browsers load these. */
  const url: string;
  export default url;
}
