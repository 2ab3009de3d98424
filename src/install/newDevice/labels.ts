import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  SCAN: { en: 'Scan', hi: 'स्कैन करें', mr: 'स्कॅन करा', ta: 'ஸ்கேன் செய்', kn: 'ಸ್ಕ್ಯಾನ್ ಮಾಡಿ' },
  SELECT_VEH_TYPE: {
    en: 'Choose the type of vehicle',
    hi: 'वाहन का प्रकार चुनें',
    mr: 'वाहनाचा प्रकार निवडा',
    ta: 'வாகன வகையைத் தேர்ந்தெடுக்கவும்',
    kn: 'ವಾಹನದ ವಿಧ ಆಯ್ಕೆಮಾಡಿ',
  },
  SELECT_FROM_UNMAPPED_TEXT: {
    en: 'It goes into a vehicle that I have added already',
    hi: 'इसे पहले से जोड़े गए वाहन में लगाना है',
    mr: 'आधी जोडलेल्या वाहनात बसवायचा आहे',
    ta: 'ஏற்கனவே சேர்த்த வாகனத்தில் பொருத்த வேண்டும்',
    kn: 'ಈಗಾಗಲೇ ಸೇರಿಸಿದ ವಾಹನದಲ್ಲಿ ಅಳವಡಿಸಬೇಕು',
  },
  CHOOSE_VEHICLE: {
    en: 'Choose the vehicle',
    hi: 'वाहन चुनें',
    mr: 'वाहन निवडा',
    ta: 'வாகனத்தைத் தேர்ந்தெடுக்கவும்',
    kn: 'ವಾಹನ ಆಯ್ಕೆಮಾಡಿ',
  },
  TEMP_REG_TEXT: {
    en: 'This is a temporary number',
    hi: 'यह अस्थायी नंबर है',
    mr: 'हा तात्पुरता नंबर आहे',
    ta: 'இது தற்காலிக எண்',
    kn: 'ಇದು ತಾತ್ಕಾಲಿಕ ಸಂಖ್ಯೆ',
  },
  INCORRECT_REG_MSG: {
    en: 'Enter the 8 to 11 letters and digits on the number plate.',
    hi: 'नंबर प्लेट के 8 से 11 अक्षर और अंक लिखें।',
    mr: 'नंबर प्लेटवरील 8 ते 11 अक्षरे आणि अंक टाका.',
    ta: 'நம்பர் பிளேட்டில் உள்ள 8 முதல் 11 எழுத்துகளையும் எண்களையும் உள்ளிடவும்.',
    kn: 'ನಂಬರ್ ಪ್ಲೇಟ್‌ನಲ್ಲಿರುವ 8 ರಿಂದ 11 ಅಕ್ಷರ ಮತ್ತು ಅಂಕಿಗಳನ್ನು ನಮೂದಿಸಿ.',
  },
  COUNTRY_ERROR: {
    en: 'Choose your country',
    hi: 'अपना देश चुनें',
    mr: 'तुमचा देश निवडा',
    ta: 'உங்கள் நாட்டைத் தேர்ந்தெடுக்கவும்',
    kn: 'ನಿಮ್ಮ ದೇಶ ಆಯ್ಕೆಮಾಡಿ',
  },
  ADD_DEVICE_BTN: {
    en: 'Register the tracker',
    hi: 'ट्रैकर रजिस्टर करें',
    mr: 'ट्रॅकर नोंदवा',
    ta: 'டிராக்கரைப் பதிவு செய்',
    kn: 'ಟ್ರ್ಯಾಕರ್ ನೋಂದಾಯಿಸಿ',
  },
});

type NewDeviceLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends NewDeviceLabels {}
}
