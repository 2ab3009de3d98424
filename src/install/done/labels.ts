/*
 * Holds the texts of the last installation pages in five languages and adds their keys to the
 * app's `Labels` type. A text with a value inside is a pair, the words before and after it: user
 * 42 stands between `You are Tarvo user no.` and the full stop. `TH` is no text of its own, as the
 * page appends it to the number.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  YOU_ARE_USER: {
    en: ['You are Tarvo user no.', '.'],
    hi: ['आप Tarvo के', 'यूज़र हैं।'],
    mr: ['तुम्ही Tarvo चे', 'युजर आहात.'],
    ta: ['நீங்கள் Tarvo-வின்', 'பயனர்.'],
    kn: ['ನೀವು Tarvo ದ', 'ಬಳಕೆದಾರರು.'],
  },
  /** Makes the place in a row of a number, where a language says it so. */
  TH: { en: '', hi: 'वें', mr: 'वे', ta: 'வது', kn: 'ನೇ' },

  // Where the tracker is
  TRYING_GET_LOC: {
    en: 'Your tracker is looking for its location',
    hi: 'आपका ट्रैकर अपनी लोकेशन ढूँढ रहा है',
    mr: 'तुमचा ट्रॅकर त्याचे लोकेशन शोधत आहे',
    ta: 'உங்கள் டிராக்கர் அதன் இருப்பிடத்தைத் தேடுகிறது',
    kn: 'ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ತನ್ನ ಸ್ಥಳವನ್ನು ಹುಡುಕುತ್ತಿದೆ',
  },
  TAKE_RIDE: {
    en: 'That can take some minutes. A short ride in the open helps.',
    hi: 'इसमें कुछ मिनट लग सकते हैं। खुले में थोड़ा चला लेने से जल्दी होगा।',
    mr: 'याला काही मिनिटे लागू शकतात. मोकळ्या जागी छोटी राइड केल्यास लवकर होईल.',
    ta: 'இதற்குச் சில நிமிடங்கள் ஆகலாம். திறந்த வெளியில் சிறிது தூரம் ஓட்டினால் விரைவில் கிடைக்கும்.',
    kn: 'ಇದಕ್ಕೆ ಕೆಲವು ನಿಮಿಷ ಬೇಕಾಗಬಹುದು. ಬಯಲಿನಲ್ಲಿ ಸ್ವಲ್ಪ ದೂರ ಓಡಿಸಿದರೆ ಬೇಗ ಸಿಗುತ್ತದೆ.',
  },
  LOC_FIXED: {
    en: 'Your tracker knows where it is',
    hi: 'ट्रैकर को अपनी लोकेशन मिल गई',
    mr: 'ट्रॅकरला त्याचे लोकेशन मिळाले',
    ta: 'டிராக்கருக்கு அதன் இருப்பிடம் தெரிந்துவிட்டது',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ಗೆ ತನ್ನ ಸ್ಥಳ ಸಿಕ್ಕಿದೆ',
  },
  GOT_LOC: {
    en: 'From now on you see your vehicle on the map.',
    hi: 'अब से आपका वाहन मैप पर दिखेगा।',
    mr: 'आतापासून तुमचे वाहन नकाशावर दिसेल.',
    ta: 'இனி உங்கள் வாகனத்தை வரைபடத்தில் பார்க்கலாம்.',
    kn: 'ಇನ್ನು ಮುಂದೆ ನಿಮ್ಮ ವಾಹನ ನಕ್ಷೆಯಲ್ಲಿ ಕಾಣಿಸುತ್ತದೆ.',
  },
});

/**
 * Taken from the object itself, so a label added above is known to the type without a second list.
 */
type DoneLabels = typeof labels;
/**
 * Merges into the interface that the other label files extend too; the empty body is enough,
 * because `extends` brings the keys.
 */
declare module '../../store/labels/define' {
  interface Labels extends DoneLabels {}
}
