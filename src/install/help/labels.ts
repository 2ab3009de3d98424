/*
 * Defines the texts of the help page in five languages, and adds their keys to the shared label
 * types.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  GET_ON_CALL: {
    en: 'We guide you through the installation on the phone.',
    hi: 'हम फ़ोन पर इंस्टॉलेशन में आपकी मदद करेंगे।',
    mr: 'आम्ही फोनवर इन्स्टॉलेशनसाठी तुम्हाला मदत करू.',
    ta: 'பொருத்துவதற்கு நாங்கள் தொலைபேசியில் வழிகாட்டுகிறோம்.',
    kn: 'ಅಳವಡಿಕೆಗೆ ನಾವು ಫೋನ್‌ನಲ್ಲಿ ಮಾರ್ಗದರ್ಶನ ನೀಡುತ್ತೇವೆ.',
  },
  SCHED_INST: {
    en: 'Choose a time',
    hi: 'समय चुनें',
    mr: 'वेळ निवडा',
    ta: 'நேரத்தைத் தேர்ந்தெடு',
    kn: 'ಸಮಯ ಆಯ್ಕೆಮಾಡಿ',
  },
  CALL_US: {
    en: 'Call us now',
    hi: 'अभी कॉल करें',
    mr: 'आत्ता कॉल करा',
    ta: 'இப்போதே அழை',
    kn: 'ಈಗಲೇ ಕರೆ ಮಾಡಿ',
  },
});

type HelpLabels = typeof labels;
/**
 * Merges the keys into the shared `Labels` interface, so their types follow the object above and
 * need no second list.
 */
declare module '../../store/labels/define' {
  interface Labels extends HelpLabels {}
}
