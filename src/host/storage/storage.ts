import Storage from 'expo-sqlite/kv-store';
import { dropDamaged } from './damaged';

// Each start needs it, and would end where it is damaged. In this order SQLite reads all parts of the file.
dropDamaged('ExpoSQLiteStorage', 'SELECT * FROM storage ORDER BY key');

/** Small texts that the host keeps on the phone, readable at once. */
export const storage = {
  get: (key: string): string | null => Storage.getItemSync(`host.${key}`),
  set: (key: string, value: string): void => Storage.setItemSync(`host.${key}`, value),
  remove: (key: string): void => {
    Storage.removeItemSync(`host.${key}`);
  },
};
