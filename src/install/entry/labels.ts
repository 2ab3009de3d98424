/*
 * Holds the texts for the choice of how to start, in the same five languages for each label, and
 * makes their keys known to `getLabel`'s label type. `ELECT_INSTALL` is a pair around a value:
 * with `TARVO_DEVICE` in the gap it asks `Have you got a Tarvo Device at hand?`. The order of
 * words differs between languages, so a change to one half has to be read together with the other
 * half and the value.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * `ElectOption` lists `MAN_REC_RIDES`, `TRACK_FUEL_CONS`, `CHK_SPD` and `CHK_STATS` by key, so
 * renaming one of them means changing that list too.
 */
const labels = defineLabels({
  ELECT_INSTALL: {
    en: ['Have you got a', 'at hand?'],
    hi: ['क्या आपके पास', 'है?'],
    mr: ['तुमच्याकडे', 'आहे का?'],
    ta: ['உங்களிடம்', 'உள்ளதா?'],
    kn: ['ನಿಮ್ಮ ಬಳಿ', 'ಇದೆಯೇ?'],
  },
  LETS_DO_NOW: {
    en: 'Then let’s fit it now.',
    hi: 'तो चलिए, इसे अभी लगाते हैं।',
    mr: 'तर चला, तो आत्ताच बसवूया.',
    ta: 'இப்போதே பொருத்தலாம்.',
    kn: 'ಈಗಲೇ ಅಳವಡಿಸೋಣ.',
  },
  MAP_DEVICE: {
    en: 'Connect a tracker',
    hi: 'ट्रैकर जोड़ें',
    mr: 'ट्रॅकर जोडा',
    ta: 'டிராக்கரை இணை',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಜೋಡಿಸಿ',
  },
  MAP_DEVICE_DESC: {
    en: 'It is fitted already, and only has to be registered for your vehicle.',
    hi: 'वह लग चुका है, बस आपके वाहन के लिए रजिस्टर करना बाकी है।',
    mr: 'तो बसवलेला आहे, फक्त तुमच्या वाहनासाठी नोंदवायचा आहे.',
    ta: 'அது ஏற்கனவே பொருத்தப்பட்டுள்ளது; உங்கள் வாகனத்துக்குப் பதிவு செய்தால் போதும்.',
    kn: 'ಅದನ್ನು ಈಗಾಗಲೇ ಅಳವಡಿಸಲಾಗಿದೆ; ನಿಮ್ಮ ವಾಹನಕ್ಕೆ ನೋಂದಾಯಿಸಿದರೆ ಸಾಕು.',
  },
  EXPLORE_APP: {
    en: 'Use the app without a tracker',
    hi: 'ट्रैकर के बिना ऐप चलाएँ',
    mr: 'ट्रॅकरशिवाय ॲप वापरा',
    ta: 'டிராக்கர் இல்லாமல் ஆப்பைப் பயன்படுத்து',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಇಲ್ಲದೆ ಆ್ಯಪ್ ಬಳಸಿ',
  },
  MAN_REC_RIDES: {
    en: 'Record rides with your phone',
    hi: 'फ़ोन से राइड रिकॉर्ड करें',
    mr: 'फोनने राइड रेकॉर्ड करा',
    ta: 'மொபைலில் பயணங்களை ரெக்கார்டு செய்யுங்கள்',
    kn: 'ಫೋನ್‌ನಿಂದ ಸವಾರಿಗಳನ್ನು ರೆಕಾರ್ಡ್ ಮಾಡಿ',
  },
  TRACK_FUEL_CONS: {
    en: 'Keep an eye on your fuel',
    hi: 'ईंधन पर नज़र रखें',
    mr: 'इंधनावर लक्ष ठेवा',
    ta: 'எரிபொருளைக் கவனியுங்கள்',
    kn: 'ಇಂಧನದ ಮೇಲೆ ಕಣ್ಣಿಡಿ',
  },
  CHK_SPD: {
    en: 'See how fast you go',
    hi: 'अपनी रफ़्तार देखें',
    mr: 'तुमचा वेग पाहा',
    ta: 'உங்கள் வேகத்தைப் பாருங்கள்',
    kn: 'ನಿಮ್ಮ ವೇಗ ನೋಡಿ',
  },
  CHK_STATS: {
    en: 'Compare days and months',
    hi: 'दिनों और महीनों की तुलना करें',
    mr: 'दिवस आणि महिन्यांची तुलना करा',
    ta: 'நாட்களையும் மாதங்களையும் ஒப்பிடுங்கள்',
    kn: 'ದಿನ, ತಿಂಗಳುಗಳನ್ನು ಹೋಲಿಸಿ',
  },
  TARVO_DEVICE: {
    en: 'Tarvo Device',
    hi: 'Tarvo ट्रैकर',
    mr: 'Tarvo ट्रॅकर',
    ta: 'Tarvo டிராக்கர்',
    kn: 'Tarvo ಟ್ರ್ಯಾಕರ್',
  },
});

/**
 * A named type is needed here because an interface cannot extend a `typeof` expression directly.
 */
type EntryLabels = typeof labels;
/**
 * Works on types alone and adds no label at run time; the path has to lead to the same module as
 * the import above.
 */
declare module '../../store/labels/define' {
  interface Labels extends EntryLabels {}
}
