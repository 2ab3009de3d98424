import { defineLabels } from '../store/labels/define';

/** What is said when the application cannot open its data. */
const labels = defineLabels({
  STORE_DAMAGED: {
    en: 'Your saved data can’t be read. Nothing has been deleted. Please contact support before you reinstall the app.',
    hi: 'आपका सहेजा हुआ डेटा पढ़ा नहीं जा सका। कुछ भी मिटाया नहीं गया है। ऐप फिर से इंस्टॉल करने से पहले सहायता टीम से बात करें।',
    mr: 'तुमचा जतन केलेला डेटा वाचता येत नाही. काहीही हटवलेले नाही. ॲप पुन्हा इंस्टॉल करण्यापूर्वी सपोर्ट टीमशी बोला.',
    ta: 'சேமித்த தரவைப் படிக்க முடியவில்லை. எதுவும் நீக்கப்படவில்லை. ஆப்பை மீண்டும் நிறுவும் முன் உதவிக் குழுவைத் தொடர்புகொள்ளவும்.',
    kn: 'ಉಳಿಸಿದ ಡೇಟಾವನ್ನು ಓದಲಾಗುತ್ತಿಲ್ಲ. ಏನನ್ನೂ ಅಳಿಸಿಲ್ಲ. ಆ್ಯಪ್ ಮರುಸ್ಥಾಪಿಸುವ ಮೊದಲು ಸಹಾಯ ತಂಡವನ್ನು ಸಂಪರ್ಕಿಸಿ.',
  },
  STORE_NEWER: {
    en: 'Your data comes from a newer version of Tarvo. Please update the app.',
    hi: 'आपका डेटा Tarvo के नए संस्करण का है। कृपया ऐप अपडेट करें।',
    mr: 'तुमचा डेटा Tarvo च्या नवीन आवृत्तीचा आहे. कृपया ॲप अपडेट करा.',
    ta: 'உங்கள் தரவு Tarvo-வின் புதிய பதிப்பைச் சேர்ந்தது. ஆப்பைப் புதுப்பிக்கவும்.',
    kn: 'ನಿಮ್ಮ ಡೇಟಾ Tarvo ದ ಹೊಸ ಆವೃತ್ತಿಗೆ ಸೇರಿದೆ. ದಯವಿಟ್ಟು ಆ್ಯಪ್ ನವೀಕರಿಸಿ.',
  },
  STORE_FULL: {
    en: 'There is no room left on this device. Free up some space, then try again.',
    hi: 'इस डिवाइस में जगह नहीं बची है। थोड़ी जगह खाली करें और फिर से कोशिश करें।',
    mr: 'या डिव्हाइसवर जागा उरलेली नाही. थोडी जागा मोकळी करा आणि पुन्हा प्रयत्न करा.',
    ta: 'இந்தச் சாதனத்தில் இடம் இல்லை. சிறிது இடத்தை விடுவித்து மீண்டும் முயலவும்.',
    kn: 'ಈ ಸಾಧನದಲ್ಲಿ ಜಾಗ ಉಳಿದಿಲ್ಲ. ಸ್ವಲ್ಪ ಜಾಗ ಖಾಲಿ ಮಾಡಿ ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  STORE_UPGRADE: {
    en: 'Your data could not be prepared for this version. It is safe and unchanged.',
    hi: 'आपका डेटा इस संस्करण के लिए तैयार नहीं हो सका। वह सुरक्षित है और बदला नहीं गया है।',
    mr: 'तुमचा डेटा या आवृत्तीसाठी तयार करता आला नाही. तो सुरक्षित आहे आणि बदललेला नाही.',
    ta: 'உங்கள் தரவை இந்தப் பதிப்புக்குத் தயார்செய்ய முடியவில்லை. அது பாதுகாப்பாக, மாறாமல் உள்ளது.',
    kn: 'ನಿಮ್ಮ ಡೇಟಾವನ್ನು ಈ ಆವೃತ್ತಿಗೆ ಸಿದ್ಧಪಡಿಸಲಾಗಲಿಲ್ಲ. ಅದು ಸುರಕ್ಷಿತವಾಗಿದೆ, ಬದಲಾಗಿಲ್ಲ.',
  },
  STORE_UNAVAILABLE: {
    en: 'Tarvo can’t save anything here. A private window may be the reason.',
    hi: 'Tarvo यहाँ कुछ सहेज नहीं पा रहा है। शायद यह निजी विंडो है।',
    mr: 'Tarvo इथे काहीही जतन करू शकत नाही. ही खाजगी विंडो असू शकते.',
    ta: 'Tarvo-வால் இங்கு எதையும் சேமிக்க முடியவில்லை. இது தனிப்பட்ட சாளரமாக இருக்கலாம்.',
    kn: 'Tarvo ಗೆ ಇಲ್ಲಿ ಏನನ್ನೂ ಉಳಿಸಲು ಆಗುತ್ತಿಲ್ಲ. ಇದು ಖಾಸಗಿ ವಿಂಡೋ ಆಗಿರಬಹುದು.',
  },
  STORE_ELSEWHERE: {
    en: 'Tarvo is already open in another tab or window.',
    hi: 'Tarvo पहले से दूसरे टैब या विंडो में खुला है।',
    mr: 'Tarvo आधीच दुसऱ्या टॅब किंवा विंडोमध्ये उघडे आहे.',
    ta: 'Tarvo ஏற்கனவே வேறொரு தாவலில் அல்லது சாளரத்தில் திறந்துள்ளது.',
    kn: 'Tarvo ಈಗಾಗಲೇ ಇನ್ನೊಂದು ಟ್ಯಾಬ್ ಅಥವಾ ವಿಂಡೋದಲ್ಲಿ ತೆರೆದಿದೆ.',
  },
  USE_HERE: {
    en: 'Use it here',
    hi: 'यहाँ चलाएँ',
    mr: 'इथे वापरा',
    ta: 'இங்கே பயன்படுத்து',
    kn: 'ಇಲ್ಲಿ ಬಳಸಿ',
  },
});

type Own = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends Own {}
}
