/*
 * Defines the text for an empty list of tutorials in five languages and adds its key to the shared
 * Labels type.
 */
import { defineLabels } from '../../store/labels/define';

const labels = defineLabels({
  NO_VIDEOS: {
    en: 'There are no videos yet.',
    hi: 'अभी कोई वीडियो नहीं है।',
    mr: 'अजून कोणतेही व्हिडिओ नाहीत.',
    ta: 'இன்னும் வீடியோக்கள் இல்லை.',
    kn: 'ಇನ್ನೂ ಯಾವುದೇ ವೀಡಿಯೊಗಳಿಲ್ಲ.',
  },
});

type Own = typeof labels;
declare module '../../store/labels/define' {
  interface Labels extends Own {}
}
