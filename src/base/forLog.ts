const LONGEST = 500;

/** A field whose name tells of a secret, as JSON (also nested in a text), in a query or a cookie. */
const SECRET_FIELD = new RegExp(
  [
    String.raw`([\w.]*(?:cookie|connect\.sid|tkn|token|pwd|passw|otp|cyp|secret|voip)[\w.]*|\bapn)`,
    String.raw`(\\*["']?\s*[:=]\s*)`,
    // A quoted text up to its closing quote, or the end when it was cut; a list or record; a word.
    String.raw`(?:(\\*["'])[\s\S]*?(?:(?<!\\)\3|$)|[[{][^\]}]*|[^&,;\s"'}\]\\]+)`,
  ].join(''),
  'gi',
);

/** What may be logged of a frame, reply or address from outside: its beginning, without secrets. */
export function forLog(text: unknown): string {
  const whole = typeof text === 'string' ? text : String(text);
  const shown = whole.slice(0, LONGEST).replace(SECRET_FIELD, '$1$2***');
  return whole.length > LONGEST ? `${shown}… (${whole.length} characters)` : shown;
}
