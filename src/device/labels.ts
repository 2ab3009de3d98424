/** The texts of the link to the tracker; each folder has its own. */
import './relay/labels';
import './internet/labels';
import './support/labels';
import './tiles/labels';
import './wireless/labels';
import { defineLabels } from '../store/labels/define';

const labels = defineLabels({
  // While our staff looks at a tracker through this phone
  BT_SUPPORT_CONNECTED: {
    en: 'Connected to Device via Bluetooth.',
    hi: 'डिवाइस ब्लूटूथ से कनेक्ट हो गया।',
    mr: 'डिव्हाइस ब्लूटूथने कनेक्ट झाले.',
    ta: 'சாதனம் புளூடூத் மூலம் இணைக்கப்பட்டது.',
    kn: 'ಸಾಧನವು ಬ್ಲೂಟೂತ್ ಮೂಲಕ ಸಂಪರ್ಕಗೊಂಡಿದೆ.',
  },
  BT_SUPPORT_FAILED: {
    en: 'Failed to Connect via Bluetooth, Make Sure Device is Nearby.',
    hi: 'ब्लूटूथ से कनेक्ट नहीं हो पाया। देख लें कि डिवाइस पास में है।',
    mr: 'ब्लूटूथने कनेक्ट होता आले नाही. डिव्हाइस जवळ असल्याची खात्री करा.',
    ta: 'புளூடூத் மூலம் இணைக்க முடியவில்லை. சாதனம் அருகில் இருப்பதை உறுதிசெய்யவும்.',
    kn: 'ಬ್ಲೂಟೂತ್ ಮೂಲಕ ಸಂಪರ್ಕಿಸಲಾಗಲಿಲ್ಲ. ಸಾಧನ ಹತ್ತಿರದಲ್ಲಿದೆಯೇ ಎಂದು ನೋಡಿ.',
  },
});

type Own = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends Own {}
}
