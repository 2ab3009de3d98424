// biome-ignore lint/correctness/useReactNativePlatformComponents: it answers on iOS as well.
import { PermissionsAndroid } from 'react-native';
import type { PermissionsModule } from '../types';

/** Android's own service. On iOS it grants nothing: there each facility asks by itself. */
export const permissions: PermissionsModule = PermissionsAndroid;
