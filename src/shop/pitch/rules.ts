import { number, record, type TypeOf, text } from '../../base/shapes';
import { ONE_DAY_MS } from '../../base/time/boundaries';
import type { LabelKey } from '../../store';
import { type GlyphName, TARVO_ORDER_STATUS } from '../../store/constants';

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

const isStage = record({ status: text, stage: text }, { ts: number });
export type Stage = TypeOf<typeof isStage>;

/** An order as the servers send it. */
export type Order = Readonly<Record<string, unknown>>;

/** The stages of an order, from the first to the last. */
export const stagesOf = ({ states }: Order): Stage[] =>
  Array.isArray(states) ? states.filter(isStage) : [];

export const isPending = ({ status }: Stage): boolean => status === 'pending';

/** So long after its last news an order has come, or never will, whatever its stages say. */
const LONGEST = 60 * ONE_DAY_MS;

export const isConfirmed = ({ status }: Order): boolean => status === TARVO_ORDER_STATUS.CONFIRMED;

/** When something was last heard of an order, in ms; nothing without any date. */
const latestOf = (order: Order): number | undefined =>
  Math.max(0, ...stagesOf(order).map(({ ts = 0 }) => ts * 1000)) || undefined;

/** Whether an order is certainly one of earlier days. */
export const isPast = (order: Order, now = Date.now()): boolean =>
  now - (latestOf(order) ?? now) >= LONGEST;

/** Whether a tracker is certainly still to come. Of an order without any date nobody can tell. */
export const isOnItsWay = (order: Order, now = Date.now()): boolean =>
  isConfirmed(order) &&
  stagesOf(order).some(isPending) &&
  latestOf(order) !== undefined &&
  !isPast(order, now);
