import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  CONN_BT: {
    en: 'Connect over Bluetooth',
    hi: 'ब्लूटूथ से कनेक्ट करें',
    mr: 'ब्लूटूथने कनेक्ट करा',
    ta: 'புளூடூத் மூலம் இணை',
    kn: 'ಬ್ಲೂಟೂತ್ ಮೂಲಕ ಜೋಡಿಸಿ',
  },
  BT_PMOD_NOTE: {
    en: 'Stand next to your vehicle with Bluetooth switched on.',
    hi: 'ब्लूटूथ चालू रखें और अपने वाहन के पास खड़े हों।',
    mr: 'ब्लूटूथ सुरू ठेवा आणि वाहनाजवळ उभे राहा.',
    ta: 'புளூடூத்தை ஆன் செய்து, உங்கள் வாகனத்தின் அருகில் நிற்கவும்.',
    kn: 'ಬ್ಲೂಟೂತ್ ಆನ್ ಮಾಡಿ, ನಿಮ್ಮ ವಾಹನದ ಪಕ್ಕದಲ್ಲಿ ನಿಲ್ಲಿ.',
  },
  BT_NOT_COMPAT: {
    en: 'An iPhone can’t connect to this tracker over Bluetooth.',
    hi: 'आईफ़ोन इस ट्रैकर से ब्लूटूथ से कनेक्ट नहीं हो सकता।',
    mr: 'आयफोन या ट्रॅकरशी ब्लूटूथने कनेक्ट होऊ शकत नाही.',
    ta: 'இந்த டிராக்கருடன் ஐபோனை புளூடூத் மூலம் இணைக்க முடியாது.',
    kn: 'ಐಫೋನ್ ಅನ್ನು ಈ ಟ್ರ್ಯಾಕರ್‌ಗೆ ಬ್ಲೂಟೂತ್ ಮೂಲಕ ಜೋಡಿಸಲಾಗುವುದಿಲ್ಲ.',
  },
  TARVO_STATE_TEXT: {
    en: 'The tracker is',
    hi: 'ट्रैकर की स्थिति',
    mr: 'ट्रॅकरची स्थिती',
    ta: 'டிராக்கரின் நிலை',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಸ್ಥಿತಿ',
  },
  OFFLINE_TEXT: {
    en: 'Offline',
    hi: 'ऑफ़लाइन',
    mr: 'ऑफलाइन',
    ta: 'ஆஃப்லைன்',
    kn: 'ಆಫ್‌ಲೈನ್',
  },
  ONLINE_TEXT: { en: 'Online', hi: 'ऑनलाइन', mr: 'ऑनलाइन', ta: 'ஆன்லைன்', kn: 'ಆನ್‌ಲೈನ್' },
  CALIBRATE_TARVO_TEXT: {
    en: 'Put the vehicle upright on level ground, then calibrate the tracker.',
    hi: 'वाहन को समतल ज़मीन पर सीधा खड़ा करें, फिर ट्रैकर को कैलिब्रेट करें।',
    mr: 'वाहन सपाट जमिनीवर सरळ उभे करा, मग ट्रॅकर कॅलिब्रेट करा.',
    ta: 'வாகனத்தைச் சமமான தரையில் நேராக நிறுத்தி, பிறகு டிராக்கரைக் கேலிப்ரேட் செய்யவும்.',
    kn: 'ವಾಹನವನ್ನು ಸಮತಟ್ಟಾದ ನೆಲದ ಮೇಲೆ ನೇರವಾಗಿ ನಿಲ್ಲಿಸಿ, ನಂತರ ಟ್ರ್ಯಾಕರ್ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಮಾಡಿ.',
  },
});

type Own = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
