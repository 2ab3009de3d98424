import type { LabelKey } from '../labels/define';
import { NOTIF_TYPE } from './notifications';

/** The types under which driving events are stored. */
export const DRIVING_EVENT_KEYS = {
  HARSH_ACCELERATION: 1,
  SUDDEN_BRAKE: 2,
  SHARP_TURN: 3,
  OVERSPEED: 4,
} as const;
type DrivingEventKey = keyof typeof DRIVING_EVENT_KEYS;

/** The type of a driving event by the code of its notification. */
export const DRIVING_EVENT_TYPE: Readonly<Record<number, number>> = {
  [NOTIF_TYPE.HARSH_ACCELERATION]: DRIVING_EVENT_KEYS.HARSH_ACCELERATION,
  [NOTIF_TYPE.SUDDEN_BRAKING]: DRIVING_EVENT_KEYS.SUDDEN_BRAKE,
  [NOTIF_TYPE.SHARP_TURN]: DRIVING_EVENT_KEYS.SHARP_TURN,
  [NOTIF_TYPE.OVERSPEED]: DRIVING_EVENT_KEYS.OVERSPEED,
};

/** Label key, part of the analytics name and name of the count, by type. */
export const DRIVING_TYPE_NAMES: Readonly<Record<number, DrivingEventKey>> = {
  1: 'HARSH_ACCELERATION',
  2: 'SUDDEN_BRAKE',
  3: 'SHARP_TURN',
  4: 'OVERSPEED',
};

/** What follows "bike" or "car" in the name of the event's marker, by type. */
export const DRIVING_TYPE_MARKERS: Readonly<Record<number, 'HA' | 'SB' | 'ST' | 'OS'>> = {
  1: 'HA',
  2: 'SB',
  3: 'ST',
  4: 'OS',
};

/** The labels that explain an event; `props` names the value that the answer tells. */
export const EVENT_LABELS = {
  HARSH_ACCELERATION: {
    question: 'WHAT_HARSH_ACCEL',
    answer: 'ANS_HARSH_ACCEL',
    count: 'COUNT_DESC_HARSH_ACCEL',
  },
  SUDDEN_BRAKE: {
    question: 'WHAT_SUDDEN_BRAKE',
    answer: 'ANS_SUDDEN_BRAKE',
    count: 'COUNT_DESC_SUDDEN_BRAKE',
  },
  SHARP_TURN: {
    question: 'WHAT_SHARP_TURN',
    answer: 'ANS_SHARP_TURN',
    count: 'COUNT_DESC_SHARP_TURN',
  },
  OVERSPEED: {
    question: 'WHAT_OVERSPEED',
    answer: 'ANS_OVERSPEED2',
    count: 'COUNT_DESC_OVERSPEED',
    props: 'overspeed',
  },
} as const satisfies Record<
  DrivingEventKey,
  { question: LabelKey; answer: LabelKey; count: LabelKey; props?: string }
>;
