import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  // The steps
  Address: { en: 'Address', hi: 'पता', mr: 'पत्ता', ta: 'முகவரி', kn: 'ವಿಳಾಸ' },
  Summary: { en: 'Summary', hi: 'सारांश', mr: 'सारांश', ta: 'சுருக்கம்', kn: 'ಸಾರಾಂಶ' },
  NOTHING_TO_BUY: {
    en: 'We can’t open this offer. Please choose the product again.',
    hi: 'यह ऑफ़र नहीं खुल पाया। कृपया प्रोडक्ट फिर से चुनें।',
    mr: 'ही ऑफर उघडता आली नाही. कृपया प्रॉडक्ट पुन्हा निवडा.',
    ta: 'இந்தச் சலுகையைத் திறக்க இயலவில்லை. தயாரிப்பை மீண்டும் தேர்ந்தெடுக்கவும்.',
    kn: 'ಈ ಆಫರ್ ಅನ್ನು ತೆರೆಯಲಾಗಲಿಲ್ಲ. ದಯವಿಟ್ಟು ಉತ್ಪನ್ನವನ್ನು ಮತ್ತೆ ಆಯ್ಕೆಮಾಡಿ.',
  },

  // Saved addresses
  Continue_Address: {
    en: 'Deliver to this address',
    hi: 'इस पते पर भेजें',
    mr: 'या पत्त्यावर पाठवा',
    ta: 'இந்த முகவரிக்கு அனுப்பு',
    kn: 'ಈ ವಿಳಾಸಕ್ಕೆ ಕಳುಹಿಸಿ',
  },
  Add_Address: {
    en: 'Add an address',
    hi: 'पता जोड़ें',
    mr: 'पत्ता जोडा',
    ta: 'முகவரி சேர்',
    kn: 'ವಿಳಾಸ ಸೇರಿಸಿ',
  },
  Remove_Add: { en: 'Remove', hi: 'हटाएँ', mr: 'हटवा', ta: 'நீக்கு', kn: 'ಅಳಿಸಿ' },
  Remove_Address_Label: {
    en: 'Remove this address?',
    hi: 'क्या यह पता हटाना है?',
    mr: 'हा पत्ता हटवायचा का?',
    ta: 'இந்த முகவரியை நீக்கவா?',
    kn: 'ಈ ವಿಳಾಸವನ್ನು ಅಳಿಸಬೇಕೇ?',
  },
  CHOOSE_ADDRESS: {
    en: 'Please Select an Address',
    hi: 'कृपया कोई पता चुनें',
    mr: 'कृपया एक पत्ता निवडा',
    ta: 'ஒரு முகவரியைத் தேர்ந்தெடுக்கவும்',
    kn: 'ದಯವಿಟ್ಟು ಒಂದು ವಿಳಾಸ ಆಯ್ಕೆಮಾಡಿ',
  },

  // A new address
  Enter_Detail_Below: {
    en: 'Where shall we deliver your order?',
    hi: 'आपका ऑर्डर कहाँ भेजना है?',
    mr: 'तुमची ऑर्डर कुठे पाठवायची?',
    ta: 'உங்கள் ஆர்டரை எங்கே அனுப்ப வேண்டும்?',
    kn: 'ನಿಮ್ಮ ಆರ್ಡರ್ ಎಲ್ಲಿಗೆ ಕಳುಹಿಸಬೇಕು?',
  },
  FORM_NAME: {
    en: 'Full Name',
    hi: 'पूरा नाम',
    mr: 'पूर्ण नाव',
    ta: 'முழுப் பெயர்',
    kn: 'ಪೂರ್ಣ ಹೆಸರು',
  },
  FORM_MOBILE: {
    en: 'Mobile Number',
    hi: 'मोबाइल नंबर',
    mr: 'मोबाइल नंबर',
    ta: 'மொபைல் எண்',
    kn: 'ಮೊಬೈಲ್ ಸಂಖ್ಯೆ',
  },
  FORM_FULL_ADDRESS: {
    en: 'House, Floor, Line',
    hi: 'मकान, मंज़िल, गली',
    mr: 'घर, मजला, गल्ली',
    ta: 'வீடு, மாடி, தெரு',
    kn: 'ಮನೆ, ಮಹಡಿ, ಬೀದಿ',
  },
  FORM_LANDMARK: {
    en: 'Landmark',
    hi: 'पास की मशहूर जगह',
    mr: 'जवळची ओळखीची खूण',
    ta: 'அருகிலுள்ள அடையாளம்',
    kn: 'ಹತ್ತಿರದ ಗುರುತು',
  },
  FORM_PIN: {
    en: 'Pin Code',
    hi: 'पिन कोड',
    mr: 'पिन कोड',
    ta: 'பின்கோடு',
    kn: 'ಪಿನ್ ಕೋಡ್',
  },
  FORM_NAME_ERROR: {
    en: 'Please enter a name.',
    hi: 'कृपया नाम लिखें।',
    mr: 'कृपया नाव लिहा.',
    ta: 'பெயரை எழுதவும்.',
    kn: 'ದಯವಿಟ್ಟು ಹೆಸರು ಬರೆಯಿರಿ.',
  },
  FORM_MOBILE_ERROR: {
    en: 'Please enter a mobile number.',
    hi: 'कृपया मोबाइल नंबर लिखें।',
    mr: 'कृपया मोबाइल नंबर लिहा.',
    ta: 'மொபைல் எண்ணை எழுதவும்.',
    kn: 'ದಯವಿಟ್ಟು ಮೊಬೈಲ್ ಸಂಖ್ಯೆ ಬರೆಯಿರಿ.',
  },
  FORM_FULL_ADDRESS_ERROR: {
    en: 'Please enter the house and street.',
    hi: 'कृपया मकान और गली लिखें।',
    mr: 'कृपया घर आणि गल्ली लिहा.',
    ta: 'வீட்டையும் தெருவையும் எழுதவும்.',
    kn: 'ದಯವಿಟ್ಟು ಮನೆ ಮತ್ತು ಬೀದಿ ಬರೆಯಿರಿ.',
  },
  FORM_LANDMARK_ERROR: {
    en: 'Please enter a landmark nearby.',
    hi: 'कृपया पास की कोई मशहूर जगह लिखें।',
    mr: 'कृपया जवळची ओळखीची खूण लिहा.',
    ta: 'அருகிலுள்ள ஓர் அடையாளத்தை எழுதவும்.',
    kn: 'ದಯವಿಟ್ಟು ಹತ್ತಿರದ ಒಂದು ಗುರುತು ಬರೆಯಿರಿ.',
  },
  FORM_STATE_ERROR: {
    en: 'Please choose the state.',
    hi: 'कृपया राज्य चुनें।',
    mr: 'कृपया राज्य निवडा.',
    ta: 'மாநிலத்தைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ದಯವಿಟ್ಟು ರಾಜ್ಯ ಆಯ್ಕೆಮಾಡಿ.',
  },
  FORM_CITY_ERROR: {
    en: 'Please choose the city.',
    hi: 'कृपया शहर चुनें।',
    mr: 'कृपया शहर निवडा.',
    ta: 'நகரத்தைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ದಯವಿಟ್ಟು ನಗರ ಆಯ್ಕೆಮಾಡಿ.',
  },
  FORM_PIN_ERROR: {
    en: 'Please enter the PIN code.',
    hi: 'कृपया पिन कोड लिखें।',
    mr: 'कृपया पिन कोड लिहा.',
    ta: 'பின்கோடு எண்ணை எழுதவும்.',
    kn: 'ದಯವಿಟ್ಟು ಪಿನ್ ಕೋಡ್ ಬರೆಯಿರಿ.',
  },
  FORM_MOBILE_LENGTH: {
    en: 'Mobile number should be of 10 digits',
    hi: 'मोबाइल नंबर 10 अंकों का होना चाहिए',
    mr: 'मोबाइल नंबर 10 अंकी असावा',
    ta: 'மொபைல் எண்ணில் 10 இலக்கங்கள் இருக்க வேண்டும்',
    kn: 'ಮೊಬೈಲ್ ಸಂಖ್ಯೆಯಲ್ಲಿ 10 ಅಂಕಿಗಳಿರಬೇಕು',
  },
  FORM_PIN_LENGTH: {
    en: 'Pin code number should be of 6 digits',
    hi: 'पिन कोड 6 अंकों का होना चाहिए',
    mr: 'पिन कोड 6 अंकी असावा',
    ta: 'பின்கோடு எண்ணில் 6 இலக்கங்கள் இருக்க வேண்டும்',
    kn: 'ಪಿನ್ ಕೋಡ್‌ನಲ್ಲಿ 6 ಅಂಕಿಗಳಿರಬೇಕು',
  },
  Home_Add: { en: 'Home', hi: 'घर', mr: 'घर', ta: 'வீடு', kn: 'ಮನೆ' },
  OFFICE_ADD: { en: 'Office', hi: 'ऑफ़िस', mr: 'ऑफिस', ta: 'அலுவலகம்', kn: 'ಕಚೇರಿ' },
  Proceed: { en: 'Proceed', hi: 'आगे बढ़ें', mr: 'पुढे जा', ta: 'தொடர்', kn: 'ಮುಂದುವರಿಯಿರಿ' },

  // The summary
  ORDER_PKG: {
    en: 'Your order',
    hi: 'आपका ऑर्डर',
    mr: 'तुमची ऑर्डर',
    ta: 'உங்கள் ஆர்டர்',
    kn: 'ನಿಮ್ಮ ಆರ್ಡರ್',
  },
  Shipping_Add: {
    en: 'Delivery address',
    hi: 'डिलीवरी का पता',
    mr: 'डिलिव्हरीचा पत्ता',
    ta: 'டெலிவரி முகவரி',
    kn: 'ಡೆಲಿವರಿ ವಿಳಾಸ',
  },
  Item: { en: 'Item', hi: 'प्रोडक्ट', mr: 'प्रॉडक्ट', ta: 'தயாரிப்பு', kn: 'ಉತ್ಪನ್ನ' },
  Delivery_Charge: {
    en: 'Delivery',
    hi: 'डिलीवरी',
    mr: 'डिलिव्हरी',
    ta: 'டெலிவரி',
    kn: 'ಡೆಲಿವರಿ',
  },
  DISCOUNT: { en: 'Discount', hi: 'छूट', mr: 'सवलत', ta: 'தள்ளுபடி', kn: 'ರಿಯಾಯಿತಿ' },
  Grand_Total: { en: 'Total', hi: 'कुल', mr: 'एकूण', ta: 'மொத்தம்', kn: 'ಒಟ್ಟು' },
  ORDER_ON_ITS_WAY: {
    en: 'We are confirming your order.',
    hi: 'हम आपके ऑर्डर की पुष्टि कर रहे हैं।',
    mr: 'आम्ही तुमच्या ऑर्डरची पुष्टी करत आहोत.',
    ta: 'உங்கள் ஆர்டரை உறுதிசெய்கிறோம்.',
    kn: 'ನಿಮ್ಮ ಆರ್ಡರ್ ದೃಢೀಕರಿಸುತ್ತಿದ್ದೇವೆ.',
  },
});

type CheckoutLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends CheckoutLabels {}
}
