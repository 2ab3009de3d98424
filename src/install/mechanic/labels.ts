import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  CHOOSE_INST_PROCESS: {
    en: 'Who fits the tracker?',
    hi: 'ट्रैकर कौन लगाएगा?',
    mr: 'ट्रॅकर कोण बसवणार?',
    ta: 'டிராக்கரைப் பொருத்துவது யார்?',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಅಳವಡಿಸುವವರು ಯಾರು?',
  },

  // The user
  NEED_IMMEDIATE_TRACKING: {
    en: 'To see your vehicle on the map right away',
    hi: 'वाहन को तुरंत मैप पर देखने के लिए',
    mr: 'वाहन लगेच नकाशावर पाहण्यासाठी',
    ta: 'வாகனத்தை உடனே வரைபடத்தில் பார்க்க',
    kn: 'ವಾಹನವನ್ನು ತಕ್ಷಣ ನಕ್ಷೆಯಲ್ಲಿ ನೋಡಲು',
  },
  INST_BY_URSELF: {
    en: 'I do it myself',
    hi: 'मैं खुद',
    mr: 'मी स्वतः',
    ta: 'நானே',
    kn: 'ನಾನೇ',
  },
  EASY_STEP_INST: {
    en: ['', 'easy steps'],
    hi: ['', 'आसान चरण'],
    mr: ['', 'सोप्या पायऱ्या'],
    ta: ['', 'எளிய படிகள்'],
    kn: ['', 'ಸುಲಭ ಹಂತಗಳು'],
  },
  TRACK_IN_FIVE: {
    en: 'On the map in five minutes',
    hi: 'पाँच मिनट में मैप पर',
    mr: 'पाच मिनिटांत नकाशावर',
    ta: 'ஐந்தே நிமிடங்களில் வரைபடத்தில்',
    kn: 'ಐದು ನಿಮಿಷಗಳಲ್ಲಿ ನಕ್ಷೆಯಲ್ಲಿ',
  },
  VISIT_MECH_LATER: {
    en: 'A mechanic can add the engine lock later',
    hi: 'इंजन लॉक बाद में मैकेनिक से लगवा सकते हैं',
    mr: 'इंजिन लॉक नंतर मेकॅनिककडून बसवता येईल',
    ta: 'எஞ்சின் பூட்டைப் பிறகு மெக்கானிக் பொருத்தலாம்',
    kn: 'ಎಂಜಿನ್ ಲಾಕ್ ಅನ್ನು ನಂತರ ಮೆಕ್ಯಾನಿಕ್ ಅಳವಡಿಸಬಹುದು',
  },
  SELF_INSTALLATION: {
    en: 'Fit it myself',
    hi: 'खुद लगाएँ',
    mr: 'स्वतः बसवा',
    ta: 'நானே பொருத்துகிறேன்',
    kn: 'ನಾನೇ ಅಳವಡಿಸುವೆ',
  },

  // A mechanic
  NEED_ENGINE_RELAY: {
    en: 'To lock the engine with your phone',
    hi: 'फ़ोन से इंजन लॉक करने के लिए',
    mr: 'फोनवरून इंजिन लॉक करण्यासाठी',
    ta: 'மொபைல் மூலம் எஞ்சினைப் பூட்ட',
    kn: 'ಫೋನ್‌ನಿಂದ ಎಂಜಿನ್ ಲಾಕ್ ಮಾಡಲು',
  },
  VISIT_LOC_MECH: {
    en: 'A mechanic does it',
    hi: 'मैकेनिक',
    mr: 'मेकॅनिक',
    ta: 'மெக்கானிக்',
    kn: 'ಮೆಕ್ಯಾನಿಕ್',
  },
  STABLE_CONN: {
    en: 'All wires sit firmly',
    hi: 'सभी तार मज़बूती से जुड़ते हैं',
    mr: 'सर्व वायर घट्ट जोडल्या जातात',
    ta: 'எல்லா ஒயர்களும் உறுதியாக இணைக்கப்படும்',
    kn: 'ಎಲ್ಲ ವೈರ್‌ಗಳೂ ಗಟ್ಟಿಯಾಗಿ ಜೋಡಣೆಯಾಗುತ್ತವೆ',
  },
  HASSLE_FREE_WIRE_CONN: {
    en: 'No work for you',
    hi: 'आपको कुछ नहीं करना पड़ता',
    mr: 'तुम्हाला काहीच करावे लागत नाही',
    ta: 'உங்களுக்கு எந்த வேலையும் இல்லை',
    kn: 'ನೀವು ಏನೂ ಮಾಡಬೇಕಾಗಿಲ್ಲ',
  },
  VEH_OFF_IN_CLICK: {
    en: 'The engine is locked with one swipe',
    hi: 'एक स्वाइप में इंजन लॉक',
    mr: 'एका स्वाइपमध्ये इंजिन लॉक',
    ta: 'ஒரே ஸ்வைப்பில் எஞ்சினைப் பூட்டலாம்',
    kn: 'ಒಂದೇ ಸ್ವೈಪ್‌ನಲ್ಲಿ ಎಂಜಿನ್ ಲಾಕ್',
  },
  MECH_INSTALLATION: {
    en: 'Go to a mechanic',
    hi: 'मैकेनिक से लगवाएँ',
    mr: 'मेकॅनिककडून बसवा',
    ta: 'மெக்கானிக்கிடம் செல்',
    kn: 'ಮೆಕ್ಯಾನಿಕ್ ಬಳಿ ಹೋಗಿ',
  },

  UNABLE_TO_DECIDE: {
    en: 'Not sure yet?',
    hi: 'तय नहीं कर पा रहे?',
    mr: 'ठरवता येत नाही?',
    ta: 'முடிவு செய்ய முடியவில்லையா?',
    kn: 'ನಿರ್ಧರಿಸಲು ಆಗುತ್ತಿಲ್ಲವೇ?',
  },
  UNDERSTAND_INST_DIFF: {
    en: 'See what the difference is',
    hi: 'देखें कि फ़र्क क्या है',
    mr: 'फरक काय आहे ते पाहा',
    ta: 'என்ன வித்தியாசம் எனப் பார்க்கவும்',
    kn: 'ವ್ಯತ್ಯಾಸವೇನೆಂದು ನೋಡಿ',
  },

  // At the mechanic's
  INST_VID_TO_MECH: {
    en: 'Show this video to your mechanic',
    hi: 'यह वीडियो अपने मैकेनिक को दिखाएँ',
    mr: 'हा व्हिडिओ तुमच्या मेकॅनिकला दाखवा',
    ta: 'இந்த வீடியோவை உங்கள் மெக்கானிக்கிடம் காட்டவும்',
    kn: 'ಈ ವೀಡಿಯೊವನ್ನು ನಿಮ್ಮ ಮೆಕ್ಯಾನಿಕ್‌ಗೆ ತೋರಿಸಿ',
  },
  INST_HELP: {
    en: ['Your mechanic can call us with any question:', ''],
    hi: ['कोई सवाल हो, तो मैकेनिक हमें कॉल कर सकते हैं:', ''],
    mr: ['काही प्रश्न असल्यास मेकॅनिक आम्हाला कॉल करू शकतात:', ''],
    ta: ['கேள்விகள் இருந்தால், மெக்கானிக் எங்களை அழைக்கலாம்:', ''],
    kn: ['ಪ್ರಶ್ನೆಗಳಿದ್ದರೆ ಮೆಕ್ಯಾನಿಕ್ ನಮಗೆ ಕರೆ ಮಾಡಬಹುದು:', ''],
  },
  MECH_INST_CONF: {
    en: 'The mechanic has connected all four wires',
    hi: 'मैकेनिक ने चारों तार जोड़ दिए हैं',
    mr: 'मेकॅनिकने चारही वायर जोडल्या आहेत',
    ta: 'மெக்கானிக் நான்கு ஒயர்களையும் இணைத்துவிட்டார்',
    kn: 'ಮೆಕ್ಯಾನಿಕ್ ನಾಲ್ಕೂ ವೈರ್‌ಗಳನ್ನು ಜೋಡಿಸಿದ್ದಾರೆ',
  },
  TEST_CONNECTION: {
    en: 'Try the engine lock',
    hi: 'इंजन लॉक आज़माएँ',
    mr: 'इंजिन लॉक वापरून पाहा',
    ta: 'எஞ்சின் பூட்டைச் சோதி',
    kn: 'ಎಂಜಿನ್ ಲಾಕ್ ಪರೀಕ್ಷಿಸಿ',
  },
});

type MechanicLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends MechanicLabels {}
}
