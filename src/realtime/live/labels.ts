/*
 * Holds the texts of the live map in five languages and passes them to `defineLabels` when the
 * module is loaded. The same object then supplies the type that extends the shared `Labels`
 * interface, so texts and types come from one place. Components and markers ask for a text by its
 * key through `getLabel`, which means that renaming a key here also means changing its callers.
 */
import { defineLabels } from '../../store/labels/define';

/** The names of the buttons on the map, and what the map itself has to say. */
const labels = defineLabels({
  SHOW_ALL_VEHICLES: {
    en: 'Show all vehicles',
    hi: 'सभी वाहन दिखाएँ',
    mr: 'सर्व वाहने दाखवा',
    ta: 'எல்லா வாகனங்களையும் காட்டு',
    kn: 'ಎಲ್ಲಾ ವಾಹನಗಳನ್ನು ತೋರಿಸಿ',
  },
  FOLLOW_VEHICLE: {
    en: 'Follow the vehicle',
    hi: 'मैप पर वाहन को फ़ॉलो करें',
    mr: 'नकाशावर वाहन फॉलो करा',
    ta: 'வரைபடத்தில் வாகனத்தைப் பின்தொடர்',
    kn: 'ನಕ್ಷೆಯಲ್ಲಿ ವಾಹನವನ್ನು ಫಾಲೋ ಮಾಡಿ',
  },
  SHOW_MY_LOCATION: {
    en: 'Show my location',
    hi: 'मेरी लोकेशन दिखाएँ',
    mr: 'माझे लोकेशन दाखवा',
    ta: 'என் இருப்பிடத்தைக் காட்டு',
    kn: 'ನನ್ನ ಸ್ಥಳ ತೋರಿಸಿ',
  },
  CHANGE_MAP_ICON: {
    en: 'Change the vehicle’s map icon',
    hi: 'मैप पर वाहन का चिह्न बदलें',
    mr: 'नकाशावरील वाहनाचे चिन्ह बदला',
    ta: 'வரைபடத்தில் வாகனச் சின்னத்தை மாற்று',
    kn: 'ನಕ್ಷೆಯಲ್ಲಿ ವಾಹನದ ಚಿಹ್ನೆ ಬದಲಿಸಿ',
  },
  SHARE_LIVE_LOCATION: {
    en: 'Share live location',
    hi: 'लाइव लोकेशन शेयर करें',
    mr: 'लाइव्ह लोकेशन शेअर करा',
    ta: 'நேரலை இருப்பிடத்தைப் பகிர்',
    kn: 'ಲೈವ್ ಸ್ಥಳ ಹಂಚಿಕೊಳ್ಳಿ',
  },
  ROUTE_TO_VEHICLE: {
    en: 'Open in maps',
    hi: 'मैप्स में खोलें',
    mr: 'नकाशा ॲपमध्ये उघडा',
    ta: 'வரைபட ஆப்பில் திற',
    kn: 'ನಕ್ಷೆ ಆ್ಯಪ್‌ನಲ್ಲಿ ತೆರೆಯಿರಿ',
  },
  YOU_ARE_HERE: {
    en: 'You are here',
    hi: 'आप यहाँ हैं',
    mr: 'तुम्ही इथे आहात',
    ta: 'நீங்கள் இங்கே உள்ளீர்கள்',
    kn: 'ನೀವು ಇಲ್ಲಿದ್ದೀರಿ',
  },
  OPEN_GOOGLE_MAPS: {
    en: 'Open in Google Maps',
    hi: 'Google Maps में खोलें',
    mr: 'Google Maps मध्ये उघडा',
    ta: 'Google Maps-இல் திற',
    kn: 'Google Maps ನಲ್ಲಿ ತೆರೆಯಿರಿ',
  },
  SELF_SHARE_ALERT: {
    en: 'You shared this yourself.',
    hi: 'यह आपने ही शेयर किया है।',
    mr: 'हे तुम्हीच शेअर केले आहे.',
    ta: 'இதை நீங்களே பகிர்ந்துள்ளீர்கள்.',
    kn: 'ಇದನ್ನು ನೀವೇ ಹಂಚಿಕೊಂಡಿದ್ದೀರಿ.',
  },
  SHARED_WITH_ME: {
    en: 'Shared with me',
    hi: 'मेरे साथ शेयर की गई',
    mr: 'माझ्यासोबत शेअर केलेले',
    ta: 'என்னுடன் பகிர்ந்தவை',
    kn: 'ನನ್ನೊಂದಿಗೆ ಹಂಚಿಕೊಂಡವು',
  },
});

/**
 * Taken from the object itself, so a key added above is in the type without a second list.
 */
type LiveMapLabels = typeof labels;
/**
 * Interfaces of the same name merge, which is why the empty body is enough: the members come from
 * `LiveMapLabels`. This part exists for the type checker alone and is gone at run time; the path
 * must lead to the same module as the import.
 */
declare module '../../store/labels/define' {
  interface Labels extends LiveMapLabels {}
}
