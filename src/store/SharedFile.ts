import { type RowOf, table, type ValuesOf } from './engine/schema';
import type { Database, Results } from './engine/types';

export const sharedSchema = {
  /** A vehicle's days with data from its tracker. */
  ServerDailyRide: table({
    fields: {
      vid: { type: 'int', indexed: true },
      /** Start of the day. */
      sdt: { type: 'int', indexed: true },
      /** The day's picture has to be drawn again. */
      refresh: { type: 'bool', default: false },
      rideCount: { type: 'int', default: 0 },
    },
  }),
};

type SharedSchema = typeof sharedSchema;
export type SharedFile = Database<SharedSchema>;
export type SharedTableName = keyof SharedSchema;
export type SharedRows<N extends SharedTableName> = Results<
  RowOf<SharedSchema, N>,
  ValuesOf<SharedSchema, N>
>;

/** The application's view of the file that the host keeps. */
export class RealmWrapper {
  static instance: RealmWrapper;
  /** Open for the life of the process, as no file can be open twice. The host writes here, too. */
  static file: SharedFile;

  static startInstance(): void {
    RealmWrapper.instance = new RealmWrapper();
  }

  objects<N extends SharedTableName>(name: N): SharedRows<N> {
    return RealmWrapper.file.objects(name);
  }

  write<T>(callback: () => T): T {
    return RealmWrapper.file.write(callback);
  }
}
