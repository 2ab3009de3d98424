/**
 * A page of the web site. Inside the application it talks with the window around it, on phones as in a
 * browser: it follows the theme, shows what it was given, and knows how to be left.
 */
export const sitePage = (title: string, text: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  :root { color-scheme: light dark }
  body { font: 1rem/1.5 system-ui; margin: 2rem }
  .Amber { color-scheme: dark; background: #0a0808 }
  .Ocean { color-scheme: light; background: #f3f3f3 }
  button { font: inherit; margin: 1rem 1rem 0 0; padding: .75rem 1rem }
</style>
<h1>${title}</h1>
<p>${text}</p>
<p id="data"></p>
<div id="ways" hidden>
  <button id="back">Close</button>
  <button id="profile">My profile</button>
</div>
<script>
  const phone = window.ReactNativeWebView;
  const find = (id) => document.getElementById(id);
  const say = (action, data) => {
    const text = JSON.stringify({ action, data });
    if (phone) phone.postMessage(text);
    else parent.postMessage(text, '*');
  };
  const wear = (theme) => { document.documentElement.className = theme };
  const show = (data) => { find('data').textContent = data ? JSON.stringify(data) : '' };
  const hear = ({ data: text }) => {
    if (text === 'backPressed') return say('go-back');
    const { action, message } = JSON.parse(text);
    if (action === 'toggleTheme') wear(message);
    if (action === 'data') show(message);
  };
  addEventListener('message', hear);
  document.addEventListener('message', hear);
  find('back').onclick = () => say('go-back');
  find('profile').onclick = () => say('explore-feature', { path: 'Profile' });
  find('ways').hidden = !phone && parent === window;
  wear(new URLSearchParams(location.search).get('themeName') ?? '');
  if (window.data) show(window.data);
</script>
</html>`;
