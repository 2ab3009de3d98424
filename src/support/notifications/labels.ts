/*
 * Defines the texts of the notification pages in English, Hindi, Marathi, Tamil and Kannada, and
 * adds their keys to the shared Labels interface. The type is derived from the object itself, so a
 * key added to the object is known to the interface without a second list.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  NO_NOTIFS_FOUND: {
    en: 'There are no notifications here.',
    hi: 'यहाँ कोई सूचना नहीं है।',
    mr: 'इथे एकही नोटिफिकेशन नाही.',
    ta: 'இங்கே அறிவிப்புகள் எதுவும் இல்லை.',
    kn: 'ಇಲ್ಲಿ ಯಾವುದೇ ಅಧಿಸೂಚನೆಗಳಿಲ್ಲ.',
  },
  NO_NOTIF_YET: {
    en: 'All quiet so far. Notifications about this vehicle appear here.',
    hi: 'अब तक सब शांत है। इस वाहन की सूचनाएँ यहाँ दिखेंगी।',
    mr: 'आतापर्यंत सर्व शांत आहे. या वाहनाची नोटिफिकेशन इथे दिसतील.',
    ta: 'இதுவரை எதுவும் நடக்கவில்லை. இந்த வாகனத்தின் அறிவிப்புகள் இங்கே தோன்றும்.',
    kn: 'ಇದುವರೆಗೆ ಎಲ್ಲವೂ ಶಾಂತ. ಈ ವಾಹನದ ಅಧಿಸೂಚನೆಗಳು ಇಲ್ಲಿ ಕಾಣುತ್ತವೆ.',
  },
  FETCHING_NOTIFS: {
    en: 'Fetching your notifications',
    hi: 'आपकी सूचनाएँ आ रही हैं',
    mr: 'तुमची नोटिफिकेशन येत आहेत',
    ta: 'உங்கள் அறிவிப்புகள் பெறப்படுகின்றன',
    kn: 'ನಿಮ್ಮ ಅಧಿಸೂಚನೆಗಳನ್ನು ಪಡೆಯಲಾಗುತ್ತಿದೆ',
  },
  NOTIF_TYPES: {
    en: 'Kinds of notifications',
    hi: 'सूचनाओं के प्रकार',
    mr: 'नोटिफिकेशनचे प्रकार',
    ta: 'அறிவிப்பு வகைகள்',
    kn: 'ಅಧಿಸೂಚನೆಗಳ ವಿಧಗಳು',
  },
  CLEAR_BUTTON: {
    en: 'Clear',
    hi: 'फ़िल्टर हटाएँ',
    mr: 'फिल्टर हटवा',
    ta: 'தேர்வை நீக்கு',
    kn: 'ಆಯ್ಕೆ ತೆಗೆಯಿರಿ',
  },
});

type Own = typeof labels;
/**
 * Only an interface can be merged into one declared elsewhere, which a type alias cannot; hence
 * the empty body that extends Own.
 */
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
