import { Appearance } from 'react-native';
import { surroundings } from '../panel/surroundings';
import type { ColorScheme, HostPlatform } from '../types';

const os = surroundings.get().platform ?? 'android';

/**
 * Each look has a query of its own: one that is listened to, and read before its event has come, never
 * sends that event.
 */
const ofBrowser = (): ColorScheme =>
  matchMedia('(prefers-color-scheme: dark)').matches ? 'dark' : 'light';

const colorScheme = () => surroundings.get().colorScheme ?? ofBrowser();

/** A browser counts as a recent Android phone until it is told to count as an iPhone. */
export const platform: HostPlatform = {
  os,
  version: { android: 35, ios: 18 }[os],
  isAndroid: os === 'android',
  colorScheme,
  onColorScheme(listener) {
    let last = colorScheme();
    const check = () => {
      if (colorScheme() === last) return;
      last = colorScheme();
      listener(last);
    };
    const system = Appearance.addChangeListener(check);
    const chosen = surroundings.subscribe(check);
    return () => {
      system.remove();
      chosen();
    };
  },
};
