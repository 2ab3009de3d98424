/*
 * Defines the texts of the plan pages in five languages and adds their keys to the shared Labels
 * type. Labels with two parts are used with a plan name, which lets each language choose its own
 * word order.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  PLAN_FEATURES: {
    en: ['', 'Features'],
    hi: ['', 'की खूबियाँ'],
    mr: ['', 'ची वैशिष्ट्ये'],
    ta: ['', 'அம்சங்கள்'],
    kn: ['', 'ವೈಶಿಷ್ಟ್ಯಗಳು'],
  },
  RENEWAL_PLAN_OPT: {
    en: 'What it costs to renew',
    hi: 'रिचार्ज की कीमत',
    mr: 'रिचार्जची किंमत',
    ta: 'புதுப்பிக்கும் விலை',
    kn: 'ನವೀಕರಣದ ಬೆಲೆ',
  },
  FEATURE_COMPARISON: {
    en: 'Compare the plans',
    hi: 'प्लान की तुलना',
    mr: 'प्लॅनची तुलना',
    ta: 'திட்டங்களின் ஒப்பீடு',
    kn: 'ಪ್ಲಾನ್‌ಗಳ ಹೋಲಿಕೆ',
  },
  BUY_PLAN: {
    en: ['Buy', ''],
    hi: ['', 'खरीदें'],
    mr: ['', 'खरेदी करा'],
    ta: ['', 'வாங்கு'],
    kn: ['', 'ಖರೀದಿಸಿ'],
  },
});

/**
 * An interface cannot extend a typeof expression directly, so the type needs a name first.
 */
type PlanLabels = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends PlanLabels {}
}
