/*
 * Checks that a range applied by the user survives new limits. The dialog is replaced by a stub
 * that records its options, so the test can apply a range itself and read what the next dialog
 * would begin with.
 */
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { CL, provide } from '../../../base/services';
import { Fabric } from '../../../log';
import { startTestStore } from '../../../store/testing';
import type { DateRangeOptions } from './CustomDateRangePicker';
import { DateRangeDropDown } from './DateRangeDropDown';

let dialog: DateRangeOptions;
// Vitest hoists this call above the imports; that works because `dialog` is assigned only when a
// picker is constructed.
vi.mock('./CustomDateRangePicker', () => ({
  CustomDateRangePicker: class {
    constructor(options: DateRangeOptions) {
      dialog = options;
    }
  },
}));

afterEach(cleanup);

const at = (day: number, hour = 0) => new Date(2026, 2, day, hour).getTime();

it('keeps the days that the user has chosen when there is a new record', () => {
  startTestStore();
  // Applying a range logs an event through CL, so it must be provided before the spy is set.
  provide({ CL: new Fabric() });
  vi.spyOn(CL, 'logCustom').mockImplementation(() => {});
  const field = (minDate: number, maxDate: number) => (
    <DateRangeDropDown
      pickerOptions={{ custom: { label: 'Custom', listLabel: 'Choose dates', fromTs: 0, toTs: 0 } }}
      selectedOption="custom"
      onChange={() => {}}
      minDate={minDate}
      maxDate={maxDate}
    />
  );
  // Reads `dialog` at each call, as changed limits construct a new picker.
  const days = () => [dialog.initialFromDate, dialog.initialToDate].map((date) => date.getDate());
  const { rerender } = render(field(at(1), at(20, 9)));
  dialog.onApplyPress(at(3), at(8, 23));
  rerender(field(at(1), at(21, 9)));
  expect(days()).toEqual([3, 8]);
  // Another vehicle has fewer.
  rerender(field(at(5), at(6, 9)));
  // 3 March is raised to the lower limit and 8 March lowered to the upper one.
  expect(days()).toEqual([5, 6]);
});
