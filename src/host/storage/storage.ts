import Storage from 'expo-sqlite/kv-store';
import { dropDamaged } from './damaged';

// Each start needs it, and would end where it is damaged. In this order SQLite reads all parts of the file.
dropDamaged('ExpoSQLiteStorage', 'SELECT * FROM storage ORDER BY key');

/** What a full phone does not even delete; it counts as gone all the same. */
const gone = new Set<string>();

/** Small texts that the host keeps on the phone, readable at once. */
export const storage = {
  get: (key: string): string | null => (gone.has(key) ? null : Storage.getItemSync(`host.${key}`)),
  set(key: string, value: string): void {
    Storage.setItemSync(`host.${key}`, value);
    gone.delete(key);
  },
  remove(key: string): void {
    try {
      Storage.removeItemSync(`host.${key}`);
    } catch (error) {
      gone.add(key);
      console.warn(`"${key}" is not deleted`, error);
    }
  },
};
