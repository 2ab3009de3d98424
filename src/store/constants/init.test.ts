import { expect, test, vi } from 'vitest';
import { fontelloGlyphMap } from '../../base/glyphs';
import { RV } from '../../host';
import { init, months } from './init';
import type { GetLabel } from './nativeLists';
import { vehicleType } from './vehicleTypes';

test('names and the texts of the phone’s lists come in the language of the user', () => {
  const setLangRes = vi.spyOn(RV, 'setLangRes');
  // Each label comes back as its own key in angle brackets, which shows the key that was asked
  // for.
  init(((key) => `<${key}>`) as GetLabel);

  expect(vehicleType[7]).toEqual({ idx: 8, key: 'no_veh', nm: '<VEHICLE_NO_VEH_SEL>' });
  expect(months[11]).toBe('<MONTH_11>');

  const [[rideList, texts], notificationList] = setLangRes.mock.calls as [
    [number, string],
    unknown,
  ];
  expect(rideList).toBe(1);
  expect(JSON.parse(texts)).toMatchObject({
    days: expect.arrayContaining(['<DAY_0>', '<DAY_6>']),
    km: '<KILOMETERS_TEXT>',
    rideIcon: fontelloGlyphMap.rides,
    pubTransTypes: { 1: expect.stringMatching(/^.$/), 4: expect.stringMatching(/^.$/) },
  });
  // `JSON.stringify(undefined)` gives undefined, so a list without texts sends no string.
  expect(notificationList).toEqual([2, undefined]);
});
