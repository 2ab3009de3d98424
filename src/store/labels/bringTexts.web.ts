import { untilLoaded } from '../../base/untilLoaded';
import { addTexts, type Language } from './define';

declare global {
  interface Window {
    /** Where a build has each language but English; others have them side by side. */
    textFiles?: Partial<Record<Language, string>>;
  }
}

/** Milliseconds after which English has to do. */
const PATIENCE = 10_000;

async function fetchTexts(address: string) {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${address} was not sent: ${reply.status}`);
  return reply.json();
}

const coming = new Map<Language, Promise<void>>();

/** Resolves when the texts of a language are there, or can't be had for now. */
export async function bringTexts(language: Language): Promise<void> {
  const address = window.textFiles?.[language];
  if (!address) return;
  const texts =
    coming.get(language) ??
    untilLoaded(
      () => fetchTexts(address),
      () => true,
    ).then((found) => addTexts(language, found));
  coming.set(language, texts);
  await Promise.race([texts, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
}
