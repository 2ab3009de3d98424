import type { Rule } from './rules';

/** Over pictures from above: nothing at all, or streets and names that can be read there. */
export const PHOTO_RULES: Readonly<Record<'satellite' | 'hybrid', readonly Rule[]>> = {
  satellite: [{ stylers: [{ visibility: 'off' }] }],
  hybrid: [
    { elementType: 'geometry', stylers: [{ visibility: 'off' }] },
    { elementType: 'labels.text.fill', stylers: [{ color: '#ffffff' }] },
    { elementType: 'labels.text.stroke', stylers: [{ color: '#1d2226cc' }] },
    {
      featureType: 'road',
      elementType: 'geometry.fill',
      stylers: [{ color: '#ffffff7a' }, { visibility: 'on' }],
    },
    {
      featureType: 'road.highway',
      elementType: 'geometry.fill',
      stylers: [{ color: '#ffe08a8c' }],
    },
    { featureType: 'road.local', elementType: 'geometry.fill', stylers: [{ color: '#ffffff33' }] },
  ],
};
