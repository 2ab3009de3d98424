import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  // The profile
  PROFILE_SETTINGS_HEADER: {
    en: 'Profile',
    hi: 'प्रोफ़ाइल',
    mr: 'प्रोफाइल',
    ta: 'சுயவிவரம்',
    kn: 'ಪ್ರೊಫೈಲ್',
  },
  PROFILE_COMP: {
    en: 'Complete your profile',
    hi: 'अपनी प्रोफ़ाइल पूरी करें',
    mr: 'तुमची प्रोफाइल पूर्ण करा',
    ta: 'சுயவிவரத்தை நிறைவு செய்யவும்',
    kn: 'ನಿಮ್ಮ ಪ್ರೊಫೈಲ್ ಪೂರ್ಣಗೊಳಿಸಿ',
  },
  LAST_UPDATED_ON: {
    en: ['Last changed on', ''],
    hi: ['पिछला बदलाव:', ''],
    mr: ['शेवटचा बदल:', ''],
    ta: ['கடைசி மாற்றம்:', ''],
    kn: ['ಕೊನೆಯ ಬದಲಾವಣೆ:', ''],
  },
  CHANGE: {
    en: ['Change:', ''],
    hi: ['बदलें:', ''],
    mr: ['बदला:', ''],
    ta: ['மாற்று:', ''],
    kn: ['ಬದಲಿಸಿ:', ''],
  },
  ADD: {
    en: ['Add:', ''],
    hi: ['जोड़ें:', ''],
    mr: ['जोडा:', ''],
    ta: ['சேர்:', ''],
    kn: ['ಸೇರಿಸಿ:', ''],
  },
  VEH_INS_INFO: {
    en: 'Vehicle insurance',
    hi: 'वाहन बीमा',
    mr: 'वाहन विमा',
    ta: 'வாகனக் காப்பீடு',
    kn: 'ವಾಹನ ವಿಮೆ',
  },
  EDIT_VEH_INS: {
    en: 'You’ll find it with your vehicle:',
    hi: 'यह आपको आपके वाहन के साथ मिलेगा:',
    mr: 'तो तुम्हाला तुमच्या वाहनासोबत मिळेल:',
    ta: 'இது உங்கள் வாகனத்துடன் இருக்கும்:',
    kn: 'ಇದು ನಿಮ್ಮ ವಾಹನದ ಜೊತೆ ಇರುತ್ತದೆ:',
  },
  EDIT_EMEG_CONT_LIST: {
    en: 'Each vehicle has its own. You’ll find them here:',
    hi: 'हर वाहन के अपने संपर्क होते हैं। वे यहाँ मिलेंगे:',
    mr: 'प्रत्येक वाहनाचे स्वतःचे संपर्क असतात. ते इथे मिळतील:',
    ta: 'ஒவ்வொரு வாகனத்திற்கும் தனித் தொடர்புகள் உண்டு. அவை இங்கே:',
    kn: 'ಪ್ರತಿ ವಾಹನಕ್ಕೂ ಅದರದೇ ಸಂಪರ್ಕಗಳಿವೆ. ಅವು ಇಲ್ಲಿವೆ:',
  },
  MY_GARAGE: {
    en: 'My Garage',
    hi: 'मेरा गैराज',
    mr: 'माझे गॅरेज',
    ta: 'என் கேரேஜ்',
    kn: 'ನನ್ನ ಗ್ಯಾರೇಜ್',
  },
  VEHICLE: { en: 'Vehicle', hi: 'वाहन', mr: 'वाहन', ta: 'வாகனம்', kn: 'ವಾಹನ' },

  // The picture
  EDIT_DP: {
    en: 'Change photo',
    hi: 'फ़ोटो बदलें',
    mr: 'फोटो बदला',
    ta: 'புகைப்படத்தை மாற்று',
    kn: 'ಫೋಟೋ ಬದಲಿಸಿ',
  },
  REMOVE_DP: {
    en: 'Remove photo',
    hi: 'फ़ोटो हटाएँ',
    mr: 'फोटो हटवा',
    ta: 'புகைப்படத்தை நீக்கு',
    kn: 'ಫೋಟೋ ತೆಗೆದುಹಾಕಿ',
  },
  REMOVE_DP_WARN: {
    en: 'Do you want to remove your photo?',
    hi: 'क्या आप अपनी फ़ोटो हटाना चाहते हैं?',
    mr: 'तुम्हाला तुमचा फोटो हटवायचा आहे का?',
    ta: 'உங்கள் புகைப்படத்தை நீக்க வேண்டுமா?',
    kn: 'ನಿಮ್ಮ ಫೋಟೋ ತೆಗೆದುಹಾಕಬೇಕೇ?',
  },
  SET_DP_ERR: {
    en: 'We can’t open this photo. Please choose another one.',
    hi: 'यह फ़ोटो नहीं खुल रही। कृपया दूसरी चुनें।',
    mr: 'हा फोटो उघडत नाही. कृपया दुसरा निवडा.',
    ta: 'இந்தப் புகைப்படத்தைத் திறக்க முடியவில்லை. வேறொன்றைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ಈ ಫೋಟೋವನ್ನು ತೆರೆಯಲಾಗುತ್ತಿಲ್ಲ. ದಯವಿಟ್ಟು ಬೇರೆಯದನ್ನು ಆಯ್ಕೆಮಾಡಿ.',
  },
  IMG_SIZE_ERR: {
    en: 'This photo is too large. It can be up to 1.5 MB.',
    hi: 'यह फ़ोटो बहुत बड़ी है। वह 1.5 MB तक की हो सकती है।',
    mr: 'हा फोटो खूप मोठा आहे. तो 1.5 MB पर्यंत असू शकतो.',
    ta: 'இந்தப் புகைப்படம் மிகப் பெரியது. 1.5 MB வரை இருக்கலாம்.',
    kn: 'ಈ ಫೋಟೋ ತುಂಬಾ ದೊಡ್ಡದು. ಅದು 1.5 MB ವರೆಗೆ ಇರಬಹುದು.',
  },

  // Personal details
  FIRST_NAME_PLACEHOLDER: {
    en: 'First name',
    hi: 'पहला नाम',
    mr: 'पहिले नाव',
    ta: 'முதல் பெயர்',
    kn: 'ಮೊದಲ ಹೆಸರು',
  },
  MIDDLE_NAME_PLACEHOLDER: {
    en: 'Middle name',
    hi: 'बीच का नाम',
    mr: 'मधले नाव',
    ta: 'நடுப் பெயர்',
    kn: 'ಮಧ್ಯದ ಹೆಸರು',
  },
  LAST_NAME_PLACEHOLDER: {
    en: 'Last name',
    hi: 'उपनाम',
    mr: 'आडनाव',
    ta: 'கடைசிப் பெயர்',
    kn: 'ಕೊನೆಯ ಹೆಸರು',
  },
  OPTIONAL: {
    en: 'optional',
    hi: 'ज़रूरी नहीं',
    mr: 'ऐच्छिक',
    ta: 'கட்டாயமில்லை',
    kn: 'ಐಚ್ಛಿಕ',
  },
  NOT_GIVEN: {
    en: 'Not given yet',
    hi: 'अभी नहीं दिया',
    mr: 'अजून दिले नाही',
    ta: 'இன்னும் தரவில்லை',
    kn: 'ಇನ್ನೂ ನೀಡಿಲ್ಲ',
  },
  ENTER_ADDRESS_PLACEHOLDER: {
    en: 'Address',
    hi: 'पता',
    mr: 'पत्ता',
    ta: 'முகவரி',
    kn: 'ವಿಳಾಸ',
  },
  STATE_ERROR: {
    en: 'Please choose your state',
    hi: 'कृपया अपना राज्य चुनें',
    mr: 'कृपया तुमचे राज्य निवडा',
    ta: 'உங்கள் மாநிலத்தைத் தேர்ந்தெடுக்கவும்',
    kn: 'ದಯವಿಟ್ಟು ನಿಮ್ಮ ರಾಜ್ಯ ಆಯ್ಕೆಮಾಡಿ',
  },

  // E-mail address and mobile number
  EDIT_MOBILE_NUMBER: {
    en: 'Change mobile number',
    hi: 'मोबाइल नंबर बदलें',
    mr: 'मोबाइल नंबर बदला',
    ta: 'மொபைல் எண்ணை மாற்று',
    kn: 'ಮೊಬೈಲ್ ಸಂಖ್ಯೆ ಬದಲಿಸಿ',
  },
  MAIL_NOT_VERIFIED: {
    en: 'This address is not verified yet.',
    hi: 'यह पता अभी सत्यापित नहीं है।',
    mr: 'हा पत्ता अजून पडताळलेला नाही.',
    ta: 'இந்த முகவரி இன்னும் சரிபார்க்கப்படவில்லை.',
    kn: 'ಈ ವಿಳಾಸವನ್ನು ಇನ್ನೂ ದೃಢೀಕರಿಸಿಲ್ಲ.',
  },
  PLEASE_CHANGE_VALUE_TO_EDIT: {
    en: 'That’s the one we already have.',
    hi: 'यह तो हमारे पास पहले से है।',
    mr: 'हे आमच्याकडे आधीच आहे.',
    ta: 'எங்களிடம் ஏற்கனவே இதுதான் உள்ளது.',
    kn: 'ನಮ್ಮಲ್ಲಿ ಈಗಾಗಲೇ ಇದೇ ಇದೆ.',
  },
  EMPTY_MOB_MSG: {
    en: 'Enter your mobile number.',
    hi: 'अपना मोबाइल नंबर डालें।',
    mr: 'तुमचा मोबाइल नंबर टाका.',
    ta: 'உங்கள் மொபைல் எண்ணை உள்ளிடவும்.',
    kn: 'ನಿಮ್ಮ ಮೊಬೈಲ್ ಸಂಖ್ಯೆ ನಮೂದಿಸಿ.',
  },
  OTP_SENT_ON_NUM: {
    en: ['We sent an OTP to', '.'],
    hi: ['हमने', 'पर OTP भेजा है।'],
    mr: ['आम्ही', 'वर OTP पाठवला आहे.'],
    ta: ['OTP-ஐ இங்கே அனுப்பியுள்ளோம்:', ''],
    kn: ['OTP ಅನ್ನು ಇಲ್ಲಿಗೆ ಕಳುಹಿಸಿದ್ದೇವೆ:', ''],
  },
  RESEND_OTP: {
    en: 'New OTP',
    hi: 'नया OTP',
    mr: 'नवीन OTP',
    ta: 'புதிய OTP',
    kn: 'ಹೊಸ OTP',
  },

  // Blood group and health insurance
  HEALTH_INS: {
    en: 'Health insurance',
    hi: 'स्वास्थ्य बीमा',
    mr: 'आरोग्य विमा',
    ta: 'மருத்துவக் காப்பீடு',
    kn: 'ಆರೋಗ್ಯ ವಿಮೆ',
  },
  SELECT_BG_PICKER: {
    en: 'Choose your blood group',
    hi: 'अपना ब्लड ग्रुप चुनें',
    mr: 'तुमचा रक्तगट निवडा',
    ta: 'இரத்த வகையைத் தேர்ந்தெடு',
    kn: 'ನಿಮ್ಮ ರಕ್ತದ ಗುಂಪು ಆಯ್ಕೆಮಾಡಿ',
  },
  SELECT_INSURER: {
    en: 'Choose your insurer',
    hi: 'अपनी बीमा कंपनी चुनें',
    mr: 'तुमची विमा कंपनी निवडा',
    ta: 'நிறுவனத்தைத் தேர்ந்தெடு',
    kn: 'ನಿಮ್ಮ ವಿಮಾ ಕಂಪನಿ ಆಯ್ಕೆಮಾಡಿ',
  },
  NO_HEALTH_INS: {
    en: 'I have no health insurance',
    hi: 'मेरा स्वास्थ्य बीमा नहीं है',
    mr: 'माझा आरोग्य विमा नाही',
    ta: 'எனக்கு மருத்துவக் காப்பீடு இல்லை',
    kn: 'ನನಗೆ ಆರೋಗ್ಯ ವಿಮೆ ಇಲ್ಲ',
  },
  REMOVE_INS_ALERT: {
    en: 'Shall we delete your card and policy numbers?',
    hi: 'क्या हम आपके कार्ड और पॉलिसी नंबर हटा दें?',
    mr: 'तुमचे कार्ड आणि पॉलिसी नंबर हटवायचे का?',
    ta: 'உங்கள் அட்டை, பாலிசி எண்களை நீக்கிவிடலாமா?',
    kn: 'ನಿಮ್ಮ ಕಾರ್ಡ್ ಮತ್ತು ಪಾಲಿಸಿ ಸಂಖ್ಯೆಗಳನ್ನು ಅಳಿಸೋಣವೇ?',
  },
  HEALTH_INS_NO_COMPULSARY_MSG: {
    en: 'Enter the number on your insurance card.',
    hi: 'अपने बीमा कार्ड का नंबर डालें।',
    mr: 'तुमच्या विमा कार्डावरील नंबर टाका.',
    ta: 'உங்கள் காப்பீட்டு அட்டையிலுள்ள எண்ணை உள்ளிடவும்.',
    kn: 'ನಿಮ್ಮ ವಿಮಾ ಕಾರ್ಡ್‌ನಲ್ಲಿರುವ ಸಂಖ್ಯೆ ನಮೂದಿಸಿ.',
  },
  HEALTH_INS_PROV_COMPULSARY_MSG: {
    en: 'Choose the insurer of this card.',
    hi: 'इस कार्ड की बीमा कंपनी चुनें।',
    mr: 'या कार्डाची विमा कंपनी निवडा.',
    ta: 'இந்த அட்டையின் காப்பீட்டு நிறுவனத்தைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ಈ ಕಾರ್ಡ್‌ನ ವಿಮಾ ಕಂಪನಿ ಆಯ್ಕೆಮಾಡಿ.',
  },
  REMOVE_INSURANCE_ERROR: {
    en: 'Your insurance details were not deleted. Please try again.',
    hi: 'आपके बीमे की जानकारी हटाई नहीं जा सकी। कृपया फिर से कोशिश करें।',
    mr: 'तुमच्या विम्याची माहिती हटवता आली नाही. कृपया पुन्हा प्रयत्न करा.',
    ta: 'உங்கள் காப்பீட்டு விவரங்கள் நீக்கப்படவில்லை. மீண்டும் முயலவும்.',
    kn: 'ನಿಮ್ಮ ವಿಮೆಯ ವಿವರಗಳನ್ನು ಅಳಿಸಲಾಗಲಿಲ್ಲ. ದಯವಿಟ್ಟು ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
});

type ProfileLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends ProfileLabels {}
}
