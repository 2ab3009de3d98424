// Phones have all faces before they draw; `everyday.web.ts` fetches the usual ones in browsers.
export {};
