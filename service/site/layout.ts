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
export const button = (title: string, says: unknown): string =>
  `<button data-says="${written(typeof says === 'string' ? says : JSON.stringify(says))}">${written(title)}</button>`;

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
  const wear = (theme) => { document.documentElement.className = theme ?? '' };
  wear(new URLSearchParams(location.search).get('themeName'));
  onSaid((name, content) => { if (name === 'toggleTheme') wear(content) });
  for (const button of document.querySelectorAll('[data-says]')) {
    button.onclick = () => say(button.dataset.says);
  }
`;

interface Page {
  title: string;
  body: string;
  script?: string;
}

/** A page of the web site. */
export const layout = ({ title, body, script = '' }: Page): string => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${written(title)}</title>
<style>
  :root { color-scheme: light dark; --ink: light-dark(#1d1b19, #f4f1ee); --ground: light-dark(#f3f3f3, #0a0808) }
  .Amber { color-scheme: dark }
  .Ocean { color-scheme: light }
  body { margin: 0 auto; max-width: 40rem; padding: 2rem 1.25rem; font: 1rem/1.5 system-ui; color: var(--ink); background: var(--ground) }
  h1 { margin: 0 3rem 1rem 0; font-size: 1.5rem; line-height: 1.25 }
  main > * + * { margin-top: 1rem }
  .card { padding: 1rem; border-radius: .75rem; background: light-dark(#fff, #1c1918) }
  .card a { color: inherit }
  .ways { display: flex; flex-wrap: wrap; gap: .75rem }
  button { padding: .75rem 1.25rem; border: 1px solid currentColor; border-radius: .5rem; font: inherit; color: inherit; background: none }
  button.main { border-color: #ffb400; color: #1d1b19; background: #ffb400 }
</style>
<h1>${written(title)}</h1>
<main>${body}</main>
<script>{${SHARED}${script}}</script>
</html>`;
