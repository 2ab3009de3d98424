import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  SLOW_INTERNET: {
    en: 'Your internet is slow or off.',
    hi: 'आपका इंटरनेट धीमा है या बंद है।',
    mr: 'तुमचे इंटरनेट स्लो आहे किंवा बंद आहे.',
    ta: 'உங்கள் இணையம் மெதுவாக உள்ளது அல்லது இல்லை.',
    kn: 'ನಿಮ್ಮ ಇಂಟರ್ನೆಟ್ ನಿಧಾನವಾಗಿದೆ ಅಥವಾ ಇಲ್ಲ.',
  },
  UNABLE_TO_CONNECT: {
    en: 'We can’t reach Tarvo right now. Please try again in a moment.',
    hi: 'अभी Tarvo से संपर्क नहीं हो पा रहा है। कृपया थोड़ी देर बाद फिर से कोशिश करें।',
    mr: 'सध्या Tarvo शी संपर्क होत नाही. कृपया थोड्या वेळाने पुन्हा प्रयत्न करा.',
    ta: 'இப்போது Tarvo-வை அணுக முடியவில்லை. சிறிது நேரத்தில் மீண்டும் முயலவும்.',
    kn: 'ಈಗ Tarvo ಸಂಪರ್ಕ ಸಿಗುತ್ತಿಲ್ಲ. ಸ್ವಲ್ಪ ಸಮಯದ ನಂತರ ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  UPDATE_AVAILABLE: {
    en: 'A new version is here',
    hi: 'नया संस्करण आ गया है',
    mr: 'नवीन आवृत्ती आली आहे',
    ta: 'புதிய பதிப்பு வந்துவிட்டது',
    kn: 'ಹೊಸ ಆವೃತ್ತಿ ಬಂದಿದೆ',
  },
  UPDATE_BTN: { en: 'Update', hi: 'अपडेट करें', mr: 'अपडेट करा', ta: 'புதுப்பி', kn: 'ನವೀಕರಿಸಿ' },
  ASK_ME_LATER: {
    en: 'Ask me later',
    hi: 'बाद में पूछें',
    mr: 'नंतर विचारा',
    ta: 'பிறகு கேள்',
    kn: 'ನಂತರ ಕೇಳಿ',
  },
});

type ConnectivityLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends ConnectivityLabels {}
}
