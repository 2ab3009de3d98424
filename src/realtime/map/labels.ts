import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  TURN_MAP_NORTH: {
    en: 'Turn the map to the north',
    hi: 'मैप को उत्तर की ओर घुमाएँ',
    mr: 'नकाशा उत्तरेकडे वळवा',
    ta: 'வரைபடத்தை வடக்கு நோக்கித் திருப்பு',
    kn: 'ನಕ್ಷೆಯನ್ನು ಉತ್ತರಕ್ಕೆ ತಿರುಗಿಸಿ',
  },
  NO_MAP: {
    en: 'The map can’t be shown here.',
    hi: 'यहाँ मैप नहीं दिखाया जा सकता।',
    mr: 'येथे नकाशा दाखवता येत नाही.',
    ta: 'இங்கே வரைபடத்தைக் காட்ட முடியவில்லை.',
    kn: 'ಇಲ್ಲಿ ನಕ್ಷೆಯನ್ನು ತೋರಿಸಲು ಸಾಧ್ಯವಿಲ್ಲ.',
  },
  NO_TRAFFIC_DATA: {
    en: 'There is no traffic information for this map.',
    hi: 'इस मैप पर ट्रैफ़िक की जानकारी उपलब्ध नहीं है।',
    mr: 'या नकाशासाठी ट्रॅफिकची माहिती उपलब्ध नाही.',
    ta: 'இந்த வரைபடத்தில் டிராஃபிக் தகவல் இல்லை.',
    kn: 'ಈ ನಕ್ಷೆಗೆ ಟ್ರಾಫಿಕ್ ಮಾಹಿತಿ ಲಭ್ಯವಿಲ್ಲ.',
  },
  MAP_NAME: {
    en: 'Map',
    hi: 'मैप',
    mr: 'नकाशा',
    ta: 'வரைபடம்',
    kn: 'ನಕ್ಷೆ',
  },
});

type MapViewLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends MapViewLabels {}
}
