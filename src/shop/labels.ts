import { defineLabels } from '../store/labels/define';

const labels = defineLabels({
  MY_DATA_PLAN: {
    en: 'My data plan',
    hi: 'मेरा डेटा प्लान',
    mr: 'माझा डेटा प्लॅन',
    ta: 'என் டேட்டா திட்டம்',
    kn: 'ನನ್ನ ಡೇಟಾ ಪ್ಲಾನ್',
  },
  DEV_WARRANTY: {
    en: 'Tracker warranty',
    hi: 'ट्रैकर की वारंटी',
    mr: 'ट्रॅकरची वॉरंटी',
    ta: 'டிராக்கர் வாரண்டி',
    kn: 'ಟ್ರ್ಯಾಕರ್ ವಾರಂಟಿ',
  },
  VEH_INSURANCE: {
    en: 'Vehicle insurance',
    hi: 'वाहन बीमा',
    mr: 'वाहन विमा',
    ta: 'வாகனக் காப்பீடு',
    kn: 'ವಾಹನ ವಿಮೆ',
  },
  ACCIDENT_INSURANCE: {
    en: 'Accident insurance',
    hi: 'दुर्घटना बीमा',
    mr: 'अपघात विमा',
    ta: 'விபத்துக் காப்பீடு',
    kn: 'ಅಪಘಾತ ವಿಮೆ',
  },
  CHECK_INTERNET: {
    en: 'Check your connection.',
    hi: 'अपना इंटरनेट कनेक्शन जाँचें।',
    mr: 'तुमचे इंटरनेट तपासा.',
    ta: 'உங்கள் இணையத்தைச் சரிபார்க்கவும்.',
    kn: 'ನಿಮ್ಮ ಇಂಟರ್ನೆಟ್ ಪರಿಶೀಲಿಸಿ.',
  },
  PLAN_DETAILS: {
    en: 'Plan details',
    hi: 'प्लान की जानकारी',
    mr: 'प्लॅनची माहिती',
    ta: 'திட்ட விவரங்கள்',
    kn: 'ಪ್ಲಾನ್ ವಿವರಗಳು',
  },
});

type ShopLabels = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends ShopLabels {}
}
