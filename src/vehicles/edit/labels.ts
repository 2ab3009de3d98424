/*
 * Holds the texts of the form in which a vehicle's type, fuel, make, model and registration are
 * given, in five languages. The table goes to defineLabels once, when the module is loaded, and
 * its type is then merged into the shared Labels interface. The rules of the form return keys from
 * here as their messages, so the wording can change freely while a renamed key has to be renamed
 * there too.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * An entry has a text for en, hi, mr, ta and kn. The rules name SELECT_FUEL_TYPE, the three
 * INCORRECT_ keys and the fuels PETROL, DIESEL and ELECTRIC; the fourth fuel, CNG, has no entry
 * here and is typed apart from the label keys. The sample number RJ14AB1234 has 10 characters,
 * which fits the 8 to 10 that INCORRECT_REG_NO asks for.
 */
const labels = defineLabels({
  EDIT_VEHICLE: {
    en: 'Change vehicle details',
    hi: 'वाहन की जानकारी बदलें',
    mr: 'वाहनाची माहिती बदला',
    ta: 'வாகன விவரங்களைத் திருத்து',
    kn: 'ವಾಹನದ ವಿವರ ಬದಲಿಸಿ',
  },
  VEHICLE_TYPE_TEXT: {
    en: 'Type of vehicle',
    hi: 'वाहन का प्रकार',
    mr: 'वाहनाचा प्रकार',
    ta: 'வாகன வகை',
    kn: 'ವಾಹನದ ವಿಧ',
  },

  FUEL_TYPE: { en: 'Fuel', hi: 'ईंधन', mr: 'इंधन', ta: 'எரிபொருள்', kn: 'ಇಂಧನ' },
  PETROL: { en: 'Petrol', hi: 'पेट्रोल', mr: 'पेट्रोल', ta: 'பெட்ரோல்', kn: 'ಪೆಟ್ರೋಲ್' },
  DIESEL: { en: 'Diesel', hi: 'डीज़ल', mr: 'डिझेल', ta: 'டீசல்', kn: 'ಡೀಸೆಲ್' },
  ELECTRIC: {
    en: 'Electric',
    hi: 'इलेक्ट्रिक',
    mr: 'इलेक्ट्रिक',
    ta: 'எலக்ட்ரிக்',
    kn: 'ಎಲೆಕ್ಟ್ರಿಕ್',
  },
  SELECT_FUEL_TYPE: {
    en: 'Choose what your vehicle runs on.',
    hi: 'चुनें कि आपका वाहन किस ईंधन पर चलता है।',
    mr: 'तुमचे वाहन कोणत्या इंधनावर चालते ते निवडा.',
    ta: 'உங்கள் வாகனத்தின் எரிபொருளைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ನಿಮ್ಮ ವಾಹನದ ಇಂಧನ ಆಯ್ಕೆಮಾಡಿ.',
  },

  BIKE_MAKE_LABEL: { en: 'Make', hi: 'कंपनी', mr: 'कंपनी', ta: 'நிறுவனம்', kn: 'ಕಂಪನಿ' },
  VEHICLE_MAKE_PLACEHOLDER: {
    en: 'Choose the make',
    hi: 'कंपनी चुनें',
    mr: 'कंपनी निवडा',
    ta: 'நிறுவனத்தைத் தேர்ந்தெடு',
    kn: 'ಕಂಪನಿ ಆಯ್ಕೆಮಾಡಿ',
  },
  INCORRECT_BIKE_MAKE_MSG: {
    en: 'Choose the make of your vehicle.',
    hi: 'अपने वाहन की कंपनी चुनें।',
    mr: 'तुमच्या वाहनाची कंपनी निवडा.',
    ta: 'உங்கள் வாகனத்தின் நிறுவனத்தைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ನಿಮ್ಮ ವಾಹನದ ಕಂಪನಿ ಆಯ್ಕೆಮಾಡಿ.',
  },
  BIKE_MODEL_LABEL: { en: 'Model', hi: 'मॉडल', mr: 'मॉडेल', ta: 'மாடல்', kn: 'ಮಾಡೆಲ್' },
  VEHICLE_MODEL_PLACEHOLDER: {
    en: 'Choose the model',
    hi: 'मॉडल चुनें',
    mr: 'मॉडेल निवडा',
    ta: 'மாடலைத் தேர்ந்தெடு',
    kn: 'ಮಾಡೆಲ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  INCORRECT_BIKE_MODEL_MSG: {
    en: 'Choose the model of your vehicle.',
    hi: 'अपने वाहन का मॉडल चुनें।',
    mr: 'तुमच्या वाहनाचे मॉडेल निवडा.',
    ta: 'உங்கள் வாகனத்தின் மாடலைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ನಿಮ್ಮ ವಾಹನದ ಮಾಡೆಲ್ ಆಯ್ಕೆಮಾಡಿ.',
  },

  VEHICLE_NUM: {
    en: 'Registration number',
    hi: 'रजिस्ट्रेशन नंबर',
    mr: 'रजिस्ट्रेशन नंबर',
    ta: 'பதிவு எண்',
    kn: 'ನೋಂದಣಿ ಸಂಖ್ಯೆ',
  },
  VEHICLE_REG_PLACEHOLDER: {
    en: 'RJ14AB1234',
    hi: 'RJ14AB1234',
    mr: 'RJ14AB1234',
    ta: 'RJ14AB1234',
    kn: 'RJ14AB1234',
  },
  INCORRECT_REG_NO: {
    en: 'Enter the 8 to 10 letters and digits on the number plate.',
    hi: 'नंबर प्लेट के 8 से 10 अक्षर और अंक डालें।',
    mr: 'नंबर प्लेटवरील 8 ते 10 अक्षरे आणि अंक टाका.',
    ta: 'நம்பர் பிளேட்டில் உள்ள 8 முதல் 10 எழுத்துகளையும் எண்களையும் உள்ளிடவும்.',
    kn: 'ನಂಬರ್ ಪ್ಲೇಟ್‌ನಲ್ಲಿರುವ 8 ರಿಂದ 10 ಅಕ್ಷರ ಮತ್ತು ಅಂಕಿಗಳನ್ನು ನಮೂದಿಸಿ.',
  },
  OBJ_NM_PLACEHOLDER: {
    en: 'What you want to keep an eye on',
    hi: 'जिस पर आप नज़र रखना चाहते हैं',
    mr: 'ज्यावर तुम्हाला लक्ष ठेवायचे आहे',
    ta: 'நீங்கள் கண்காணிக்க விரும்புவது',
    kn: 'ನೀವು ಗಮನ ಇಡಲು ಬಯಸುವುದು',
  },
});

/**
 * An interface can't extend a typeof expression directly, so the type of the table needs a name
 * first.
 */
type EditLabels = typeof labels;
/**
 * This adds to the types of an existing module, which works only because the import above makes
 * this file a module itself.
 */
declare module '../../store/labels/define' {
  // Declarations of one interface merge, so these keys join those declared elsewhere; nothing of
  // it exists at run time.
  interface Labels extends EditLabels {}
}
