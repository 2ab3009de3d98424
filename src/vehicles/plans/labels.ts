/*
 * Defines texts about recharging a data plan, in English and four other languages, and adds their
 * keys to the shared `Labels` interface, so that values and types come from this one object.
 */
import { defineLabels } from '../../store/labels/define';

/**
 * A sentence in pieces is an array, three long in each language, and its breaks fall where that
 * language's word order needs them.
 */
const labels = defineLabels({
  LAST_RECHARGE: {
    en: 'Last recharge',
    hi: 'पिछला रिचार्ज',
    mr: 'मागील रिचार्ज',
    ta: 'கடைசி ரீசார்ஜ்',
    kn: 'ಕೊನೆಯ ರೀಚಾರ್ಜ್',
  },
  EXPIRY_DATE: {
    en: 'Ends on',
    hi: 'खत्म होने की तारीख',
    mr: 'संपण्याची तारीख',
    ta: 'முடியும் தேதி',
    kn: 'ಮುಗಿಯುವ ದಿನಾಂಕ',
  },
  ACTIVATE_SIM_CARD: {
    en: 'Activate the SIM card',
    hi: 'सिम कार्ड चालू करें',
    mr: 'सिम कार्ड सुरू करा',
    ta: 'சிம் கார்டைச் செயல்படுத்து',
    kn: 'ಸಿಮ್ ಕಾರ್ಡ್ ಸಕ್ರಿಯಗೊಳಿಸಿ',
  },
  RECHARGE_SIM_ACTIVATE: {
    en: ['Recharge for', 'at', 'and see your vehicle live.'],
    hi: ['', 'का रिचार्ज', 'में करें और वाहन लाइव देखें।'],
    mr: ['', 'चालणारे रिचार्ज', 'मध्ये करा आणि वाहन लाइव्ह पाहा.'],
    ta: ['', 'ரீசார்ஜ்', 'மட்டுமே; வாகனத்தை நேரலையில் காணுங்கள்.'],
    kn: ['', 'ಅವಧಿಯ ರೀಚಾರ್ಜ್ ಕೇವಲ', '. ನಿಮ್ಮ ವಾಹನವನ್ನು ಲೈವ್ ನೋಡಿ.'],
  },
  ONE_YEAR: { en: '1 year', hi: '1 साल', mr: '1 वर्ष', ta: '1 ஆண்டு', kn: '1 ವರ್ಷ' },
});

type PlanLabels = typeof labels;
declare module '../../store/labels/define' {
  // Empty on purpose: an interface can extend the type alias, which merges its keys into `Labels`.
  interface Labels extends PlanLabels {}
}
