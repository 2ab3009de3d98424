/** Puts the host in place. The entry file imports this before anything else. */
import './modules';
import { settings } from '../base/settings';
import { panelOpen } from './panel/panelOpen';
import { tarvoHost } from './panel/tarvoHost';

if (settings.buildKind === 'debug') {
  window.tarvoHost = tarvoHost;
  window.addEventListener('keydown', ({ altKey, shiftKey, code }) => {
    if (altKey && shiftKey && code === 'KeyH') panelOpen.set(!panelOpen.get());
  });
}
