import { isRecord, type Shape } from '../../base/shapes';

/** What a window does when its page says something, by the name of the message. */
export type PageMessages = Readonly<Record<string, (content: unknown) => void>>;

/** What is done with content of one shape; a message with any other does nothing. */
export const taking =
  <T>(shape: Shape<T>, act: (content: T) => void) =>
  (content: unknown): void => {
    if (shape(content)) act(content);
    else console.warn('A page has sent something else than was expected');
  };

/**
 * The name and the content of a message. Most are JSON, in which some pages write `type` for `action`
 * and `message` for `data`; a few are nothing but their names.
 */
function read(text: string): [name: unknown, content?: unknown] {
  if (/^[\w-]+$/.test(text)) return [text];
  const message: unknown = JSON.parse(text);
  if (!isRecord(message)) throw new Error('It is no record');
  return [message.action ?? message.type, message.data ?? message.message];
}

/** Does what a page has asked for; what nobody knows, or can read, changes nothing. */
export function hearPage(text: unknown, ...tables: readonly (PageMessages | undefined)[]): void {
  if (typeof text !== 'string' || !text) return;
  try {
    const [name, content] = read(text);
    if (typeof name !== 'string') return;
    for (const table of tables) if (table && Object.hasOwn(table, name)) table[name]?.(content);
  } catch (error) {
    console.error('A message of a page was of no use:', error);
  }
}
