import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  INSTALL_OBD: {
    en: 'Plug in your tracker',
    hi: 'अपना ट्रैकर लगाएँ',
    mr: 'तुमचा ट्रॅकर लावा',
    ta: 'டிராக்கரைச் செருகவும்',
    kn: 'ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ಜೋಡಿಸಿ',
  },
  OBD_DESC: {
    en: 'Push the tracker’s plug into the OBD port of your vehicle until it sits firmly.',
    hi: 'ट्रैकर का प्लग अपने वाहन के OBD पोर्ट में पूरा अंदर तक लगाएँ।',
    mr: 'ट्रॅकरचा प्लग तुमच्या वाहनाच्या OBD पोर्टमध्ये घट्ट बसेपर्यंत आत लावा.',
    ta: 'டிராக்கரின் பிளக்கை உங்கள் வாகனத்தின் OBD போர்ட்டில் உறுதியாகப் பொருந்தும் வரை செருகவும்.',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ನ ಪ್ಲಗ್ ಅನ್ನು ನಿಮ್ಮ ವಾಹನದ OBD ಪೋರ್ಟ್‌ಗೆ ಹಾಕಿ, ಗಟ್ಟಿಯಾಗಿ ಕೂರುವವರೆಗೆ ಒತ್ತಿ.',
  },
  OBD_NOTE: {
    en: 'the engine has to be off while you do that.',
    hi: 'ऐसा करते समय इंजन बंद होना चाहिए।',
    mr: 'हे करताना इंजिन बंद असले पाहिजे.',
    ta: 'இதைச் செய்யும்போது எஞ்சின் நின்றிருக்க வேண்டும்.',
    kn: 'ಹೀಗೆ ಮಾಡುವಾಗ ಎಂಜಿನ್ ಆಫ್ ಆಗಿರಬೇಕು.',
  },
  FIND_OBD: {
    en: 'Where do I find the OBD port?',
    hi: 'OBD पोर्ट कहाँ मिलेगा?',
    mr: 'OBD पोर्ट कुठे असतो?',
    ta: 'OBD போர்ட் எங்கே இருக்கும்?',
    kn: 'OBD ಪೋರ್ಟ್ ಎಲ್ಲಿರುತ್ತದೆ?',
  },
  CHECK_UNDER_DASHBOARD: {
    en: 'Look under the dashboard on the driver’s side.',
    hi: 'ड्राइवर की तरफ़ डैशबोर्ड के नीचे देखें।',
    mr: 'ड्रायव्हरच्या बाजूला डॅशबोर्डखाली पाहा.',
    ta: 'ஓட்டுநர் பக்கத்தில் டாஷ்போர்டின் கீழே பார்க்கவும்.',
    kn: 'ಚಾಲಕರ ಬದಿಯಲ್ಲಿ ಡ್ಯಾಶ್‌ಬೋರ್ಡ್ ಕೆಳಗೆ ನೋಡಿ.',
  },
  LOOK_NEAR_STEERING: {
    en: 'Look near the steering column, perhaps behind a small cover.',
    hi: 'स्टीयरिंग के पास देखें, शायद किसी छोटे ढक्कन के पीछे हो।',
    mr: 'स्टीअरिंगजवळ पाहा, कदाचित लहान झाकणामागे असेल.',
    ta: 'ஸ்டீயரிங் அருகில் பார்க்கவும்; சிறிய மூடிக்குப் பின்னால் இருக்கலாம்.',
    kn: 'ಸ್ಟೀರಿಂಗ್ ಹತ್ತಿರ ನೋಡಿ, ಬಹುಶಃ ಸಣ್ಣ ಮುಚ್ಚಳದ ಹಿಂದೆ ಇರಬಹುದು.',
  },
  MAYBE_NEAR_CONSOLE: {
    en: 'In some vehicles it is near the centre console.',
    hi: 'कुछ वाहनों में यह बीच के कंसोल के पास होता है।',
    mr: 'काही वाहनांत तो मधल्या कन्सोलजवळ असतो.',
    ta: 'சில வாகனங்களில் நடுவிலுள்ள கன்சோல் அருகில் இருக்கும்.',
    kn: 'ಕೆಲವು ವಾಹನಗಳಲ್ಲಿ ಅದು ಮಧ್ಯದ ಕನ್ಸೋಲ್ ಹತ್ತಿರ ಇರುತ್ತದೆ.',
  },
});

type ObdLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends ObdLabels {}
}
