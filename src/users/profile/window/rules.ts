import { platform } from '../../../host';
import { withQuery } from '../../../host/address';
import { getGenericParams } from '../../../net/http/genericParams';
import { isOwnSite } from '../../../ui/page/origin';
import type { ThemeName } from '../../../ui/theme';

/** The address of a page with all that pages want to know. */
export const addressFor = (uri: string, themeName: ThemeName): string =>
  withQuery(
    uri,
    isOwnSite(uri) ? getGenericParams(true) : undefined,
    `platform=${platform.os}&themeName=${themeName}`,
  );

/** Calls are booked there, which files an issue or changes one. */
export const booksCalls = (uri: string): boolean => uri.includes('/book-slot/');

/** A page may only lead to other pages and to the stores. */
export const mayOpen = (address: unknown): address is string =>
  typeof address === 'string' && /^(https?|market|itms-apps):\/\//i.test(address);
