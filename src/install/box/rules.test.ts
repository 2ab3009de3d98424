/*
 * Checks the rules for a box without a camera or a server: which texts count as a code, when a
 * code counts as new, and how a product is named, pictured and its plan worded. Times are passed
 * in, so no clock is needed.
 */
import { expect, it } from 'vitest';
import { createSight, pictureOf, planLength, productName, readBoxCode, wrongCode } from './rules';

const IMEI = '359000000005002';
const UID = 'TARVO0000000000000005002';

it('reads the code of a box, and nothing that only looks like one', () => {
  const code = { imei: IMEI, uuid: UID.toLowerCase() };
  expect(readBoxCode(`${IMEI} ${UID}`)).toEqual(code);
  expect(readBoxCode(`${IMEI} ${UID} 2025`)).toEqual(code);
  // In turn: two blanks, which leave the UID empty, the codes swapped, no UID, a UID of 25
  // characters, and nothing.
  const others = [`${IMEI}  ${UID}`, `${UID} ${IMEI}`, IMEI, `${IMEI} ${UID}0`, ''];
  expect(others.map(readBoxCode)).toEqual(others.map(() => undefined));
  expect(wrongCode({ imei: '35', uuid: '' })).toBe('imei');
  expect(wrongCode({ imei: IMEI, uuid: UID.slice(1) })).toBe('uuid');
});

it('takes a code once for as long as it is in view', () => {
  const isNew = createSight();
  // Each sighting renews the time: 2900 is only 1400 after 1500, so the code still counts as in
  // view.
  const seen = [0, 100, 1500, 2900].map((time) => isNew('a', time));
  expect(seen).toEqual([true, false, false, false]);
  // At 3100 `a` is new because `b` came between, at 5000 because 1900 ms have passed.
  expect([isNew('b', 3000), isNew('a', 3100), isNew('a', 5000)]).toEqual([true, true, true]);
});

it.each([
  [{ hwtyp: 1, wiredConf: 3, prodType: 1 }, 'Tarvo Brask', 'wired'],
  [{ hwtyp: 1, wiredConf: 3 }, 'Tarvo Demo', 'wired'],
  [{ hwtyp: 1, wiredConf: 1, prodType: 4 }, 'Tarvo OBD', 'obd'],
  [{ hwtyp: 1, wiredConf: 1, variant: 'OBD' }, 'Tarvo OBD', 'obd'],
  [{ hwtyp: 2, prodType: 5 }, 'Wisp', 'wireless'],
  [{ hwtyp: 3, variant: '4G' }, 'Nimbo 4G', 'sim4g'],
  [{ hwtyp: 3 }, 'Nimbo', 'sim'],
])('names the product %o', (product, name, picture) => {
  expect([productName(product), pictureOf(product)]).toEqual([name, picture]);
  expect(planLength(product)).toBe('Demo');
  expect(planLength({ ...product, subs_months: 12 })).toBe('12 months');
});
