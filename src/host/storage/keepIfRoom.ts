import { storage } from './storage';

/** Keeps what the application can go on without. False on a full phone, where storing itself throws. */
export function keepIfRoom(key: string, text: string): boolean {
  try {
    storage.set(key, text);
    return true;
  } catch (error) {
    console.warn(`"${key}" is not kept`, error);
    return false;
  }
}
