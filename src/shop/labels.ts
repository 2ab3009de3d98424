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

  // Lengths of data plans; each text follows a number
  '1MONTH_APP_SUB_TEXT': {
    en: 'month of data',
    hi: 'महीने का डेटा प्लान',
    mr: 'महिन्याचा डेटा प्लॅन',
    ta: 'மாத டேட்டா திட்டம்',
    kn: 'ತಿಂಗಳ ಡೇಟಾ ಪ್ಲಾನ್',
  },
  MONTH_APP_SUB_TEXT: {
    en: 'months of data',
    hi: 'महीने का डेटा प्लान',
    mr: 'महिन्यांचा डेटा प्लॅन',
    ta: 'மாத டேட்டா திட்டம்',
    kn: 'ತಿಂಗಳ ಡೇಟಾ ಪ್ಲಾನ್',
  },
  '1MONTH_DATA_PLAN_TEXT': {
    en: 'month',
    hi: 'महीना',
    mr: 'महिना',
    ta: 'மாதம்',
    kn: 'ತಿಂಗಳು',
  },
  MONTH_DATA_PLAN_TEXT: {
    en: 'months',
    hi: 'महीने',
    mr: 'महिने',
    ta: 'மாதங்கள்',
    kn: 'ತಿಂಗಳು',
  },
});

type ShopLabels = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends ShopLabels {}
}
