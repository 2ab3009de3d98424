import { platform } from '../../../host';
import { getGenericParams } from '../../../net/http/genericParams';
import { isOwnSite } from '../../../ui/page/origin';
import type { ThemeName } from '../../../ui/theme';

/** The address of a page with all that pages want to know. */
export function addressFor(uri: string, themeName: ThemeName): string {
  const user = isOwnSite(uri) ? getGenericParams(true) : '';
  const link = uri.includes('?') ? '&' : '?';
  return `${uri}${link}${user}&platform=${platform.os}&themeName=${themeName}`;
}

/** A page may only lead to other pages and to the stores. */
export const mayOpen = (address: unknown): address is string =>
  typeof address === 'string' && /^(https?|market|itms-apps):\/\//i.test(address);
