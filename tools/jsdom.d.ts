/** As much of it as is used here; its own types are a package apart. */
declare module 'jsdom' {
  export class JSDOM {
    constructor(
      html: string,
      options: { url: string; runScripts: 'outside-only'; pretendToBeVisual: true },
    );
    window: Window & typeof globalThis;
  }
}
