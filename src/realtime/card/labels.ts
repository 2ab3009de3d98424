/*
 * Defines the texts of the live location card in five languages and adds their keys to the shared
 * Labels type. The card asks for them by key, and its choice of a reason for a missing location
 * ends in one of the three keys with LOCATION_ERROR.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  OPEN_LIVE_MAP: {
    en: 'Open the live map',
    hi: 'लाइव मैप खोलें',
    mr: 'लाइव्ह नकाशा उघडा',
    ta: 'நேரலை வரைபடத்தைத் திற',
    kn: 'ಲೈವ್ ನಕ್ಷೆ ತೆರೆಯಿರಿ',
  },
  LOCATION_NOT_FOUND: {
    en: 'No location yet',
    hi: 'अभी लोकेशन नहीं मिली',
    mr: 'अजून लोकेशन मिळाले नाही',
    ta: 'இன்னும் இருப்பிடம் கிடைக்கவில்லை',
    kn: 'ಇನ್ನೂ ಸ್ಥಳ ಸಿಕ್ಕಿಲ್ಲ',
  },
  BRASK_LOCATION_ERROR: {
    en: 'With a tracker fitted, the engine running and open sky above, your vehicle shows up here.',
    hi: 'वाहन में ट्रैकर लगा हो, इंजन चालू हो और ऊपर खुला आसमान हो, तो आपका वाहन यहाँ दिखेगा।',
    mr: 'वाहनात ट्रॅकर बसवलेला असेल, इंजिन सुरू असेल आणि वर मोकळे आकाश असेल, तर तुमचे वाहन इथे दिसेल.',
    ta: 'டிராக்கர் பொருத்தப்பட்டு, எஞ்சின் இயங்கி, மேலே திறந்த வானம் இருந்தால், உங்கள் வாகனம் இங்கே தெரியும்.',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಅಳವಡಿಸಿದ್ದು, ಎಂಜಿನ್ ಆನ್ ಇದ್ದು, ಮೇಲೆ ತೆರೆದ ಆಕಾಶವಿದ್ದರೆ ನಿಮ್ಮ ವಾಹನ ಇಲ್ಲಿ ಕಾಣುತ್ತದೆ.',
  },
  WISP_LOCATION_ERROR: {
    en: 'Switch the tracker on and move it for a moment under the open sky.',
    hi: 'ट्रैकर चालू करें और उसे खुले आसमान के नीचे थोड़ा हिलाएँ।',
    mr: 'ट्रॅकर सुरू करा आणि मोकळ्या आकाशाखाली थोडा हलवा.',
    ta: 'டிராக்கரை இயக்கி, திறந்த வானத்தின் கீழ் சிறிது நேரம் நகர்த்துங்கள்.',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಆನ್ ಮಾಡಿ, ತೆರೆದ ಆಕಾಶದ ಕೆಳಗೆ ಸ್ವಲ್ಪ ಅಲುಗಾಡಿಸಿ.',
  },
  NIMBO_LOCATION_ERROR: {
    en: 'The tracker’s SIM is not active yet. Activate it to see your vehicle here.',
    hi: 'ट्रैकर का सिम अभी चालू नहीं है। वाहन यहाँ देखने के लिए सिम चालू करें।',
    mr: 'ट्रॅकरचे सिम अजून सुरू नाही. वाहन इथे पाहण्यासाठी सिम सुरू करा.',
    ta: 'டிராக்கரின் சிம் இன்னும் செயல்படவில்லை. வாகனத்தை இங்கே காண சிம்மைச் செயல்படுத்துங்கள்.',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ನ ಸಿಮ್ ಇನ್ನೂ ಸಕ್ರಿಯವಾಗಿಲ್ಲ. ವಾಹನವನ್ನು ಇಲ್ಲಿ ನೋಡಲು ಸಿಮ್ ಸಕ್ರಿಯಗೊಳಿಸಿ.',
  },
});

/**
 * An interface can extend a named type but not a typeof expression, so the alias is needed. It is
 * derived from the table, so a new key there reaches Labels without a second edit.
 */
type LiveCardLabels = typeof labels;
/**
 * Merges into the interface of that module instead of replacing it, so labels declared elsewhere
 * stay. The path must resolve to the same module as the import above.
 */
declare module '../../store/labels/define' {
  interface Labels extends LiveCardLabels {}
}
