import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  VIDEO_POSITION: {
    en: 'Position in the video',
    hi: 'वीडियो कहाँ तक चला है',
    mr: 'व्हिडिओ कुठपर्यंत आला आहे',
    ta: 'வீடியோ எதுவரை இயங்கியுள்ளது',
    kn: 'ವೀಡಿಯೊ ಎಲ್ಲಿಯವರೆಗೆ ಪ್ಲೇ ಆಗಿದೆ',
  },
  VIDEO_FAILED: {
    en: 'This video can’t be played right now.',
    hi: 'यह वीडियो अभी नहीं चल सकता।',
    mr: 'हा व्हिडिओ सध्या प्ले होऊ शकत नाही.',
    ta: 'இந்த வீடியோவை இப்போது இயக்க முடியவில்லை.',
    kn: 'ಈ ವೀಡಿಯೊವನ್ನು ಈಗ ಪ್ಲೇ ಮಾಡಲು ಆಗುತ್ತಿಲ್ಲ.',
  },
  FULL_SCREEN: {
    en: 'Full screen',
    hi: 'पूरी स्क्रीन',
    mr: 'पूर्ण स्क्रीन',
    ta: 'முழுத்திரை',
    kn: 'ಪೂರ್ಣ ಪರದೆ',
  },
  WATCH_AT_HOST: {
    en: 'Watch on YouTube',
    hi: 'YouTube पर देखें',
    mr: 'YouTube वर पाहा',
    ta: 'YouTube-இல் பார்',
    kn: 'YouTube ನಲ್ಲಿ ನೋಡಿ',
  },
});

type VideoLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends VideoLabels {}
}
