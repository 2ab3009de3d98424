import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  RECORD_NOTE: {
    en: 'Record a voice message',
    hi: 'वॉइस मैसेज रिकॉर्ड करें',
    mr: 'व्हॉइस मेसेज रेकॉर्ड करा',
    ta: 'குரல் செய்தியை ரெக்கார்டு செய்',
    kn: 'ಧ್ವನಿ ಸಂದೇಶ ರೆಕಾರ್ಡ್ ಮಾಡಿ',
  },
  HLD_RCD_RLS_SND: {
    en: 'Hold to record, release to send.',
    hi: 'रिकॉर्ड करने के लिए दबाए रखें, भेजने के लिए छोड़ें।',
    mr: 'रेकॉर्ड करण्यासाठी दाबून ठेवा, पाठवण्यासाठी सोडा.',
    ta: 'ரெக்கார்டு செய்ய அழுத்திப் பிடிக்கவும், அனுப்ப விரலை எடுக்கவும்.',
    kn: 'ರೆಕಾರ್ಡ್ ಮಾಡಲು ಒತ್ತಿ ಹಿಡಿಯಿರಿ, ಕಳುಹಿಸಲು ಬೆರಳು ತೆಗೆಯಿರಿ.',
  },
  RECORD_AUDIO_DENIED: {
    en: 'Record Audio Permission was denied',
    hi: 'ऑडियो रिकॉर्ड करने की अनुमति नहीं मिली',
    mr: 'ऑडिओ रेकॉर्ड करण्याची परवानगी मिळाली नाही',
    ta: 'ஆடியோ ரெக்கார்டு செய்ய அனுமதி கிடைக்கவில்லை',
    kn: 'ಆಡಿಯೋ ರೆಕಾರ್ಡ್ ಮಾಡಲು ಅನುಮತಿ ಸಿಗಲಿಲ್ಲ',
  },
  NOTE_POSITION: {
    en: 'Position in the voice message',
    hi: 'वॉइस मैसेज कहाँ तक चला है',
    mr: 'व्हॉइस मेसेज कुठपर्यंत आला आहे',
    ta: 'குரல் செய்தி எதுவரை இயங்கியுள்ளது',
    kn: 'ಧ್ವನಿ ಸಂದೇಶ ಎಲ್ಲಿಯವರೆಗೆ ಪ್ಲೇ ಆಗಿದೆ',
  },
});

type Own = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
