/*
 * Holds the texts of the live map in five languages and makes their keys known to the type
 * checker. The texts go through defineLabels when this module is loaded; their type is then merged
 * into the store's Labels interface. That second half exists only at compile time, so a key can
 * pass the type check although this module has not been loaded and its text is not there yet.
 */
import { defineLabels } from '../store/labels/define';

/**
 * Each entry gives en, hi, mr, ta and kn. Most hold one string per language, but FUEL_LEFT holds a
 * pair, so whoever reads it gets an array and has to place both parts.
 */
const labels = defineLabels({
  CURR_SPEED_TEXT: {
    en: 'Speed now',
    hi: 'अभी की रफ़्तार',
    mr: 'आत्ताचा वेग',
    ta: 'இப்போது',
    kn: 'ಈಗಿನ ವೇಗ',
  },
  MEAN_SPEED: {
    en: 'Average speed',
    hi: 'औसत रफ़्तार',
    mr: 'सरासरी वेग',
    ta: 'சராசரி வேகம்',
    kn: 'ಸರಾಸರಿ ವೇಗ',
  },
  AVG_SPEED_TEXT: { en: 'Average', hi: 'औसत', mr: 'सरासरी', ta: 'சராசரி', kn: 'ಸರಾಸರಿ' },
  SPEED: { en: 'Speed', hi: 'रफ़्तार', mr: 'वेग', ta: 'வேகம்', kn: 'ವೇಗ' },
  TOTAL_DURATION_TEXT: {
    en: 'On the road',
    hi: 'सफ़र',
    mr: 'प्रवास',
    ta: 'பயணம்',
    kn: 'ಪ್ರಯಾಣ',
  },
  SINCE_: { en: 'since', hi: 'शुरू:', mr: 'सुरुवात:', ta: 'தொடக்கம்:', kn: 'ಆರಂಭ:' },
  STREET_UNKNOWN: {
    en: 'Street not known yet',
    hi: 'सड़क अभी पता नहीं',
    mr: 'रस्ता अजून माहीत नाही',
    ta: 'தெரு இன்னும் தெரியவில்லை',
    kn: 'ರಸ್ತೆ ಇನ್ನೂ ತಿಳಿದಿಲ್ಲ',
  },
  TODAYS_STATS: {
    en: "Today's Stats",
    hi: 'आज के आँकड़े',
    mr: 'आजची आकडेवारी',
    ta: 'இன்றைய விவரங்கள்',
    kn: 'ಇಂದಿನ ವಿವರಗಳು',
  },
  PARKED_SINCE: {
    en: 'Parked since',
    hi: 'पार्क हुआ',
    mr: 'पार्क केले',
    ta: 'நிறுத்தப்பட்டது',
    kn: 'ನಿಲ್ಲಿಸಿದ್ದು',
  },
  LAST_SEEN_TEXT: {
    en: 'Last seen',
    hi: 'आखिरी बार दिखा',
    mr: 'शेवटचे दिसले',
    ta: 'கடைசியாகக் கண்டது',
    kn: 'ಕೊನೆಯದಾಗಿ ಕಂಡದ್ದು',
  },

  KMS_TO_GO: {
    en: 'km range',
    hi: 'किमी और चलेगा',
    mr: 'किमी आणखी जाईल',
    ta: 'கிமீ செல்லலாம்',
    kn: 'ಕಿಮೀ ಸಾಗಬಹುದು',
  },
  LETTER_E: { en: 'E', hi: 'E', mr: 'E', ta: 'E', kn: 'E' },
  LETTER_F: { en: 'F', hi: 'F', mr: 'F', ta: 'F', kn: 'F' },
  FUEL_LEFT: {
    en: ['', 'litres left'],
    hi: ['', 'लीटर बचा है'],
    mr: ['', 'लिटर शिल्लक'],
    ta: ['', 'லிட்டர் மீதம்'],
    kn: ['', 'ಲೀಟರ್ ಉಳಿದಿದೆ'],
  },

  VEH_RUNNING: {
    en: 'Vehicle Running',
    hi: 'वाहन चल रहा है',
    mr: 'वाहन धावत आहे',
    ta: 'வாகனம் ஓடுகிறது',
    kn: 'ವಾಹನ ಓಡುತ್ತಿದೆ',
  },
  VEH_IN_MOTION: {
    en: 'Vehicle in Motion',
    hi: 'वाहन हिल रहा है',
    mr: 'वाहन हलत आहे',
    ta: 'வாகனம் நகர்கிறது',
    kn: 'ವಾಹನ ಚಲಿಸುತ್ತಿದೆ',
  },
  VEH_PARKED: {
    en: 'Vehicle Parked',
    hi: 'वाहन पार्क है',
    mr: 'वाहन पार्क आहे',
    ta: 'வாகனம் நிறுத்தப்பட்டுள்ளது',
    kn: 'ವಾಹನ ನಿಂತಿದೆ',
  },
  VEH_UNPLUGGED: {
    en: 'Device Disconnected from Battery',
    hi: 'ट्रैकर बैटरी से जुड़ा नहीं है',
    mr: 'ट्रॅकर बॅटरीला जोडलेला नाही',
    ta: 'டிராக்கருக்குப் பேட்டரி இணைப்பு இல்லை',
    kn: 'ಟ್ರ್ಯಾಕರ್‌ಗೆ ಬ್ಯಾಟರಿ ಸಂಪರ್ಕವಿಲ್ಲ',
  },
  VEH_SHARED: {
    en: 'Shared Vehicle',
    hi: 'शेयर किया गया वाहन',
    mr: 'शेअर केलेले वाहन',
    ta: 'பகிரப்பட்ட வாகனம்',
    kn: 'ಹಂಚಿಕೊಂಡ ವಾಹನ',
  },
  DEVICE_IN_MOTION: {
    en: 'Device in Motion',
    hi: 'ट्रैकर हिल रहा है',
    mr: 'ट्रॅकर हलत आहे',
    ta: 'டிராக்கர் நகர்கிறது',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಚಲಿಸುತ್ತಿದೆ',
  },
  DEVICE_IDLE: {
    en: 'Device Idle',
    hi: 'ट्रैकर रुका है',
    mr: 'ट्रॅकर थांबला आहे',
    ta: 'டிராக்கர் நின்றுள்ளது',
    kn: 'ಟ್ರ್ಯಾಕರ್ ನಿಂತಿದೆ',
  },

  SHOW_MORE: {
    en: 'Show more',
    hi: 'और दिखाएँ',
    mr: 'आणखी दाखवा',
    ta: 'மேலும் காட்டு',
    kn: 'ಇನ್ನಷ್ಟು ತೋರಿಸಿ',
  },
  SHOW_LESS: {
    en: 'Show less',
    hi: 'कम दिखाएँ',
    mr: 'कमी दाखवा',
    ta: 'குறைவாகக் காட்டு',
    kn: 'ಕಡಿಮೆ ತೋರಿಸಿ',
  },
  PREVIOUS_FIGURE: {
    en: 'Previous figure',
    hi: 'पिछला आँकड़ा',
    mr: 'मागील आकडा',
    ta: 'முந்தைய விவரம்',
    kn: 'ಹಿಂದಿನ ಅಂಕಿ',
  },
  NEXT_FIGURE: {
    en: 'Next figure',
    hi: 'अगला आँकड़ा',
    mr: 'पुढील आकडा',
    ta: 'அடுத்த விவரம்',
    kn: 'ಮುಂದಿನ ಅಂಕಿ',
  },
});

/**
 * An interface can extend a named type but not a bare typeof expression, hence this alias. It is
 * derived from the object above, so a key renamed there is renamed in Labels too, and uses of the
 * old name stop compiling.
 */
type RealtimeLabels = typeof labels;
/**
 * This adds to the existing module instead of declaring a new one, because the file has an import
 * and so is a module itself. The path has to lead to the same module as that import, or the keys
 * would not reach the Labels that others use.
 */
declare module '../store/labels/define' {
  interface Labels extends RealtimeLabels {}
}
