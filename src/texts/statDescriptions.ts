/*
 * Holds, for each statistic, the icon, graph texts, label keys and value formatter that a screen
 * needs to present it. The formatters turn a plain number into text: distance, duration and top
 * speed add units through labels, and the others use `String`, which gives the bare number.
 * `satisfies` checks every entry against `StatDescription`, while `as const` keeps the exact keys
 * and literal values for callers.
 */
import { getLabel, type LabelKey } from '../store/labels';
import { convertDecimalTimeToHrsMins } from './dateTime';

interface StatDescription {
  icon: string;
  /** Label keys where such labels exist, else the texts themselves. */
  graph?: { label: string; unit: string };
  /**
   * Not every statistic has one: `mLeanAngle` goes without, so code that handles any statistic
   * must allow for its absence.
   */
  meanLabel?: LabelKey;
  /**
   * Typed as a label key, so a misspelt key fails to compile; the strings in `graph` have no such
   * check.
   */
  headerLabel: LabelKey;
  /** Takes the value in the unit that the graph shows. */
  valueWithUnit: (value: number) => string;
}

/** How the statistics screens head, picture and write each statistic. */
export const STAT_SPECIFIC_MAP = {
  distance: {
    icon: 'distance-1',
    graph: { label: 'DISTANCE_TEXT', unit: 'KILOMETERS_TEXT' },
    meanLabel: 'AVERAGE_DISTANCE',
    headerLabel: 'DISTANCE_TEXT',
    // The value is in kilometres already, so nothing is converted: 12.3 is written with the figure
    // `12.30`.
    valueWithUnit: (value) => `${value.toFixed(2)} ${getLabel('KILOMETERS_TEXT')}`,
  },
  duration: {
    icon: 'stopwatch',
    graph: { label: 'DURATION', unit: 'hh:mm' },
    meanLabel: 'AVERAGE_DURATION',
    headerLabel: 'DURATION',
    // Expects decimal hours, not seconds: 1.5 becomes 5400 seconds, and so 1 hour and 30 minutes.
    valueWithUnit: (value) => convertDecimalTimeToHrsMins(value, true),
  },
  fuelSpending: {
    icon: 'stopwatch',
    graph: { label: 'Fuel', unit: 'rs' },
    meanLabel: 'AVERAGE_FUEL_COST',
    headerLabel: 'FUEL_SPENDING',
    valueWithUnit: String,
  },
  fuelConsumption: {
    icon: 'stopwatch',
    graph: { label: 'Fuel', unit: 'lts' },
    meanLabel: 'AVERAGE_FUEL_CONSUMPTION',
    headerLabel: 'FUEL_CNSMTN',
    valueWithUnit: String,
  },
  topSpeed: {
    icon: 'stopwatch',
    graph: { label: 'Speed', unit: 'km/h' },
    meanLabel: 'AVERAGE_SPEED',
    headerLabel: 'TOP_SPEED_TEXT',
    valueWithUnit: (value) => `${value} ${getLabel('KMPH')}`,
  },
  avgSpeed: {
    icon: 'stopwatch',
    graph: { label: 'Speed', unit: 'km/h' },
    meanLabel: 'AVERAGE_SPEED',
    headerLabel: 'AVERAGE_SPEED',
    valueWithUnit: String,
  },
  mLeanAngle: {
    icon: 'stopwatch',
    graph: { label: 'Angle', unit: 'deg' },
    headerLabel: 'LEAN_ANGLE_TEXT',
    valueWithUnit: String,
  },
  fCostPerKM: {
    icon: 'stopwatch',
    graph: { label: 'Fuel', unit: 'rs' },
    meanLabel: 'AVERAGE_FUEL_COST',
    headerLabel: 'FC_PER_KM',
    valueWithUnit: String,
  },
  emissionSaved: {
    icon: 'stopwatch',
    meanLabel: 'AVERAGE_CO2_SAVED',
    headerLabel: 'CARBON_EMISSION_HEADER',
    valueWithUnit: String,
  },
  fcSaving: {
    icon: 'stopwatch',
    meanLabel: 'AVERAGE_FC_SAVED',
    headerLabel: 'FC_SAVING',
    valueWithUnit: String,
  },
} as const satisfies Readonly<Record<string, StatDescription>>;
