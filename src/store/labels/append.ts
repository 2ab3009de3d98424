const NO_BLANK_BEFORE = /^([,.?!।\u201d]|['’]s )/;
const NO_BLANK_AFTER = /["\u201c'(\u20b9]$/;

/**
 * Appends one piece or argument to a text, with a blank between them where one belongs. `force` asks
 * for the blank also when there is no text yet.
 */
export function appendStr(
  text: string,
  piece: string | number | null | undefined,
  force = false,
): string {
  const next = String(piece ?? '');
  if (!next) return text;
  const needsBlank =
    (text !== '' || force) && !NO_BLANK_BEFORE.test(next) && !NO_BLANK_AFTER.test(text);
  return needsBlank ? `${text} ${next}` : text + next;
}
