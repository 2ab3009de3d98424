/*
 * Hands `defineLabels` the texts about a vehicle's photo, tank, mileage and alerts, each in
 * English, Hindi, Marathi, Tamil and Kannada. The type of the result is then merged into the
 * `Labels` interface of the module that `defineLabels` comes from, so the keys are written down
 * just once, in the object.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  // The photo
  UPLOAD_IMAGE: {
    en: 'Change the vehicle’s photo',
    hi: 'वाहन की फ़ोटो बदलें',
    mr: 'वाहनाचा फोटो बदला',
    ta: 'வாகனத்தின் புகைப்படத்தை மாற்று',
    kn: 'ವಾಹನದ ಫೋಟೋ ಬದಲಿಸಿ',
  },

  // Tank and mileage
  TANK: { en: 'Tank', hi: 'टंकी', mr: 'टाकी', ta: 'டேங்க்', kn: 'ಟ್ಯಾಂಕ್' },
  VEHICLE_MILEAGE: { en: 'Mileage', hi: 'माइलेज', mr: 'मायलेज', ta: 'மைலேஜ்', kn: 'ಮೈಲೇಜ್' },
  V_AVG: {
    en: 'Average mileage',
    hi: 'औसत माइलेज',
    mr: 'सरासरी मायलेज',
    ta: 'சராசரி மைலேஜ்',
    kn: 'ಸರಾಸರಿ ಮೈಲೇಜ್',
  },
  AVG_RUNN: {
    en: 'How far does your vehicle go on a litre?',
    hi: 'आपका वाहन एक लीटर में कितना चलता है?',
    mr: 'तुमचे वाहन एका लिटरमध्ये किती चालते?',
    ta: 'உங்கள் வாகனம் ஒரு லிட்டரில் எவ்வளவு தூரம் செல்லும்?',
    kn: 'ನಿಮ್ಮ ವಾಹನ ಒಂದು ಲೀಟರ್‌ನಲ್ಲಿ ಎಷ್ಟು ದೂರ ಹೋಗುತ್ತದೆ?',
  },
  AVG_CAL: {
    en: 'With this we work out how much fuel is left.',
    hi: 'इससे हम हिसाब लगाते हैं कि कितना ईंधन बचा है।',
    mr: 'यावरून किती इंधन शिल्लक आहे याचा हिशोब आम्ही करतो.',
    ta: 'இதைக் கொண்டு எவ்வளவு எரிபொருள் மீதம் உள்ளது எனக் கணக்கிடுகிறோம்.',
    kn: 'ಇದರಿಂದ ಎಷ್ಟು ಇಂಧನ ಉಳಿದಿದೆ ಎಂದು ಲೆಕ್ಕ ಹಾಕುತ್ತೇವೆ.',
  },

  JOURNEY_WITH_TARVO: {
    en: 'Together with Tarvo',
    hi: 'Tarvo के साथ सफ़र',
    mr: 'Tarvo सोबतचा प्रवास',
    ta: 'Tarvo உடன் பயணம்',
    kn: 'Tarvo ಜೊತೆ ಪ್ರಯಾಣ',
  },
  NOTIF_CHOICE_DESC: {
    en: 'Choose how you hear of each alert',
    hi: 'चुनें कि हर अलर्ट आपको कैसे मिले',
    mr: 'प्रत्येक अलर्ट तुम्हाला कसा मिळावा ते निवडा',
    ta: 'ஒவ்வொரு எச்சரிக்கையும் எப்படி வர வேண்டும் எனத் தேர்ந்தெடுக்கவும்',
    kn: 'ಪ್ರತಿ ಎಚ್ಚರಿಕೆ ನಿಮಗೆ ಹೇಗೆ ಬರಬೇಕು ಎಂದು ಆಯ್ಕೆಮಾಡಿ',
  },
});

/**
 * An interface can extend a named type but not a bare `typeof` expression, hence this alias.
 */
type VehicleProfileLabels = typeof labels;
/**
 * Declaration merging: a key added to or dropped from the object above changes `Labels` with it.
 * The path has to resolve to the same module as the import.
 */
declare module '../../store/labels/define' {
  interface Labels extends VehicleProfileLabels {}
}
