import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  YOUR_VEHICLES: {
    en: 'Your vehicles',
    hi: 'आपके वाहन',
    mr: 'तुमची वाहने',
    ta: 'உங்கள் வாகனங்கள்',
    kn: 'ನಿಮ್ಮ ವಾಹನಗಳು',
  },
});

type HomeLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends HomeLabels {}
}
