/*
 * Holds the texts of the landing page in five languages, and adds their keys to the shared
 * `Labels` interface by a type derived from the table itself.
 */
import { defineLabels } from '../../../store/labels/define';

const labels = defineLabels({
  SELECT_YOUR_LANG: {
    en: 'Choose your language',
    hi: 'अपनी भाषा चुनें',
    mr: 'तुमची भाषा निवडा',
    ta: 'உங்கள் மொழியைத் தேர்ந்தெடுக்கவும்',
    kn: 'ನಿಮ್ಮ ಭಾಷೆ ಆಯ್ಕೆಮಾಡಿ',
  },
  LETS_START: {
    en: 'Let’s start',
    hi: 'शुरू करें',
    mr: 'सुरू करूया',
    ta: 'தொடங்கலாம்',
    kn: 'ಆರಂಭಿಸೋಣ',
  },
  RESTART_FOR_LANGUAGE: {
    en: 'Please restart your Tarvo app for language change',
    hi: 'भाषा बदलने के लिए Tarvo ऐप फिर से शुरू करें',
    mr: 'भाषा बदलण्यासाठी Tarvo ॲप पुन्हा सुरू करा',
    ta: 'மொழியை மாற்ற Tarvo ஆப்பை மீண்டும் தொடங்கவும்',
    kn: 'ಭಾಷೆ ಬದಲಿಸಲು Tarvo ಆ್ಯಪ್ ಅನ್ನು ಮತ್ತೆ ಪ್ರಾರಂಭಿಸಿ',
  },
});

type LandingLabels = typeof labels;
/**
 * Declaration merging: a label added to the table above becomes part of `Labels` without a second
 * list to keep in step.
 */
declare module '../../../store/labels/define' {
  interface Labels extends LandingLabels {}
}
