import type { LabelKey } from '../../store';
import type { GlyphName } from '../../store/constants';

interface Feature {
  labelName: LabelKey;
  iconName: GlyphName;
  labelDetail: readonly LabelKey[];
}

/** What a tracker does for its owner. */
export const FEATURES: readonly Feature[] = [
  {
    labelName: 'LOC_SHARING',
    iconName: 'sharelocation',
    labelDetail: ['LOC_SHARING_FEATURE1', 'LOC_SHARING_FEATURE2', 'LOC_SHARING_FEATURE3'],
  },
  {
    labelName: 'ACCIDENT_FALL_DETECTION',
    iconName: 'accidentdetection',
    labelDetail: ['ACCIDENT_ALERT_FEATURE1', 'ACCIDENT_ALERT_FEATURE2', 'ACCIDENT_ALERT_FEATURE3'],
  },
  {
    labelName: 'THEFT_FEATURE',
    iconName: 'antitheft',
    labelDetail: ['ANTI_THEFT_FEATURE1', 'ANTI_THEFT_FEATURE2', 'ANTI_THEFT_FEATURE3'],
  },
  {
    labelName: 'FUEL_ALERT',
    iconName: 'fuel',
    labelDetail: ['FUEL_ALERT_FEATURE1', 'FUEL_ALERT_FEATURE2'],
  },
  {
    labelName: 'TAMPER_FEATURE',
    iconName: 'temperalert',
    labelDetail: ['TAMPER_ALERT_FEATURE1', 'TAMPER_ALERT_FEATURE2'],
  },
];

/** A mail to sales, which says who wants a tracker. */
export const salesMail = (address: string, number: string | null | undefined): string =>
  `mailto:${address}?subject=${encodeURIComponent(`New Device Enquiry from ${number ?? ''}`.trim())}`;
