/*
 * Holds the texts of the notices in English, Hindi, Marathi, Tamil and Kannada, and adds their
 * keys to the shared `Labels` type, so that the type checker knows them wherever that type is
 * used.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * `EXPLORE_X` is a pair, the words before and after the name that the caller passes in: English
 * puts its verb before the name, the other languages put theirs after it.
 */
const labels = defineLabels({
  // A new feature
  NEW_UPDATE: {
    en: 'New update',
    hi: 'नया अपडेट',
    mr: 'नवीन अपडेट',
    ta: 'புதிய அப்டேட்',
    kn: 'ಹೊಸ ಅಪ್‌ಡೇಟ್',
  },
  INTRODUCING: {
    en: 'Introducing',
    hi: 'पेश है',
    mr: 'सादर आहे',
    ta: 'அறிமுகம்',
    kn: 'ಪರಿಚಯಿಸುತ್ತಿದ್ದೇವೆ',
  },
  EXPLORE_X: {
    en: ['Explore', ''],
    hi: ['', 'देखें'],
    mr: ['', 'पाहा'],
    ta: ['', 'பற்றி அறி'],
    kn: ['', 'ನೋಡಿ'],
  },

  // A tracker whose SIM card still sleeps
  DEVICE_NOT_ACTIVATED: {
    en: 'Your tracker isn’t activated yet',
    hi: 'आपका ट्रैकर अभी चालू नहीं हुआ है',
    mr: 'तुमचा ट्रॅकर अजून सुरू झालेला नाही',
    ta: 'உங்கள் டிராக்கர் இன்னும் செயல்படுத்தப்படவில்லை',
    kn: 'ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ಇನ್ನೂ ಸಕ್ರಿಯಗೊಂಡಿಲ್ಲ',
  },
  ACTIVATE_USE_FEATURE: {
    en: 'Activate it to see where your vehicle is and how it runs.',
    hi: 'इसे चालू करें और देखें कि आपका वाहन कहाँ है और कैसा चल रहा है।',
    mr: 'तो सुरू करा आणि तुमचे वाहन कुठे आहे व कसे चालले आहे ते पाहा.',
    ta: 'அதைச் செயல்படுத்தி, உங்கள் வாகனம் எங்கே உள்ளது, எப்படி ஓடுகிறது எனப் பார்க்கவும்.',
    kn: 'ಅದನ್ನು ಸಕ್ರಿಯಗೊಳಿಸಿ, ನಿಮ್ಮ ವಾಹನ ಎಲ್ಲಿದೆ, ಹೇಗೆ ಓಡುತ್ತಿದೆ ಎಂದು ನೋಡಿ.',
  },
  CONTACT_EXPERTS_SUPPORT: {
    en: 'Our support team helps you with it.',
    hi: 'हमारी सहायता टीम इसमें आपकी मदद करेगी।',
    mr: 'आमची सपोर्ट टीम यात तुम्हाला मदत करेल.',
    ta: 'எங்கள் உதவிக் குழு இதில் உங்களுக்கு உதவும்.',
    kn: 'ನಮ್ಮ ಸಹಾಯ ತಂಡ ಇದರಲ್ಲಿ ನಿಮಗೆ ಸಹಾಯ ಮಾಡುತ್ತದೆ.',
  },
  WHATSAPP: { en: 'WhatsApp', hi: 'WhatsApp', mr: 'WhatsApp', ta: 'WhatsApp', kn: 'WhatsApp' },
  TARVO_NIMBO_WAITING: {
    en: 'Your Tarvo Nimbo is waiting for you!',
    hi: 'आपका Tarvo Nimbo आपका इंतज़ार कर रहा है!',
    mr: 'तुमचा Tarvo Nimbo तुमची वाट पाहत आहे!',
    ta: 'உங்கள் Tarvo Nimbo உங்களுக்காகக் காத்திருக்கிறது!',
    kn: 'ನಿಮ್ಮ Tarvo Nimbo ನಿಮಗಾಗಿ ಕಾಯುತ್ತಿದೆ!',
  },
});

/**
 * Derived from the object, so that a label added above needs no second entry here.
 */
type NoticeLabels = typeof labels;
/**
 * The merge works only while this path leads to the module that declares `Labels`, and only with
 * an interface: a type alias of that name would clash.
 */
declare module '../../store/labels/define' {
  interface Labels extends NoticeLabels {}
}
