import { AppConfig } from './config';

/** The address of a path on one of our hosts, with the scheme that the build calls for. */
export const GetUrl = (host: string, path = '', websocket = false): string =>
  `${websocket ? 'ws' : 'http'}${AppConfig.useSecure ? 's' : ''}://${host}${path}`;

/** An address with more to its query, before its anchor; each part comes encoded. */
export function withQuery(address: string, ...parts: readonly (string | undefined)[]): string {
  const [page = '', ...anchor] = address.split('#');
  const sign = page.includes('?') ? '&' : '?';
  return [page + sign + parts.filter(Boolean).join('&'), ...anchor].join('#');
}
