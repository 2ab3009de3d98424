/*
 * Defines one text in five languages and merges its key into the shared Labels type, so that the
 * compiler knows it.
 */
import { defineLabels } from '../store/labels/define';

const labels = defineLabels({
  SHARE_LINK_DISABLED: {
    en: 'This location is no longer shared.',
    hi: 'यह लोकेशन अब शेयर नहीं की जा रही है।',
    mr: 'हे लोकेशन आता शेअर केले जात नाही.',
    ta: 'இந்த இருப்பிடம் இப்போது பகிரப்படவில்லை.',
    kn: 'ಈ ಸ್ಥಳವನ್ನು ಈಗ ಹಂಚಿಕೊಳ್ಳಲಾಗುತ್ತಿಲ್ಲ.',
  },
});

type RideLabels = typeof labels;
declare module '../store/labels/define' {
  interface Labels extends RideLabels {}
}
