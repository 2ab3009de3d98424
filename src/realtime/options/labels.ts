import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  MAP_STYLE: {
    en: 'Map style',
    hi: 'मैप स्टाइल',
    mr: 'नकाशाची स्टाइल',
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
  MAP_LOOK_DARK: { en: 'Dark', hi: 'डार्क', mr: 'गडद', ta: 'டார்க்', kn: 'ಡಾರ್ಕ್' },
  MAP_LOOK_LIGHT: { en: 'Light', hi: 'लाइट', mr: 'उजळ', ta: 'லைட்', kn: 'ಲೈಟ್' },
  MAP_LOOK_SIMPLE: { en: 'Simple', hi: 'सादा', mr: 'साधा', ta: 'எளிமை', kn: 'ಸರಳ' },
  MAP_LOOK_SATELLITE: {
    en: 'Satellite',
    hi: 'सैटेलाइट',
    mr: 'सॅटेलाइट',
    ta: 'சாட்டிலைட்',
    kn: 'ಸ್ಯಾಟಲೈಟ್',
  },
  MAP_TRAFFIC: {
    en: 'Traffic',
    hi: 'ट्रैफ़िक',
    mr: 'ट्रॅफिक',
    ta: 'டிராஃபிக்',
    kn: 'ಟ್ರಾಫಿಕ್',
  },
  MAP_LABELS: { en: 'Labels', hi: 'नाम', mr: 'नावे', ta: 'பெயர்கள்', kn: 'ಹೆಸರುಗಳು' },
});

type MapOptionLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends MapOptionLabels {}
}
