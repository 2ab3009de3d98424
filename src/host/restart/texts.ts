import { deviceLanguage } from '../phone/language';

/**
 * The few words that the host shows by itself. The application's labels are not at hand when it
 * cannot start, so these follow the device's language.
 */
const WORDS = {
  en: 'Try again',
  hi: 'फिर से कोशिश करें',
  mr: 'पुन्हा प्रयत्न करा',
  ta: 'மீண்டும் முயற்சி செய்',
  kn: 'ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ',
};

export const tryAgainText = (): string => WORDS[deviceLanguage() as keyof typeof WORDS] ?? WORDS.en;
