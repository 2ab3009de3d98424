import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  ENSURE_MECHANIC_INSTALL: {
    en: 'Have a mechanic fit the tracker',
    hi: 'ट्रैकर किसी मैकेनिक से लगवाएँ',
    mr: 'ट्रॅकर मेकॅनिककडून बसवून घ्या',
    ta: 'டிராக்கரை மெக்கானிக் மூலம் பொருத்தவும்',
    kn: 'ಮೆಕ್ಯಾನಿಕ್ ಬಳಿ ಟ್ರ್ಯಾಕರ್ ಅಳವಡಿಸಿಕೊಳ್ಳಿ',
  },
  MECH_SUPPORT_VID_CALL: {
    en: ['Questions? We help your mechanic by video call:', ''],
    hi: ['कोई सवाल? हम वीडियो कॉल पर मैकेनिक की मदद करेंगे:', ''],
    mr: ['काही प्रश्न? आम्ही व्हिडिओ कॉलवर मेकॅनिकला मदत करू:', ''],
    ta: ['கேள்விகளா? வீடியோ அழைப்பில் மெக்கானிக்குக்கு உதவுவோம்:', ''],
    kn: ['ಪ್ರಶ್ನೆಗಳಿವೆಯೇ? ವೀಡಿಯೊ ಕರೆಯಲ್ಲಿ ಮೆಕ್ಯಾನಿಕ್‌ಗೆ ನೆರವಾಗುತ್ತೇವೆ:', ''],
  },
  INSTALLATION_VIDEO: {
    en: 'Installation video',
    hi: 'ट्रैकर लगाने का वीडियो',
    mr: 'ट्रॅकर बसवण्याचा व्हिडिओ',
    ta: 'பொருத்தும் வீடியோ',
    kn: 'ಅಳವಡಿಕೆಯ ವೀಡಿಯೊ',
  },
  DEV_INSTALLED_CHECK: {
    en: 'The tracker is fitted',
    hi: 'ट्रैकर लग गया है',
    mr: 'ट्रॅकर बसवला आहे',
    ta: 'டிராக்கர் பொருத்தப்பட்டுவிட்டது',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಅಳವಡಿಸಿ ಆಗಿದೆ',
  },
  DOWNLOAD_MANUAL: {
    en: 'Manual for the mechanic',
    hi: 'मैकेनिक के लिए मैनुअल',
    mr: 'मेकॅनिकसाठी मॅन्युअल',
    ta: 'மெக்கானிக்குக்கான கையேடு',
    kn: 'ಮೆಕ್ಯಾನಿಕ್‌ಗಾಗಿ ಕೈಪಿಡಿ',
  },

  // Whose SIM card is in the tracker
  APP_SIM_SUBS: {
    en: 'App and SIM card',
    hi: 'ऐप और सिम कार्ड',
    mr: 'ॲप आणि सिम कार्ड',
    ta: 'ஆப், சிம் கார்டு',
    kn: 'ಆ್ಯಪ್ ಮತ್ತು ಸಿಮ್ ಕಾರ್ಡ್',
  },
  PRE_INS_HEADER: {
    en: 'The SIM card in the tracker',
    hi: 'ट्रैकर में लगा सिम कार्ड',
    mr: 'ट्रॅकरमधील सिम कार्ड',
    ta: 'டிராக்கரில் உள்ள சிம் கார்டு',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ನಲ್ಲಿರುವ ಸಿಮ್ ಕಾರ್ಡ್',
  },
  PRE_INST_TEXT: {
    en: 'Pay once a year, and it works.',
    hi: 'साल में एक बार भुगतान करें, बस।',
    mr: 'वर्षातून एकदा पैसे भरा, बस.',
    ta: 'வருடத்துக்கு ஒரு முறை பணம் செலுத்தினால் போதும்.',
    kn: 'ವರ್ಷಕ್ಕೊಮ್ಮೆ ಪಾವತಿಸಿದರೆ ಸಾಕು.',
  },
  OWN_SIM_HEADER: {
    en: 'Your own SIM card',
    hi: 'आपका अपना सिम कार्ड',
    mr: 'तुमचे स्वतःचे सिम कार्ड',
    ta: 'உங்கள் சொந்த சிம் கார்டு',
    kn: 'ನಿಮ್ಮ ಸ್ವಂತ ಸಿಮ್ ಕಾರ್ಡ್',
  },
  OWN_SIM_TEXT1: {
    en: 'You choose the operator and the plan.',
    hi: 'ऑपरेटर और प्लान आप चुनते हैं।',
    mr: 'ऑपरेटर आणि प्लॅन तुम्ही निवडता.',
    ta: 'நிறுவனத்தையும் திட்டத்தையும் நீங்களே தேர்ந்தெடுக்கலாம்.',
    kn: 'ಆಪರೇಟರ್ ಮತ್ತು ಪ್ಲಾನ್ ನೀವೇ ಆಯ್ಕೆಮಾಡಬಹುದು.',
  },
  OWN_SIM_TEXT2: {
    en: 'It needs a data plan at all times.',
    hi: 'उसमें हमेशा डेटा प्लान होना चाहिए।',
    mr: 'त्यात नेहमी डेटा प्लॅन असायला हवा.',
    ta: 'அதில் எப்போதும் டேட்டா திட்டம் இருக்க வேண்டும்.',
    kn: 'ಅದರಲ್ಲಿ ಯಾವಾಗಲೂ ಡೇಟಾ ಪ್ಲಾನ್ ಇರಬೇಕು.',
  },
  CONT_TO_PAY: {
    en: 'Continue to payment',
    hi: 'भुगतान की ओर बढ़ें',
    mr: 'पेमेंटकडे जा',
    ta: 'பேமெண்டுக்குச் செல்',
    kn: 'ಪಾವತಿಗೆ ಮುಂದುವರಿಯಿರಿ',
  },
});

type NimboLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends NimboLabels {}
}
