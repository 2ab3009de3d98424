/*
 * Defines the texts of the contact dialogs in five languages and makes their keys known to the
 * type checker.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  ADD_EMER_CONTACT_BUTTON: {
    en: 'Add a contact',
    hi: 'संपर्क जोड़ें',
    mr: 'संपर्क जोडा',
    ta: 'தொடர்பைச் சேர்',
    kn: 'ಸಂಪರ್ಕ ಸೇರಿಸಿ',
  },
  ADD_MANUALLY: {
    en: 'Type name and number',
    hi: 'नाम और नंबर लिखें',
    mr: 'नाव आणि नंबर टाका',
    ta: 'பெயரையும் எண்ணையும் உள்ளிடு',
    kn: 'ಹೆಸರು ಮತ್ತು ಸಂಖ್ಯೆ ನಮೂದಿಸಿ',
  },
  EDIT_EMER_CONT_HEADER: {
    en: 'Change emergency contact',
    hi: 'आपातकालीन संपर्क बदलें',
    mr: 'आपत्कालीन संपर्क बदला',
    ta: 'அவசரத் தொடர்பைத் திருத்து',
    kn: 'ತುರ್ತು ಸಂಪರ್ಕ ಬದಲಿಸಿ',
  },
  DELETE_EMERGENCY_CONT_TEXT: {
    en: 'Do you want to delete this contact?',
    hi: 'क्या आप यह संपर्क हटाना चाहते हैं?',
    mr: 'तुम्हाला हा संपर्क हटवायचा आहे का?',
    ta: 'இந்தத் தொடர்பை நீக்க வேண்டுமா?',
    kn: 'ಈ ಸಂಪರ್ಕವನ್ನು ಅಳಿಸಬೇಕೇ?',
  },
});

type ContactLabels = typeof labels;
/**
 * Merges these keys into the shared Labels interface, so a new label needs no second entry by
 * hand. It has to be an interface, since a type alias can't be merged.
 */
declare module '../../store/labels/define' {
  interface Labels extends ContactLabels {}
}
