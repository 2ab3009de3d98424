import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  CAMERA: { en: 'Camera', hi: 'कैमरा', mr: 'कॅमेरा', ta: 'கேமரா', kn: 'ಕ್ಯಾಮೆರಾ' },
  GALLERY: { en: 'Gallery', hi: 'गैलरी', mr: 'गॅलरी', ta: 'கேலரி', kn: 'ಗ್ಯಾಲರಿ' },
  PDF: { en: 'PDF', hi: 'PDF', mr: 'PDF', ta: 'PDF', kn: 'PDF' },
  CUT_PICTURE: {
    en: 'Crop photo',
    hi: 'फ़ोटो क्रॉप करें',
    mr: 'फोटो क्रॉप करा',
    ta: 'புகைப்படத்தைச் செதுக்கு',
    kn: 'ಫೋಟೋ ಕ್ರಾಪ್ ಮಾಡಿ',
  },
  LARGE_FILE_ERR: {
    en: ['This file is too large. It can have up to', 'MB.'],
    hi: ['यह फ़ाइल बहुत बड़ी है। ज़्यादा से ज़्यादा', 'MB चलेगी।'],
    mr: ['ही फाइल खूप मोठी आहे. जास्तीत जास्त', 'MB चालेल.'],
    ta: ['இந்த ஃபைல் மிகப் பெரியது. அதிகபட்சம்', 'MB இருக்கலாம்.'],
    kn: ['ಈ ಫೈಲ್ ತುಂಬಾ ದೊಡ್ಡದು. ಗರಿಷ್ಠ', 'MB ಇರಬಹುದು.'],
  },
});

type Own = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
