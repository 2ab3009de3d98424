/*
 * Checks the form's rules as plain functions, without rendering anything. The real layouts supply
 * the fields, so a change to what a layout requires can fail these tests too. The cases follow a
 * form's life: whether it is ready, how typed amounts are read, how emptied values are kept, and
 * what an edit sends.
 */
import { describe, expect, it } from 'vitest';
import { BILL_TYPES, DOCUMENT_TYPES } from '../../store/constants';
import { layoutsOf } from './layouts';
import {
  changesOf,
  changeValue,
  type Page,
  startValues,
  typed,
  validateForm,
  wholeRupees,
} from './rules';

const { form: DOCUMENT } = layoutsOf(DOCUMENT_TYPES.CUSTOM);
const { form: SERVICE } = layoutsOf(BILL_TYPES.SERVICING);
const { form: ACCESSORY } = layoutsOf(BILL_TYPES.ACCESSORY);

const stored = (name: string): Page => ({ name });
/**
 * Having a `file` is what marks a page as newly chosen; a stored one has just its name.
 */
const chosen = (name: string) => {
  const file = new File(['x'], name, { type: 'image/png' });
  return { name, file };
};
/**
 * Holds every required field of a bill, so a failing case lacks only what it names.
 */
const bill = { title: 'Oil', billDt: 1, billAmt: '450' };

it.each<[what: string, ...Parameters<typeof validateForm>, isReady: boolean]>([
  ['a name of blanks is none', DOCUMENT, { docNm: '  ' }, [stored('a')], false],
  ['a document without a date', DOCUMENT, { docNm: 'Permit' }, [stored('a')], true],
  ['a bill without its amount', SERVICE, { ...bill, billAmt: '' }, [stored('a')], false],
  ['a page in the second slot alone', SERVICE, bill, [undefined, stored('a')], false],
  ['an accessory without a warranty', ACCESSORY, bill, [stored('a')], true],
])('%s: %#', (_what, form, values, pages, isReady) => {
  expect(validateForm(form, values, pages)).toBe(isReady);
});

// "Rs. 45o0" loses everything before its first figure, then the letter, which leaves 450. "1180."
// keeps its point and still reads as 1180.
it.each([
  ['1180.50', 1181],
  ['1,180.49', 1180],
  ['Rs. 45o0', 450],
  ['1180.', 1180],
])('takes %s for an amount of %i rupees', (text, billAmt) => {
  // Taken from the layout because the number pad together with the prefix makes `typed` read an
  // amount.
  const amount = SERVICE.flat().find(({ key }) => key === 'billAmt')!;
  expect(wholeRupees({ billAmt: typed(amount, text) })).toEqual({ billAmt });
});

it('tells the server only of an edit what was emptied', () => {
  expect(startValues({ a: '', b: 0, c: null, d: 'x' })).toEqual({ d: 'x' });
  expect(changeValue({ a: 1, b: 2 }, 'a', '', false)).toEqual({ b: 2 });
  expect(changeValue({ a: 1, b: 2 }, 'a', '', true)).toEqual({ a: '', b: 2 });
});

describe('an edit sends', () => {
  const before = { values: { docNm: 'Permit', expDt: 5 }, files: ['a.png', 'b.png'] };
  const pages = before.files.map(stored);

  it('nothing when all is as it was, also after a detour', () => {
    // An empty string and a missing key compare as equal.
    expect(changesOf(before, { ...before.values, dstReminder: '' }, pages)).toBeUndefined();
  });
  it('a new file also under the old one’s name, and the names of those that go', () => {
    // The chosen page has a file, so its name does not count as kept: the stored a.png goes,
    // though the new one is called the same.
    const again = chosen('a.png');
    expect(changesOf(before, before.values, [again, pages[1]])).toEqual({
      pull: ['a.png'],
      files: [again.file],
    });
    expect(changesOf(before, before.values, [pages[0], undefined])).toEqual({
      pull: ['b.png'],
      files: [],
    });
  });
  it('an emptied field without any file', () => {
    // The lists are empty but present; undefined would mean that nothing changed.
    expect(changesOf(before, { docNm: 'Permit', expDt: '' }, pages)).toEqual({
      pull: [],
      files: [],
    });
  });
});
