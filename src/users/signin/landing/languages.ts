import type { LanguageId } from '../../../store/labels/define';

/** The languages by their ids, each in its own words, so that everybody finds theirs. */
export const LANGUAGES = {
  '1': 'English',
  '2': 'हिंदी',
  '3': 'मराठी',
  '4': 'தமிழ்',
  '5': 'ಕನ್ನಡ',
} satisfies Readonly<Record<LanguageId, string>>;
