/*
 * Holds texts of the backup page, its loader, its alerts and the restore question, and adds their
 * keys to the type of the app's labels. Each entry carries the same five languages: en, hi, mr, ta
 * and kn. The texts go through defineLabels, and the type of its result is merged into the Labels
 * interface at the end, so the list of keys is written once and the types follow it. Screens and
 * the manager name a text by its key through getLabel, so renaming a key here means changing its
 * callers as well.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * The const assertion keeps the exact strings as readonly literal types instead of widening them
 * to string. The text serves as SELECT_ACC in three places: as the title of the account dialog, as
 * the words in the account row while none is chosen, and as the start of that row's accessibility
 * label. It therefore has to read well both as a heading and as a button.
 */
const CHOOSE_ACCOUNT = {
  en: 'Choose an account',
  hi: 'खाता चुनें',
  mr: 'खाते निवडा',
  ta: 'கணக்கைத் தேர்ந்தெடு',
  kn: 'ಖಾತೆ ಆಯ್ಕೆಮಾಡಿ',
} as const;

/**
 * While work runs, stepOf picks the text. A backup at 40 percent shows BACKUP_LOADER_TEXT with 40;
 * at 120 it shows PREP_GD_BKP with 0, and an upload shows PREP_GD_BKP with its own percentage.
 * Other progress means a restore and shows RESTORE_WAIT_MSG. After a failure, restoreRunning
 * decides whether the user reads about the backup or the restore. BACKUP_FAILED and RESTORE_FAILED
 * both say that the earlier backup is still there, so whoever changes how a run ends must check
 * these words. NO_G_ACCOUNT is for an empty list of accounts; a refused contacts permission ends
 * the choice without this alert.
 */
const labels = defineLabels({
  // The page
  BACKUP_LABEL: { en: 'Backup', hi: 'बैकअप', mr: 'बॅकअप', ta: 'காப்புப்பிரதி', kn: 'ಬ್ಯಾಕಪ್' },
  GOOGLE_BACKUP: {
    en: 'Your Google account',
    hi: 'आपका Google खाता',
    mr: 'तुमचे Google खाते',
    ta: 'உங்கள் Google கணக்கு',
    kn: 'ನಿಮ್ಮ Google ಖಾತೆ',
  },
  SELECT_ACC: CHOOSE_ACCOUNT,
  LAST_DATA_SYNC: {
    en: 'Last backup',
    hi: 'पिछला बैकअप',
    mr: 'शेवटचा बॅकअप',
    ta: 'கடைசிக் காப்புப்பிரதி',
    kn: 'ಕೊನೆಯ ಬ್ಯಾಕಪ್',
  },
  BACK_UP_BUT: {
    en: 'Back up now',
    hi: 'अभी बैकअप लें',
    mr: 'आता बॅकअप घ्या',
    ta: 'இப்போது காப்புப்பிரதி எடு',
    kn: 'ಈಗ ಬ್ಯಾಕಪ್ ಮಾಡಿ',
  },
  RESTORE: {
    en: 'Restore from backup',
    hi: 'बैकअप से रीस्टोर करें',
    mr: 'बॅकअपमधून रिस्टोअर करा',
    ta: 'காப்புப்பிரதியிலிருந்து மீட்டெடு',
    kn: 'ಬ್ಯಾಕಪ್‌ನಿಂದ ಮರಳಿ ಪಡೆಯಿರಿ',
  },

  // While it runs
  PLEASE_WAIT_MSG: {
    en: 'One moment, please',
    hi: 'कृपया एक पल रुकें',
    mr: 'कृपया क्षणभर थांबा',
    ta: 'ஒரு நிமிடம் காத்திருக்கவும்',
    kn: 'ದಯವಿಟ್ಟು ಒಂದು ಕ್ಷಣ ಕಾಯಿರಿ',
  },
  BACKUP_LOADER_TEXT: {
    en: 'Gathering your rides',
    hi: 'हम आपकी राइड इकट्ठी कर रहे हैं',
    mr: 'आम्ही तुमच्या राइड गोळा करत आहोत',
    ta: 'உங்கள் பயணங்கள் திரட்டப்படுகின்றன',
    kn: 'ನಿಮ್ಮ ಸವಾರಿಗಳನ್ನು ಒಟ್ಟುಗೂಡಿಸಲಾಗುತ್ತಿದೆ',
  },
  PREP_GD_BKP: {
    en: 'Saving them in your account',
    hi: 'राइड आपके खाते में सहेजी जा रही हैं',
    mr: 'राइड तुमच्या खात्यात जतन होत आहेत',
    ta: 'பயணங்கள் உங்கள் கணக்கில் சேமிக்கப்படுகின்றன',
    kn: 'ಸವಾರಿಗಳನ್ನು ನಿಮ್ಮ ಖಾತೆಯಲ್ಲಿ ಉಳಿಸಲಾಗುತ್ತಿದೆ',
  },
  RESTORE_WAIT_MSG: {
    en: 'Bringing your rides back',
    hi: 'आपकी राइड रीस्टोर हो रही हैं',
    mr: 'तुमच्या राइड रिस्टोअर होत आहेत',
    ta: 'உங்கள் பயணங்கள் மீட்டெடுக்கப்படுகின்றன',
    kn: 'ನಿಮ್ಮ ಸವಾರಿಗಳನ್ನು ಮರಳಿ ಪಡೆಯುತ್ತಿದ್ದೇವೆ',
  },

  // What can be in the way
  SELECT_G_ACC_PROMPT: {
    en: 'First choose the Google account for your backup.',
    hi: 'पहले बैकअप के लिए Google खाता चुनें।',
    mr: 'आधी बॅकअपसाठी Google खाते निवडा.',
    ta: 'முதலில் காப்புப்பிரதிக்கான Google கணக்கைத் தேர்ந்தெடுக்கவும்.',
    kn: 'ಮೊದಲು ಬ್ಯಾಕಪ್‌ಗಾಗಿ Google ಖಾತೆ ಆಯ್ಕೆಮಾಡಿ.',
  },
  NO_G_ACCOUNT: {
    en: 'There is no Google account on this phone. Add one in your phone’s settings.',
    hi: 'इस फ़ोन पर कोई Google खाता नहीं है। फ़ोन की सेटिंग में एक जोड़ें।',
    mr: 'या फोनवर Google खाते नाही. फोनच्या सेटिंग्जमध्ये एक जोडा.',
    ta: 'இந்த மொபைலில் Google கணக்கு இல்லை. மொபைல் அமைப்புகளில் ஒன்றைச் சேர்க்கவும்.',
    kn: 'ಈ ಫೋನ್‌ನಲ್ಲಿ Google ಖಾತೆ ಇಲ್ಲ. ಫೋನ್‌ನ ಸೆಟ್ಟಿಂಗ್‌ಗಳಲ್ಲಿ ಒಂದನ್ನು ಸೇರಿಸಿ.',
  },
  G_SIGN_IN_ERR: {
    en: 'We couldn’t log in to Google. Please try again or choose another account.',
    hi: 'Google खाते में लॉग इन नहीं हो पाया। फिर से कोशिश करें या दूसरा खाता चुनें।',
    mr: 'Google खात्यात लॉग इन होऊ शकले नाही. पुन्हा प्रयत्न करा किंवा दुसरे खाते निवडा.',
    ta: 'Google கணக்கில் உள்நுழைய முடியவில்லை. மீண்டும் முயலவும் அல்லது வேறு கணக்கைத் தேர்ந்தெடுக்கவும்.',
    kn: 'Google ಖಾತೆಗೆ ಲಾಗ್ ಇನ್ ಆಗಲಿಲ್ಲ. ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ ಅಥವಾ ಬೇರೆ ಖಾತೆ ಆಯ್ಕೆಮಾಡಿ.',
  },
  BACKUP_STORAGE_PERM_ERR: {
    en: 'To make a backup, allow Tarvo to save files.',
    hi: 'बैकअप लेने के लिए Tarvo को फ़ाइलें सहेजने दें।',
    mr: 'बॅकअप घेण्यासाठी Tarvo ला फाइल जतन करू द्या.',
    ta: 'காப்புப்பிரதி எடுக்க, கோப்புகளைச் சேமிக்க Tarvo-வை அனுமதிக்கவும்.',
    kn: 'ಬ್ಯಾಕಪ್ ಮಾಡಲು, ಫೈಲ್ ಉಳಿಸಲು Tarvo ಗೆ ಅನುಮತಿಸಿ.',
  },
  NOTHING_TO_BACK_UP: {
    en: 'None of your vehicles has a tracker, so there is nothing to back up yet.',
    hi: 'आपके किसी वाहन में ट्रैकर नहीं है, इसलिए अभी बैकअप के लिए कुछ नहीं है।',
    mr: 'तुमच्या कोणत्याही वाहनात ट्रॅकर नाही, त्यामुळे अजून बॅकअपसाठी काही नाही.',
    ta: 'உங்கள் எந்த வாகனத்திலும் டிராக்கர் இல்லை; எனவே காப்புப்பிரதி எடுக்க இன்னும் எதுவும் இல்லை.',
    kn: 'ನಿಮ್ಮ ಯಾವ ವಾಹನದಲ್ಲೂ ಟ್ರ್ಯಾಕರ್ ಇಲ್ಲ, ಹಾಗಾಗಿ ಇನ್ನೂ ಬ್ಯಾಕಪ್ ಮಾಡಲು ಏನೂ ಇಲ್ಲ.',
  },
  NO_RIDES_YET: {
    en: 'There are no rides on this phone yet, so there is nothing to back up.',
    hi: 'इस फ़ोन पर अभी कोई राइड नहीं है, इसलिए बैकअप के लिए कुछ नहीं है।',
    mr: 'या फोनवर अजून एकही राइड नाही, त्यामुळे बॅकअपसाठी काही नाही.',
    ta: 'இந்த மொபைலில் இன்னும் பயணங்கள் இல்லை; எனவே காப்புப்பிரதி எடுக்க எதுவும் இல்லை.',
    kn: 'ಈ ಫೋನ್‌ನಲ್ಲಿ ಇನ್ನೂ ಸವಾರಿಗಳಿಲ್ಲ, ಹಾಗಾಗಿ ಬ್ಯಾಕಪ್ ಮಾಡಲು ಏನೂ ಇಲ್ಲ.',
  },
  NO_BACKUPS_HERE: {
    en: 'Backups can’t be made on this phone.',
    hi: 'इस फ़ोन पर बैकअप नहीं लिया जा सकता।',
    mr: 'या फोनवर बॅकअप घेता येत नाही.',
    ta: 'இந்த மொபைலில் காப்புப்பிரதி எடுக்க முடியாது.',
    kn: 'ಈ ಫೋನ್‌ನಲ್ಲಿ ಬ್ಯಾಕಪ್ ಮಾಡಲು ಆಗುವುದಿಲ್ಲ.',
  },
  BACKUP_FAILED: {
    en: 'The backup was not finished. What you saved before is still there. Please try again.',
    hi: 'बैकअप पूरा नहीं हुआ। पहले सहेजा हुआ सब सुरक्षित है। कृपया फिर से कोशिश करें।',
    mr: 'बॅकअप पूर्ण झाला नाही. आधी जतन केलेले सर्व सुरक्षित आहे. कृपया पुन्हा प्रयत्न करा.',
    ta: 'காப்புப்பிரதி முழுமையாகவில்லை. முன்பு சேமித்தவை அப்படியே உள்ளன. மீண்டும் முயலவும்.',
    kn: 'ಬ್ಯಾಕಪ್ ಪೂರ್ಣವಾಗಲಿಲ್ಲ. ಮೊದಲು ಉಳಿಸಿದ್ದು ಹಾಗೆಯೇ ಇದೆ. ದಯವಿಟ್ಟು ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },
  RESTORE_FAILED: {
    en: 'We couldn’t bring everything back. Your backup is still there. Please try again.',
    hi: 'सब कुछ वापस नहीं आ पाया। आपका बैकअप सुरक्षित है। कृपया फिर से कोशिश करें।',
    mr: 'सर्व काही परत आणता आले नाही. तुमचा बॅकअप सुरक्षित आहे. कृपया पुन्हा प्रयत्न करा.',
    ta: 'அனைத்தையும் மீட்டெடுக்க முடியவில்லை. உங்கள் காப்புப்பிரதி பத்திரமாக உள்ளது. மீண்டும் முயலவும்.',
    kn: 'ಎಲ್ಲವನ್ನೂ ಮರಳಿ ತರಲಾಗಲಿಲ್ಲ. ನಿಮ್ಮ ಬ್ಯಾಕಪ್ ಸುರಕ್ಷಿತವಾಗಿದೆ. ದಯವಿಟ್ಟು ಮತ್ತೆ ಪ್ರಯತ್ನಿಸಿ.',
  },

  // Restoring
  DATA_RESTORE_LABEL: {
    en: 'Restore your rides',
    hi: 'अपनी राइड रीस्टोर करें',
    mr: 'तुमच्या राइड रिस्टोअर करा',
    ta: 'பயணங்களை மீட்டெடு',
    kn: 'ನಿಮ್ಮ ಸವಾರಿಗಳನ್ನು ಮರಳಿ ಪಡೆಯಿರಿ',
  },
  RESTORE_DIALOG_DESC: {
    en: 'Do you have a backup in your Google account? We can bring your rides back from it.',
    hi: 'क्या आपके Google खाते में बैकअप है? हम उससे आपकी राइड वापस ला सकते हैं।',
    mr: 'तुमच्या Google खात्यात बॅकअप आहे का? आम्ही त्यातून तुमच्या राइड परत आणू शकतो.',
    ta: 'உங்கள் Google கணக்கில் காப்புப்பிரதி உள்ளதா? அதிலிருந்து உங்கள் பயணங்களை மீட்டெடுக்கலாம்.',
    kn: 'ನಿಮ್ಮ Google ಖಾತೆಯಲ್ಲಿ ಬ್ಯಾಕಪ್ ಇದೆಯೇ? ಅದರಿಂದ ನಿಮ್ಮ ಸವಾರಿಗಳನ್ನು ಮರಳಿ ತರಬಹುದು.',
  },
  RESTORE_PREREQUI_PT1: {
    en: 'Use the account that you made the backup with.',
    hi: 'वही खाता चुनें जिससे आपने बैकअप लिया था।',
    mr: 'ज्या खात्याने बॅकअप घेतला तेच खाते वापरा.',
    ta: 'காப்புப்பிரதி எடுத்த அதே கணக்கைப் பயன்படுத்தவும்.',
    kn: 'ನೀವು ಬ್ಯಾಕಪ್ ಮಾಡಿದ ಖಾತೆಯನ್ನೇ ಬಳಸಿ.',
  },
  RESTORE_PREREQUI_PT2: {
    en: 'Stay on Wi-Fi if you can.',
    hi: 'हो सके तो Wi-Fi पर रहें।',
    mr: 'शक्य असल्यास Wi-Fi वर राहा.',
    ta: 'முடிந்தால் Wi-Fi-இல் இருக்கவும்.',
    kn: 'ಸಾಧ್ಯವಾದರೆ Wi-Fi ನಲ್ಲಿರಿ.',
  },
  RESTORE_PREREQUI_PT3: {
    en: 'Keep Tarvo open until it is done.',
    hi: 'पूरा होने तक Tarvo खुला रखें।',
    mr: 'पूर्ण होईपर्यंत Tarvo उघडे ठेवा.',
    ta: 'முடியும் வரை Tarvo-வைத் திறந்தே வைக்கவும்.',
    kn: 'ಮುಗಿಯುವವರೆಗೆ Tarvo ತೆರೆದಿಡಿ.',
  },
  LATER_BUTT: { en: 'Later', hi: 'बाद में', mr: 'नंतर', ta: 'பிறகு', kn: 'ನಂತರ' },
  RESTORE_NOW_LABEL: {
    en: 'Restore now',
    hi: 'अभी रीस्टोर करें',
    mr: 'आता रिस्टोअर करा',
    ta: 'இப்போது மீட்டெடு',
    kn: 'ಈಗ ಮರಳಿ ಪಡೆಯಿರಿ',
  },
  ALREADY_UPTO_DATE: {
    en: 'Your rides are already up to date.',
    hi: 'आपकी सभी राइड पहले से यहाँ हैं।',
    mr: 'तुमच्या सर्व राइड आधीच इथे आहेत.',
    ta: 'உங்கள் பயணங்கள் அனைத்தும் ஏற்கனவே இங்கே உள்ளன.',
    kn: 'ನಿಮ್ಮ ಎಲ್ಲಾ ಸವಾರಿಗಳು ಈಗಾಗಲೇ ಇಲ್ಲಿವೆ.',
  },
});

/**
 * An interface can extend a named type but not a typeof expression, so the type of the result
 * needs this alias. It is taken from the value, which means that an entry added above reaches
 * Labels without a second edit.
 */
type BackupLabels = typeof labels;
/**
 * This adds to the existing module and does not replace it. The path has to lead to the same
 * module as the import at the top, and the file has to stay a module itself, or the declaration
 * would no longer extend that interface. It concerns types alone and leaves nothing behind at run
 * time.
 */
declare module '../../store/labels/define' {
  // The body is empty because the members come through extends. TypeScript rejects the merge if
  // another declaration of Labels brings in the same key with a different type, so keys need to be
  // unique across the app.
  interface Labels extends BackupLabels {}
}
