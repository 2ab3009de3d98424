/*
 * Holds the words of the chat and the service reminder in five languages, and makes their keys
 * part of the shared Labels type. The two halves work apart: defineLabels gets the texts when this
 * module is loaded, while the declaration at the end exists only for the compiler. A key can
 * therefore pass the type check in code that runs before this module has been loaded.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * Each entry has the same five languages. LOGOUT_LOSES_MESSAGES is a pair of texts in each of
 * them, and its caller passes getLabel the number of waiting messages as well; keep both parts
 * when rewording. Go by the text and not the key, since VIEW_CONTACT reads "Call". SENT_PICTURE
 * serves twice in the preview, as the title of the page and as the spoken name of the picture.
 */
const labels = defineLabels({
  SRVC_RMNDR: {
    en: 'Service reminder',
    hi: 'सर्विस रिमाइंडर',
    mr: 'सर्व्हिस रिमाइंडर',
    ta: 'சர்வீஸ் நினைவூட்டல்',
    kn: 'ಸರ್ವೀಸ್ ರಿಮೈಂಡರ್',
  },
  BOOK_LATER: {
    en: 'Book later',
    hi: 'बाद में बुक करें',
    mr: 'नंतर बुक करा',
    ta: 'பிறகு புக் செய்',
    kn: 'ನಂತರ ಬುಕ್ ಮಾಡಿ',
  },
  BOOK_NOW: {
    en: 'Book now',
    hi: 'अभी बुक करें',
    mr: 'आता बुक करा',
    ta: 'இப்போது புக் செய்',
    kn: 'ಈಗ ಬುಕ್ ಮಾಡಿ',
  },
  LOGOUT_LOSES_MESSAGES: {
    en: ['Messages to your dealer that will be lost if we can’t send them now:', ''],
    hi: ['डीलर के लिए ये मैसेज अभी नहीं भेजे जा सके, तो हट जाएँगे:', ''],
    mr: ['डीलरसाठीचे हे मेसेज आत्ता पाठवता आले नाहीत, तर ते हटवले जातील:', ''],
    ta: ['டீலருக்கான இந்தச் செய்திகளை இப்போது அனுப்ப முடியாவிட்டால் அவை நீக்கப்படும்:', ''],
    kn: ['ಡೀಲರ್‌ಗೆ ಬರೆದ ಈ ಸಂದೇಶಗಳನ್ನು ಈಗ ಕಳುಹಿಸಲು ಆಗದಿದ್ದರೆ ಅವು ಅಳಿಸಿಹೋಗುತ್ತವೆ:', ''],
  },
  CHAT_WTH_DLR: {
    en: 'Chat with dealer',
    hi: 'डीलर से चैट',
    mr: 'डीलरशी चॅट',
    ta: 'டீலருடன் சாட்',
    kn: 'ಡೀಲರ್ ಜೊತೆ ಚಾಟ್',
  },
  SAY_SMTHNG: {
    en: 'Write a message',
    hi: 'मैसेज लिखें',
    mr: 'मेसेज लिहा',
    ta: 'செய்தி எழுதவும்',
    kn: 'ಸಂದೇಶ ಬರೆಯಿರಿ',
  },
  TYPE_HERE: {
    en: 'Add a few words',
    hi: 'कुछ लिखना हो तो यहाँ लिखें',
    mr: 'काही लिहायचे असल्यास इथे लिहा',
    ta: 'சில வார்த்தைகள் சேர்க்கவும்',
    kn: 'ಕೆಲವು ಪದಗಳನ್ನು ಸೇರಿಸಿ',
  },
  SEND_MESSAGE: { en: 'Send', hi: 'भेजें', mr: 'पाठवा', ta: 'அனுப்பு', kn: 'ಕಳುಹಿಸಿ' },
  ADD_TO_MESSAGE: {
    en: 'Send a photo or a contact',
    hi: 'फ़ोटो या संपर्क भेजें',
    mr: 'फोटो किंवा संपर्क पाठवा',
    ta: 'புகைப்படம் அல்லது தொடர்பை அனுப்பு',
    kn: 'ಫೋಟೋ ಅಥವಾ ಸಂಪರ್ಕವನ್ನು ಕಳುಹಿಸಿ',
  },
  CONTACT: { en: 'Contact', hi: 'संपर्क', mr: 'संपर्क', ta: 'தொடர்பு', kn: 'ಸಂಪರ್ಕ' },
  VIEW_CONTACT: { en: 'Call', hi: 'कॉल करें', mr: 'कॉल करा', ta: 'அழை', kn: 'ಕರೆ ಮಾಡಿ' },
  SENT_PICTURE: { en: 'Photo', hi: 'फ़ोटो', mr: 'फोटो', ta: 'புகைப்படம்', kn: 'ಫೋಟೋ' },
  ASK_DEALER: {
    en: 'Ask your dealer about a service, spare parts or a repair.',
    hi: 'सर्विस, पार्ट्स या मरम्मत के बारे में अपने डीलर से पूछें।',
    mr: 'सर्व्हिस, सुटे भाग किंवा दुरुस्तीबद्दल तुमच्या डीलरला विचारा.',
    ta: 'சர்வீஸ், உதிரிபாகங்கள் அல்லது பழுதுபார்ப்பு பற்றி உங்கள் டீலரிடம் கேட்கவும்.',
    kn: 'ಸರ್ವೀಸ್, ಬಿಡಿಭಾಗಗಳು ಅಥವಾ ರಿಪೇರಿ ಬಗ್ಗೆ ನಿಮ್ಮ ಡೀಲರ್ ಅನ್ನು ಕೇಳಿ.',
  },
  NO_DEALER_YET: {
    en: 'This vehicle has no dealer yet.',
    hi: 'इस वाहन का अभी कोई डीलर नहीं है।',
    mr: 'या वाहनाला अजून डीलर नाही.',
    ta: 'இந்த வாகனத்திற்கு இன்னும் டீலர் இல்லை.',
    kn: 'ಈ ವಾಹನಕ್ಕೆ ಇನ್ನೂ ಡೀಲರ್ ಇಲ್ಲ.',
  },

  // How far a message has come
  MESSAGE_WAITS: {
    en: 'Not sent yet',
    hi: 'अभी भेजा नहीं गया',
    mr: 'अजून पाठवलेला नाही',
    ta: 'இன்னும் அனுப்பவில்லை',
    kn: 'ಇನ್ನೂ ಕಳುಹಿಸಿಲ್ಲ',
  },
  MESSAGE_SENT: {
    en: 'Sent',
    hi: 'भेजा गया',
    mr: 'पाठवला',
    ta: 'அனுப்பப்பட்டது',
    kn: 'ಕಳುಹಿಸಲಾಗಿದೆ',
  },
  MESSAGE_DELIVERED: {
    en: 'Delivered',
    hi: 'पहुँच गया',
    mr: 'पोहोचला',
    ta: 'சென்றடைந்தது',
    kn: 'ತಲುಪಿದೆ',
  },
  MESSAGE_READ: {
    en: 'Read',
    hi: 'पढ़ लिया गया',
    mr: 'वाचला',
    ta: 'படிக்கப்பட்டது',
    kn: 'ಓದಲಾಗಿದೆ',
  },
  MIC_PERM_DENIED: {
    en: 'Tarvo can’t use the microphone.',
    hi: 'Tarvo माइक्रोफ़ोन का इस्तेमाल नहीं कर सकता।',
    mr: 'Tarvo मायक्रोफोन वापरू शकत नाही.',
    ta: 'Tarvo-வால் மைக்ரோஃபோனைப் பயன்படுத்த முடியாது.',
    kn: 'Tarvo ಗೆ ಮೈಕ್ರೊಫೋನ್ ಬಳಸಲು ಆಗುತ್ತಿಲ್ಲ.',
  },
});

/**
 * Taken from the constant, so a new entry above needs no second listing. The alias is needed
 * because an interface can extend a named type but not a typeof expression.
 */
type ChatLabels = typeof labels;
/**
 * Merges with the Labels interface of that module, so the path has to lead to the same module as
 * the import above. The body is empty because extends brings in all the keys.
 */
declare module '../../store/labels/define' {
  interface Labels extends ChatLabels {}
}
