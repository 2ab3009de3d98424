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

  // Why a tracker did not do what was asked of it
  BOARD_REFUSED: {
    en: 'Auth failed',
    hi: 'ट्रैकर ने इस फ़ोन को स्वीकार नहीं किया',
    mr: 'ट्रॅकरने हा फोन स्वीकारला नाही',
    ta: 'டிராக்கர் இந்த மொபைலை ஏற்கவில்லை',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಈ ಫೋನ್ ಅನ್ನು ಒಪ್ಪಲಿಲ್ಲ',
  },
  BOARD_UNFIT: {
    en: 'Invalid message',
    hi: 'ट्रैकर से गलत जवाब आया',
    mr: 'ट्रॅकरकडून चुकीचे उत्तर आले',
    ta: 'டிராக்கரிடமிருந்து தவறான பதில் வந்தது',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ನಿಂದ ತಪ್ಪು ಉತ್ತರ ಬಂದಿದೆ',
  },
  BOARD_SILENT: {
    en: 'No answer',
    hi: 'कोई जवाब नहीं आया',
    mr: 'उत्तर आले नाही',
    ta: 'பதில் வரவில்லை',
    kn: 'ಉತ್ತರ ಬಂದಿಲ್ಲ',
  },
  BOARD_NO_ADDRESS: {
    en: 'This device has no Bluetooth',
    hi: 'इस ट्रैकर में ब्लूटूथ नहीं है',
    mr: 'या ट्रॅकरमध्ये ब्लूटूथ नाही',
    ta: 'இந்த டிராக்கரில் புளூடூத் இல்லை',
    kn: 'ಈ ಟ್ರ್ಯಾಕರ್‌ನಲ್ಲಿ ಬ್ಲೂಟೂತ್ ಇಲ್ಲ',
  },
  BOARD_NOT_ALLOWED: {
    en: 'Bluetooth is not allowed',
    hi: 'ब्लूटूथ की अनुमति नहीं है',
    mr: 'ब्लूटूथला परवानगी नाही',
    ta: 'புளூடூத்துக்கு அனுமதி இல்லை',
    kn: 'ಬ್ಲೂಟೂತ್‌ಗೆ ಅನುಮತಿ ಇಲ್ಲ',
  },
  BOARD_CALIBRATING: {
    en: 'Calibration in progress already',
    hi: 'कैलिब्रेशन पहले से चल रहा है',
    mr: 'कॅलिब्रेशन आधीच सुरू आहे',
    ta: 'கேலிப்ரேஷன் ஏற்கனவே நடக்கிறது',
    kn: 'ಕ್ಯಾಲಿಬ್ರೇಶನ್ ಈಗಾಗಲೇ ನಡೆಯುತ್ತಿದೆ',
  },
  BOARD_CALIBRATED: {
    en: 'Device already calibrated, remove calibration first',
    hi: 'ट्रैकर पहले से कैलिब्रेट है, पहले वह कैलिब्रेशन हटाएँ',
    mr: 'ट्रॅकर आधीच कॅलिब्रेट केलेला आहे, आधी ते कॅलिब्रेशन हटवा',
    ta: 'டிராக்கர் ஏற்கனவே கேலிப்ரேட் ஆகியுள்ளது, முதலில் அதை நீக்கவும்',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಈಗಾಗಲೇ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಆಗಿದೆ, ಮೊದಲು ಆ ಕ್ಯಾಲಿಬ್ರೇಶನ್ ಅಳಿಸಿ',
  },
  BOARD_MOVING: {
    en: 'Unable to calibrate because the vehicle is moving',
    hi: 'वाहन हिल रहा है, इसलिए कैलिब्रेट नहीं हो पाया',
    mr: 'वाहन हलत असल्याने कॅलिब्रेट करता आले नाही',
    ta: 'வாகனம் அசைவதால் கேலிப்ரேட் செய்ய முடியவில்லை',
    kn: 'ವಾಹನ ಅಲುಗಾಡುತ್ತಿರುವುದರಿಂದ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಮಾಡಲಾಗಲಿಲ್ಲ',
  },
});

type Own = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends Own {}
}
