import { settings } from '../../../base/settings';
import { platform } from '../../phone/platform';

/** Whose map the phone shows. An iPhone has one of its own; Google's takes a key. */
export function mapKind(): 'google' | 'apple' | undefined {
  const { android, ios } = settings.mapKeys;
  if (platform.isAndroid) return android ? 'google' : undefined;
  return ios ? 'google' : 'apple';
}
