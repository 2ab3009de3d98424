/*
 * Holds the texts about vehicles, their markers, data plans, remote support and calibration, in
 * English, Hindi, Marathi, Tamil and Kannada. The table goes through defineLabels when the module
 * is loaded, and its type is then merged into the shared Labels interface, so the keys are known
 * to the type checker as well. Nothing is exported: screens ask for a text by its key, as the
 * marker selector does with getLabel and findLabel. The module therefore has to be imported
 * somewhere for its side effect before the first of these texts is asked for.
 */
import { defineLabels } from '../store/labels/define';

/**
 * Some keys are put together at run time, so a search for the full key finds no use of them: the
 * marker selector builds MARKER_ and PAINT_ with the idx from the catalogue, so style 6 asks for
 * MARKER_6. An idx without an entry falls back to the catalogue's own name. There is no MARKER_11,
 * because the selector offers style 11, the photo, under MY_VEHICLE. The calibration texts depend
 * on each other: NOT_CALIBRATED_DESC announces two steps, and step two quotes the words of
 * CALIBRATE_BUTTON, so change these together in each language.
 */
const labels = defineLabels({
  RELAY_ENABLED: {
    en: 'Enabled Relay Successfully!',
    hi: 'इंजन लॉक की सुविधा चालू हो गई!',
    mr: 'इंजिन लॉकची सुविधा सुरू झाली!',
    ta: 'எஞ்சின் பூட்டு வசதி இயக்கப்பட்டது!',
    kn: 'ಎಂಜಿನ್ ಲಾಕ್ ಸೌಲಭ್ಯ ಆನ್ ಆಗಿದೆ!',
  },

  // Help from afar
  REMOTE_SUPPORT: {
    en: 'Remote support',
    hi: 'रिमोट सपोर्ट',
    mr: 'रिमोट सपोर्ट',
    ta: 'தொலைநிலை உதவி',
    kn: 'ರಿಮೋಟ್ ಸಪೋರ್ಟ್',
  },
  ALLOW_TEXT: {
    en: 'Our support team would like to check your tracker through this phone. Do you allow it?',
    hi: 'हमारी सहायता टीम इस फ़ोन से आपका ट्रैकर जाँचना चाहती है। क्या आप अनुमति देते हैं?',
    mr: 'आमच्या सपोर्ट टीमला या फोनवरून तुमचा ट्रॅकर तपासायचा आहे. तुम्ही परवानगी देता का?',
    ta: 'எங்கள் உதவிக் குழு இந்த மொபைல் வழியாக உங்கள் டிராக்கரைச் சோதிக்க விரும்புகிறது. அனுமதிக்கிறீர்களா?',
    kn: 'ನಮ್ಮ ಸಹಾಯ ತಂಡವು ಈ ಫೋನ್ ಮೂಲಕ ನಿಮ್ಮ ಟ್ರ್ಯಾಕರ್ ಪರಿಶೀಲಿಸಲು ಬಯಸುತ್ತದೆ. ನೀವು ಅನುಮತಿಸುತ್ತೀರಾ?',
  },
  ALLOW_BTN: { en: 'Allow', hi: 'अनुमति दें', mr: 'परवानगी द्या', ta: 'அனுமதி', kn: 'ಅನುಮತಿಸಿ' },
  NO_THANKS: {
    en: 'No, thanks',
    hi: 'नहीं, धन्यवाद',
    mr: 'नको, धन्यवाद',
    ta: 'வேண்டாம், நன்றி',
    kn: 'ಬೇಡ, ಧನ್ಯವಾದ',
  },

  // Data plans
  SUB_EXP: {
    en: 'Your data plan has ended',
    hi: 'आपका डेटा प्लान खत्म हो गया है',
    mr: 'तुमचा डेटा प्लॅन संपला आहे',
    ta: 'உங்கள் டேட்டா திட்டம் முடிந்தது',
    kn: 'ನಿಮ್ಮ ಡೇಟಾ ಪ್ಲಾನ್ ಮುಗಿದಿದೆ',
  },
  CHECK: { en: 'CHECK', hi: 'देखें', mr: 'पाहा', ta: 'பார்', kn: 'ನೋಡಿ' },

  ENDS_TODAY: {
    en: 'Ends today',
    hi: 'आज आखिरी दिन',
    mr: 'आज शेवटचा दिवस',
    ta: 'இன்று முடிகிறது',
    kn: 'ಇಂದು ಮುಗಿಯುತ್ತದೆ',
  },
  EXPIRED: { en: 'Ended', hi: 'खत्म', mr: 'संपला', ta: 'முடிந்தது', kn: 'ಮುಗಿದಿದೆ' },
  SIM_BLOCKED: {
    en: 'SIM blocked',
    hi: 'सिम ब्लॉक',
    mr: 'सिम ब्लॉक',
    ta: 'சிம் முடக்கம்',
    kn: 'ಸಿಮ್ ಬ್ಲಾಕ್',
  },

  MANAGE_VEHICLES: {
    en: 'Manage your vehicles',
    hi: 'अपने वाहन मैनेज करें',
    mr: 'तुमची वाहने मॅनेज करा',
    ta: 'வாகனங்களை நிர்வகி',
    kn: 'ನಿಮ್ಮ ವಾಹನಗಳನ್ನು ನಿರ್ವಹಿಸಿ',
  },

  // How a vehicle looks on the map
  VEH_ON_MAP: {
    en: 'Your vehicle on the map',
    hi: 'मैप पर आपका वाहन',
    mr: 'नकाशावर तुमचे वाहन',
    ta: 'வரைபடத்தில் உங்கள் வாகனம்',
    kn: 'ನಕ್ಷೆಯಲ್ಲಿ ನಿಮ್ಮ ವಾಹನ',
  },
  SEL_VEH_ICON: {
    en: 'Choose a picture',
    hi: 'चित्र चुनें',
    mr: 'चित्र निवडा',
    ta: 'படத்தைத் தேர்ந்தெடு',
    kn: 'ಚಿತ್ರ ಆಯ್ಕೆಮಾಡಿ',
  },
  SEL_VEH_COLOR: {
    en: 'Choose a colour',
    hi: 'रंग चुनें',
    mr: 'रंग निवडा',
    ta: 'நிறத்தைத் தேர்ந்தெடு',
    kn: 'ಬಣ್ಣ ಆಯ್ಕೆಮಾಡಿ',
  },
  MY_VEHICLE: {
    en: 'My photo',
    hi: 'मेरी फ़ोटो',
    mr: 'माझा फोटो',
    ta: 'என் புகைப்படம்',
    kn: 'ನನ್ನ ಫೋಟೋ',
  },
  SAVE_CHANGES: {
    en: 'Save changes',
    hi: 'बदलाव सहेजें',
    mr: 'बदल जतन करा',
    ta: 'மாற்றங்களைச் சேமி',
    kn: 'ಬದಲಾವಣೆ ಉಳಿಸಿ',
  },

  // Markers and colours by their numbers in the catalogue
  MARKER_1: { en: 'Sedan', hi: 'सेडान', mr: 'सेडान', ta: 'செடான்', kn: 'ಸೆಡಾನ್' },
  MARKER_2: { en: 'Sedan 2', hi: 'सेडान 2', mr: 'सेडान 2', ta: 'செடான் 2', kn: 'ಸೆಡಾನ್ 2' },
  MARKER_3: { en: 'SUV', hi: 'एसयूवी', mr: 'एसयूवी', ta: 'எஸ்யூவி', kn: 'ಎಸ್‌ಯುವಿ' },
  MARKER_4: { en: 'SUV 2', hi: 'एसयूवी 2', mr: 'एसयूवी 2', ta: 'எஸ்யூவி 2', kn: 'ಎಸ್‌ಯುವಿ 2' },
  MARKER_5: { en: 'Hatchback', hi: 'हैचबैक', mr: 'हॅचबॅक', ta: 'ஹேட்ச்பேக்', kn: 'ಹ್ಯಾಚ್‌ಬ್ಯಾಕ್' },
  MARKER_6: { en: 'Scooty', hi: 'स्कूटर', mr: 'स्कूटर', ta: 'ஸ்கூட்டர்', kn: 'ಸ್ಕೂಟರ್' },
  MARKER_7: { en: 'Bike', hi: 'बाइक', mr: 'बाइक', ta: 'பைக்', kn: 'ಬೈಕ್' },
  MARKER_8: { en: 'Auto-rikshaw', hi: 'ऑटो रिक्शा', mr: 'ऑटो रिक्षा', ta: 'ஆட்டோ', kn: 'ಆಟೋ ರಿಕ್ಷಾ' },
  MARKER_9: { en: 'Bus', hi: 'बस', mr: 'बस', ta: 'பேருந்து', kn: 'ಬಸ್' },
  MARKER_10: { en: 'Truck', hi: 'ट्रक', mr: 'ट्रक', ta: 'லாரி', kn: 'ಲಾರಿ' },
  MARKER_12: { en: 'Other', hi: 'अन्य', mr: 'इतर', ta: 'மற்றவை', kn: 'ಇತರೆ' },
  PAINT_1: { en: 'White', hi: 'सफ़ेद', mr: 'पांढरा', ta: 'வெள்ளை', kn: 'ಬಿಳಿ' },
  PAINT_2: { en: 'Red', hi: 'लाल', mr: 'लाल', ta: 'சிவப்பு', kn: 'ಕೆಂಪು' },
  PAINT_3: { en: 'Blue', hi: 'नीला', mr: 'निळा', ta: 'நீலம்', kn: 'ನೀಲಿ' },
  PAINT_4: { en: 'Orange', hi: 'नारंगी', mr: 'नारिंगी', ta: 'ஆரஞ்சு', kn: 'ಕಿತ್ತಳೆ' },

  // Calibration
  NOT_CALIBRATED: {
    en: 'A tracker isn’t calibrated yet',
    hi: 'एक ट्रैकर अभी कैलिब्रेट नहीं हुआ है',
    mr: 'एक ट्रॅकर अजून कॅलिब्रेट झालेला नाही',
    ta: 'ஒரு டிராக்கர் இன்னும் கேலிப்ரேட் செய்யப்படவில்லை',
    kn: 'ಒಂದು ಟ್ರ್ಯಾಕರ್ ಇನ್ನೂ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಆಗಿಲ್ಲ',
  },
  CALIBRATE_BUTTON: {
    en: 'CALIBRATE',
    hi: 'कैलिब्रेट करें',
    mr: 'कॅलिब्रेट करा',
    ta: 'கேலிப்ரேட் செய்',
    kn: 'ಕ್ಯಾಲಿಬ್ರೇಟ್ ಮಾಡಿ',
  },
  GO_TO_V_SETT: {
    en: 'Open vehicle settings',
    hi: 'वाहन की सेटिंग खोलें',
    mr: 'वाहनाच्या सेटिंग्ज उघडा',
    ta: 'வாகன அமைப்புகளைத் திற',
    kn: 'ವಾಹನದ ಸೆಟ್ಟಿಂಗ್‌ಗಳನ್ನು ತೆರೆಯಿರಿ',
  },
  NOT_CALIBRATED_DESC: {
    en: 'Once calibrated, the tracker knows when the engine runs and when the vehicle falls. It takes two steps:',
    hi: 'कैलिब्रेट होने पर ट्रैकर जानता है कि इंजन कब चल रहा है और वाहन कब गिरा। इसके दो चरण हैं:',
    mr: 'कॅलिब्रेट झाल्यावर इंजिन कधी सुरू आहे आणि वाहन कधी पडले हे ट्रॅकरला कळते. यासाठी दोन टप्पे आहेत:',
    ta: 'கேலிப்ரேட் செய்தால், எஞ்சின் இயங்குவதையும் வாகனம் விழுவதையும் டிராக்கர் அறியும். இதற்கு இரண்டு படிகள்:',
    kn: 'ಕ್ಯಾಲಿಬ್ರೇಟ್ ಆದ ಮೇಲೆ ಎಂಜಿನ್ ಆನ್ ಇರುವುದು ಮತ್ತು ವಾಹನ ಬಿದ್ದಿರುವುದು ಟ್ರ್ಯಾಕರ್‌ಗೆ ತಿಳಿಯುತ್ತದೆ. ಇದಕ್ಕೆ ಎರಡು ಹಂತಗಳು:',
  },
  NOT_CALIBRATED_STEP_ONE: {
    en: 'Connect your phone to the tracker by Bluetooth.',
    hi: 'अपने फ़ोन को ब्लूटूथ के ज़रिए ट्रैकर से कनेक्ट करें।',
    mr: 'तुमचा फोन ब्लूटूथने ट्रॅकरशी कनेक्ट करा.',
    ta: 'உங்கள் மொபைலைப் புளூடூத் மூலம் டிராக்கருடன் இணைக்கவும்.',
    kn: 'ನಿಮ್ಮ ಫೋನ್ ಅನ್ನು ಬ್ಲೂಟೂತ್ ಮೂಲಕ ಟ್ರ್ಯಾಕರ್‌ಗೆ ಜೋಡಿಸಿ.',
  },
  NOT_CALIBRATED_STEP_ONE_POINT_ONE: {
    en: 'Stand next to your vehicle.',
    hi: 'अपने वाहन के पास खड़े हों।',
    mr: 'तुमच्या वाहनाजवळ उभे राहा.',
    ta: 'உங்கள் வாகனத்தின் அருகில் நிற்கவும்.',
    kn: 'ನಿಮ್ಮ ವಾಹನದ ಪಕ್ಕದಲ್ಲಿ ನಿಂತುಕೊಳ್ಳಿ.',
  },
  NOT_CALIBRATED_STEP_ONE_POINT_TWO: {
    en: 'Switch Bluetooth on.',
    hi: 'ब्लूटूथ चालू करें।',
    mr: 'ब्लूटूथ सुरू करा.',
    ta: 'புளூடூத்தை இயக்கவும்.',
    kn: 'ಬ್ಲೂಟೂತ್ ಆನ್ ಮಾಡಿ.',
  },
  NOT_CALIBRATED_STEP_ONE_POINT_THREE: {
    en: 'In the vehicle settings, tap “Connect”.',
    hi: 'वाहन की सेटिंग में “कनेक्ट करें” पर टैप करें।',
    mr: 'वाहनाच्या सेटिंग्जमध्ये “कनेक्ट करा” वर टॅप करा.',
    ta: 'வாகன அமைப்புகளில் “இணை” என்பதைத் தட்டவும்.',
    kn: 'ವಾಹನದ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ “ಜೋಡಿಸಿ” ಒತ್ತಿ.',
  },
  NOT_CALIBRATED_STEP_TWO: {
    en: 'Hold the vehicle upright and tap “Calibrate”.',
    hi: 'वाहन को सीधा खड़ा रखें और “कैलिब्रेट करें” पर टैप करें।',
    mr: 'वाहन सरळ उभे धरा आणि “कॅलिब्रेट करा” वर टॅप करा.',
    ta: 'வாகனத்தை நேராகப் பிடித்து “கேலிப்ரேட் செய்” என்பதைத் தட்டவும்.',
    kn: 'ವಾಹನವನ್ನು ನೇರವಾಗಿ ಹಿಡಿದು “ಕ್ಯಾಲಿಬ್ರೇಟ್ ಮಾಡಿ” ಒತ್ತಿ.',
  },
});

/**
 * The type is taken from the table itself, so a label that is added above needs no second entry
 * here, and one that is removed or renamed shows up as a type error wherever its key is written
 * out in full. Keys that are built from a number can escape this check.
 */
type VehicleLabels = typeof labels;
/**
 * This adds to the module that defineLabels comes from, and the path has to lead to that same
 * module, or the keys would end up in an interface that nobody reads. It concerns types alone and
 * leaves no trace at run time: the texts themselves get there through the call of defineLabels
 * above.
 */
declare module '../store/labels/define' {
  // It has to be an interface, since interfaces of the same name merge and type aliases do not.
  // The body stays empty because all the keys come in through extends.
  interface Labels extends VehicleLabels {}
}
