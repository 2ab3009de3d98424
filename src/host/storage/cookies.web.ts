import { unavailable } from '../unavailable';

/** "a=1; b=2" as a record, the values as they stand. */
const parseCookies = (text: string): Record<string, string> =>
  Object.fromEntries(
    text
      .split('; ')
      .filter(Boolean)
      .map((pair) => {
        const [name = '', ...value] = pair.split('=');
        return [name, value.join('=')];
      }),
  );

/**
 * The browser's cookies, as far as it shows them: those of this page's own host (whatever the port)
 * that are not kept from scripts.
 */
export const cookies = {
  async of(address: string): Promise<Record<string, string>> {
    if (new URL(address).hostname === window.location.hostname)
      return parseCookies(document.cookie);
    unavailable('read the cookies of another host');
    return {};
  },
  async clear(): Promise<void> {
    for (const name of Object.keys(parseCookies(document.cookie))) {
      // biome-ignore lint/suspicious/noDocumentCookie: cookieStore is missing in older browsers.
      document.cookie = `${name}=; Path=/; Max-Age=0`;
    }
  },
  /** A browser keeps its cookies by itself. */
  async flush(): Promise<void> {},
};
