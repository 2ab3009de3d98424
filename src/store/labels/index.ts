import { deviceLanguage } from '../../host/phone/language';
import { page } from '../../host/phone/page';
import { REALM_KEY_VALUE_KEYS } from '../keys';
import { Realm } from '../Realm';
import { appendStr } from './append';
import { bringTexts } from './bringTexts';
import {
  LANGUAGES,
  type LabelArguments,
  type LabelKey,
  type Language,
  type LanguageId,
  textOf,
} from './define';

export { appendStr } from './append';
export type { LabelKey } from './define';

const { ALANG } = REALM_KEY_VALUE_KEYS;
const isLanguageId = (id: string | undefined): id is LanguageId =>
  id !== undefined && Object.hasOwn(LANGUAGES, id);

/** The phone's own language, for what has to be said before the user's choice can be read. */
function phoneLanguage(): LanguageId {
  const code = deviceLanguage();
  const [id] = Object.entries(LANGUAGES).find(([, language]) => language === code) ?? [];
  return isLanguageId(id) ? id : '1';
}

/** What is spoken until the user chooses. */
const FIRST = '1';

let current = phoneLanguage();

function speak(id: LanguageId): void {
  current = id;
  page.setLanguage(LANGUAGES[id]);
}

/** Spares a new user a change of language while the data is still being opened. */
export const speakToNewUser = (): void => speak(FIRST);

/** Chosen when nothing but the first page was there; the next `init` keeps it. */
let chosen: LanguageId | undefined;

/** Speaks another language at once, as only a page can whose texts are chosen while it is drawn. */
export function speakOnFirstPage(id: string): void {
  if (!isLanguageId(id)) return;
  chosen = id;
  speak(id);
}

/** The language of the user's choice, and what is stored of it. */
function choice(): { id: LanguageId; stored: string } {
  const stored = String(Realm.getValueFromKeyValue(ALANG));
  return { id: chosen ?? (isLanguageId(stored) ? stored : FIRST), stored };
}

/** Has the texts there that `init` chooses; the user may still change the language meanwhile. */
export async function bringChosenTexts(): Promise<void> {
  let id: LanguageId;
  do {
    id = choice().id;
    await bringTexts(LANGUAGES[id]);
  } while (id !== choice().id);
}

/** Chooses the language for the life of the process. */
export function init(): LanguageId {
  const { id, stored } = choice();
  speak(id);
  if (stored !== current) Realm.setKeyValue(ALANG, Number(current));
  return current;
}

export function getLang(): LanguageId;
export function getLang(asCode: true): Language;
export function getLang(asCode = false): LanguageId | Language {
  return asCode ? LANGUAGES[current] : current;
}

const find = (key: string) => textOf(key, LANGUAGES[current]);

/** The text of a key that comes from outside, which may be no label at all. */
export function findLabel(
  key: string | null | undefined,
  ...args: readonly (string | number)[]
): string | undefined {
  const text = key ? find(key) : undefined;
  if (text === undefined || typeof text === 'string') return text;
  return text.reduce(
    (whole, piece, i) =>
      appendStr(appendStr(whole, piece), i < text.length - 1 ? args[i] : undefined),
    '',
  );
}

/** The text of a label in the current language, with its arguments in their places. */
export function getLabel<K extends LabelKey>(key: K, ...args: LabelArguments<K>): string {
  const text = findLabel(key, ...(args as (string | number)[]));
  if (text === undefined)
    console.error(`The label ${key} has no text; is its file in start/texts?`);
  return text ?? '';
}

/**
 * The pieces and the arguments of a label in turn, so that a caller can style the arguments apart.
 * Each carries its own leading blank; a label without arguments gives an empty list.
 */
export function getLabelArray<K extends LabelKey>(
  key: K,
  ...args: Partial<LabelArguments<K>>
): string[] {
  const text = find(key);
  if (text === undefined || typeof text === 'string') return [];
  return text.flatMap((piece, i) => [
    appendStr('', piece, true),
    appendStr('', i < text.length - 1 ? args[i] : undefined, true),
  ]);
}
