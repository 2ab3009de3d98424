import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';

/** Whose page an address leads to; nothing for a text that is no address. */
export function originOf(address: string): string | undefined {
  try {
    return new URL(address).origin;
  } catch {
    return undefined;
  }
}

/** Only the service's own site may learn who the user is. */
export const isOwnSite = (address: string): boolean =>
  originOf(address) === originOf(GetUrl(AppConfig.siteUrl));
