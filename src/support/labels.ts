/*
 * Defines the texts for choosing a pick-up place and entering an address, each in English, Hindi,
 * Marathi, Tamil and Kannada. The object goes to defineLabels as this module loads, and its type
 * is then merged into the shared Labels interface. Nothing is exported, so the module has its
 * effect just by being imported.
 */
import { defineLabels } from '../store/labels/define';

/**
 * Some texts depend on each other and have to change together, in all five languages. SLCT_ADR_TYP
 * quotes the words of ADDRESS_HOME and ADDRESS_WORK, so a new word for either must be put there
 * too. PLS_PRVD_ADRS names the same three things as HSE_FLT_BLK, and ENTR_VLD_PIN states the
 * length of 6 digits in words that no check is tied to.
 */
const labels = defineLabels({
  CONFIRM_LOCATION: {
    en: 'Confirm Location',
    hi: 'लोकेशन की पुष्टि करें',
    mr: 'लोकेशन निश्चित करा',
    ta: 'இருப்பிடத்தை உறுதிசெய்',
    kn: 'ಸ್ಥಳ ಖಚಿತಪಡಿಸಿ',
  },
  SLCT_PCKP_LOC: {
    en: 'Choose the pick-up place',
    hi: 'पिक-अप की जगह चुनें',
    mr: 'पिक-अपचे ठिकाण निवडा',
    ta: 'பிக்-அப் இடத்தைத் தேர்ந்தெடுக்கவும்',
    kn: 'ಪಿಕ್-ಅಪ್ ಸ್ಥಳ ಆಯ್ಕೆಮಾಡಿ',
  },
  MOVE_MAP_TO_PLACE: {
    en: 'Move the map until the pin is on the spot.',
    hi: 'मैप को तब तक खिसकाएँ, जब तक पिन सही जगह पर न आ जाए।',
    mr: 'पिन योग्य ठिकाणी येईपर्यंत नकाशा सरकवा.',
    ta: 'குறி சரியான இடத்திற்கு வரும் வரை வரைபடத்தை நகர்த்தவும்.',
    kn: 'ಪಿನ್ ಸರಿಯಾದ ಜಾಗಕ್ಕೆ ಬರುವವರೆಗೆ ನಕ್ಷೆಯನ್ನು ಸರಿಸಿ.',
  },
  PLACE_NOT_FOUND: {
    en: 'This place can’t be found. Move the map to it.',
    hi: 'यह जगह नहीं मिली। मैप को खिसकाकर वहाँ ले जाएँ।',
    mr: 'हे ठिकाण सापडले नाही. नकाशा सरकवून तिथे न्या.',
    ta: 'இந்த இடம் கிடைக்கவில்லை. வரைபடத்தை அங்கு நகர்த்தவும்.',
    kn: 'ಈ ಸ್ಥಳ ಸಿಗಲಿಲ್ಲ. ನಕ್ಷೆಯನ್ನು ಅಲ್ಲಿಗೆ ಸರಿಸಿ.',
  },
  MY_LOCATION: {
    en: 'My location',
    hi: 'मेरी लोकेशन',
    mr: 'माझे लोकेशन',
    ta: 'என் இருப்பிடம்',
    kn: 'ನನ್ನ ಸ್ಥಳ',
  },
  CHANGE_PLACE: { en: 'Change', hi: 'बदलें', mr: 'बदला', ta: 'மாற்று', kn: 'ಬದಲಿಸಿ' },
  CNFM_LOC_AND_PRCD: {
    en: 'Confirm and continue',
    hi: 'पुष्टि करके आगे बढ़ें',
    mr: 'निश्चित करून पुढे जा',
    ta: 'உறுதிசெய்து தொடர்',
    kn: 'ಖಚಿತಪಡಿಸಿ ಮುಂದುವರಿಯಿರಿ',
  },
  HSE_FLT_BLK: {
    en: 'House, flat or block',
    hi: 'मकान, फ़्लैट या ब्लॉक',
    mr: 'घर, फ्लॅट किंवा ब्लॉक',
    ta: 'வீடு, பிளாட் அல்லது பிளாக்',
    kn: 'ಮನೆ, ಫ್ಲಾಟ್ ಅಥವಾ ಬ್ಲಾಕ್',
  },
  PINCODE_LABEL: { en: 'PIN code', hi: 'पिन कोड', mr: 'पिन कोड', ta: 'பின்கோடு', kn: 'ಪಿನ್ ಕೋಡ್' },
  DRCTN_TO_RCH: {
    en: 'How to get there',
    hi: 'वहाँ कैसे पहुँचें',
    mr: 'तिथे कसे पोहोचायचे',
    ta: 'அங்கு எப்படிச் செல்வது',
    kn: 'ಅಲ್ಲಿಗೆ ತಲುಪುವುದು ಹೇಗೆ',
  },
  ADDRESS_TYPE: {
    en: 'Kind of address',
    hi: 'पते का प्रकार',
    mr: 'पत्त्याचा प्रकार',
    ta: 'முகவரி வகை',
    kn: 'ವಿಳಾಸದ ವಿಧ',
  },
  ADDRESS_HOME: { en: 'Home', hi: 'घर', mr: 'घर', ta: 'வீடு', kn: 'ಮನೆ' },
  ADDRESS_WORK: { en: 'Work', hi: 'ऑफ़िस', mr: 'ऑफिस', ta: 'அலுவலகம்', kn: 'ಕಚೇರಿ' },
  MK_DEF_ADRS: {
    en: 'Use this address from now on',
    hi: 'अब से यही पता इस्तेमाल करें',
    mr: 'यापुढे हाच पत्ता वापरा',
    ta: 'இனி இந்த முகவரியைப் பயன்படுத்து',
    kn: 'ಇನ್ನು ಮುಂದೆ ಈ ವಿಳಾಸ ಬಳಸಿ',
  },
  BOOK_SRVC: {
    en: 'Book service',
    hi: 'सर्विस बुक करें',
    mr: 'सर्व्हिस बुक करा',
    ta: 'சர்வீஸ் புக் செய்',
    kn: 'ಸರ್ವೀಸ್ ಬುಕ್ ಮಾಡಿ',
  },
  PLS_PRVD_ADRS: {
    en: 'Enter your house, flat or block.',
    hi: 'अपना मकान, फ़्लैट या ब्लॉक लिखें।',
    mr: 'तुमचे घर, फ्लॅट किंवा ब्लॉक लिहा.',
    ta: 'உங்கள் வீடு, பிளாட் அல்லது பிளாக்கை உள்ளிடவும்.',
    kn: 'ನಿಮ್ಮ ಮನೆ, ಫ್ಲಾಟ್ ಅಥವಾ ಬ್ಲಾಕ್ ನಮೂದಿಸಿ.',
  },
  SLCT_ADR_TYP: {
    en: 'Choose Home or Work.',
    hi: '“घर” या “ऑफ़िस” चुनें।',
    mr: '“घर” किंवा “ऑफिस” निवडा.',
    ta: '“வீடு” அல்லது “அலுவலகம்” என்பதைத் தேர்ந்தெடுக்கவும்.',
    kn: '“ಮನೆ” ಅಥವಾ “ಕಚೇರಿ” ಆಯ್ಕೆಮಾಡಿ.',
  },
  ENTR_VLD_PIN: {
    en: 'Enter a valid 6-digit PIN code.',
    hi: '6 अंकों का सही पिन कोड लिखें।',
    mr: '6 अंकी योग्य पिन कोड लिहा.',
    ta: 'சரியான 6 இலக்கப் பின்கோடு எண்ணை உள்ளிடவும்.',
    kn: 'ಸರಿಯಾದ 6 ಅಂಕಿಯ ಪಿನ್ ಕೋಡ್ ನಮೂದಿಸಿ.',
  },
});

/**
 * An interface can extend a named type but not a typeof expression, hence this alias. As it is
 * derived from the object, a new label gets its type without a second list to maintain.
 */
type Own = typeof labels;
/**
 * The path must lead to the same module as the import above, or the keys would not be merged into
 * its Labels. This part concerns types only and leaves nothing to run.
 */
declare module '../store/labels/define' {
  interface Labels extends Own {}
}
