import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  CAMERA_PERM_DENIED_TOAST: {
    en: 'Please allow the camera, then try again.',
    hi: 'कृपया कैमरे की अनुमति दें और फिर से कोशिश करें।',
    mr: 'कृपया कॅमेऱ्याची परवानगी द्या आणि पुन्हा प्रयत्न करा.',
    ta: 'கேமராவிற்கு அனுமதி அளித்து மீண்டும் முயலவும்.',
    kn: 'ದಯವಿಟ್ಟು ಕ್ಯಾಮೆರಾಗೆ ಅನುಮತಿ ನೀಡಿ ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  NO_CAMERA: {
    en: 'This device has no camera.',
    hi: 'इस डिवाइस में कैमरा नहीं है।',
    mr: 'या डिव्हाइसमध्ये कॅमेरा नाही.',
    ta: 'இந்தச் சாதனத்தில் கேமரா இல்லை.',
    kn: 'ಈ ಸಾಧನದಲ್ಲಿ ಕ್ಯಾಮೆರಾ ಇಲ್ಲ.',
  },
  CAMERA_BUSY: {
    en: 'The camera can’t be used right now. Another app may be using it.',
    hi: 'कैमरा अभी काम नहीं कर रहा है। शायद कोई दूसरा ऐप उसका इस्तेमाल कर रहा है।',
    mr: 'कॅमेरा सध्या वापरता येत नाही. कदाचित दुसरे ॲप तो वापरत आहे.',
    ta: 'கேமராவை இப்போது பயன்படுத்த முடியவில்லை. வேறொரு ஆப் அதைப் பயன்படுத்திக்கொண்டிருக்கலாம்.',
    kn: 'ಕ್ಯಾಮೆರಾವನ್ನು ಈಗ ಬಳಸಲಾಗುತ್ತಿಲ್ಲ. ಬೇರೆ ಆ್ಯಪ್ ಅದನ್ನು ಬಳಸುತ್ತಿರಬಹುದು.',
  },
  ATCH_PHOTO: {
    en: 'Add a photo',
    hi: 'फ़ोटो जोड़ें',
    mr: 'फोटो जोडा',
    ta: 'புகைப்படத்தைச் சேர்',
    kn: 'ಫೋಟೋ ಸೇರಿಸಿ',
  },
  TAKE_PICTURE: {
    en: 'Take photo',
    hi: 'फ़ोटो खींचें',
    mr: 'फोटो काढा',
    ta: 'புகைப்படம் எடு',
    kn: 'ಫೋಟೋ ತೆಗೆಯಿರಿ',
  },
  TAKE_AGAIN: {
    en: 'Take another',
    hi: 'दूसरी फ़ोटो खींचें',
    mr: 'दुसरा फोटो काढा',
    ta: 'மீண்டும் எடு',
    kn: 'ಮತ್ತೆ ತೆಗೆಯಿರಿ',
  },
  USE_PICTURE: {
    en: 'Use this photo',
    hi: 'यह फ़ोटो इस्तेमाल करें',
    mr: 'हाच फोटो वापरा',
    ta: 'இந்தப் புகைப்படத்தைப் பயன்படுத்து',
    kn: 'ಈ ಫೋಟೋ ಬಳಸಿ',
  },
  DISCARD_PICTURE: {
    en: 'Discard photo',
    hi: 'फ़ोटो हटाएँ',
    mr: 'फोटो हटवा',
    ta: 'புகைப்படத்தை நீக்கு',
    kn: 'ಫೋಟೋ ತೆಗೆದುಹಾಕಿ',
  },
  SWITCH_CAMERA: {
    en: 'Switch camera',
    hi: 'कैमरा बदलें',
    mr: 'कॅमेरा बदला',
    ta: 'கேமராவை மாற்று',
    kn: 'ಕ್ಯಾಮೆರಾ ಬದಲಿಸಿ',
  },
  TORCH: { en: 'Torch', hi: 'टॉर्च', mr: 'टॉर्च', ta: 'டார்ச்', kn: 'ಟಾರ್ಚ್' },
});

type Own = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
