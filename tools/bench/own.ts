/*
 * Puts the application's own store to the benchmark's work. A database is opened over the bytes of
 * a file, or empty, and wrapped in functions that write in transactions and read through queries.
 * The bytes come from fileWith, which fills a database over a new file and exports it. Reads
 * return sums, so that they can be compared with what other contestants read.
 */
import { open } from '../../src/store/engine/open';
import { sqlJsFile } from '../../src/store/engine/sqlJsFile';
import { type ContestantKind, SHOWN } from './contestant';
import { schema, sumOf } from './rides';

const options = { schema, version: 1 };

export const own: ContestantKind = {
  name: 'this store',
  async open(content) {
    const file = content ? await sqlJsFile(content as Uint8Array) : undefined;
    const database = await open(options, file);
    // The file is on the device's disk, not in its memory.
    file?.sqlite.close();
    const rides = database.objects('Rides');
    return {
      upsert: (records) =>
        database.write(() => {
          for (const record of records) database.create('Rides', record, true);
        }),
      readByKey(idx) {
        const ride = database.objectForPrimaryKey('Rides', idx)!;
        return ride.vid + ride.sdt! + ride.dst! + (ride.nm?.length ?? 0);
      },
      distanceBetween: (from, to) => rides.filtered('sdt >= $0 AND sdt < $1', from, to).sum('dst'),
      distanceOf: (vid) => rides.filtered('vid == $0', vid).sum('dst'),
      list(vid) {
        // Made once and read many times, so a read after a change counts on the list having
        // followed it. The vehicle needs at least SHOWN visible rides, as at(i) is used unchecked.
        const list = rides.filtered('vid == $0 AND visible == true', vid).sorted('sdt', true);
        return {
          read() {
            let sum = list.length;
            for (let i = 0; i < SHOWN; i++) sum += list.at(i)!.dst!;
            return sum;
          },
        };
      },
      change: (idx, changes) =>
        database.write(() => database.create('Rides', { idx, ...changes }, true)),
      readAll() {
        let sum = 0;
        for (const ride of rides) sum += sumOf(ride);
        return sum;
      },
    };
  },
  async fileWith(rides) {
    const file = await sqlJsFile();
    const database = await open(options, file);
    database.write(() => {
      for (const ride of rides) database.create('Rides', ride);
    });
    return file.sqlite.export();
  },
};
