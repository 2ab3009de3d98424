import CookieManager from '@preeternal/react-native-cookie-manager';

/** The cookie store that the phone's requests use. */
export const cookies = {
  async of(address: string): Promise<Record<string, string>> {
    const found = Object.entries(await CookieManager.get(address));
    return Object.fromEntries(found.map(([name, cookie]) => [name, cookie.value]));
  },
  async clear(): Promise<void> {
    await CookieManager.clearAllStores();
  },
  /** Writes the store to the phone's disk. */
  async flush(): Promise<void> {
    await CookieManager.flush();
  },
};
