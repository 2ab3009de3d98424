/*
 * Holds the texts that frame the installation, in five languages, and makes their keys known to
 * the type checker. The table goes to `defineLabels` as soon as the module is loaded, and the type
 * of the result is merged into the shared `Labels` interface at the end. The menu and the hooks of
 * this folder then fetch a text by its key with `getLabel`, such as the question and the button
 * with which a step is taken back.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * Each entry carries en, hi, mr, ta and kn, so a new one needs the same five. The two step entries
 * hold a pair of strings per language instead of one: `STEP_X_DONE` keeps 'Step' and ', done'
 * apart, and a translation has to keep both parts in that order.
 */
const labels = defineLabels({
  DEV_INSTALLATION: {
    en: 'Installation',
    hi: 'इंस्टॉलेशन',
    mr: 'इन्स्टॉलेशन',
    ta: 'பொருத்துதல்',
    kn: 'ಅಳವಡಿಕೆ',
  },
  CMPLT_INST_TO_NAVAPP: {
    en: 'Complete installation process to explore app',
    hi: 'ऐप देखने के लिए पहले इंस्टॉलेशन पूरा करें',
    mr: 'ॲप पाहण्यासाठी आधी इन्स्टॉलेशन पूर्ण करा',
    ta: 'ஆப்பைப் பார்க்க, முதலில் பொருத்துதலை முடிக்கவும்',
    kn: 'ಆ್ಯಪ್ ನೋಡಲು ಮೊದಲು ಅಳವಡಿಕೆಯನ್ನು ಪೂರ್ಣಗೊಳಿಸಿ',
  },

  TRACKER_IS_GONE: {
    en: 'This vehicle or its tracker was removed on another phone. There is nothing left to install.',
    hi: 'यह वाहन या इसका ट्रैकर किसी दूसरे फ़ोन से हटा दिया गया है। अब इंस्टॉल करने को कुछ नहीं बचा।',
    mr: 'हे वाहन किंवा त्याचा ट्रॅकर दुसऱ्या फोनवरून हटवला आहे. आता बसवण्यासारखे काही उरले नाही.',
    ta: 'இந்த வாகனம் அல்லது அதன் டிராக்கர் வேறொரு மொபைலில் நீக்கப்பட்டது. இனி பொருத்த எதுவும் இல்லை.',
    kn: 'ಈ ವಾಹನವನ್ನು ಅಥವಾ ಅದರ ಟ್ರ್ಯಾಕರ್ ಅನ್ನು ಬೇರೆ ಫೋನ್‌ನಲ್ಲಿ ತೆಗೆದುಹಾಕಲಾಗಿದೆ. ಇನ್ನು ಅಳವಡಿಸಲು ಏನೂ ಉಳಿದಿಲ್ಲ.',
  },

  // The steps
  STEP_X: {
    en: ['Step', ''],
    hi: ['चरण', ''],
    mr: ['पायरी', ''],
    ta: ['படி', ''],
    kn: ['ಹಂತ', ''],
  },
  STEP_X_DONE: {
    en: ['Step', ', done'],
    hi: ['चरण', ', पूरा हुआ'],
    mr: ['पायरी', ', पूर्ण झाली'],
    ta: ['படி', ', முடிந்தது'],
    kn: ['ಹಂತ', ', ಮುಗಿದಿದೆ'],
  },
  RESET_TEXT: {
    en: 'Reset',
    hi: 'रीसेट करें',
    mr: 'रीसेट करा',
    ta: 'மீட்டமை',
    kn: 'ಮರುಹೊಂದಿಸಿ',
  },
  CONF_RESET_STEP: {
    en: 'Do this step again? You will then also repeat the steps that follow it.',
    hi: 'यह चरण फिर से करें? इसके बाद के चरण भी दोबारा करने होंगे।',
    mr: 'ही पायरी पुन्हा करायची? मग यापुढच्या पायऱ्याही पुन्हा कराव्या लागतील.',
    ta: 'இந்தப் படியை மீண்டும் செய்யலாமா? இதற்குப் பின் வரும் படிகளையும் மீண்டும் செய்ய வேண்டியிருக்கும்.',
    kn: 'ಈ ಹಂತವನ್ನು ಮತ್ತೆ ಮಾಡುವುದೇ? ಇದರ ನಂತರದ ಹಂತಗಳನ್ನೂ ಮತ್ತೆ ಮಾಡಬೇಕಾಗುತ್ತದೆ.',
  },
  RESET_STEP_FIRST: {
    en: 'Reset step to continue',
    hi: 'आगे बढ़ने के लिए यह चरण रीसेट करें',
    mr: 'पुढे जाण्यासाठी ही पायरी रीसेट करा',
    ta: 'தொடர இந்தப் படியை மீட்டமைக்கவும்',
    kn: 'ಮುಂದುವರಿಯಲು ಈ ಹಂತವನ್ನು ಮರುಹೊಂದಿಸಿ',
  },

  // The spoken guide and the menu
  LISTEN_AGAIN: {
    en: 'Listen again',
    hi: 'फिर से सुनें',
    mr: 'पुन्हा ऐका',
    ta: 'மீண்டும் கேள்',
    kn: 'ಮತ್ತೆ ಕೇಳಿ',
  },
  SELECT_AUDIO_LANG: {
    en: 'Language of the spoken guide',
    hi: 'ऑडियो गाइड की भाषा',
    mr: 'ऑडिओ गाइडची भाषा',
    ta: 'குரல் வழிகாட்டியின் மொழி',
    kn: 'ಧ್ವನಿ ಮಾರ್ಗದರ್ಶನದ ಭಾಷೆ',
  },
  SWITCH_VEHICLE: {
    en: 'Switch vehicle',
    hi: 'दूसरा वाहन चुनें',
    mr: 'दुसरे वाहन निवडा',
    ta: 'வேறு வாகனத்தைத் தேர்ந்தெடு',
    kn: 'ಬೇರೆ ವಾಹನ ಆಯ್ಕೆಮಾಡಿ',
  },
  EXIT_INST_CONF: {
    en: 'Are you sure you want to exit installation?',
    hi: 'क्या आप सच में इंस्टॉलेशन छोड़ना चाहते हैं?',
    mr: 'तुम्हाला खरंच इन्स्टॉलेशन सोडायचे आहे का?',
    ta: 'பொருத்துதலிலிருந்து வெளியேற விரும்புகிறீர்களா?',
    kn: 'ಅಳವಡಿಕೆಯಿಂದ ನಿಜವಾಗಿಯೂ ಹೊರಹೋಗಬೇಕೇ?',
  },
  EXIT: { en: 'Exit', hi: 'छोड़ें', mr: 'सोडा', ta: 'வெளியேறு', kn: 'ಹೊರಹೋಗಿ' },

  // The video about a step
  WATCH_VID: {
    en: 'Watch the video',
    hi: 'वीडियो देखें',
    mr: 'व्हिडिओ पाहा',
    ta: 'வீடியோவைப் பார்',
    kn: 'ವೀಡಿಯೊ ನೋಡಿ',
  },
});

type StepLabels = typeof labels;
/**
 * The path has to lead to the same module as the import above, because TypeScript merges an
 * augmentation into the module that it names.
 */
declare module '../../store/labels/define' {
  // The keys come in through `extends`, so the body stays empty. An interface can't extend `typeof
  // labels` directly, hence the alias.
  interface Labels extends StepLabels {}
}
