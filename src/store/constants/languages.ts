import type { LanguageId } from '../labels/define';

type ByLanguage = Readonly<Record<LanguageId, string>>;

/** Names and codes that others use for the application's languages, by their ids. */
export const APP_LANGUAGES: Readonly<Record<number, string>> = {
  1: 'English',
  2: 'Hindi',
  3: 'Marathi',
  4: 'Tamil',
  5: 'Kannada',
} satisfies ByLanguage;

/** The checkout does not speak Kannada. */
export const RAZORPAY_LANGS: Readonly<Record<number, string>> = {
  1: 'en',
  2: 'hi',
  3: 'mar',
  4: 'tam',
  5: 'en',
} satisfies ByLanguage;

/** The folders of the spoken installation guide, in the order of its language menu. */
export const AUDIO_LANG = ['English', 'Hindi', 'Marathi', 'Tamil', 'Telgu'] as const;
