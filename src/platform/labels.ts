import { defineLabels } from '../store/labels/define';

const labels = defineLabels({
  GOTO_SETTINGS: {
    en: 'Open settings',
    hi: 'सेटिंग खोलें',
    mr: 'सेटिंग्ज उघडा',
    ta: 'அமைப்புகளைத் திற',
    kn: 'ಸೆಟ್ಟಿಂಗ್‌ಗಳನ್ನು ತೆರೆಯಿರಿ',
  },
  ALLOW: { en: 'Allow', hi: 'अनुमति दें', mr: 'परवानगी द्या', ta: 'அனுமதி', kn: 'ಅನುಮತಿಸಿ' },
  DENY: { en: 'Deny', hi: 'मना करें', mr: 'नकार द्या', ta: 'மறு', kn: 'ನಿರಾಕರಿಸಿ' },

  LOC_PERM_DENIED_T: {
    en: 'Your location is needed',
    hi: 'आपकी लोकेशन चाहिए',
    mr: 'तुमचे लोकेशन हवे आहे',
    ta: 'உங்கள் இருப்பிடம் தேவை',
    kn: 'ನಿಮ್ಮ ಸ್ಥಳ ಬೇಕಾಗಿದೆ',
  },
  LOC_PERM_DENIED: {
    en: 'Tarvo needs your location for this. Please allow it when you are asked.',
    hi: 'इसके लिए Tarvo को आपकी लोकेशन चाहिए। पूछे जाने पर कृपया अनुमति दें।',
    mr: 'यासाठी Tarvo ला तुमचे लोकेशन हवे आहे. विचारल्यावर कृपया परवानगी द्या.',
    ta: 'இதற்கு Tarvo-வுக்கு உங்கள் இருப்பிடம் தேவை. கேட்கும்போது அனுமதிக்கவும்.',
    kn: 'ಇದಕ್ಕೆ Tarvo ಗೆ ನಿಮ್ಮ ಸ್ಥಳ ಬೇಕು. ಕೇಳಿದಾಗ ದಯವಿಟ್ಟು ಅನುಮತಿಸಿ.',
  },
  LOC_PERM_NEVER_ASK_AGAIN: {
    en: 'Tarvo isn’t allowed to use your location. Tap OK to allow it in your phone’s settings.',
    hi: 'Tarvo को आपकी लोकेशन की अनुमति नहीं है। फ़ोन की सेटिंग में अनुमति देने के लिए “ठीक है” दबाएँ।',
    mr: 'Tarvo ला तुमच्या लोकेशनची परवानगी नाही. फोनच्या सेटिंग्जमध्ये ती देण्यासाठी “ठीक आहे” दाबा.',
    ta: 'Tarvo-வுக்கு உங்கள் இருப்பிட அனுமதி இல்லை. மொபைல் அமைப்புகளில் அனுமதிக்க “சரி” என்பதைத் தட்டவும்.',
    kn: 'Tarvo ಗೆ ನಿಮ್ಮ ಸ್ಥಳದ ಅನುಮತಿ ಇಲ್ಲ. ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ ಅನುಮತಿಸಲು “ಸರಿ” ಒತ್ತಿ.',
  },
  /** The page that OK leads to has the row “Location”, with this switch behind it. */
  LOC_IMPRECISE: {
    en: 'For this, Tarvo has to know exactly where you are. Tap OK, then Location, and turn on “Precise Location”.',
    hi: 'इसके लिए Tarvo को आपकी सटीक लोकेशन चाहिए। “ठीक है” दबाएँ, फिर “स्थान” (Location) में “सटीक स्थान” (Precise Location) चालू करें।',
    mr: 'यासाठी Tarvo ला तुमचे अचूक लोकेशन हवे आहे. “ठीक आहे” दाबा, मग Location येथे “Precise Location” सुरू करा.',
    ta: 'இதற்கு Tarvo-வுக்கு உங்கள் துல்லியமான இருப்பிடம் தேவை. “சரி” என்பதைத் தட்டி, Location என்பதில் “Precise Location” என்பதை இயக்கவும்.',
    kn: 'ಇದಕ್ಕೆ Tarvo ಗೆ ನಿಮ್ಮ ನಿಖರವಾದ ಸ್ಥಳ ಬೇಕು. “ಸರಿ” ಒತ್ತಿ, ನಂತರ Location ಎಂಬಲ್ಲಿ “Precise Location” ಆನ್ ಮಾಡಿ.',
  },
  LOCATION_DISABLED_T: {
    en: 'Location is off',
    hi: 'लोकेशन बंद है',
    mr: 'लोकेशन बंद आहे',
    ta: 'இருப்பிடச் சேவை ஆஃபில் உள்ளது',
    kn: 'ಸ್ಥಳ ಸೇವೆ ಆಫ್ ಆಗಿದೆ',
  },
  LOCATION_DISABLED: {
    en: 'Turn on location on your phone and try again.',
    hi: 'अपने फ़ोन में लोकेशन (“जगह की जानकारी”) चालू करें और फिर से कोशिश करें।',
    mr: 'तुमच्या फोनमध्ये लोकेशन (“स्थान”) सुरू करा आणि पुन्हा प्रयत्न करा.',
    ta: 'உங்கள் மொபைலில் இருப்பிடச் சேவையை இயக்கி மீண்டும் முயலவும்.',
    kn: 'ನಿಮ್ಮ ಫೋನ್‌ನಲ್ಲಿ ಸ್ಥಳ ಸೇವೆ ಆನ್ ಮಾಡಿ, ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  LOCATION_DISABLED_IOS: {
    en: 'Turn on Location Services under Settings > Privacy & Security and try again.',
    hi: 'सेटिंग्ज़ > गोपनीयता और सुरक्षा में “स्थान सेवा” चालू करें और फिर से कोशिश करें।',
    mr: 'सेटिंग्ज > गोपनीयता आणि सुरक्षा (Privacy & Security) येथे लोकेशन सेवा (Location Services) सुरू करा आणि पुन्हा प्रयत्न करा.',
    ta: 'அமைப்புகள் > தனியுரிமை & பாதுகாப்பு (Privacy & Security) என்பதில் இருப்பிடச் சேவைகளை (Location Services) இயக்கி மீண்டும் முயலவும்.',
    kn: 'ಸೆಟ್ಟಿಂಗ್‌ಗಳು > ಗೌಪ್ಯತೆ ಮತ್ತು ಭದ್ರತೆ (Privacy & Security) ಎಂಬಲ್ಲಿ ಸ್ಥಳ ಸೇವೆಗಳನ್ನು (Location Services) ಆನ್ ಮಾಡಿ, ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  LOC_SERVICES_UNAVAILABLE: {
    en: 'This phone can’t find its location right now. Please try again in a moment.',
    hi: 'यह फ़ोन अभी अपनी लोकेशन नहीं ढूँढ पा रहा है। कृपया थोड़ी देर बाद फिर से कोशिश करें।',
    mr: 'या फोनला सध्या त्याचे लोकेशन सापडत नाही. कृपया थोड्या वेळाने पुन्हा प्रयत्न करा.',
    ta: 'இந்த மொபைலால் இப்போது இருப்பிடத்தைக் கண்டறிய முடியவில்லை. சிறிது நேரத்தில் மீண்டும் முயலவும்.',
    kn: 'ಈ ಫೋನ್‌ಗೆ ಈಗ ತನ್ನ ಸ್ಥಳ ಸಿಗುತ್ತಿಲ್ಲ. ಸ್ವಲ್ಪ ಸಮಯದ ನಂತರ ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  BACKGROUND_LOCATION_T: {
    en: 'Provide Background Location Permission',
    hi: 'बैकग्राउंड में लोकेशन की अनुमति दें',
    mr: 'बॅकग्राउंडमध्ये लोकेशन वापरण्याची परवानगी द्या',
    ta: 'பின்னணியில் இருப்பிடத்தைப் பயன்படுத்த அனுமதிக்கவும்',
    kn: 'ಹಿನ್ನೆಲೆಯಲ್ಲಿ ಸ್ಥಳ ಬಳಸಲು ಅನುಮತಿಸಿ',
  },
  BACKGROUND_LOCATION: {
    en: ['Tarvo collects location data to enable', ', even when the app is closed or not in use'],
    hi: [
      'Tarvo इन सुविधाओं के लिए आपका लोकेशन डेटा इकट्ठा करता है, तब भी जब ऐप बंद हो या इस्तेमाल में न हो:',
      '',
    ],
    mr: ['Tarvo या सुविधांसाठी तुमचा लोकेशन डेटा गोळा करते, ॲप बंद असताना किंवा वापरात नसतानाही:', ''],
    ta: [
      'பின்வருவனவற்றுக்காக, ஆப் மூடியிருந்தாலும் பயன்பாட்டில் இல்லாவிட்டாலும், Tarvo உங்கள் இருப்பிடத் தரவைச் சேகரிக்கிறது:',
      '',
    ],
    kn: ['ಆ್ಯಪ್ ಮುಚ್ಚಿದ್ದರೂ ಬಳಕೆಯಲ್ಲಿಲ್ಲದಿದ್ದರೂ, ಈ ಸೌಲಭ್ಯಗಳಿಗಾಗಿ Tarvo ನಿಮ್ಮ ಸ್ಥಳದ ಮಾಹಿತಿ ಸಂಗ್ರಹಿಸುತ್ತದೆ:', ''],
  },
  RECORDING_AND_SHARING: {
    en: 'Ride Recording & Live Sharing',
    hi: 'राइड रिकॉर्डिंग और लाइव शेयरिंग',
    mr: 'राइड रेकॉर्डिंग आणि लाइव्ह शेअरिंग',
    ta: 'பயண ரெக்கார்டிங் மற்றும் நேரலைப் பகிர்வு',
    kn: 'ಸವಾರಿ ರೆಕಾರ್ಡಿಂಗ್ ಮತ್ತು ಲೈವ್ ಹಂಚಿಕೆ',
  },

  /** Stands where a contact or a Google account is chosen: Android keeps them together. */
  CONTACT_PERMISSION_DENIED: {
    en: 'To choose one, allow Tarvo to see your contacts and accounts.',
    hi: 'चुनने के लिए Tarvo को अपने संपर्क और खाते देखने दें।',
    mr: 'निवडण्यासाठी Tarvo ला तुमचे संपर्क आणि खाती पाहू द्या.',
    ta: 'தேர்ந்தெடுக்க, உங்கள் தொடர்புகளையும் கணக்குகளையும் பார்க்க Tarvo-வை அனுமதிக்கவும்.',
    kn: 'ಆಯ್ಕೆಮಾಡಲು, ನಿಮ್ಮ ಸಂಪರ್ಕಗಳು ಮತ್ತು ಖಾತೆಗಳನ್ನು ನೋಡಲು Tarvo ಗೆ ಅನುಮತಿಸಿ.',
  },
  CONTACTS_PERM_NEVER_ASK_AGAIN: {
    en: 'To choose a contact, allow Tarvo to see your contacts in your phone’s settings.',
    hi: 'संपर्क चुनने के लिए फ़ोन की सेटिंग में Tarvo को अपने संपर्क देखने की अनुमति दें।',
    mr: 'संपर्क निवडण्यासाठी फोनच्या सेटिंग्जमध्ये Tarvo ला तुमचे संपर्क पाहण्याची परवानगी द्या.',
    ta: 'தொடர்பைத் தேர்ந்தெடுக்க, மொபைல் அமைப்புகளில் உங்கள் தொடர்புகளைப் பார்க்க Tarvo-வை அனுமதிக்கவும்.',
    kn: 'ಸಂಪರ್ಕವನ್ನು ಆಯ್ಕೆಮಾಡಲು, ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ ನಿಮ್ಮ ಸಂಪರ್ಕಗಳನ್ನು ನೋಡಲು Tarvo ಗೆ ಅನುಮತಿಸಿ.',
  },

  MICROPHONE_PERMISSION_T: {
    en: 'Microphone Permission',
    hi: 'माइक्रोफ़ोन की अनुमति',
    mr: 'मायक्रोफोनची परवानगी',
    ta: 'மைக்ரோஃபோன் அனுமதி',
    kn: 'ಮೈಕ್ರೊಫೋನ್ ಅನುಮತಿ',
  },
  MICROPHONE_PERMISSION: {
    en: 'Tarvo needs access to your microphone to record this message',
    hi: 'यह मैसेज रिकॉर्ड करने के लिए Tarvo को माइक्रोफ़ोन की अनुमति चाहिए',
    mr: 'हा मेसेज रेकॉर्ड करण्यासाठी Tarvo ला मायक्रोफोनची परवानगी हवी आहे',
    ta: 'இந்தச் செய்தியை ரெக்கார்டு செய்ய Tarvo-வுக்கு மைக்ரோஃபோன் அனுமதி தேவை',
    kn: 'ಈ ಸಂದೇಶ ರೆಕಾರ್ಡ್ ಮಾಡಲು Tarvo ಗೆ ಮೈಕ್ರೊಫೋನ್ ಅನುಮತಿ ಬೇಕು',
  },

  BLUETOOTH_DENIED_IOS: {
    en: 'Bluetooth permission is not allowed for Tarvo. Go to mobile settings > select Tarvo > allow Bluetooth access',
    hi: 'Tarvo को ब्लूटूथ की अनुमति नहीं है। फ़ोन की सेटिंग > Tarvo में जाकर ब्लूटूथ की अनुमति दें',
    mr: 'Tarvo ला ब्लूटूथची परवानगी नाही. फोनच्या सेटिंग्ज > Tarvo येथे ब्लूटूथची परवानगी द्या',
    ta: 'Tarvo-வுக்குப் புளூடூத் அனுமதி இல்லை. மொபைல் அமைப்புகள் > Tarvo என்பதில் புளூடூத்தை அனுமதிக்கவும்',
    kn: 'Tarvo ಗೆ ಬ್ಲೂಟೂತ್ ಅನುಮತಿ ಇಲ್ಲ. ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳು > Tarvo ಎಂಬಲ್ಲಿ ಬ್ಲೂಟೂತ್ ಅನುಮತಿಸಿ',
  },
  NEARBY_DEVICES_SETTINGS: {
    en: 'Please manually grant Nearby Devices permission',
    hi: 'कृपया सेटिंग में “आस-पास मौजूद डिवाइस” की अनुमति दें',
    mr: 'कृपया सेटिंग्जमध्ये “जवळपासची डिव्हाइस” ही परवानगी द्या',
    ta: 'அமைப்புகளில் “அருகிலுள்ள சாதனங்கள்” அனுமதியை வழங்கவும்',
    kn: 'ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ “ಸಮೀಪದಲ್ಲಿರುವ ಸಾಧನಗಳು” ಅನುಮತಿ ನೀಡಿ',
  },
  NEARBY_DEVICES_DENIED: {
    en: 'Cannot connect to Bluetooth without Nearby Devices permission',
    hi: '“आस-पास मौजूद डिवाइस” की अनुमति के बिना ब्लूटूथ से कनेक्ट नहीं किया जा सकता',
    mr: '“जवळपासची डिव्हाइस” या परवानगीशिवाय ब्लूटूथने कनेक्ट करता येत नाही',
    ta: '“அருகிலுள்ள சாதனங்கள்” அனுமதி இல்லாமல் புளூடூத்தில் இணைக்க முடியாது',
    kn: '“ಸಮೀಪದಲ್ಲಿರುವ ಸಾಧನಗಳು” ಅನುಮತಿ ಇಲ್ಲದೆ ಬ್ಲೂಟೂತ್ ಸಂಪರ್ಕ ಸಾಧ್ಯವಿಲ್ಲ',
  },

  ENABLE_NOTIF_TEXT: {
    en: 'Allow notifications in your phone’s settings, so that Tarvo can warn you.',
    hi: 'फ़ोन की सेटिंग में सूचनाओं की अनुमति दें, ताकि Tarvo आपको सावधान कर सके।',
    mr: 'फोनच्या सेटिंग्जमध्ये नोटिफिकेशनची परवानगी द्या, म्हणजे Tarvo तुम्हाला सावध करू शकेल.',
    ta: 'Tarvo உங்களை எச்சரிக்க, மொபைல் அமைப்புகளில் அறிவிப்புகளை அனுமதிக்கவும்.',
    kn: 'Tarvo ನಿಮ್ಮನ್ನು ಎಚ್ಚರಿಸಲು, ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ ಅಧಿಸೂಚನೆಗಳನ್ನು ಅನುಮತಿಸಿ.',
  },
  STORAGE_PERM_MANUALLY: {
    en: 'Tarvo isn’t allowed to save files. Tap OK to allow it in your phone’s settings.',
    hi: 'Tarvo को फ़ाइलें सहेजने की अनुमति नहीं है। फ़ोन की सेटिंग में अनुमति देने के लिए “ठीक है” दबाएँ।',
    mr: 'Tarvo ला फाइल जतन करण्याची परवानगी नाही. फोनच्या सेटिंग्जमध्ये ती देण्यासाठी “ठीक आहे” दाबा.',
    ta: 'கோப்புகளைச் சேமிக்க Tarvo-வுக்கு அனுமதி இல்லை. மொபைல் அமைப்புகளில் அனுமதிக்க “சரி” என்பதைத் தட்டவும்.',
    kn: 'ಫೈಲ್ ಉಳಿಸಲು Tarvo ಗೆ ಅನುಮತಿ ಇಲ್ಲ. ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ ಅನುಮತಿಸಲು “ಸರಿ” ಒತ್ತಿ.',
  },
});

type PlatformLabels = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends PlatformLabels {}
}
