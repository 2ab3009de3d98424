import { storage } from '../storage/storage';

const { documentElement } = document;

export const page = {
  /** The page fetches its texts before any script is loaded. */
  setLanguage(code: string): void {
    documentElement.lang = code;
    storage.set('language', code);
  },
  /** The page reads this one, too. */
  setGround(color: string): void {
    documentElement.style.background = color;
    storage.set('ground', color);
  },
  /** Loaded anew it shows the application, and not once more the link that has led there. */
  leaveLink: (): void => window.history.replaceState(null, '', '/'),
};
