import { platform } from '../../../host';
import { getGenericParams } from '../../../net/http/genericParams';
import type { ThemeName } from '../../../ui/theme';

/** The address of a page with all that pages want to know. */
export const addressFor = (uri: string, themeName: ThemeName): string =>
  `${uri}${uri.includes('?') ? '&' : '?'}${getGenericParams(true)}&platform=${platform.os}&themeName=${themeName}`;

export interface PageMessage {
  action: string;
  data: Readonly<Record<string, unknown>>;
}

/** What a page says, if it can be understood. */
export function readMessage(text: unknown): PageMessage | undefined {
  if (typeof text !== 'string' || !text) return undefined;
  try {
    const { action, data } = JSON.parse(text);
    return typeof action === 'string' ? { action, data: data ?? {} } : undefined;
  } catch (error) {
    console.error('Error in WebWindow handleMessage:', error);
    return undefined;
  }
}

/** A page may only lead to other pages and to the stores. */
export const mayOpen = (address: unknown): address is string =>
  typeof address === 'string' && /^(https?|market|itms-apps):\/\//i.test(address);
