import type { LabelKey } from '../../store';
import { CURRENCY, energyOf, type StatType } from '../../store/constants';

/** How a statistic is shown wherever it appears. */
interface StatLook {
  /** Of its bars and its glyph; `inkOf` makes it readable as a text. */
  color: string;
  icon: string;
  title: LabelKey;
  prefix?: string;
  /** The key of a label, or the text itself. */
  suffix?: string;
}

const LITRES: StatLook = { color: '#B3DD6E', icon: 'fuel-4', title: 'FUEL_CONS', suffix: 'L' };
const RUPEES: StatLook = {
  color: '#719438',
  icon: 'rupee-symb',
  title: 'STAT_FC',
  prefix: CURRENCY,
};

const LOOKS = {
  distance: {
    color: '#6EDDC9',
    icon: 'distance-4',
    title: 'DISTANCE_TRAVELLED_TEXT',
    suffix: 'KILOMETERS_TEXT',
  },
  duration: { color: '#00A8E2', icon: 'duration', title: 'TIME_DUR' },
  topSpeed: { color: '#E2B519', icon: 'top-speed', title: 'TOP_SPEED_TEXT', suffix: 'KMPH' },
  avgSpeed: { color: '#AC630D', icon: 'average-speed', title: 'AVERAGE_SPEED', suffix: 'KMPH' },
  fuelConsumptionInLts: LITRES,
  fuelConsumption: LITRES,
  fuelConsumptionInRs: RUPEES,
  fuelSpending: RUPEES,
  emissionSaved: {
    color: '#B3DD6E',
    icon: 'co2',
    title: 'CO2_EMISSION_SAVED',
    suffix: 'KILOGRAMS_TEXT',
  },
  fcSaving: { color: '#719438', icon: 'rupee-circle', title: 'FC_SAVING', prefix: CURRENCY },
} as const satisfies Partial<Record<StatType, StatLook>>;

/** The statistics that cards and their graphs show. */
export type ShownStat = keyof typeof LOOKS;

export const getStatUI = (stat: ShownStat): StatLook => LOOKS[stat];

/** A card with two figures; its graphs show them too unless it says otherwise. */
export interface StatCardData {
  key: 'JOURNEY' | 'SPEED' | 'FUEL' | 'ENERGY';
  title: LabelKey;
  sections: readonly [ShownStat, ShownStat];
  graphs?: readonly [ShownStat, ShownStat];
}

const JOURNEY: StatCardData = {
  key: 'JOURNEY',
  title: 'JOURNEY',
  sections: ['distance', 'duration'],
};
const SPEED: StatCardData = { key: 'SPEED', title: 'SPEED', sections: ['avgSpeed', 'topSpeed'] };
const ENERGY: Record<'fuel' | 'savings', StatCardData> = {
  fuel: {
    key: 'FUEL',
    title: 'FUEL',
    sections: ['fuelConsumption', 'fuelSpending'],
    graphs: ['fuelConsumptionInLts', 'fuelConsumptionInRs'],
  },
  savings: { key: 'ENERGY', title: 'EV_SAVINGS', sections: ['emissionSaved', 'fcSaving'] },
};

export const getStatCards = (
  vehicle: { ftyp?: number | null; typ?: number | null } = {},
): StatCardData[] => {
  const energy = energyOf(vehicle);
  return [JOURNEY, SPEED, ...(energy ? [ENERGY[energy]] : [])];
};
