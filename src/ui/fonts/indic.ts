// Phones bring letters for every language; `indic.web.ts` brings them to browsers.
export {};
