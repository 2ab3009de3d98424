/** The languages of the application, by the codes under which their texts stand. */
export const LANGUAGES = { '1': 'en', '2': 'hi', '3': 'mr', '4': 'ta', '5': 'kn' } as const;
export type LanguageId = keyof typeof LANGUAGES;
export type Language = (typeof LANGUAGES)[LanguageId];

/** A whole text, or the pieces between which a label's arguments are placed. */
export type LabelText = string | readonly [string, string, ...string[]];
type LabelTexts = Readonly<Record<Language, LabelText>>;

type SameShape<T> = T extends string ? string : { readonly [I in keyof T]: string };
type Checked<T> = {
  [K in keyof T]: T[K] extends { en: infer E } ? Readonly<Record<Language, SameShape<E>>> : never;
};

/**
 * Every label of the application by its key; each feature's `labels.ts` adds its own. A key that two
 * features define with different texts does not compile.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface Labels {}
export type LabelKey = keyof Labels;

type Arguments<T> = T extends readonly [string, ...infer Rest]
  ? { [I in keyof Rest]: string | number }
  : [];
/** Worked out label by label: all texts in one union would be too many to compile. */
type ArgumentsOf = {
  [K in LabelKey]: Labels[K] extends { en: infer E } ? Arguments<E> : [];
};
export type LabelArguments<K extends LabelKey> = ArgumentsOf[K];

/** All of them, by key. */
export const labels = new Map<string, LabelTexts>();

/** Texts that came apart from their labels. */
const added: Partial<Record<Language, Readonly<Record<string, LabelText>>>> = {};

/** Adds the texts of a language that a build keeps in a file of its own. */
export function addTexts(language: Language, texts: Readonly<Record<string, LabelText>>): void {
  added[language] = texts;
}

/** The text of a key, in English as long as the language has none. */
export function textOf(key: string, language: Language): LabelText | undefined {
  const label = labels.get(key);
  return label && (label[language] ?? added[language]?.[key] ?? label.en);
}

/**
 * Puts a feature's texts into the language tables. The five languages stand side by side; one that
 * is missing, or that takes another number of arguments than the English text, does not compile.
 */
export function defineLabels<const T extends Readonly<Record<string, LabelTexts>>>(
  own: T & Checked<T>,
): T {
  for (const [key, texts] of Object.entries<LabelTexts>(own)) labels.set(key, texts);
  return own;
}
