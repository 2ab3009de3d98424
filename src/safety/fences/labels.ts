/*
 * Holds the texts for the geofence list, the form, the SMS contact and the schedule's choice of
 * geofences, each in five languages. The object goes through defineLabels once, when this module
 * is first loaded, and the type of the result is then merged into the Labels interface. So a text
 * and its key are written in one place, and the types follow. The rest of the code names a text by
 * its key, as Geofencing does with getLabel('ADD_GEO_FENCE') and FENCE_KINDS does in its label
 * field, so a renamed key has to be renamed there too.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * Each entry has en, hi, mr, ta and kn, and has the same shape in all five: a string, or a pair. A
 * pair holds the words before and after a value, because word order differs. For FENCE_VEHICLES
 * the English number comes first, as in "3 vehicles selected", so the first half is empty; in the
 * other four languages the words come first and the second half is empty. MIN_RADIUS_ERR has the
 * 50 metres written into every translation, so a new limit means changing five texts.
 */
const labels = defineLabels({
  // Kinds
  OFC_TEXT: {
    en: 'Office',
    hi: 'ऑफ़िस',
    mr: 'ऑफिस',
    ta: 'அலுவலகம்',
    kn: 'ಕಚೇರಿ',
  },
  FAMILY_TEXT: {
    en: 'Family',
    hi: 'परिवार',
    mr: 'कुटुंब',
    ta: 'குடும்பம்',
    kn: 'ಕುಟುಂಬ',
  },
  PARKING_TEXT: {
    en: 'Parking',
    hi: 'पार्किंग',
    mr: 'पार्किंग',
    ta: 'பார்க்கிங்',
    kn: 'ಪಾರ್ಕಿಂಗ್',
  },
  OTHERS_LABEL: {
    en: 'Other',
    hi: 'अन्य',
    mr: 'इतर',
    ta: 'மற்றவை',
    kn: 'ಇತರೆ',
  },

  // The list
  NO_GEO_FENCE_DESC: {
    en: 'Draw a geofence on the map, and we’ll tell you when a vehicle reaches or leaves it.',
    hi: 'मैप पर जियोफ़ेंस बनाएँ। जब वाहन वहाँ पहुँचेगा या वहाँ से निकलेगा, हम आपको बताएँगे।',
    mr: 'नकाशावर जिओफेन्स काढा. वाहन तिथे पोहोचले किंवा तिथून निघाले की आम्ही तुम्हाला कळवू.',
    ta: 'வரைபடத்தில் ஜியோஃபென்ஸ் வரையுங்கள். வாகனம் அங்கு வந்தாலோ அங்கிருந்து கிளம்பினாலோ தெரிவிப்போம்.',
    kn: 'ನಕ್ಷೆಯಲ್ಲಿ ಜಿಯೋಫೆನ್ಸ್ ಬಿಡಿಸಿ. ವಾಹನ ಅಲ್ಲಿ ತಲುಪಿದಾಗ ಅಥವಾ ಅಲ್ಲಿಂದ ಹೊರಟಾಗ ತಿಳಿಸುತ್ತೇವೆ.',
  },
  ADD_GEO_FENCE: {
    en: 'Add a geofence',
    hi: 'जियोफ़ेंस जोड़ें',
    mr: 'जिओफेन्स जोडा',
    ta: 'ஜியோஃபென்ஸ் சேர்',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಸೇರಿಸಿ',
  },
  RADIUS_TEXT: {
    en: 'Radius',
    hi: 'दायरा',
    mr: 'त्रिज्या',
    ta: 'ஆரம்',
    kn: 'ತ್ರಿಜ್ಯ',
  },
  VIEW_VEHICLES: {
    en: 'See vehicles',
    hi: 'वाहन देखें',
    mr: 'वाहने पाहा',
    ta: 'வாகனங்களைப் பார்',
    kn: 'ವಾಹನಗಳನ್ನು ನೋಡಿ',
  },
  SELECTED_VEHICLES: {
    en: 'Selected vehicles',
    hi: 'चुने गए वाहन',
    mr: 'निवडलेली वाहने',
    ta: 'தேர்ந்தெடுத்த வாகனங்கள்',
    kn: 'ಆಯ್ದ ವಾಹನಗಳು',
  },
  MORE_ABOUT_X: {
    en: ['Edit or delete', ''],
    hi: ['बदलें या हटाएँ:', ''],
    mr: ['बदला किंवा हटवा:', ''],
    ta: ['திருத்து அல்லது நீக்கு:', ''],
    kn: ['ಬದಲಿಸಿ ಅಥವಾ ಅಳಿಸಿ:', ''],
  },
  CONFIRM_ENABLE_GEOFENCE: {
    en: 'Do you want to turn this geofence on?',
    hi: 'क्या आप यह जियोफ़ेंस चालू करना चाहते हैं?',
    mr: 'तुम्हाला हे जिओफेन्स सुरू करायचे आहे का?',
    ta: 'இந்த ஜியோஃபென்ஸை ஆன் செய்ய வேண்டுமா?',
    kn: 'ಈ ಜಿಯೋಫೆನ್ಸ್ ಆನ್ ಮಾಡಬೇಕೇ?',
  },
  CONFIRM_DISABLE_GEOFENCE: {
    en: 'Do you want to turn this geofence off? You won’t get its alerts until you turn it on again.',
    hi: 'क्या आप यह जियोफ़ेंस बंद करना चाहते हैं? दोबारा चालू करने तक इसके अलर्ट नहीं मिलेंगे।',
    mr: 'तुम्हाला हे जिओफेन्स बंद करायचे आहे का? पुन्हा सुरू करेपर्यंत त्याचे अलर्ट मिळणार नाहीत.',
    ta: 'இந்த ஜியோஃபென்ஸை ஆஃப் செய்ய வேண்டுமா? மீண்டும் ஆன் செய்யும் வரை இதன் எச்சரிக்கைகள் வராது.',
    kn: 'ಈ ಜಿಯೋಫೆನ್ಸ್ ಆಫ್ ಮಾಡಬೇಕೇ? ಮತ್ತೆ ಆನ್ ಮಾಡುವವರೆಗೆ ಇದರ ಎಚ್ಚರಿಕೆಗಳು ಬರುವುದಿಲ್ಲ.',
  },
  TURN_ON: {
    en: 'Turn on',
    hi: 'चालू करें',
    mr: 'सुरू करा',
    ta: 'ஆன் செய்',
    kn: 'ಆನ್ ಮಾಡಿ',
  },
  TURN_OFF: {
    en: 'Turn off',
    hi: 'बंद करें',
    mr: 'बंद करा',
    ta: 'ஆஃப் செய்',
    kn: 'ಆಫ್ ಮಾಡಿ',
  },
  CONFIRM_DEL_GEOFENCE: {
    en: 'Do you want to delete this geofence?',
    hi: 'क्या आप यह जियोफ़ेंस हटाना चाहते हैं?',
    mr: 'तुम्हाला हे जिओफेन्स हटवायचे आहे का?',
    ta: 'இந்த ஜியோஃபென்ஸை நீக்க வேண்டுமா?',
    kn: 'ಈ ಜಿಯೋಫೆನ್ಸ್ ಅಳಿಸಬೇಕೇ?',
  },
  GF_DELETED: {
    en: 'The geofence is deleted.',
    hi: 'जियोफ़ेंस हटा दिया गया है।',
    mr: 'जिओफेन्स हटवले आहे.',
    ta: 'ஜியோஃபென்ஸ் நீக்கப்பட்டது.',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಅನ್ನು ಅಳಿಸಲಾಗಿದೆ.',
  },

  // The form
  SELECT_GEO_FENCE_TYPE: {
    en: 'What kind of place is it?',
    hi: 'यह कैसी जगह है?',
    mr: 'हे कोणत्या प्रकारचे ठिकाण आहे?',
    ta: 'இது என்ன வகையான இடம்?',
    kn: 'ಇದು ಯಾವ ರೀತಿಯ ಸ್ಥಳ?',
  },
  FENCE_VEHICLES: {
    en: ['', 'vehicles selected'],
    hi: ['वाहन:', ''],
    mr: ['वाहने:', ''],
    ta: ['வாகனங்கள்:', ''],
    kn: ['ವಾಹನಗಳು:', ''],
  },
  GEO_NAME_PLACEHOLDER: {
    en: 'Name of the geofence',
    hi: 'जियोफ़ेंस का नाम',
    mr: 'जिओफेन्सचे नाव',
    ta: 'ஜியோஃபென்ஸ் பெயர்',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಹೆಸರು',
  },
  GF_VEH_DESC: {
    en: 'Which vehicles is this geofence for?',
    hi: 'यह जियोफ़ेंस किन वाहनों के लिए है?',
    mr: 'हे जिओफेन्स कोणत्या वाहनांसाठी आहे?',
    ta: 'இந்த ஜியோஃபென்ஸ் எந்த வாகனங்களுக்கு?',
    kn: 'ಈ ಜಿಯೋಫೆನ್ಸ್ ಯಾವ ವಾಹನಗಳಿಗೆ?',
  },
  MIN_RADIUS_ERR: {
    en: 'This geofence is too small. Zoom out until its radius is at least 50 m.',
    hi: 'यह जियोफ़ेंस बहुत छोटा है। मैप को ज़ूम आउट करें, ताकि दायरा कम से कम 50 मी हो।',
    mr: 'हे जिओफेन्स खूप लहान आहे. त्रिज्या किमान 50 मी होईपर्यंत नकाशा झूम आउट करा.',
    ta: 'இந்த ஜியோஃபென்ஸ் மிகச் சிறியது. ஆரம் குறைந்தது 50 மீ ஆகும் வரை வரைபடத்தைச் சுருக்கவும்.',
    kn: 'ಈ ಜಿಯೋಫೆನ್ಸ್ ತುಂಬಾ ಚಿಕ್ಕದು. ತ್ರಿಜ್ಯ ಕನಿಷ್ಠ 50 ಮೀ ಆಗುವವರೆಗೆ ನಕ್ಷೆಯನ್ನು ಕುಗ್ಗಿಸಿ.',
  },
  GF_SAVED_SUCCESSFULLY: {
    en: 'The geofence is saved.',
    hi: 'जियोफ़ेंस सहेज लिया गया है।',
    mr: 'जिओफेन्स जतन केले आहे.',
    ta: 'ஜியோஃபென்ஸ் சேமிக்கப்பட்டது.',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಅನ್ನು ಉಳಿಸಲಾಗಿದೆ.',
  },
  GF_UPDATED_SUCCESSFULLY: {
    en: 'The geofence is changed.',
    hi: 'जियोफ़ेंस बदल दिया गया है।',
    mr: 'जिओफेन्स बदलले आहे.',
    ta: 'ஜியோஃபென்ஸ் மாற்றப்பட்டது.',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಅನ್ನು ಬದಲಾಯಿಸಲಾಗಿದೆ.',
  },

  // Who is told by text message
  SMS_ALERT_CONTACT: {
    en: 'SMS goes to',
    hi: 'SMS यहाँ जाएगा',
    mr: 'SMS यांना जाईल',
    ta: 'SMS பெறுபவர்',
    kn: 'SMS ಪಡೆಯುವವರು',
  },
  CONTACT_SMS_ALERT: {
    en: 'Also tell somebody by SMS',
    hi: 'किसी और को भी SMS से बताएँ',
    mr: 'आणखी कोणाला SMS ने कळवा',
    ta: 'வேறொருவருக்கும் SMS-இல் தெரிவி',
    kn: 'ಬೇರೆಯವರಿಗೂ SMS ಮೂಲಕ ತಿಳಿಸಿ',
  },
  GEOFENCE_CONT_DESC: {
    en: 'Who else should know when the vehicle reaches or leaves this place? We’ll send them an SMS.',
    hi: 'वाहन के यहाँ पहुँचने या यहाँ से निकलने पर और किसे बताएँ? हम उन्हें SMS भेजेंगे।',
    mr: 'वाहन इथे पोहोचल्यावर किंवा इथून निघाल्यावर आणखी कोणाला कळवायचे? आम्ही त्यांना SMS पाठवू.',
    ta: 'வாகனம் இங்கு வரும்போதோ இங்கிருந்து கிளம்பும்போதோ வேறு யாருக்குத் தெரிய வேண்டும்? அவருக்கு SMS அனுப்புவோம்.',
    kn: 'ವಾಹನ ಇಲ್ಲಿ ತಲುಪಿದಾಗ ಅಥವಾ ಇಲ್ಲಿಂದ ಹೊರಟಾಗ ಇನ್ನು ಯಾರಿಗೆ ತಿಳಿಯಬೇಕು? ನಾವು ಅವರಿಗೆ SMS ಕಳುಹಿಸುತ್ತೇವೆ.',
  },
  GEOFENCE_CONT_PLACEHOLDER: {
    en: 'Mobile number',
    hi: 'मोबाइल नंबर',
    mr: 'मोबाइल नंबर',
    ta: 'மொபைல் எண்',
    kn: 'ಮೊಬೈಲ್ ಸಂಖ್ಯೆ',
  },

  // The choice for a schedule
  VEH_IN_GF: {
    en: 'Only in a geofence',
    hi: 'सिर्फ़ जियोफ़ेंस के अंदर',
    mr: 'फक्त जिओफेन्समध्ये',
    ta: 'ஜியோஃபென்ஸுக்குள் மட்டும்',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಒಳಗೆ ಮಾತ್ರ',
  },
  SEL_GF: {
    en: 'Choose geofences',
    hi: 'जियोफ़ेंस चुनें',
    mr: 'जिओफेन्स निवडा',
    ta: 'ஜியோஃபென்ஸைத் தேர்ந்தெடு',
    kn: 'ಜಿಯೋಫೆನ್ಸ್ ಆಯ್ಕೆಮಾಡಿ',
  },
  CREATE_NEW: {
    en: 'New',
    hi: 'नया',
    mr: 'नवीन',
    ta: 'புதியது',
    kn: 'ಹೊಸದು',
  },
  NO_GF: {
    en: 'This vehicle has no geofence yet.',
    hi: 'इस वाहन का अभी कोई जियोफ़ेंस नहीं है।',
    mr: 'या वाहनाचे अजून जिओफेन्स नाही.',
    ta: 'இந்த வாகனத்துக்கு இன்னும் ஜியோஃபென்ஸ் இல்லை.',
    kn: 'ಈ ವಾಹನಕ್ಕೆ ಇನ್ನೂ ಜಿಯೋಫೆನ್ಸ್ ಇಲ್ಲ.',
  },
  ADD_NEW_GF: {
    en: 'Add a new geofence',
    hi: 'नया जियोफ़ेंस जोड़ें',
    mr: 'नवीन जिओफेन्स जोडा',
    ta: 'புதிய ஜியோஃபென்ஸ் சேர்',
    kn: 'ಹೊಸ ಜಿಯೋಫೆನ್ಸ್ ಸೇರಿಸಿ',
  },
  REMOVE_X: {
    en: ['Remove', ''],
    hi: ['हटाएँ:', ''],
    mr: ['हटवा:', ''],
    ta: ['நீக்கு:', ''],
    kn: ['ತೆಗೆದುಹಾಕಿ:', ''],
  },
});

/**
 * The alias is needed because an interface can extend a named type, but not a typeof expression.
 * The texts of the kinds are more than captions: withKind in rules.ts writes them into a fence's
 * title, and takes a title equal to one of them as not typed by the user. If "Office" became
 * "Workplace" here, a fence already stored as "Office" would count as named by hand and keep that
 * name when its kind changes. The key OTHERS_LABEL is compared literally there as well.
 */
type FenceLabels = typeof labels;
/**
 * This adds to the existing module instead of declaring a new one, which works only because this
 * file has an import and is therefore a module itself. The path must lead to the same module as
 * the import at the top. The block exists for the compiler alone and leaves nothing at run time;
 * what runs is the call to defineLabels.
 */
declare module '../../store/labels/define' {
  // The body is empty because all members come from FenceLabels. Interfaces of the same name
  // merge, so other modules can add their own labels in the same way. If two of them give one key
  // different types, the compiler reports it.
  interface Labels extends FenceLabels {}
}
