/*
 * Defines the texts of the wireless step in five languages and adds their keys to the shared
 * Labels type. The texts are registered when the module is loaded, whereas the type is extended at
 * compile time only.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * WIRELESS_GPS_DESC is a list of four pieces in each language, because the screen passes three
 * values to stand between them. A translation has to keep the number of pieces and the order of
 * the values.
 */
const labels = defineLabels({
  TURN_ON_DEV: {
    en: 'Turn the tracker on',
    hi: 'ट्रैकर चालू करें',
    mr: 'ट्रॅकर सुरू करा',
    ta: 'டிராக்கரை ஆன் செய்யவும்',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಆನ್ ಮಾಡಿ',
  },
  WIRELESS_PLACE_DESC: {
    en: 'Then put it where it lies firmly and can see the sky, not under metal.',
    hi: 'फिर उसे ऐसी जगह रखें जहाँ वह हिले नहीं और ऊपर खुला आसमान हो, धातु के नीचे नहीं।',
    mr: 'मग तो अशा जागी ठेवा जिथे तो हलणार नाही आणि वर मोकळे आकाश असेल, धातूखाली नाही.',
    ta: 'பிறகு அது அசையாமல், மேலே திறந்த வானம் இருக்கும் இடத்தில் வைக்கவும்; உலோகத்தின் அடியில் வேண்டாம்.',
    kn: 'ನಂತರ ಅದು ಅಲುಗಾಡದ, ಮೇಲೆ ತೆರೆದ ಆಕಾಶವಿರುವ ಜಾಗದಲ್ಲಿಡಿ; ಲೋಹದ ಕೆಳಗೆ ಬೇಡ.',
  },
  BATTERY_LAMP: { en: 'battery', hi: 'बैटरी', mr: 'बॅटरी', ta: 'பேட்டரி', kn: 'ಬ್ಯಾಟರಿ' },
  GPS_LABEL: { en: 'GPS', hi: 'GPS', mr: 'GPS', ta: 'GPS', kn: 'GPS' },
  GSM_LABEL: {
    en: 'mobile network',
    hi: 'मोबाइल नेटवर्क',
    mr: 'मोबाइल नेटवर्क',
    ta: 'மொபைல் நெட்வொர்க்',
    kn: 'ಮೊಬೈಲ್ ನೆಟ್‌ವರ್ಕ್',
  },
  WIRELESS_GPS_DESC: {
    en: ['', 'the lamps for', 'and', 'blink until the tracker has found both.'],
    hi: ['', '', 'और', 'की बत्तियाँ तब तक झपकेंगी जब तक ट्रैकर को दोनों न मिल जाएँ।'],
    mr: ['', '', 'आणि', 'यांचे दिवे ट्रॅकरला दोन्ही मिळेपर्यंत लुकलुकतात.'],
    ta: ['', '', 'மற்றும்', 'விளக்குகள், டிராக்கர் இரண்டையும் கண்டறியும் வரை மினுங்கும்.'],
    kn: ['', '', 'ಮತ್ತು', 'ದೀಪಗಳು ಟ್ರ್ಯಾಕರ್‌ಗೆ ಎರಡೂ ಸಿಗುವವರೆಗೆ ಮಿನುಗುತ್ತವೆ.'],
  },
});

type WirelessLabels = typeof labels;
/**
 * An interface can be merged across modules and a type alias cannot, hence the empty interface
 * that extends the alias.
 */
declare module '../../store/labels/define' {
  interface Labels extends WirelessLabels {}
}
