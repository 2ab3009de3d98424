import { defineLabels } from '../store/labels/define';

const SAFE_PARKING = {
  en: 'Safe parking',
  hi: 'सुरक्षित पार्किंग',
  mr: 'सुरक्षित पार्किंग',
  ta: 'பாதுகாப்பான பார்க்கிங்',
  kn: 'ಸುರಕ್ಷಿತ ಪಾರ್ಕಿಂಗ್',
} as const;

/** What tabs and pages are called. */
const labels = defineLabels({
  // Tabs
  HOME: { en: 'Home', hi: 'होम', mr: 'होम', ta: 'முகப்பு', kn: 'ಮುಖಪುಟ' },
  RIDES: { en: 'Rides', hi: 'राइड', mr: 'राइड', ta: 'பயணங்கள்', kn: 'ಸವಾರಿಗಳು' },
  STATS_HEADER: {
    en: 'Statistics',
    hi: 'आँकड़े',
    mr: 'आकडेवारी',
    ta: 'புள்ளிவிவரம்',
    kn: 'ಅಂಕಿಅಂಶಗಳು',
  },
  ACCOUNT: { en: 'Account', hi: 'खाता', mr: 'खाते', ta: 'கணக்கு', kn: 'ಖಾತೆ' },
  PRODUCTS: {
    en: 'Products',
    hi: 'प्रोडक्ट',
    mr: 'प्रॉडक्ट्स',
    ta: 'தயாரிப்புகள்',
    kn: 'ಉತ್ಪನ್ನಗಳು',
  },

  // Rides and statistics
  UNSYNCED_RIDES: {
    en: "Unsync'd rides",
    hi: 'अपलोड होने वाली राइड',
    mr: 'अपलोड व्हायच्या राइड',
    ta: 'பதிவேற்ற வேண்டிய பயணங்கள்',
    kn: 'ಅಪ್‌ಲೋಡ್ ಆಗಬೇಕಾದ ಸವಾರಿಗಳು',
  },
  DATE_RANGE_LABEL: {
    en: 'Choose dates',
    hi: 'तारीखें चुनें',
    mr: 'तारखा निवडा',
    ta: 'தேதி தேர்வு',
    kn: 'ದಿನಾಂಕಗಳನ್ನು ಆಯ್ಕೆಮಾಡಿ',
  },
  REC_VIA_PHONE: {
    en: 'Record with your phone',
    hi: 'फ़ोन से रिकॉर्ड करें',
    mr: 'फोनने रेकॉर्ड करा',
    ta: 'மொபைலில் ரெக்கார்டு',
    kn: 'ಫೋನ್‌ನಿಂದ ರೆಕಾರ್ಡ್ ಮಾಡಿ',
  },
  RECORD_RIDES: {
    en: 'Record',
    hi: 'रिकॉर्ड करें',
    mr: 'रेकॉर्ड करा',
    ta: 'ரெக்கார்டு',
    kn: 'ರೆಕಾರ್ಡ್ ಮಾಡಿ',
  },
  PAST_RIDES_TAB: {
    en: 'Past rides',
    hi: 'पिछली राइड',
    mr: 'मागील राइड',
    ta: 'முந்தைய பயணங்கள்',
    kn: 'ಹಿಂದಿನ ಸವಾರಿಗಳು',
  },
  SHARED_RIDE_TITLE: {
    en: 'Shared rides',
    hi: 'शेयर की गई राइड',
    mr: 'शेअर केलेल्या राइड',
    ta: 'பகிர்ந்த பயணங்கள்',
    kn: 'ಹಂಚಿಕೊಂಡ ಸವಾರಿಗಳು',
  },
  FUEL_LOG: {
    en: 'Fuel log',
    hi: 'ईंधन का हिसाब',
    mr: 'इंधनाची नोंद',
    ta: 'எரிபொருள் பதிவு',
    kn: 'ಇಂಧನ ಲೆಕ್ಕ',
  },

  // Notifications and help
  NOTIF_HEADER: {
    en: 'Notifications',
    hi: 'सूचनाएँ',
    mr: 'नोटिफिकेशन',
    ta: 'அறிவிப்புகள்',
    kn: 'ಅಧಿಸೂಚನೆಗಳು',
  },
  FILTERS: { en: 'Filters', hi: 'फ़िल्टर', mr: 'फिल्टर', ta: 'வடிகட்டிகள்', kn: 'ಫಿಲ್ಟರ್‌ಗಳು' },
  HELP_AND_SUGGESTIONS: {
    en: 'Help and suggestions',
    hi: 'मदद और सुझाव',
    mr: 'मदत आणि सूचना',
    ta: 'உதவியும் ஆலோசனைகளும்',
    kn: 'ಸಹಾಯ ಮತ್ತು ಸಲಹೆಗಳು',
  },
  VIDEO_TUTS: {
    en: 'How-to videos',
    hi: 'सिखाने वाले वीडियो',
    mr: 'शिकवणारे व्हिडिओ',
    ta: 'வழிகாட்டும் வீடியோக்கள்',
    kn: 'ಮಾರ್ಗದರ್ಶಿ ವೀಡಿಯೊಗಳು',
  },

  // Vehicles and trackers
  ADD_VEHICLE_TEXT: {
    en: 'Add vehicle',
    hi: 'वाहन जोड़ें',
    mr: 'वाहन जोडा',
    ta: 'வாகனத்தைச் சேர்',
    kn: 'ವಾಹನ ಸೇರಿಸಿ',
  },
  VEHICLE_SETTINGS_HEADER: {
    en: 'Vehicle settings',
    hi: 'वाहन की सेटिंग',
    mr: 'वाहनाच्या सेटिंग्ज',
    ta: 'வாகன அமைப்புகள்',
    kn: 'ವಾಹನದ ಸೆಟ್ಟಿಂಗ್‌ಗಳು',
  },
  REGISTER_TARVO_HEADER: {
    en: 'Register your tracker',
    hi: 'अपना ट्रैकर रजिस्टर करें',
    mr: 'तुमचा ट्रॅकर नोंदवा',
    ta: 'டிராக்கரைப் பதிவு செய்',
    kn: 'ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ನೋಂದಾಯಿಸಿ',
  },
  VOICE_MONITOR_HEADER: {
    en: 'Voice monitoring',
    hi: 'वॉइस मॉनिटरिंग',
    mr: 'व्हॉइस मॉनिटरिंग',
    ta: 'வாய்ஸ் மானிட்டரிங்',
    kn: 'ವಾಯ್ಸ್ ಮಾನಿಟರಿಂಗ್',
  },
  BATTERY_MODES: {
    en: 'Battery modes',
    hi: 'बैटरी मोड',
    mr: 'बॅटरी मोड',
    ta: 'பேட்டரி முறைகள்',
    kn: 'ಬ್ಯಾಟರಿ ಮೋಡ್‌ಗಳು',
  },

  // Alerts
  CUSTOM_ALERTS: {
    en: 'Your alerts',
    hi: 'आपके अलर्ट',
    mr: 'तुमचे अलर्ट',
    ta: 'உங்கள் எச்சரிக்கைகள்',
    kn: 'ನಿಮ್ಮ ಎಚ್ಚರಿಕೆಗಳು',
  },
  SPEED_ALERT_HEADING: {
    en: 'Speed alerts',
    hi: 'रफ़्तार के अलर्ट',
    mr: 'वेगाचे अलर्ट',
    ta: 'வேக எச்சரிக்கை',
    kn: 'ವೇಗದ ಎಚ್ಚರಿಕೆಗಳು',
  },
  SPEED_ALERT_INPUT: {
    en: 'Speed alert',
    hi: 'रफ़्तार का अलर्ट',
    mr: 'वेगाचा अलर्ट',
    ta: 'வேக எச்சரிக்கை',
    kn: 'ವೇಗದ ಎಚ್ಚರಿಕೆ',
  },
  GEO_FENCE: {
    en: 'Geofences',
    hi: 'जियोफ़ेंस',
    mr: 'जिओफेन्स',
    ta: 'ஜியோஃபென்ஸ்',
    kn: 'ಜಿಯೋಫೆನ್ಸ್',
  },
  SAFE_PARKING,
  SCHEDULED_SAFE_PARKING: {
    en: 'Scheduled safe parking',
    hi: 'तय समय पर सुरक्षित पार्किंग',
    mr: 'ठरलेल्या वेळी सुरक्षित पार्किंग',
    ta: 'பார்க்கிங் நேரங்கள்',
    kn: 'ನಿಗದಿತ ಸಮಯದ ಸುರಕ್ಷಿತ ಪಾರ್ಕಿಂಗ್',
  },

  // Plans
  PLAN_INFO: {
    en: 'About this plan',
    hi: 'इस प्लान के बारे में',
    mr: 'या प्लॅनबद्दल',
    ta: 'இந்தத் திட்டம் பற்றி',
    kn: 'ಈ ಪ್ಲಾನ್ ಬಗ್ಗೆ',
  },
  PLAN_COMPARISON: {
    en: 'Compare plans',
    hi: 'प्लान की तुलना',
    mr: 'प्लॅनची तुलना',
    ta: 'திட்டங்களை ஒப்பிடு',
    kn: 'ಪ್ಲಾನ್‌ಗಳ ಹೋಲಿಕೆ',
  },
  CHECKOUT: {
    en: 'Checkout',
    hi: 'भुगतान',
    mr: 'पेमेंट',
    ta: 'பணம் செலுத்துதல்',
    kn: 'ಪಾವತಿ',
  },
});

type ShellLabels = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends ShellLabels {}
}
