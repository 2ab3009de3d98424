/** A page that talks with the application around it, on phones as in a browser. */
export const TERMS_PAGE = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Terms</title>
<style>
  body { font: 1rem/1.5 system-ui; margin: 2rem }
  body.Amber { background: #0a0808; color: #e6e6e6 }
  button { display: block; margin: 1rem 0; padding: .75rem 1rem; font: inherit }
</style>
<h1>Terms of the network booster</h1>
<p id="data"></p>
<button id="back">I have read them</button>
<button id="feature">Show my profile</button>
<script>
  const say = (message) => {
    const text = JSON.stringify(message);
    if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  };
  const goBack = () => say({ action: 'go-back' });
  const show = (data) => { document.getElementById('data').textContent = data ? 'For ' + data.name : '' };
  const wear = (theme) => { document.body.className = theme };
  const hear = ({ data: text }) => {
    if (text === 'backPressed') return goBack();
    const { action, message } = JSON.parse(text);
    if (action === 'toggleTheme') wear(message);
    if (action === 'data') show(message);
  };
  document.getElementById('back').onclick = goBack;
  document.getElementById('feature').onclick = () =>
    say({ action: 'explore-feature', data: { path: 'Profile', analyticsId: 'save_editProfile' } });
  addEventListener('message', hear);
  document.addEventListener('message', hear);
  wear(new URLSearchParams(location.search).get('themeName'));
  if (window.data) show(window.data);
</script>
</html>`;
