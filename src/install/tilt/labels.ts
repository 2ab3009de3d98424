/*
 * Supplies the texts for the calibration of the angle and adds their keys to the shared `Labels`
 * interface. The page shows them by phase: the request to use the main stand and its confirmation
 * before a run, the note about standing still during and after it. `ALREADY_CALIBRATED` is a toast
 * of `useTilt`, for a tracker that refuses a run because it has already learned its position.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  SETUP_ACCI_HEADING: {
    en: 'Accident alerts',
    hi: 'दुर्घटना अलर्ट',
    mr: 'अपघात अलर्ट',
    ta: 'விபத்து எச்சரிக்கை',
    kn: 'ಅಪಘಾತ ಎಚ್ಚರಿಕೆ',
  },
  KEEP_VEH_ON_STAND: {
    en: 'Put your vehicle upright on its main stand.',
    hi: 'वाहन को मेन स्टैंड पर सीधा खड़ा करें।',
    mr: 'वाहन मेन स्टँडवर सरळ उभे करा.',
    ta: 'வாகனத்தை மெயின் ஸ்டாண்டில் நேராக நிறுத்தவும்.',
    kn: 'ವಾಹನವನ್ನು ಮೇನ್ ಸ್ಟ್ಯಾಂಡ್ ಮೇಲೆ ನೇರವಾಗಿ ನಿಲ್ಲಿಸಿ.',
  },
  MAIN_STAND_CONF: {
    en: 'It stands on its main stand',
    hi: 'वाहन मेन स्टैंड पर खड़ा है',
    mr: 'वाहन मेन स्टँडवर उभे आहे',
    ta: 'வாகனம் மெயின் ஸ்டாண்டில் நிற்கிறது',
    kn: 'ವಾಹನ ಮೇನ್ ಸ್ಟ್ಯಾಂಡ್ ಮೇಲೆ ನಿಂತಿದೆ',
  },
  KEEP_VEH_STRT: {
    en: 'Your vehicle has to stand upright and still.',
    hi: 'वाहन सीधा और स्थिर खड़ा रहना चाहिए।',
    mr: 'वाहन सरळ आणि स्थिर उभे असले पाहिजे.',
    ta: 'வாகனம் நேராகவும் அசையாமலும் நிற்க வேண்டும்.',
    kn: 'ವಾಹನ ನೇರವಾಗಿ, ಅಲುಗಾಡದೆ ನಿಂತಿರಬೇಕು.',
  },
  SET_ACCI: {
    en: 'The tracker is learning how your vehicle stands.',
    hi: 'ट्रैकर समझ रहा है कि आपका वाहन कैसे खड़ा रहता है।',
    mr: 'तुमचे वाहन कसे उभे असते ते ट्रॅकर समजून घेत आहे.',
    ta: 'உங்கள் வாகனம் எப்படி நிற்கிறது என்பதை டிராக்கர் அறிந்துகொள்கிறது.',
    kn: 'ನಿಮ್ಮ ವಾಹನ ಹೇಗೆ ನಿಲ್ಲುತ್ತದೆ ಎಂದು ಟ್ರ್ಯಾಕರ್ ಕಲಿಯುತ್ತಿದೆ.',
  },
  ALREADY_CALIBRATED: {
    en: 'Device already calibrated',
    hi: 'ट्रैकर पहले से कैलिब्रेट है',
    mr: 'ट्रॅकर आधीच कॅलिब्रेट केलेला आहे',
    ta: 'டிராக்கர் ஏற்கனவே கேலிப்ரேட் ஆகியுள்ளது',
    kn: 'ಟ್ರ್ಯಾಕರ್ ಈಗಾಗಲೇ ಕ್ಯಾಲಿಬ್ರೇಟ್ ಆಗಿದೆ',
  },
});

type TiltLabels = typeof labels;
declare module '../../store/labels/define' {
  // Merges with the declarations of other label files, so a key that is used twice must have the
  // same type in both.
  interface Labels extends TiltLabels {}
}
