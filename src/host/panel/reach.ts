/** Lets people and tests reach the panel and what it does, in debug builds. */
import { settings } from '../../base/settings';
import { panelOpen } from './panelOpen';
import { tarvoHost } from './tarvoHost';

if (settings.buildKind === 'debug') {
  window.tarvoHost = tarvoHost;
  window.addEventListener('keydown', ({ altKey, shiftKey, code }) => {
    if (altKey && shiftKey && code === 'KeyH') panelOpen.set(!panelOpen.get());
  });
}
