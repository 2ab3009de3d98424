import { parse } from 'stacktrace-parser';
import type { FirebaseModule, StackFrame } from '../host';

type CrashReport = Parameters<FirebaseModule['recordException']>[0];

/** What errors may carry beside their message, by the engine and the place they come from. */
interface ErrorDetails {
  line?: number;
  column?: number;
  componentStack?: string;
}

const UNKNOWN = '<unknown>';
/** So much of a message is enough, in characters. */
const LONGEST = 500;

/** An address up to its host; behind that may stand a number to call, a place or a cookie. */
const ADDRESS = /\b([a-z][a-z\d+.-]*:(?:\/\/[^\s'"/?#]*)?)[^\s'")]+/gi;

/** Engines quote the text that they cannot read and the address that they cannot open. */
function withoutValues(message: string): string {
  const unquoted = message.includes('JSON') ? message.replace(/"[\s\S]*"/, 'a text') : message;
  return unquoted.slice(0, LONGEST).replace(ADDRESS, '$1…');
}

/** The place that one line of a stack names; none for its heading. */
function framesOf(src: string): StackFrame[] {
  // Hermes writes "(address at file:1:2)" in release builds.
  return parse(src.replace('(address at ', '(')).map((frame) => {
    const line = frame.lineNumber ?? 0;
    const col = frame.column ?? 0;
    const file = frame.file?.split('?')[0] || UNKNOWN;
    return {
      src: src.trim(),
      line,
      col,
      fn: frame.methodName || UNKNOWN,
      file: `${file}:${line}:${col}`,
    };
  });
}

export function crashReport(error: Error & ErrorDetails): CrashReport {
  const { message, line, column, componentStack, stack = '' } = error;
  return {
    message: [
      withoutValues(message),
      line === undefined ? '' : `, line ${line}`,
      column === undefined ? '' : `, column ${column}`,
      componentStack ? ` ${componentStack}` : '',
    ].join(''),
    isUnhandledRejection: false,
    frames: stack.split('\n').flatMap(framesOf),
  };
}
