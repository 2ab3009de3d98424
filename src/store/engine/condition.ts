/*
 * Turns the text of a condition into a tree of comparisons joined by and/or, by recursive descent.
 * All reading shares one place in the text, which moves past each matched piece and stays put when
 * a pattern does not match, so alternatives can be tried in turn. A parameter stays in the tree as
 * its number, and whether a field exists is not asked here.
 */
import type { Plain } from './schema';

/** A value written in the condition, or the place of one that is handed in beside it. */
type Operand = { literal: Plain } | { parameter: number };

export interface Comparison {
  field: string;
  /** Asks whether some element of a list is equal. */
  any: boolean;
  sign: string;
  operand: Operand;
}

export type Condition = { and: Condition[] } | { or: Condition[] } | Comparison;

const AND = /\s*(&&|AND\b)/iy;
const OR = /\s*(\|\||OR\b)/iy;
const ANY = /\s*(ANY)\s/iy;
const OPEN = /\s*(\()/y;
const CLOSE = /\s*(\))/y;
const FIELD = /\s*([A-Za-z_]\w*)/y;
/**
 * Longer signs stand before their own beginnings; otherwise "<=" would be read as "<", with "="
 * left where the value belongs.
 */
const SIGN = /\s*(==|=|!=|<=|<|>=|>|BEGINSWITH\[c\])/iy;
const PARAMETER = /\s*\$(\d+)/y;
const NUMBER = /\s*([-+]?\d+(?:\.\d+)?(?:e[-+]?\d+)?)\b/iy;
const TEXT = /\s*("(?:[^"\\]|\\.)*"|'(?:[^'\\]|\\.)*')/sy;
const CONSTANT = /\s*(true|false|null)\b/iy;

const escaped: Record<string, string> = { n: '\n', r: '\r', t: '\t' };
/**
 * A backslash before any other character just drops out, so \" becomes a plain quote.
 */
const unquote = (text: string): string =>
  text.slice(1, -1).replace(/\\(.)/gs, (_, letter) => escaped[letter] ?? letter);

export function parseCondition(text: string): Condition {
  let place = 0;

  const take = (pattern: RegExp): string | undefined => {
    // The patterns are shared by all calls and, being sticky, match at lastIndex alone, so it is
    // set before each use.
    pattern.lastIndex = place;
    const found = pattern.exec(text);
    if (found) place = pattern.lastIndex;
    return found?.[1];
  };
  const fail = (wanted: string): never => {
    throw new SyntaxError(`Condition "${text}" lacks ${wanted} before "${text.slice(place)}"`);
  };

  const chain = (part: () => Condition, link: RegExp): Condition[] => {
    const parts = [part()];
    while (take(link)) parts.push(part());
    return parts;
  };
  const either = (): Condition => {
    const parts = chain(both, OR);
    return parts.length > 1 ? { or: parts } : parts[0]!;
  };
  // AND binds tighter than OR: "a == 1 OR b == 2 AND c == 3" becomes an or of a and the pair b, c.
  const both = (): Condition => {
    const parts = chain(single, AND);
    return parts.length > 1 ? { and: parts } : parts[0]!;
  };
  const single = (): Condition => {
    if (take(OPEN)) {
      const inner = either();
      return take(CLOSE) ? inner : fail('a closing parenthesis');
    }
    const any = !!take(ANY);
    const field = take(FIELD) ?? fail('a field');
    const sign = take(SIGN)?.toUpperCase() ?? fail('a comparison');
    return { field, any, sign: sign === '=' ? '==' : sign, operand: operand() };
  };
  const operand = (): Operand => {
    const parameter = take(PARAMETER);
    if (parameter) return { parameter: Number(parameter) };
    const number = take(NUMBER);
    if (number) return { literal: Number(number) };
    // The quotes are still on, so even an empty text counts as found.
    const quoted = take(TEXT);
    if (quoted) return { literal: unquote(quoted) };
    const constant = take(CONSTANT) ?? fail('a value');
    return { literal: JSON.parse(constant.toLowerCase()) };
  };

  const condition = either();
  if (text.slice(place).trim()) fail('an AND or an OR');
  return condition;
}
