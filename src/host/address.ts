import { AppConfig } from './config';

/** The address of a path on one of our hosts, with the scheme that the build calls for. */
export const GetUrl = (host: string, path = '', websocket = false): string =>
  `${websocket ? 'ws' : 'http'}${AppConfig.useSecure ? 's' : ''}://${host}${path}`;
