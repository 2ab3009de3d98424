import { Appearance, Platform } from 'react-native';
import type { ColorScheme, HostPlatform } from '../types';

const known = (scheme: unknown): ColorScheme | null =>
  scheme === 'light' || scheme === 'dark' ? scheme : null;

const os = Platform.OS === 'ios' ? 'ios' : 'android';

export const platform: HostPlatform = {
  os,
  version: Number.parseFloat(String(Platform.Version)),
  isAndroid: os === 'android',
  colorScheme: () => known(Appearance.getColorScheme()),
  onColorScheme(listener) {
    const subscription = Appearance.addChangeListener(({ colorScheme }) =>
      listener(known(colorScheme)),
    );
    return () => subscription.remove();
  },
};
