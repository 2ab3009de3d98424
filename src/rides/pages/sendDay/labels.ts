/*
 * Defines the texts of the sheet that shares a day, each in five languages, and adds their keys to
 * the type of all labels. With that, a key such as GIVE_RIDE_NM is known wherever the Labels type
 * is used.
 */
import { defineLabels } from '../../../store/labels/define';

/**
 * Go by the texts and not by the keys: VID_LINK, for one, is the title of the mode that sends a
 * picture and a link.
 */
const labels = defineLabels({
  GIVE_RIDE_NM: {
    en: 'Name of the ride',
    hi: 'राइड का नाम',
    mr: 'राइडचे नाव',
    ta: 'பயணத்தின் பெயர்',
    kn: 'ಸವಾರಿಯ ಹೆಸರು',
  },
  RIDE_NM_EG: {
    en: 'For example: Sunday ride to the lake',
    hi: 'जैसे: रविवार को झील तक की राइड',
    mr: 'उदा. रविवारी तलावापर्यंतची राइड',
    ta: 'எ.கா. ஞாயிறன்று ஏரிக்குப் பயணம்',
    kn: 'ಉದಾ. ಭಾನುವಾರ ಕೆರೆಗೆ ಸವಾರಿ',
  },
  RIDE_NAME_MISSING: {
    en: 'Please give a title to your ride to share.',
    hi: 'शेयर करने के लिए कृपया राइड को एक नाम दें।',
    mr: 'शेअर करण्यासाठी कृपया राइडला नाव द्या.',
    ta: 'பகிர, பயணத்துக்கு ஒரு பெயர் கொடுக்கவும்.',
    kn: 'ಹಂಚಿಕೊಳ್ಳಲು ದಯವಿಟ್ಟು ಸವಾರಿಗೆ ಹೆಸರು ನೀಡಿ.',
  },
  IMG_TEXT: { en: 'Picture', hi: 'तस्वीर', mr: 'चित्र', ta: 'படம்', kn: 'ಚಿತ್ರ' },
  VID_LINK: {
    en: 'Picture and link',
    hi: 'तस्वीर और लिंक',
    mr: 'चित्र आणि लिंक',
    ta: 'படமும் இணைப்பும்',
    kn: 'ಚಿತ್ರ ಮತ್ತು ಲಿಂಕ್',
  },
  RIDE_PICTURE: {
    en: 'Picture of the ride',
    hi: 'राइड की तस्वीर',
    mr: 'राइडचे चित्र',
    ta: 'பயணத்தின் படம்',
    kn: 'ಸವಾರಿಯ ಚಿತ್ರ',
  },
  COPY_LINK: {
    en: 'Copy link',
    hi: 'लिंक कॉपी करें',
    mr: 'लिंक कॉपी करा',
    ta: 'இணைப்பை நகலெடு',
    kn: 'ಲಿಂಕ್ ಕಾಪಿ ಮಾಡಿ',
  },
  COPY_PICTURE: {
    en: 'Copy picture',
    hi: 'तस्वीर कॉपी करें',
    mr: 'चित्र कॉपी करा',
    ta: 'படத்தை நகலெடு',
    kn: 'ಚಿತ್ರ ಕಾಪಿ ಮಾಡಿ',
  },
  PICTURE_COPIED: {
    en: 'The picture is copied.',
    hi: 'तस्वीर कॉपी हो गई।',
    mr: 'चित्र कॉपी झाले.',
    ta: 'படம் நகலெடுக்கப்பட்டது.',
    kn: 'ಚಿತ್ರ ಕಾಪಿ ಆಗಿದೆ.',
  },
});

/**
 * An interface cannot extend a typeof directly, so the type needs a name first.
 */
type ShareLabels = typeof labels;
/**
 * The path has to lead to the same module as the import above, or the keys are not merged into its
 * Labels.
 */
declare module '../../../store/labels/define' {
  interface Labels extends ShareLabels {}
}
