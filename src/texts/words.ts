export const makeSentenceCase = (text: string): string =>
  text.slice(0, 1).toUpperCase() + text.slice(1).toLowerCase();

export const capitaliseFirstLetter = (text: string): string =>
  text.split(' ').map(makeSentenceCase).join(' ');

/** Breaks a text into two lines before the word at a position. */
export const splitTextAtIndex = (
  text: string | null | undefined,
  position: number,
): string | undefined =>
  text?.split(' ').reduce((line, word, i) => `${line}${i === position ? '\n' : ' '}${word}`);

export const removeWhitespaces = (text: unknown): string =>
  typeof text === 'string' ? text.replaceAll(' ', '') : '';

export const getUnicodeChar = (codePoint: number): string => String.fromCodePoint(codePoint);
