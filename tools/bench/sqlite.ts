/*
 * Gives SQLite, run by sql.js in memory, the same work as the other contestants. The table, its
 * indexes and the upsert are built as text from the schema, and open prepares each statement once
 * for many runs. fileWith exports a filled database as bytes, which open can take instead of
 * creating the table.
 */
import initSqlJs, { type Database, type Statement } from 'sql.js';
import { type ContestantKind, SHOWN } from './contestant';
import { type Ride, schema } from './rides';

/**
 * The order of these entries is the order of the columns, of the question marks in UPSERT and of
 * the values that insert binds; all three have to agree.
 */
const fields = Object.entries(schema.Rides.fields);
const names = fields.map(([name]) => name);
const isIndexed = (field: unknown) =>
  typeof field === 'object' && (field as { indexed?: boolean }).indexed;

/**
 * idx needs no index of its own, being the primary key; sdt, for one, gets by_sdt. The last index
 * serves the list: vid and visible are matched exactly, and within them the rows already lie in
 * the order of sdt.
 */
const CREATE = [
  `CREATE TABLE rides (${names.map((name) => (name === 'idx' ? 'idx INTEGER PRIMARY KEY' : name)).join(', ')})`,
  ...fields
    .filter(([name, field]) => name !== 'idx' && isIndexed(field))
    .map(([name]) => `CREATE INDEX by_${name} ON rides (${name})`),
  'CREATE INDEX list ON rides (vid, visible, sdt)',
].join(';');

/**
 * A ride whose idx is taken overwrites that row; excluded stands for the values that could not be
 * inserted.
 */
const UPSERT = `INSERT INTO rides VALUES (${names.map(() => '?').join(', ')})
  ON CONFLICT (idx) DO UPDATE SET ${names.map((name) => `${name} = excluded.${name}`).join(', ')}`;

/**
 * Turns true into 1, which the conditions on visible look for. Texts and null pass unchanged,
 * whatever the cast says.
 */
const plain = (value: unknown) => (typeof value === 'boolean' ? Number(value) : value) as number;

function insert(database: Database, upsert: Statement, rides: readonly Ride[]): void {
  // One transaction around all rows; otherwise each would be committed by itself.
  database.run('BEGIN');
  for (const ride of rides) upsert.run(names.map((name) => plain(ride[name as keyof Ride])));
  database.run('COMMIT');
}

export const sqlite: ContestantKind = {
  name: 'SQLite',
  async open(content) {
    const { Database } = await initSqlJs();
    const database = new Database(content as Uint8Array | undefined);
    // Bytes from fileWith already hold the table, and creating it again would fail. This has to
    // come before the statements are prepared, as they name the table.
    if (!content) database.exec(CREATE);
    const upsert = database.prepare(UPSERT);
    const byKey = database.prepare('SELECT vid, sdt, dst, nm FROM rides WHERE idx = ?');
    const between = database.prepare('SELECT sum(dst) FROM rides WHERE sdt >= ? AND sdt < ?');
    const ofVehicle = database.prepare('SELECT sum(dst) FROM rides WHERE vid = ?');
    const change = database.prepare('UPDATE rides SET vid = ?, sdt = ?, dst = ? WHERE idx = ?');
    const count = database.prepare('SELECT count(*) FROM rides WHERE vid = ? AND visible = 1');
    const first = database.prepare(
      `SELECT dst FROM rides WHERE vid = ? AND visible = 1 ORDER BY sdt DESC LIMIT ${SHOWN}`,
    );
    const all = database.prepare('SELECT * FROM rides');
    return {
      upsert: (rides) => insert(database, upsert, rides),
      readByKey(idx) {
        const [vid, sdt, dst, nm] = byKey.get([idx]) as [number, number, number, string | null];
        return vid + sdt + dst + (nm?.length ?? 0);
      },
      distanceBetween: (from, to) => between.get([from, to])[0] as number,
      distanceOf: (vid) => ofVehicle.get([vid])[0] as number,
      list: (vid) => ({
        read() {
          let sum = count.get([vid])[0] as number;
          // Binding also rewinds the statement, so each read starts at the newest ride again.
          first.bind([vid]);
          while (first.step()) sum += first.get()[0] as number;
          return sum;
        },
      }),
      change: (idx, { vid, sdt, dst }) => change.run([vid, sdt, dst, idx]),
      readAll() {
        let sum = 0;
        // This statement takes no values, so no bind rewinds it between two reads.
        all.reset();
        while (all.step()) {
          for (const value of all.get()) {
            sum += typeof value === 'string' ? value.length : (value as number);
          }
        }
        return sum;
      },
      close: () => database.close(),
    };
  },
  async fileWith(rides) {
    const { Database } = await initSqlJs();
    const database = new Database();
    database.exec(CREATE);
    insert(database, database.prepare(UPSERT), rides);
    return database.export();
  },
};
