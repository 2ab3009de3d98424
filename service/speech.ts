import type { AUDIO_LANG } from '../src/store/constants/languages';

/** The voices by the names of the folders with spoken files, one of which is spelt in its own way. */
const VOICES = {
  English: 'en',
  Hindi: 'hi',
  Marathi: 'mr',
  Tamil: 'ta',
  Telgu: 'te',
} as const satisfies Record<(typeof AUDIO_LANG)[number], string>;
type Folder = keyof typeof VOICES;

export const hasVoice = (folder: string): folder is Folder => Object.hasOwn(VOICES, folder);

const LISTENED = ['uncaughtException', 'unhandledRejection'] as const;
const listeners = () => LISTENED.map((name) => process.listeners(name as 'uncaughtException'));

async function read(text: string, voice: string): Promise<Uint8Array> {
  // Its dictionaries are large, and few want to hear anything.
  const { default: readOut } = await import('text2wav');
  const before = listeners();
  const { warn } = console;
  // It misses a browser each time, and says so.
  console.warn = () => {};
  const file = readOut(text, { voice });
  console.warn = warn;
  const wav = await file;
  // Each reading would listen for trouble in this process for ever.
  for (const [i, now] of listeners().entries()) {
    for (const listener of now) {
      if (!before[i]?.includes(listener)) process.off(LISTENED[i]!, listener);
    }
  }
  return wav;
}

const spoken = new Map<string, Promise<Uint8Array>>();
let last: Promise<unknown> = Promise.resolve();

/** A text read out, as a WAV file; each is made once, and one after the other. */
export function speak(text: string, folder: Folder): Promise<Uint8Array> {
  const key = `${folder} ${text}`;
  const file = spoken.get(key) ?? last.then(() => read(text, VOICES[folder]));
  spoken.set(key, file);
  last = file.catch(() => {});
  return file;
}
