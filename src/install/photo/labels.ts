import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  UPLOAD_IMG_DESC: {
    en: 'Take a photo of the tracker where it sits. It helps us if you ever need support.',
    hi: 'ट्रैकर जहाँ लगा है, वहाँ उसकी फ़ोटो खींचें। मदद की ज़रूरत पड़ी, तो यह हमारे काम आएगी।',
    mr: 'ट्रॅकर जिथे बसवला आहे तिथे त्याचा फोटो काढा. मदत लागली तर तो आम्हाला उपयोगी पडेल.',
    ta: 'டிராக்கர் பொருத்தப்பட்ட இடத்தில் அதைப் படம் எடுக்கவும். உதவி தேவைப்பட்டால் அது எங்களுக்குப் பயன்படும்.',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಅಳವಡಿಸಿದ ಜಾಗದಲ್ಲಿ ಅದರ ಫೋಟೋ ತೆಗೆಯಿರಿ. ನಿಮಗೆ ನೆರವು ಬೇಕಾದಾಗ ಅದು ನಮಗೆ ಉಪಯೋಗವಾಗುತ್ತದೆ.',
  },
});

type PhotoLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends PhotoLabels {}
}
