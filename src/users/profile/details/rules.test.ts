/*
 * Checks which field findMistake names for an edited form and which members changesOf sends. Each
 * case lays its changes over the same stored details, so whatever it doesn't mention counts as
 * untouched.
 */
import { expect, it } from 'vitest';
import { changesOf, type Details, findMistake } from './rules';

const india = { gid: 1, nm: 'India' };
const rajasthan = { idx: 29, nm: 'Rajasthan' };
const jaipur = { idx: 290, nm: 'Jaipur' };
const stored: Details = {
  ...{ fn: 'Aarav', mn: '', ln: 'Sharma', dob: null, add: '' },
  ...{ country: india, state: rajasthan, city: jaipur },
};
/**
 * A state or a city is asked for when its list has entries, whatever they are. That is why the
 * Nepal case is refused although the list holds an Indian state.
 */
const lists = { states: [rajasthan], cities: [jaipur] };
/**
 * Date carries over days below 1: on 1 March, one day less gives day 0, the last of February.
 */
const yearsAgo = (years: number, days = 0) => {
  const date = new Date();
  date.setFullYear(date.getFullYear() - years, date.getMonth(), date.getDate() - days);
  return date.getTime();
};

// Each row holds a title, the changes and the field expected to be wrong, or undefined if the form
// may be saved.
it.each<[string, Partial<Details>, string | undefined]>([
  ['nothing new', {}, undefined],
  ['no first name', { fn: '' }, 'fn'],
  ['a digit in the first name', { fn: 'Aarav2' }, 'fn'],
  ['a middle name of two words', { mn: 'A B' }, 'mn'],
  ['a middle name', { mn: 'Kumar' }, undefined],
  ['no last name any more', { ln: '' }, 'ln'],
  ['a digit in the last name', { ln: 'Sharma2' }, 'ln'],
  ['18 years and a day old', { dob: yearsAgo(18, 1) }, undefined],
  ['17 years old', { dob: yearsAgo(17) }, 'dob'],
  ['a country without its state', { country: { gid: 2, nm: 'Nepal' }, state: undefined }, 'state'],
  ['a state without its city', { state: { idx: 1, nm: 'Goa' }, city: undefined }, 'city'],
])('%s', (_what, changes, field) => {
  expect(findMistake({ ...stored, ...changes }, stored, lists)?.field).toBe(field);
});

it('leaves alone what was stored and would not pass today', () => {
  // Neither name would pass as a new one, but both equal the stored ones, so a new address can
  // still be saved.
  const old = { ...stored, fn: 'Aarav Kumar', ln: '' };
  expect(findMistake({ ...old, add: 'Raja Park' }, old, lists)).toBeUndefined();
});

it('sends only what differs, and takes away places that no longer fit', () => {
  expect(changesOf({ ...stored, add: ' Raja Park ' }, stored)).toEqual({ add: 'Raja Park' });
  // Just the city differs, yet all six members for places are expected.
  const ajmer = { ...stored, city: { idx: 291, nm: 'Ajmer' } };
  expect(changesOf(ajmer, stored)).toEqual({
    ...{ ctrid: 1, ctrName: 'India', sid: 29, sName: 'Rajasthan', cid: 291, cName: 'Ajmer' },
  });
  const abroad = {
    ...stored,
    country: { gid: 2, nm: 'Monaco' },
    state: undefined,
    city: undefined,
  };
  // The state and the city that are gone are sent as -1 and null; leaving them out would keep the
  // old ones on the server.
  expect(changesOf(abroad, stored)).toEqual({
    ...{ ctrid: 2, ctrName: 'Monaco', sid: -1, sName: null, cid: -1, cName: null },
  });
});
