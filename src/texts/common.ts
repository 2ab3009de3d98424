/*
 * Defines the shared words for buttons, notes and waiting in five languages, and makes their keys
 * known to the type checker. The object passed to defineLabels is the one source: the type Own is
 * read off it, and the Labels interface is extended by that type. A word added to the object
 * therefore needs no second entry, whereas a renamed key has to be followed wherever it is used.
 */
import { defineLabels } from '../store/labels/define';

/** The words that many rooms use; they are there before all others. */
const labels = defineLabels({
  OK_BUTTON: { en: 'OK', hi: 'ठीक है', mr: 'ठीक आहे', ta: 'சரி', kn: 'ಸರಿ' },
  YES_MSG: { en: 'Yes', hi: 'हाँ', mr: 'होय', ta: 'ஆம்', kn: 'ಹೌದು' },
  NO_MSG: { en: 'No', hi: 'नहीं', mr: 'नाही', ta: 'வேண்டாம்', kn: 'ಬೇಡ' },
  CONTINUE: { en: 'Continue', hi: 'आगे बढ़ें', mr: 'पुढे जा', ta: 'தொடர்', kn: 'ಮುಂದುವರಿಯಿರಿ' },
  TRY_AGAIN: {
    en: 'Try again',
    hi: 'फिर से कोशिश करें',
    mr: 'पुन्हा प्रयत्न करा',
    ta: 'மீண்டும் முயற்சி செய்',
    kn: 'ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ',
  },
  CANCEL_BUTTON: { en: 'Cancel', hi: 'रद्द करें', mr: 'रद्द करा', ta: 'ரத்து செய்', kn: 'ರದ್ದುಮಾಡಿ' },
  /** Ends a message. In Hindi and Marathi “close” also means “stop”, so it says “OK” there. */
  CLOSE: { en: 'Close', hi: 'ठीक है', mr: 'ठीक आहे', ta: 'மூடு', kn: 'ಮುಚ್ಚಿ' },
  /** Leaves a view, or a form that is not sent. */
  CLOSE_VIEW: { en: 'Close', hi: 'बंद करें', mr: 'बंद करा', ta: 'மூடு', kn: 'ಮುಚ್ಚಿ' },
  DONE_BUTTON: { en: 'Done', hi: 'हो गया', mr: 'झाले', ta: 'முடிந்தது', kn: 'ಮುಗಿಯಿತು' },
  SAVE_BUTTON: { en: 'Save', hi: 'सहेजें', mr: 'जतन करा', ta: 'சேமி', kn: 'ಉಳಿಸಿ' },
  NEXT_LABEL: { en: 'Next', hi: 'आगे', mr: 'पुढे', ta: 'அடுத்து', kn: 'ಮುಂದೆ' },
  SKIP_LABEL: { en: 'Skip', hi: 'छोड़ें', mr: 'वगळा', ta: 'தவிர்', kn: 'ಬಿಟ್ಟುಬಿಡಿ' },
  LOADING: {
    en: 'Loading…',
    hi: 'लोड हो रहा है…',
    mr: 'लोड होत आहे…',
    ta: 'ஏற்றப்படுகிறது…',
    kn: 'ಲೋಡ್ ಆಗುತ್ತಿದೆ…',
  },
  PLEASE_WAIT_MSG: {
    en: 'One moment, please',
    hi: 'कृपया एक पल रुकें',
    mr: 'कृपया क्षणभर थांबा',
    ta: 'ஒரு நிமிடம் காத்திருக்கவும்',
    kn: 'ದಯವಿಟ್ಟು ಒಂದು ಕ್ಷಣ ಕಾಯಿರಿ',
  },
  NOTE_LABEL: {
    en: 'Please note',
    hi: 'ध्यान दें',
    mr: 'कृपया लक्ष द्या',
    ta: 'கவனிக்கவும்',
    kn: 'ಗಮನಿಸಿ',
  },
  SOMETHING_WRONG: {
    en: 'Something went wrong. Please try again.',
    hi: 'कुछ गड़बड़ हो गई। कृपया फिर से कोशिश करें।',
    mr: 'काहीतरी चुकले. कृपया पुन्हा प्रयत्न करा.',
    ta: 'ஏதோ தவறு நேர்ந்தது. மீண்டும் முயலவும்.',
    kn: 'ಏನೋ ತಪ್ಪಾಗಿದೆ. ದಯವಿಟ್ಟು ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
});

/**
 * Derived from the value, so keys and type cannot drift apart.
 */
type Own = typeof labels;
/**
 * Merges into the interface of the other module instead of replacing it, which lets several files
 * add their own labels. It exists for the type checker alone; at run time the labels come from the
 * call above.
 */
declare module '../store/labels/define' {
  interface Labels extends Own {}
}
