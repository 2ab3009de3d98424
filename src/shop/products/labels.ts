/*
 * Holds the texts of the product pages in five languages and makes their keys known to the type of
 * all labels. A text is either one string or a pair, whose first part goes before a value given to
 * getLabel and whose second part goes after it. The kind must be the same in all languages of a
 * key, because the code that asks for it passes a value or doesn't, whatever the language.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * Pairs exist because the order of words differs. WITH_PLAN puts its word before the plan in
 * English and after it in the other four languages. DISCOUNT_ON_ALL_PRODUCTS with 10% becomes "10%
 * off all trackers" in English, while in Hindi the value stands between both parts. Texts that
 * continue each other, such as DEMO_VID_TITLE and DEMO_VID_TITLE_1, have to be translated
 * together. The result isn't exported, so the texts get to the store through this call alone,
 * which runs when the module is loaded.
 */
const labels = defineLabels({
  // A tracker on sale
  NO_PRODUCTS: {
    en: 'No trackers are on sale right now.',
    hi: 'अभी कोई ट्रैकर बिक्री के लिए नहीं है।',
    mr: 'सध्या विक्रीसाठी एकही ट्रॅकर नाही.',
    ta: 'இப்போது விற்பனைக்கு டிராக்கர்கள் இல்லை.',
    kn: 'ಸದ್ಯ ಮಾರಾಟಕ್ಕೆ ಯಾವುದೇ ಟ್ರ್ಯಾಕರ್ ಇಲ್ಲ.',
  },
  WIRED_DEVICE: {
    en: 'Wired Device',
    hi: 'तार वाला ट्रैकर',
    mr: 'वायरचा ट्रॅकर',
    ta: 'ஒயர் உள்ள டிராக்கர்',
    kn: 'ವೈರ್ ಇರುವ ಟ್ರ್ಯಾಕರ್',
  },
  WIRELESS_DEVICE: {
    en: 'Wireless Device',
    hi: 'बिना तार का ट्रैकर',
    mr: 'वायरलेस ट्रॅकर',
    ta: 'ஒயர் இல்லாத டிராக்கர்',
    kn: 'ವೈರ್ ಇಲ್ಲದ ಟ್ರ್ಯಾಕರ್',
  },
  MRP: { en: 'MRP', hi: 'MRP', mr: 'MRP', ta: 'MRP', kn: 'MRP' },
  PERCENT_OFF: {
    en: ['', 'OFF'],
    hi: ['', 'छूट'],
    mr: ['', 'सवलत'],
    ta: ['', 'தள்ளுபடி'],
    kn: ['', 'ರಿಯಾಯಿತಿ'],
  },
  IDEAL_FOR: {
    en: 'Ideal for',
    hi: 'इनके लिए बढ़िया',
    mr: 'यासाठी उत्तम',
    ta: 'இவற்றுக்கு ஏற்றது',
    kn: 'ಇವುಗಳಿಗೆ ಸೂಕ್ತ',
  },
  FREE_DELIVERY: {
    en: 'Free delivery',
    hi: 'मुफ़्त डिलीवरी',
    mr: 'मोफत डिलिव्हरी',
    ta: 'இலவச டெலிவரி',
    kn: 'ಉಚಿತ ಡೆಲಿವರಿ',
  },
  SELECT_PRODUCT: {
    en: 'Select Product',
    hi: 'ट्रैकर चुनें',
    mr: 'ट्रॅकर निवडा',
    ta: 'டிராக்கரைத் தேர்ந்தெடு',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  SELECT_DATA_PLAN: {
    en: 'Select Data Plan',
    hi: 'डेटा प्लान चुनें',
    mr: 'डेटा प्लॅन निवडा',
    ta: 'டேட்டா திட்டத்தைத் தேர்ந்தெடு',
    kn: 'ಡೇಟಾ ಪ್ಲಾನ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  BUY_NOW: {
    en: 'Buy now',
    hi: 'अभी खरीदें',
    mr: 'आत्ता खरेदी करा',
    ta: 'இப்போதே வாங்கு',
    kn: 'ಈಗಲೇ ಖರೀದಿಸಿ',
  },
  BUY_NOW_AT_RS: {
    en: ['Buy Now for', ''],
    hi: ['अभी खरीदें:', ''],
    mr: ['आत्ता खरेदी करा:', ''],
    ta: ['இப்போதே வாங்கு:', ''],
    kn: ['ಈಗಲೇ ಖರೀದಿಸಿ:', ''],
  },

  // All of them side by side
  DEMO_FEATURE_HEADER: {
    en: 'Which tracker suits you?',
    hi: 'आपके लिए कौन-सा ट्रैकर सही है?',
    mr: 'तुमच्यासाठी कोणता ट्रॅकर योग्य आहे?',
    ta: 'உங்களுக்கு ஏற்ற டிராக்கர் எது?',
    kn: 'ನಿಮಗೆ ಯಾವ ಟ್ರ್ಯಾಕರ್ ಸೂಕ್ತ?',
  },
  FEATURES: {
    en: 'Features',
    hi: 'खूबियाँ',
    mr: 'वैशिष्ट्ये',
    ta: 'அம்சங்கள்',
    kn: 'ವೈಶಿಷ್ಟ್ಯಗಳು',
  },
  INCLUDED: {
    en: 'Included',
    hi: 'शामिल है',
    mr: 'समाविष्ट आहे',
    ta: 'உண்டு',
    kn: 'ಇದೆ',
  },
  NOT_INCLUDED: {
    en: 'Not included',
    hi: 'शामिल नहीं',
    mr: 'समाविष्ट नाही',
    ta: 'இல்லை',
    kn: 'ಇಲ್ಲ',
  },
  /** Stands above the lines that say with what. */
  TARVO_IOT_WITH: {
    en: 'Tarvo tracker',
    hi: 'Tarvo ट्रैकर',
    mr: 'Tarvo ट्रॅकर',
    ta: 'Tarvo டிராக்கர்',
    kn: 'Tarvo ಟ್ರ್ಯಾಕರ್',
  },
  WITH_PLAN: {
    en: ['with', ''],
    hi: ['', 'के साथ'],
    mr: ['', 'सह'],
    ta: ['', 'உடன்'],
    kn: ['', 'ಜೊತೆಗೆ'],
  },
  DISCOUNT_ON_ALL_PRODUCTS: {
    en: ['', 'off all trackers'],
    hi: ['सभी ट्रैकर पर', 'छूट'],
    mr: ['सर्व ट्रॅकरवर', 'सवलत'],
    ta: ['எல்லா டிராக்கர்களுக்கும்', 'தள்ளுபடி'],
    kn: ['ಎಲ್ಲ ಟ್ರ್ಯಾಕರ್‌ಗಳ ಮೇಲೆ', 'ರಿಯಾಯಿತಿ'],
  },
  EXPLORE_PRODUCTS: {
    en: 'Choose a tracker',
    hi: 'ट्रैकर चुनें',
    mr: 'ट्रॅकर निवडा',
    ta: 'டிராக்கரைத் தேர்ந்தெடு',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  DISCOVER_ABOUT_FEATURES: {
    en: 'Tap a feature to learn more about it.',
    hi: 'किसी खूबी के बारे में जानने के लिए उस पर टैप करें।',
    mr: 'अधिक माहितीसाठी वैशिष्ट्यावर टॅप करा.',
    ta: 'ஓர் அம்சத்தைப் பற்றி அறிய அதைத் தட்டுங்கள்.',
    kn: 'ಹೆಚ್ಚು ತಿಳಿಯಲು ವೈಶಿಷ್ಟ್ಯದ ಮೇಲೆ ಟ್ಯಾಪ್ ಮಾಡಿ.',
  },
  // One question on two lines
  NOT_ABLE_TO_DECIDE_WHICH_PRODUCT_IS: {
    en: 'Not sure which tracker is',
    hi: 'समझ नहीं आ रहा, कौन-सा ट्रैकर',
    mr: 'कोणता ट्रॅकर',
    ta: 'எந்த டிராக்கர்',
    kn: 'ಯಾವ ಟ್ರ್ಯಾಕರ್',
  },
  'BEST_FOR_YOU?': {
    en: 'best for you?',
    hi: 'आपके लिए सही है?',
    mr: 'तुमच्यासाठी योग्य आहे?',
    ta: 'உங்களுக்கு ஏற்றது?',
    kn: 'ನಿಮಗೆ ಸೂಕ್ತ?',
  },

  // The service in videos and reviews
  DEMO_VID_TITLE: {
    en: ['Join', 'vehicle owners'],
    hi: ['', 'वाहन मालिक हमारे साथ हैं'],
    mr: ['', 'वाहनमालक आमच्यासोबत आहेत'],
    ta: ['', 'வாகன உரிமையாளர்கள் எங்களுடன்'],
    kn: ['', 'ವಾಹನ ಮಾಲೀಕರು ನಮ್ಮೊಂದಿಗೆ'],
  },
  DEMO_VID_TITLE_1: {
    en: ['and make your vehicle', ''],
    hi: ['अपने वाहन को', 'बनाएँ'],
    mr: ['तुमचे वाहन', 'करा'],
    ta: ['உங்கள் வாகனத்தை', 'ஆக்குங்கள்'],
    kn: ['ನಿಮ್ಮ ವಾಹನವನ್ನು', 'ಮಾಡಿ'],
  },
  TARVO_FEATURES: {
    en: 'What Tarvo can do',
    hi: 'Tarvo क्या-क्या कर सकता है',
    mr: 'Tarvo काय काय करू शकते',
    ta: 'Tarvo என்னவெல்லாம் செய்யும்',
    kn: 'Tarvo ಏನೆಲ್ಲ ಮಾಡುತ್ತದೆ',
  },
  HAPPY_TARVO_USERS: {
    en: 'What our users say',
    hi: 'हमारे यूज़र क्या कहते हैं',
    mr: 'आमचे युजर काय म्हणतात',
    ta: 'எங்கள் பயனர்கள் சொல்வது',
    kn: 'ನಮ್ಮ ಬಳಕೆದಾರರು ಹೇಳುವುದು',
  },
  DEMO_REVIEW_YEARS: {
    en: ['', 'years old'],
    hi: ['उम्र:', 'साल'],
    mr: ['वय:', 'वर्षे'],
    ta: ['வயது:', ''],
    kn: ['ವಯಸ್ಸು:', ''],
  },
});

/**
 * An interface can extend a named type but not a typeof expression, hence the alias. As it is
 * derived from the object, a new key needs no second entry here.
 */
type ProductLabels = typeof labels;
/**
 * Adds to the interface of that module instead of declaring a new one. The path must lead to the
 * same module as the import at the top, and the import also makes this a module, without which the
 * block wouldn't count as an addition.
 */
declare module '../../store/labels/define' {
  // The body stays empty, since all members are inherited. If another file adds the same key with
  // a different type, the compiler reports it.
  interface Labels extends ProductLabels {}
}
