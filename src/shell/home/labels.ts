import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  YOUR_VEHICLES: {
    en: 'Your vehicles',
    hi: 'आपके वाहन',
    mr: 'तुमची वाहने',
    ta: 'உங்கள் வாகனங்கள்',
    kn: 'ನಿಮ್ಮ ವಾಹನಗಳು',
  },
  VID_RECOMMENDATIONS: {
    en: 'Videos for you',
    hi: 'आपके लिए वीडियो',
    mr: 'तुमच्यासाठी व्हिडिओ',
    ta: 'உங்களுக்கான வீடியோக்கள்',
    kn: 'ನಿಮಗಾಗಿ ವೀಡಿಯೊಗಳು',
  },
  LOAD_MORE: {
    en: 'More videos',
    hi: 'और वीडियो',
    mr: 'आणखी व्हिडिओ',
    ta: 'மேலும் வீடியோக்கள்',
    kn: 'ಇನ್ನಷ್ಟು ವೀಡಿಯೊಗಳು',
  },
});

type HomeLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends HomeLabels {}
}
