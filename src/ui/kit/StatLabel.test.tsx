/*
 * Renders statistics and compares the whole text, figures and units joined, so the gaps between
 * the pieces don't show up here.
 */
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import type { StatType } from '../../store/constants';
import { StatLabel } from './StatLabel';

afterEach(cleanup);

// 3725 s are one hour and 125 s, read as 2 minutes with the rest dropped. 1234567.6 is rounded
// before it is grouped. A zero is drawn, but null or a type without a split leaves the text empty.
it.each<[StatType, number | null, number | undefined, string]>([
  ['distance', 0, undefined, '0.00km'],
  ['duration', 3725, undefined, '1hr2min'],
  ['duration', 59, undefined, '0hr0min'],
  ['topSpeed', 249.96, undefined, '250.0km/h'],
  ['topSpeed', 251, undefined, '250km/h'],
  ['fuelConsumption', 1, 0, '1litre'],
  ['fuelConsumption', 1.5, undefined, '1.50litres'],
  ['fcSaving', 1234567.6, undefined, '₹12,34,568'],
  ['fCostPerKM', 2.5, undefined, '₹2.50'],
  ['rideScore', 80, undefined, ''],
  ['distance', null, undefined, ''],
])('%s of %s with %s decimals reads "%s"', (statType, value, precision, text) => {
  const { container } = render(<StatLabel {...{ statType, value, precision }} />);
  expect(container.textContent).toBe(text);
});
