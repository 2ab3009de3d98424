import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  MAP_STYLE: {
    en: 'Map style',
    hi: 'मैप का रूप',
    mr: 'नकाशाचे रूप',
    ta: 'வரைபடத் தோற்றம்',
    kn: 'ನಕ್ಷೆಯ ಶೈಲಿ',
  },
  MAP_OPTIONS: {
    en: 'On the map',
    hi: 'मैप पर दिखाएँ',
    mr: 'नकाशावर दाखवा',
    ta: 'வரைபடத்தில் காட்டு',
    kn: 'ನಕ್ಷೆಯಲ್ಲಿ ತೋರಿಸಿ',
  },
  MAP_LOOK_DARK: { en: 'Dark', hi: 'गहरा', mr: 'गडद', ta: 'இருள்', kn: 'ಡಾರ್ಕ್' },
  MAP_LOOK_LIGHT: { en: 'Light', hi: 'हल्का', mr: 'उजळ', ta: 'வெளிர்', kn: 'ಲೈಟ್' },
  MAP_LOOK_SIMPLE: { en: 'Simple', hi: 'सादा', mr: 'साधा', ta: 'எளிய', kn: 'ಸರಳ' },
  MAP_LOOK_SATELLITE: {
    en: 'Satellite',
    hi: 'सैटेलाइट',
    mr: 'उपग्रह',
    ta: 'செயற்கைக்கோள்',
    kn: 'ಉಪಗ್ರಹ',
  },
  MAP_TRAFFIC: {
    en: 'Traffic',
    hi: 'ट्रैफ़िक',
    mr: 'रहदारी',
    ta: 'டிராஃபிக்',
    kn: 'ಸಂಚಾರ',
  },
  MAP_LABELS: { en: 'Labels', hi: 'नाम', mr: 'नावे', ta: 'பெயர்கள்', kn: 'ಹೆಸರುಗಳು' },
});

type MapOptionLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends MapOptionLabels {}
}
