import type { Language } from './define';

/** A phone has all languages side by side; `bringTexts.web.ts` fetches one. */
export async function bringTexts(_language: Language): Promise<void> {}
