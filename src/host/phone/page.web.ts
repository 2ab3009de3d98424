import { storage } from '../storage/storage';

const { documentElement } = document;

export const page = {
  setLanguage(code: string): void {
    documentElement.lang = code;
  },
  /** The page reads it before any script is loaded. */
  setGround(color: string): void {
    documentElement.style.background = color;
    storage.set('ground', color);
  },
  /** Loaded anew it shows the application, and not once more the link that has led there. */
  leaveLink: (): void => window.history.replaceState(null, '', '/'),
};
