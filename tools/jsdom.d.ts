/** As much of it as is used here; its own types are a package apart. */
declare module 'jsdom' {
  export class JSDOM {
    constructor(
      html: string,
      options: {
        url: string;
        runScripts: 'outside-only' | 'dangerously';
        pretendToBeVisual: true;
        beforeParse?: (window: Window) => void;
      },
    );
    window: Window & typeof globalThis;
  }
}
