/*
 * Gives TinyBase the same work as the other contestants. Rides are rows of one table, with idx as
 * text for their id, and tables travel between fileWith and open as JSON. Conditions are answered
 * from indexes where one is defined, and otherwise by a walk over the rows; the sums are added up
 * here.
 */
import { createIndexes, createStore, type Row } from 'tinybase';
import { type ContestantKind, SHOWN } from './contestant';
import { DAY, type Ride, sumOf } from './rides';

const TABLE = 'rides';

export const tinyBase: ContestantKind = {
  name: 'TinyBase',
  async open(content) {
    const store = createStore();
    if (content) store.setTablesJson(content as string);
    const indexes = createIndexes(store);
    const numberAt = (id: string, cell: string) => store.getCell(TABLE, id, cell) as number;
    // An index has slices of equal values: days are the finest that fit the question.
    indexes.setIndexDefinition('day', TABLE, (getCell) =>
      String(Math.floor((getCell('sdt') as number) / DAY)),
    );
    return {
      upsert: (rides) =>
        store.transaction(() => {
          for (const ride of rides) store.setRow(TABLE, String(ride.idx), ride as unknown as Row);
        }),
      readByKey(idx) {
        const id = String(idx);
        const nm = store.getCell(TABLE, id, 'nm') as string | null;
        return numberAt(id, 'vid') + numberAt(id, 'sdt') + numberAt(id, 'dst') + (nm?.length ?? 0);
      },
      // Answers for one whole day only, so from has to be a multiple of DAY and the end is not
      // looked at. Two days after START, from / DAY is 19,677, the name of that day's slice.
      distanceBetween(from) {
        let sum = 0;
        for (const id of indexes.getSliceRowIds('day', String(from / DAY)))
          sum += numberAt(id, 'dst');
        return sum;
      },
      // No index covers vid alone, so this looks at every row.
      distanceOf(vid) {
        let sum = 0;
        store.forEachRow(TABLE, (id) => {
          if (store.getCell(TABLE, id, 'vid') === vid) sum += numberAt(id, 'dst');
        });
        return sum;
      },
      list(vid) {
        // Slices the visible rides by vehicle and sorts each slice by sdt, newest first: b - a
        // puts 200 before 100. The definition does not depend on vid, so calling list for another
        // vehicle leaves earlier lists valid.
        indexes.setIndexDefinition(
          'list',
          TABLE,
          (getCell) => (getCell('visible') ? String(getCell('vid')) : ''),
          'sdt',
          undefined,
          (a, b) => (b as number) - (a as number),
        );
        return {
          read() {
            const ids = indexes.getSliceRowIds('list', String(vid));
            let sum = ids.length;
            for (let i = 0; i < SHOWN; i++) sum += numberAt(ids[i]!, 'dst');
            return sum;
          },
        };
      },
      // Sets just the cells given; setRow, as used in upsert, replaces the whole row.
      change: (idx, changes) => store.setPartialRow(TABLE, String(idx), changes),
      readAll() {
        let sum = 0;
        store.forEachRow(TABLE, (id) => {
          sum += sumOf(store.getRow(TABLE, id) as unknown as Ride);
        });
        return sum;
      },
    };
  },
  async fileWith(rides) {
    const store = createStore();
    for (const ride of rides) store.setRow(TABLE, String(ride.idx), ride as unknown as Row);
    return store.getTablesJson();
  },
};
