/*
 * Passes one table of texts to defineLabels as the module loads, so importing the module is what
 * puts these texts in place; a test that draws shared components imports it for that effect alone.
 * Each key holds its wording in the same five languages: en, hi, mr, ta and kn. Components ask for
 * a text by key through getLabel, as the failed page does with PAGE_FAILED. The closing lines feed
 * the table's type back into the shared Labels interface, so the keys are written down once and
 * serve both the running program and the compiler.
 */
import { defineLabels } from '../store/labels/define';

/** The texts of the shared components. */
const labels = defineLabels({
  ADD_TEXT: { en: 'Add', hi: 'जोड़ें', mr: 'जोडा', ta: 'சேர்', kn: 'ಸೇರಿಸಿ' },
  BACK_TEXT: { en: 'Back', hi: 'वापस', mr: 'मागे', ta: 'பின்செல்', kn: 'ಹಿಂದೆ' },
  FILTER: { en: 'Filter', hi: 'फ़िल्टर', mr: 'फिल्टर', ta: 'வடிகட்டு', kn: 'ಫಿಲ್ಟರ್ ಮಾಡಿ' },
  SELECT_TEXT: { en: 'Select', hi: 'चुनें', mr: 'निवडा', ta: 'தேர்ந்தெடு', kn: 'ಆಯ್ಕೆಮಾಡಿ' },
  PROGRESS: { en: 'Progress', hi: 'प्रगति', mr: 'प्रगती', ta: 'முன்னேற்றம்', kn: 'ಪ್ರಗತಿ' },
  PROCESSING_REQUEST: {
    en: 'Processing your request. Please wait...',
    hi: 'आपका अनुरोध पूरा किया जा रहा है। कृपया रुकें...',
    mr: 'तुमची विनंती पूर्ण होत आहे. कृपया थांबा...',
    ta: 'உங்கள் கோரிக்கை நிறைவேறுகிறது. காத்திருக்கவும்...',
    kn: 'ನಿಮ್ಮ ಕೋರಿಕೆ ಪೂರ್ಣಗೊಳ್ಳುತ್ತಿದೆ. ದಯವಿಟ್ಟು ಕಾಯಿರಿ...',
  },

  PLAY: { en: 'Play', hi: 'चलाएँ', mr: 'प्ले करा', ta: 'இயக்கு', kn: 'ಪ್ಲೇ ಮಾಡಿ' },
  PAUSE: { en: 'Pause', hi: 'रोकें', mr: 'थांबवा', ta: 'இடைநிறுத்து', kn: 'ವಿರಾಮಗೊಳಿಸಿ' },

  PAGE_FAILED: {
    en: "This page can't be shown.",
    hi: 'यह पेज नहीं दिखाया जा सकता।',
    mr: 'हे पेज दाखवता येत नाही.',
    ta: 'இந்தப் பக்கத்தைக் காட்ட முடியவில்லை.',
    kn: 'ಈ ಪುಟವನ್ನು ತೋರಿಸಲು ಆಗುತ್ತಿಲ್ಲ.',
  },

  MBL_NO_PLACEHOLDER: {
    en: 'Mobile number',
    hi: 'मोबाइल नंबर',
    mr: 'मोबाइल नंबर',
    ta: 'மொபைல் எண்',
    kn: 'ಮೊಬೈಲ್ ಸಂಖ್ಯೆ',
  },
  ENTER_MOBILE_NO: {
    en: 'Enter your mobile number',
    hi: 'अपना मोबाइल नंबर डालें',
    mr: 'तुमचा मोबाइल नंबर टाका',
    ta: 'எண்ணை உள்ளிடவும்',
    kn: 'ಸಂಖ್ಯೆ ನಮೂದಿಸಿ',
  },
  SELECT_COUNTRY_ISD: {
    en: 'Select your country code',
    hi: 'अपने देश का कोड चुनें',
    mr: 'तुमच्या देशाचा कोड निवडा',
    ta: 'உங்கள் நாட்டின் குறியீடு',
    kn: 'ನಿಮ್ಮ ದೇಶದ ಕೋಡ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  ISD_LABEL: { en: 'Code', hi: 'कोड', mr: 'कोड', ta: 'குறியீடு', kn: 'ಕೋಡ್' },
  SHOW_PASSWORD: {
    en: 'Show password',
    hi: 'पासवर्ड दिखाएँ',
    mr: 'पासवर्ड दाखवा',
    ta: 'கடவுச்சொல்லைக் காட்டு',
    kn: 'ಪಾಸ್‌ವರ್ಡ್ ತೋರಿಸಿ',
  },
  HIDE_PASSWORD: {
    en: 'Hide password',
    hi: 'पासवर्ड छिपाएँ',
    mr: 'पासवर्ड लपवा',
    ta: 'கடவுச்சொல்லை மறை',
    kn: 'ಪಾಸ್‌ವರ್ಡ್ ಮರೆಮಾಡಿ',
  },
  CITY_LABEL: { en: 'City', hi: 'शहर', mr: 'शहर', ta: 'நகரம்', kn: 'ನಗರ' },
  ENTER_CITY: {
    en: 'Choose your city',
    hi: 'अपना शहर चुनें',
    mr: 'तुमचे शहर निवडा',
    ta: 'உங்கள் நகரத்தைத் தேர்ந்தெடுக்கவும்',
    kn: 'ನಿಮ್ಮ ನಗರ ಆಯ್ಕೆಮಾಡಿ',
  },
  CITY_ERROR: {
    en: 'Please choose your city',
    hi: 'कृपया अपना शहर चुनें',
    mr: 'कृपया तुमचे शहर निवडा',
    ta: 'உங்கள் நகரத்தைத் தேர்ந்தெடுக்கவும்',
    kn: 'ದಯವಿಟ್ಟು ನಿಮ್ಮ ನಗರ ಆಯ್ಕೆಮಾಡಿ',
  },

  DATE_RANGE: {
    en: 'Choose the dates',
    hi: 'तारीखें चुनें',
    mr: 'तारखा निवडा',
    ta: 'தேதிகளைத் தேர்ந்தெடுக்கவும்',
    kn: 'ದಿನಾಂಕಗಳನ್ನು ಆಯ್ಕೆಮಾಡಿ',
  },
  START_DATE: {
    en: 'Start date',
    hi: 'शुरुआत की तारीख',
    mr: 'सुरुवातीची तारीख',
    ta: 'தொடக்கத் தேதி',
    kn: 'ಆರಂಭದ ದಿನಾಂಕ',
  },
  END_DATE: {
    en: 'End date',
    hi: 'आखिरी तारीख',
    mr: 'शेवटची तारीख',
    ta: 'முடிவுத் தேதி',
    kn: 'ಕೊನೆಯ ದಿನಾಂಕ',
  },
  APPLY_BUTTON: {
    en: 'Apply',
    hi: 'लागू करें',
    mr: 'लागू करा',
    ta: 'பயன்படுத்து',
    kn: 'ಅನ್ವಯಿಸಿ',
  },
  DATE: { en: 'Date', hi: 'तारीख', mr: 'तारीख', ta: 'தேதி', kn: 'ದಿನಾಂಕ' },
  TIME: { en: 'Time', hi: 'समय', mr: 'वेळ', ta: 'நேரம்', kn: 'ಸಮಯ' },
  HOUR: { en: 'Hour', hi: 'घंटा', mr: 'तास', ta: 'மணி', kn: 'ಗಂಟೆ' },
  MINUTE: { en: 'Minute', hi: 'मिनट', mr: 'मिनिट', ta: 'நிமிடம்', kn: 'ನಿಮಿಷ' },

  ODOMETER: {
    en: 'Odometer reading',
    hi: 'ओडोमीटर रीडिंग',
    mr: 'ओडोमीटर रीडिंग',
    ta: 'ஓடோமீட்டர் அளவு',
    kn: 'ಓಡೋಮೀಟರ್ ರೀಡಿಂಗ್',
  },
  STARS: {
    en: ['Rating:', 'of 5'],
    hi: ['रेटिंग: 5 में से', ''],
    mr: ['रेटिंग: 5 पैकी', ''],
    ta: ['மதிப்பீடு: 5-இல்', ''],
    kn: ['ರೇಟಿಂಗ್: 5 ರಲ್ಲಿ', ''],
  },
  PROFILE_PICTURE: {
    en: 'Profile picture',
    hi: 'प्रोफ़ाइल फ़ोटो',
    mr: 'प्रोफाइल फोटो',
    ta: 'சுயவிவரப் படம்',
    kn: 'ಪ್ರೊಫೈಲ್ ಚಿತ್ರ',
  },
  GO_MAX_LABEL: { en: 'GO MAX', hi: 'MAX लें', mr: 'MAX घ्या', ta: 'MAX பெறு', kn: 'MAX ಪಡೆಯಿರಿ' },
  BUY_TARVO_DEVICE: {
    en: 'Buy a Tarvo tracker',
    hi: 'Tarvo ट्रैकर खरीदें',
    mr: 'Tarvo ट्रॅकर घ्या',
    ta: 'டிராக்கர் வாங்கு',
    kn: 'Tarvo ಟ್ರ್ಯಾಕರ್ ಖರೀದಿಸಿ',
  },
});

/**
 * Taken from the value, so a key added to the table or removed from it changes this type with no
 * second list to keep in step. The alias is needed because an interface can extend a named type
 * but not a typeof expression.
 */
type Own = typeof labels;
/**
 * The path has to lead to the same module as the import at the top, since the declaration adds to
 * the types of that module. It leaves nothing behind at run time: the call to defineLabels is what
 * brings the texts, this block only what the compiler knows of them.
 */
declare module '../store/labels/define' {
  // The body stays empty because the members come from Own. It has to be an interface, as
  // declarations of one interface merge, while a second type alias of the same name would be an
  // error. If two tables extended here give one key different types, the compiler reports a clash.
  interface Labels extends Own {}
}
