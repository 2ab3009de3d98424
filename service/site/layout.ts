import { THEMES } from '../../src/ui/theme/themes';

const WRITTEN: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
};
export const written = (text: unknown): string =>
  String(text ?? '').replace(/[&<>"]/g, (sign) => WRITTEN[sign] ?? sign);

/** Text for a script, in which nothing can end that script. */
export const scripted = (value: unknown): string =>
  JSON.stringify(value).replaceAll('<', String.raw`\u003c`);

/** A button that says something to the application: a text, or a record as JSON. */
export const button = (title: string, says: unknown, kind = ''): string =>
  `<button class="${kind}" data-says="${written(typeof says === 'string' ? says : JSON.stringify(says))}">${written(title)}</button>`;

/**
 * What each page does alike, on phones as in a browser: it says something to the window around it,
 * hears that window, and follows the theme.
 */
const SHARED = `
  const phone = window.ReactNativeWebView;
  const isFramed = !phone && parent !== window;
  const find = (id) => document.getElementById(id);
  const say = (said) => {
    const text = typeof said === 'string' ? said : JSON.stringify(said);
    if (phone) phone.postMessage(text);
    else parent.postMessage(text, '*');
  };
  const onSaid = (listener) => {
    const hear = ({ data }) => {
      if (typeof data !== 'string') return;
      if (!data.startsWith('{')) return listener(data);
      const { action, message, data: content } = JSON.parse(data);
      listener(action, message ?? content);
    };
    addEventListener('message', hear);
    document.addEventListener('message', hear);
  };
  const onData = (take) => {
    if (window.data) take(window.data);
    // A phone sets it once the page has loaded; a browser says it.
    else Object.defineProperty(window, 'data', { set: take, configurable: true });
    onSaid((name, content) => { if (name === 'data') take(content) });
  };
  const wear = (theme) => { document.documentElement.className = theme ?? '' };
  wear(new URLSearchParams(location.search).get('themeName'));
  onSaid((name, content) => { if (name === 'toggleTheme') wear(content) });
  for (const button of document.querySelectorAll('[data-says]')) {
    button.onclick = () => say(button.dataset.says);
    // Outside the application nobody hears them.
    button.hidden = !phone && !isFramed;
  }
`;

interface Page {
  title: string;
  body: string;
  script?: string;
  /** Its window has no header: the page brings the arrow back, or leaves room for the window's cross. */
  wayOut?: 'arrow' | 'cross';
}

/** What the application's colours are called here, each in the light theme and in the dark one. */
const COLOURS = Object.entries({
  ink: 'TextPrimary',
  quiet: 'TextSecondary',
  ground: 'Background',
  card: 'CardTertiary',
  line: 'BorderSeptenary',
  accent: 'Primary',
  onAccent: 'TextInverted',
} as const)
  .map(([name, role]) => {
    const [light, dark] = [THEMES.OCEAN, THEMES.AMBER].map(({ palette }) => palette[role]);
    return `--${name}: light-dark(${light}, ${dark})`;
  })
  .join('; ');

const STYLE = `
  :root { color-scheme: light dark; ${COLOURS} }
  .Amber, .VerdiDark { color-scheme: dark }
  .Ocean, .VerdiLight { color-scheme: light }
  * { box-sizing: border-box }
  [hidden] { display: none !important }
  body { display: flex; flex-direction: column; min-height: 100vh; margin: 0 auto; max-width: 40rem; padding: 1.5rem 1rem; font: .9375rem/1.5 'Nunito Sans', system-ui, sans-serif; color: var(--ink); background: var(--ground); overflow-wrap: anywhere }
  h1 { margin: 0 0 1rem; font-size: 1.375rem; line-height: 1.25 }
  h2 { margin: 0; font-size: 1rem; line-height: 1.4 }
  p, ol, ul { margin: 0 }
  ol, ul { padding-left: 1.25rem }
  li + li { margin-top: .5rem }
  main { flex: 1 }
  main > :not([hidden]) ~ :not([hidden]) { margin-top: 1rem }
  img { display: block; width: 100%; border-radius: .75rem }
  footer { margin-top: 2rem; padding-top: 1rem; border-top: 1px solid var(--line); font-size: .8125rem; color: var(--quiet) }
  .card { padding: 1rem; border-radius: .75rem; background: var(--card) }
  .card p, .quiet { color: var(--quiet) }
  .card button { margin-top: .75rem }
  .card a { font-weight: 600; color: inherit }
  .ways { display: flex; flex-wrap: wrap; gap: .75rem }
  .ways button { flex: 1 1 11rem }
  :empty:is(p) { display: none }
  button { min-height: 2.75rem; padding: .5rem 1rem; border: 1px solid var(--accent); border-radius: .5rem; font: inherit; font-weight: 600; color: var(--ink); background: none; cursor: pointer }
  button.main { color: var(--onAccent); background: var(--accent) }
  label { display: block }
  input { display: block; width: 100%; min-height: 2.75rem; margin-top: .25rem; padding: .5rem .75rem; border: 1px solid var(--line); border-radius: .5rem; font: inherit; color: inherit; background: var(--card) }
  .arrow, .cross { padding-top: 3.25rem }
  .cross h1 { margin-right: 3.5rem }
  .back { align-self: flex-start; display: grid; place-items: center; width: 2.75rem; margin: -.5rem 0 .5rem -.75rem; border: 0 }
`;

const BACK = `
<button class="back" id="back" aria-label="Back" data-says='{"action":"go-back"}'>
  <svg width="20" height="20" viewBox="0 0 20 20" fill="none" stroke="currentColor" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"><path d="M17 10H3M9 4L3 10L9 16"/></svg>
</button>`;

/** A page of the web site. */
export const layout = ({ title, body, script = '', wayOut }: Page): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${written(title)}</title>
<style>${STYLE}</style>
<body class="${wayOut ?? ''}">
${wayOut === 'arrow' ? BACK : ''}
<h1>${written(title)}</h1>
<main>${body}</main>
<footer>This page comes from the demonstration’s own servers. Nothing here costs money.</footer>
<script>{${SHARED}${script}}</script>
</html>`;
