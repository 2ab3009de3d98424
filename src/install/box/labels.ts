/*
 * Holds the wording for scanning, typing and confirming the code on a tracker's box, and for
 * refusing a tracker that doesn't fit. The texts are handed to `defineLabels` when the module
 * loads, and their keys are merged into the shared `Labels` type, through which the screens name
 * them in `getLabel`. Each entry has the same five languages. The lengths 15 and 24 are written
 * out in the texts, so they have to be changed together with `IMEI_LENGTH` and `UID_LENGTH` in the
 * rules.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * Some texts serve in several places. `ENTER_ACT_CODE_MANUALLY` is the link below the camera, the
 * title of the dialog and the message after an unreadable code, so its wording has to suit all
 * three. The captions in the table of `Found` are also its React keys and must differ within a
 * language. `OBD_FOUR_EXCLUSIVE` comes in two pieces because the vehicle's model goes between
 * them, at a place that differs by language.
 */
const labels = defineLabels({
  SCAN_ACT_CODE: {
    en: 'Scan the activation code',
    hi: 'एक्टिवेशन कोड स्कैन करें',
    mr: 'ॲक्टिव्हेशन कोड स्कॅन करा',
    ta: 'ஆக்டிவேஷன் குறியீட்டை ஸ்கேன் செய்யவும்',
    kn: 'ಆ್ಯಕ್ಟಿವೇಶನ್ ಕೋಡ್ ಸ್ಕ್ಯಾನ್ ಮಾಡಿ',
  },
  OPEN_BOX_QR: {
    en: 'You find the code on the tracker’s box.',
    hi: 'कोड ट्रैकर के डिब्बे पर छपा है।',
    mr: 'कोड ट्रॅकरच्या बॉक्सवर आहे.',
    ta: 'குறியீடு டிராக்கரின் பெட்டியில் உள்ளது.',
    kn: 'ಕೋಡ್ ಟ್ರ್ಯಾಕರ್‌ನ ಬಾಕ್ಸ್ ಮೇಲಿದೆ.',
  },
  ENTER_ACT_CODE_MANUALLY: {
    en: 'Type the activation code',
    hi: 'एक्टिवेशन कोड लिखें',
    mr: 'ॲक्टिव्हेशन कोड टाइप करा',
    ta: 'குறியீட்டை உள்ளிடவும்',
    kn: 'ಆ್ಯಕ್ಟಿವೇಶನ್ ಕೋಡ್ ನಮೂದಿಸಿ',
  },
  ENTER_UID__PLACEHLDER: {
    en: 'UID (24 characters)',
    hi: 'UID (24 अक्षर)',
    mr: 'UID (24 अक्षरे)',
    ta: 'UID (24 எழுத்துகள்)',
    kn: 'UID (24 ಅಕ್ಷರಗಳು)',
  },
  ENTR_IMEI: {
    en: 'IMEI (15 digits)',
    hi: 'IMEI (15 अंक)',
    mr: 'IMEI (15 अंक)',
    ta: 'IMEI (15 இலக்கங்கள்)',
    kn: 'IMEI (15 ಅಂಕಿಗಳು)',
  },
  PLS_ENTER_VAL_IMEI: {
    en: 'The IMEI has 15 digits. Please check it.',
    hi: 'IMEI में 15 अंक होते हैं। कृपया जाँच लें।',
    mr: 'IMEI मध्ये 15 अंक असतात. कृपया तपासा.',
    ta: 'IMEI-இல் 15 இலக்கங்கள் இருக்கும். சரிபார்க்கவும்.',
    kn: 'IMEI ನಲ್ಲಿ 15 ಅಂಕಿಗಳಿರುತ್ತವೆ. ದಯವಿಟ್ಟು ಪರಿಶೀಲಿಸಿ.',
  },
  PLS_ENTER_VAL_UUID: {
    en: 'The UID has 24 characters. Please check it.',
    hi: 'UID में 24 अक्षर होते हैं। कृपया जाँच लें।',
    mr: 'UID मध्ये 24 अक्षरे असतात. कृपया तपासा.',
    ta: 'UID-இல் 24 எழுத்துகள் இருக்கும். சரிபார்க்கவும்.',
    kn: 'UID ನಲ್ಲಿ 24 ಅಕ್ಷರಗಳಿರುತ್ತವೆ. ದಯವಿಟ್ಟು ಪರಿಶೀಲಿಸಿ.',
  },

  // What was found
  SCANNED_SCSFLY: {
    en: 'We have found your tracker',
    hi: 'आपका ट्रैकर मिल गया',
    mr: 'तुमचा ट्रॅकर सापडला',
    ta: 'உங்கள் டிராக்கர் கண்டறியப்பட்டது',
    kn: 'ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ಸಿಕ್ಕಿದೆ',
  },
  PRODUCT: { en: 'Product', hi: 'प्रोडक्ट', mr: 'प्रॉडक्ट', ta: 'தயாரிப்பு', kn: 'ಉತ್ಪನ್ನ' },
  APP_SUBS: {
    en: 'App subscription',
    hi: 'ऐप का सब्सक्रिप्शन',
    mr: 'ॲपचे सबस्क्रिप्शन',
    ta: 'ஆப் சந்தா',
    kn: 'ಆ್ಯಪ್ ಚಂದಾದಾರಿಕೆ',
  },
  SUBS_PLAN: {
    en: 'Data plan',
    hi: 'डेटा प्लान',
    mr: 'डेटा प्लॅन',
    ta: 'டேட்டா திட்டம்',
    kn: 'ಡೇಟಾ ಪ್ಲಾನ್',
  },
  ACT_CODE: {
    en: 'Activation code',
    hi: 'एक्टिवेशन कोड',
    mr: 'ॲक्टिव्हेशन कोड',
    ta: 'ஆக்டிவேஷன் குறியீடு',
    kn: 'ಆ್ಯಕ್ಟಿವೇಶನ್ ಕೋಡ್',
  },
  CHK_ACT_CODE: {
    en: 'Please check that this is the code on your box.',
    hi: 'कृपया देख लें कि आपके डिब्बे पर यही कोड है।',
    mr: 'तुमच्या बॉक्सवर हाच कोड आहे का ते कृपया पाहा.',
    ta: 'உங்கள் பெட்டியில் இதே குறியீடு உள்ளதா எனப் பார்க்கவும்.',
    kn: 'ನಿಮ್ಮ ಬಾಕ್ಸ್ ಮೇಲೆ ಇದೇ ಕೋಡ್ ಇದೆಯೇ ಎಂದು ನೋಡಿ.',
  },
  MAP_FAILED: {
    en: 'This tracker doesn’t fit',
    hi: 'यह ट्रैकर इसमें नहीं लगेगा',
    mr: 'हा ट्रॅकर यात बसणार नाही',
    ta: 'இந்த டிராக்கர் பொருந்தாது',
    kn: 'ಈ ಟ್ರ್ಯಾಕರ್ ಹೊಂದುವುದಿಲ್ಲ',
  },
  OBD_FOUR_EXCLUSIVE: {
    en: ['It plugs into cars and trucks only, not into your', '.'],
    hi: ['यह सिर्फ़ कार और ट्रक में लगता है, आपके वाहन', 'में नहीं।'],
    mr: ['हा फक्त कार आणि ट्रकमध्ये बसतो, तुमच्या वाहनात नाही:', '.'],
    ta: ['இது கார், லாரிகளில் மட்டுமே பொருந்தும்; உங்கள் வாகனத்தில் அல்ல:', '.'],
    kn: ['ಇದು ಕಾರು ಮತ್ತು ಲಾರಿಗಳಿಗೆ ಮಾತ್ರ; ನಿಮ್ಮ ವಾಹನಕ್ಕಲ್ಲ:', '.'],
  },
  DEMO_PLAN: {
    en: 'Demo',
    hi: 'डेमो',
    mr: 'डेमो',
    ta: 'டெமோ',
    kn: 'ಡೆಮೊ',
  },
});

/**
 * Taken from the object itself, so a key added above is known to the type without a second entry.
 */
type BoxLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends BoxLabels {}
}
