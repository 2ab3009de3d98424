/*
 * Defines the texts of the contact picker in five languages and adds their keys to the shared
 * label types, so that `getLabel` can be asked for them by name.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * The tests look up some of the English texts literally, such as "Search", so a new wording has to
 * be changed there too.
 */
const labels = defineLabels({
  CONTACT_PERM_ERR: {
    en: 'Please let Tarvo see your contacts, then try again.',
    hi: 'कृपया Tarvo को अपने संपर्क देखने की अनुमति दें और फिर से कोशिश करें।',
    mr: 'कृपया Tarvo ला तुमचे संपर्क पाहण्याची परवानगी द्या आणि पुन्हा प्रयत्न करा.',
    ta: 'உங்கள் தொடர்புகளைப் பார்க்க Tarvo-வுக்கு அனுமதி அளித்து மீண்டும் முயலவும்.',
    kn: 'ನಿಮ್ಮ ಸಂಪರ್ಕಗಳನ್ನು ನೋಡಲು Tarvo ಗೆ ಅನುಮತಿ ನೀಡಿ ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  NO_CONTACTS: {
    en: 'There is no mobile number in your phone book.',
    hi: 'आपके संपर्कों में कोई मोबाइल नंबर नहीं है।',
    mr: 'तुमच्या संपर्कांमध्ये एकही मोबाइल नंबर नाही.',
    ta: 'உங்கள் தொடர்புகளில் மொபைல் எண் எதுவும் இல்லை.',
    kn: 'ನಿಮ್ಮ ಸಂಪರ್ಕಗಳಲ್ಲಿ ಯಾವುದೇ ಮೊಬೈಲ್ ಸಂಖ್ಯೆ ಇಲ್ಲ.',
  },
  TEXT_TO_SEARCH: { en: 'Search', hi: 'खोजें', mr: 'शोधा', ta: 'தேடு', kn: 'ಹುಡುಕಿ' },
  CHOOSE_CONTACTS: {
    en: 'Choose contacts',
    hi: 'संपर्क चुनें',
    mr: 'संपर्क निवडा',
    ta: 'தொடர்புகளைத் தேர்ந்தெடு',
    kn: 'ಸಂಪರ್ಕಗಳನ್ನು ಆಯ್ಕೆಮಾಡಿ',
  },
  CONTACT_LIMIT_REACHED: {
    en: 'You can’t choose more contacts. Remove one first.',
    hi: 'आप और संपर्क नहीं चुन सकते। पहले किसी एक को हटाएँ।',
    mr: 'तुम्ही आणखी संपर्क निवडू शकत नाही. आधी एक हटवा.',
    ta: 'மேலும் தொடர்புகளைத் தேர்ந்தெடுக்க முடியாது. முதலில் ஒன்றை நீக்கவும்.',
    kn: 'ಇನ್ನಷ್ಟು ಸಂಪರ್ಕಗಳನ್ನು ಆಯ್ಕೆಮಾಡಲಾಗದು. ಮೊದಲು ಒಂದನ್ನು ತೆಗೆದುಹಾಕಿ.',
  },
});

/**
 * An interface can't extend a `typeof` expression directly, so the type gets a name first.
 */
type Own = typeof labels;
/**
 * This merges the keys into the existing interface at the level of types only. The texts
 * themselves are registered when this module is run.
 */
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
