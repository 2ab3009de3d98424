import type { LocalFile } from '../../platform';
import { FIELD_TYPES, type Field, type Layout } from './layouts';

/** A page in a slot of the form: a file that was chosen now, or one that the server has. */
export interface Page {
  name: string;
  /** Absent for what the server has, also when a new file bears the same name. */
  file?: LocalFile;
  /** The address of a picture of it, as far as there is one. */
  preview?: string;
}

/** The pages by their slots. */
export type Pages = readonly (Page | undefined)[];

export type FormValues = Readonly<Record<string, unknown>>;

const isBlank = (value: unknown): boolean => !String(value ?? '').trim();

/** Whether the form may be saved. */
export const validateForm = (form: Layout, values: FormValues, pages: Pages): boolean =>
  form.flat().every(({ key, type, required, files }) => {
    if (type === FIELD_TYPES.UPLOAD) return files?.every((slot, i) => !slot.required || pages[i]);
    return !required || !isBlank(values[key]);
  });

/** The form without its empty values. */
export const startValues = (initial: FormValues): FormValues =>
  Object.fromEntries(Object.entries(initial).filter(([, value]) => value));

/** An edit keeps the empty value, so that the server learns of it. */
export function changeValue(values: FormValues, key: string, value: unknown, isEdit: boolean) {
  const { [key]: _before, ...others } = values;
  return value || isEdit ? { ...others, [key]: value } : others;
}

/** What the user types; number pads of browsers let letters in, and so does pasting. */
export function typed({ keyboardType, prefix }: Field, text: string): string {
  if (keyboardType !== 'number-pad') return text;
  if (!prefix) return text.replace(/[^\d+]/g, '');
  // A point before all figures belongs to "Rs."; commas only group them.
  const [rupees = '', ...paise] = text.replace(/^\D+|[^\d.]/g, '').split('.');
  return paise.length ? `${rupees}.${paise.join('')}` : rupees;
}

/** The amount of a bill is kept without its paise. */
export const wholeRupees = (values: FormValues): FormValues =>
  values.billAmt ? { ...values, billAmt: Math.round(Number(values.billAmt)) } : values;

const isSame = (before: FormValues, after: FormValues): boolean =>
  [...new Set([...Object.keys(before), ...Object.keys(after)])].every(
    (key) => (before[key] || '') === (after[key] || ''),
  );

export interface Changes {
  /** The names of the server's files that go. */
  pull: string[];
  /** The new files, in the order of their slots. */
  files: LocalFile[];
}

/** What an edit has changed; nothing when the record is as it was. */
export function changesOf(
  before: { values: FormValues; files: readonly string[] },
  values: FormValues,
  pages: Pages,
): Changes | undefined {
  const files = pages.flatMap((page) => page?.file ?? []);
  const kept = pages.flatMap((page) => (page && !page.file ? page.name : []));
  const pull = before.files.filter((name) => !kept.includes(name));
  const isChanged = files.length || pull.length || !isSame(before.values, values);
  return isChanged ? { pull, files } : undefined;
}
