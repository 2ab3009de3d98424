import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { JSDOM } from 'jsdom';

/** Bytes up to which a font comes within the page, so that all of it is drawn at once. */
const SMALL = 4096;

const withSmallFonts = (rules: string, folder: string): string =>
  rules.replace(/url\((\/[^)]+)\)/g, (rule, address) => {
    const bytes = readFileSync(join(folder, address));
    return bytes.length > SMALL ? rule : `url(data:;base64,${bytes.toString('base64')})`;
  });

/** Milliseconds; it takes a few. */
const PATIENCE = 10_000;

/**
 * Has a build draw its first page, so that a new user sees it before any script has come. Answers
 * with the page's styles, by the ids under which the scripts look for them, and with its content.
 */
export async function drawFirstPage(
  folder: string,
): Promise<{ styles: Record<string, string>; content: string }> {
  const { window } = new JSDOM(readFileSync(join(folder, 'index.html'), 'utf8'), {
    url: 'http://localhost/',
    runScripts: 'outside-only',
    pretendToBeVisual: true,
  });
  const { document } = window;
  // The toolkit writes its rules here one by one, and jsdom would drop those that it doesn't know.
  const rules: string[] = [];
  const sheet = {
    cssRules: rules,
    insertRule: (rule: string, place: number) => rules.splice(place, 0, rule),
  };
  const toolkit = document.createElement('style');
  toolkit.id = 'react-native-stylesheet';
  Object.defineProperty(toolkit, 'sheet', { value: sheet });
  document.head.append(toolkit);

  for (const { src } of document.querySelectorAll<HTMLScriptElement>('script[src]')) {
    window.eval(readFileSync(join(folder, new URL(src).pathname), 'utf8'));
  }
  const drawn = () => document.querySelector('#root [role=radio]') !== null;
  for (let i = 0; i < PATIENCE && !drawn(); i++) await new Promise((go) => setTimeout(go, 1));
  if (!drawn()) throw new Error('The build draws no first page');
  const [content = '', faces = ''] = ['root', 'faces'].map(
    (id) => document.getElementById(id)?.innerHTML,
  );
  window.close();
  return {
    styles: { [toolkit.id]: rules.join('\n'), faces: withSmallFonts(faces, folder) },
    content,
  };
}
