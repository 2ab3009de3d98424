import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  EXPORT_RIDE: {
    en: 'Make a video',
    hi: 'वीडियो बनाएँ',
    mr: 'व्हिडिओ बनवा',
    ta: 'வீடியோ உருவாக்கு',
    kn: 'ವೀಡಿಯೊ ಮಾಡಿ',
  },
  CHOOSE_RIDE_NAME: {
    en: 'What should the video be called?',
    hi: 'वीडियो का नाम क्या रखना है?',
    mr: 'व्हिडिओचे नाव काय ठेवायचे?',
    ta: 'வீடியோவுக்கு என்ன பெயர் வைக்கலாம்?',
    kn: 'ವೀಡಿಯೊಗೆ ಯಾವ ಹೆಸರು ಇಡಬೇಕು?',
  },
  EXPORT_RIDE_NAME_PLACEHOLDER: {
    en: 'Name of the video',
    hi: 'वीडियो का नाम',
    mr: 'व्हिडिओचे नाव',
    ta: 'வீடியோவின் பெயர்',
    kn: 'ವೀಡಿಯೊದ ಹೆಸರು',
  },
  EXPORTED_RIDE_PATH_TEXT: {
    en: ['You will find it in the folder', 'on your phone.'],
    hi: ['यह आपके फ़ोन के फ़ोल्डर', 'में मिलेगा।'],
    mr: ['तो तुमच्या फोनवरील', 'या फोल्डरमध्ये मिळेल.'],
    ta: ['இது உங்கள் மொபைலில்', 'என்ற கோப்புறையில் இருக்கும்.'],
    kn: ['ಇದು ನಿಮ್ಮ ಫೋನ್‌ನ', 'ಫೋಲ್ಡರ್‌ನಲ್ಲಿ ಸಿಗುತ್ತದೆ.'],
  },
  EXPORT: { en: 'Start', hi: 'शुरू करें', mr: 'सुरू करा', ta: 'தொடங்கு', kn: 'ಆರಂಭಿಸಿ' },
  CHOOSE_RIDE_NICKNAME: {
    en: 'Please give the video a name.',
    hi: 'कृपया वीडियो को एक नाम दें।',
    mr: 'कृपया व्हिडिओला नाव द्या.',
    ta: 'வீடியோவுக்கு ஒரு பெயர் கொடுக்கவும்.',
    kn: 'ದಯವಿಟ್ಟು ವೀಡಿಯೊಗೆ ಒಂದು ಹೆಸರು ನೀಡಿ.',
  },
  EXPORT_ALREADY_RUNNING: {
    en: 'Another video is being made. Please wait until it is ready.',
    hi: 'एक वीडियो पहले से बन रहा है। कृपया उसके तैयार होने तक रुकें।',
    mr: 'एक व्हिडिओ आधीच बनत आहे. कृपया तो तयार होईपर्यंत थांबा.',
    ta: 'ஏற்கனவே ஒரு வீடியோ உருவாகிறது. அது தயாராகும் வரை காத்திருக்கவும்.',
    kn: 'ಈಗಾಗಲೇ ಒಂದು ವೀಡಿಯೊ ತಯಾರಾಗುತ್ತಿದೆ. ಅದು ಸಿದ್ಧವಾಗುವವರೆಗೆ ಕಾಯಿರಿ.',
  },
  VIDEO_NOT_ALLOWED: {
    en: 'The video can’t be made without this permission.',
    hi: 'इस अनुमति के बिना वीडियो नहीं बन सकता।',
    mr: 'या परवानगीशिवाय व्हिडिओ बनवता येत नाही.',
    ta: 'இந்த அனுமதி இல்லாமல் வீடியோவை உருவாக்க முடியாது.',
    kn: 'ಈ ಅನುಮತಿ ಇಲ್ಲದೆ ವೀಡಿಯೊ ಮಾಡಲಾಗದು.',
  },
  VIDEO_NOT_MADE: {
    en: 'The video could not be made.',
    hi: 'वीडियो नहीं बन सका।',
    mr: 'व्हिडिओ बनवता आला नाही.',
    ta: 'வீடியோவை உருவாக்க முடியவில்லை.',
    kn: 'ವೀಡಿಯೊವನ್ನು ಮಾಡಲಾಗಲಿಲ್ಲ.',
  },
  EXPORT_PROGRESS: {
    en: 'Your video:',
    hi: 'आपका वीडियो:',
    mr: 'तुमचा व्हिडिओ:',
    ta: 'உங்கள் வீடியோ:',
    kn: 'ನಿಮ್ಮ ವೀಡಿಯೊ:',
  },
  VIEW_RIDE: {
    en: 'View ride',
    hi: 'राइड देखें',
    mr: 'राइड पाहा',
    ta: 'பயணத்தைப் பார்',
    kn: 'ಸವಾರಿ ನೋಡಿ',
  },
});

type VideoLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends VideoLabels {}
}
