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
});

type LandingLabels = typeof labels;
declare module '../../../store/labels/define' {
  interface Labels extends LandingLabels {}
}
