/** Small texts that the host keeps in the browser, readable at once. */
export const storage = {
  get: (key: string): string | null => localStorage.getItem(`host.${key}`),
  set: (key: string, value: string): void => localStorage.setItem(`host.${key}`, value),
  remove: (key: string): void => localStorage.removeItem(`host.${key}`),
};
