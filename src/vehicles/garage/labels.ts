/*
 * Holds the garage's texts in English, Hindi, Marathi, Tamil and Kannada, and passes them to
 * `defineLabels` when the module is loaded. Nothing is exported: the keys become known to the type
 * checker through the shared `Labels` interface, which is extended at the end from the type of the
 * very same object. A label added to the object is therefore typed without a second list to
 * maintain.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * An entry is either one text or a pair, the words before and after a value. Word order differs
 * between languages, so a side may be empty: with "3 days", `EXPIRED_N_AGO` reads "Ended 3 days
 * ago" in English, while Hindi has all its words after the value. Keep the empty strings, as the
 * position in the pair carries the meaning.
 */
const labels = defineLabels({
  GARAGE_IS_EMPTY: {
    en: 'There is no vehicle in your garage yet.',
    hi: 'आपके गैराज में अभी कोई वाहन नहीं है।',
    mr: 'तुमच्या गॅरेजमध्ये अजून वाहन नाही.',
    ta: 'உங்கள் கேரேஜில் இன்னும் வாகனம் இல்லை.',
    kn: 'ನಿಮ್ಮ ಗ್ಯಾರೇಜ್‌ನಲ್ಲಿ ಇನ್ನೂ ವಾಹನವಿಲ್ಲ.',
  },
  /** Of one vehicle in a list. */
  THIS_NOT_CALIBRATED: {
    en: 'Not calibrated yet',
    hi: 'अभी कैलिब्रेट नहीं हुआ',
    mr: 'अजून कॅलिब्रेट झालेला नाही',
    ta: 'இன்னும் கேலிப்ரேட் செய்யப்படவில்லை',
    kn: 'ಇನ್ನೂ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಆಗಿಲ್ಲ',
  },

  // Data plan and warranty
  DATA_PLAN: {
    en: 'Data plan',
    hi: 'डेटा प्लान',
    mr: 'डेटा प्लॅन',
    ta: 'டேட்டா திட்டம்',
    kn: 'ಡೇಟಾ ಪ್ಲಾನ್',
  },
  RECHARGE_NOW: {
    en: 'Recharge',
    hi: 'रिचार्ज करें',
    mr: 'रिचार्ज करा',
    ta: 'ரீசார்ஜ் செய்',
    kn: 'ರೀಚಾರ್ಜ್ ಮಾಡಿ',
  },
  RENEW_NOW: { en: 'Renew', hi: 'बढ़ाएँ', mr: 'वाढवा', ta: 'புதுப்பி', kn: 'ನವೀಕರಿಸಿ' },
  EXPIRES_IN_N: {
    en: ['Ends in', ''],
    hi: ['खत्म होने में', 'बाकी'],
    mr: ['संपायला बाकी:', ''],
    ta: ['முடிய இன்னும்', ''],
    kn: ['ಮುಗಿಯಲು ಇನ್ನೂ', ''],
  },
  EXPIRED_N_AGO: {
    en: ['Ended', 'ago'],
    hi: ['', 'पहले खत्म'],
    mr: ['संपून झाले:', ''],
    ta: ['முடிந்து', 'ஆகிறது'],
    kn: ['ಮುಗಿದು', 'ಆಯಿತು'],
  },
  ENDED_TODAY: {
    en: 'Ended today',
    hi: 'आज खत्म',
    mr: 'आज मुदत संपली',
    ta: 'இன்று முடிந்தது',
    kn: 'ಇಂದು ಮುಗಿಯಿತು',
  },

  // New notifications
  '1_NEW_NOTIF': {
    en: '1 new notification',
    hi: '1 नई सूचना',
    mr: '1 नवीन नोटिफिकेशन',
    ta: '1 புதிய அறிவிப்பு',
    kn: '1 ಹೊಸ ಅಧಿಸೂಚನೆ',
  },
  NEW_NOTIFS: {
    en: ['', 'new notifications'],
    hi: ['', 'नई सूचनाएँ'],
    mr: ['', 'नवीन नोटिफिकेशन'],
    ta: ['', 'புதிய அறிவிப்புகள்'],
    kn: ['', 'ಹೊಸ ಅಧಿಸೂಚನೆಗಳು'],
  },

  // A tracker for a vehicle that has none
  SECURE_YOUR_VEHICLE: {
    en: 'Keep your vehicle safe',
    hi: 'अपने वाहन को सुरक्षित रखें',
    mr: 'तुमचे वाहन सुरक्षित ठेवा',
    ta: 'உங்கள் வாகனத்தைப் பாதுகாக்கவும்',
    kn: 'ನಿಮ್ಮ ವಾಹನವನ್ನು ಸುರಕ್ಷಿತವಾಗಿಡಿ',
  },
  SECURE_VEHICLE_DESC: {
    en: 'With a tracker you always know where it is.',
    hi: 'ट्रैकर से हमेशा पता रहता है कि वाहन कहाँ है।',
    mr: 'ट्रॅकरमुळे वाहन कुठे आहे ते नेहमी कळते.',
    ta: 'டிராக்கர் இருந்தால் வாகனம் எங்கே உள்ளது என்பது எப்போதும் தெரியும்.',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಇದ್ದರೆ ವಾಹನ ಎಲ್ಲಿದೆ ಎಂದು ಯಾವಾಗಲೂ ತಿಳಿಯುತ್ತದೆ.',
  },
  BOUGHT_DEVICE: {
    en: 'Do you have a tracker already?',
    hi: 'क्या आपके पास ट्रैकर पहले से है?',
    mr: 'तुमच्याकडे ट्रॅकर आधीच आहे का?',
    ta: 'உங்களிடம் ஏற்கனவே டிராக்கர் உள்ளதா?',
    kn: 'ನಿಮ್ಮ ಬಳಿ ಈಗಾಗಲೇ ಟ್ರ್ಯಾಕರ್ ಇದೆಯೇ?',
  },
  INSTALL_NOW: {
    en: 'Install it',
    hi: 'उसे लगाएँ',
    mr: 'तो बसवा',
    ta: 'அதைப் பொருத்து',
    kn: 'ಅದನ್ನು ಅಳವಡಿಸಿ',
  },
  ENABLE_LOCK_FEATURE: {
    en: 'Enable Vehicle Lock/Unlock Feature',
    hi: 'इंजन लॉक की सुविधा चालू करें',
    mr: 'इंजिन लॉकची सुविधा सुरू करा',
    ta: 'எஞ்சின் பூட்டு வசதியைச் செயல்படுத்து',
    kn: 'ಎಂಜಿನ್ ಲಾಕ್ ಸೌಲಭ್ಯ ಸಕ್ರಿಯಗೊಳಿಸಿ',
  },
});

/**
 * An interface can extend a named object type but not a `typeof` expression, hence this alias.
 */
type GarageLabels = typeof labels;
/**
 * Merges into the existing interface because this file is itself a module; the path has to lead to
 * the same module as the import above.
 */
declare module '../../store/labels/define' {
  interface Labels extends GarageLabels {}
}
