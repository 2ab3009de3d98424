import initSqlJs, { type Database, type SqlValue, type Statement } from 'sql.js';

const FOLDER = '/files';
const CLOSED = 'Access to closed resource';

type Bound = Readonly<Record<string, SqlValue>>;

/** Each of these by two names: one that answers at once and one that answers later. */
function bothWays(prototype: object): void {
  for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(prototype))) {
    if (name === 'constructor') continue;
    const later = async function (this: unknown, ...values: unknown[]) {
      return value.apply(this, values);
    };
    Object.assign(prototype, { [`${name}Sync`]: value, [`${name}Async`]: later });
  }
}

/** The phone's SQLite, whose files last as long as the phone. */
export async function sqlite() {
  const engine = await initSqlJs();
  const files = new Map<string, Database>();
  const opened = new Set<NativeDatabase>();
  const disk = { isFull: false };

  class NativeStatement {
    statement?: Statement;

    run(database: NativeDatabase, values: Bound, bytes: Bound) {
      if (!database.takes()) return { firstRowValues: [], lastInsertRowId: 0, changes: 0 };
      const { file } = database;
      if (disk.isFull && /^(INSERT|REPLACE|DELETE)/i.test(this.statement!.getSQL()))
        throw new Error('Error code 13: database or disk is full');
      const all = { ...values, ...bytes };
      this.statement!.bind(Object.keys(all).map((_, place) => all[place]!));
      const firstRowValues = this.step() ?? [];
      const [[lastInsertRowId]] = file.exec('SELECT last_insert_rowid()')[0]!.values as [[number]];
      return { firstRowValues, lastInsertRowId, changes: file.getRowsModified() };
    }
    step() {
      return this.statement!.step() ? this.statement!.get() : null;
    }
    getAll() {
      const rows: SqlValue[][] = [];
      for (let row = this.step(); row; row = this.step()) rows.push(row);
      return rows;
    }
    getColumnNames() {
      return this.statement!.getColumnNames();
    }
    reset() {
      this.statement!.reset();
    }
    finalize() {
      this.statement!.free();
    }
  }

  class NativeDatabase {
    readonly file: Database;
    /** The scripts that have opened it run no more. */
    hasEnded = false;
    private isAlone = false;
    private isBusy = false;

    constructor(readonly path: string) {
      this.file = files.get(path) ?? new engine.Database();
      files.set(path, this.file);
      opened.add(this);
    }
    init() {}
    close() {
      if (!this.hasEnded && !opened.delete(this)) throw new Error(CLOSED);
    }
    /** Whether a statement still gets into the file. It fails when somebody wants that for himself. */
    takes(source = ''): boolean {
      if (this.hasEnded) return false;
      if (!opened.has(this)) throw new Error(CLOSED);
      this.isAlone ||= /locking_mode = EXCLUSIVE/i.test(source);
      for (const other of opened)
        if (other !== this && other.file === this.file && (this.isAlone || other.isAlone))
          throw new Error('database is locked');
      return true;
    }
    exec(source: string) {
      if (!this.takes(source)) return;
      this.file.exec(source);
      if (/^\s*(BEGIN|COMMIT|ROLLBACK)/i.test(source)) this.isBusy = /^\s*BEGIN/i.test(source);
    }
    isInTransaction() {
      return this.isBusy;
    }
    prepare(made: NativeStatement, source: string) {
      this.takes(source);
      made.statement = this.file.prepare(source);
    }
  }

  bothWays(NativeStatement.prototype);
  bothWays(NativeDatabase.prototype);

  function deleteDatabaseSync(path: string): void {
    if ([...opened].some((one) => one.path === path && !one.hasEnded))
      throw new Error(`Unable to delete database '${path}' that is currently open`);
    if (!files.delete(path)) throw new Error(`Database '${path}' not found`);
  }

  return Object.assign(disk, {
    NativeDatabase,
    NativeStatement,
    defaultDatabaseDirectory: FOLDER,
    deleteDatabaseSync,
    deleteDatabaseAsync: async (path: string) => deleteDatabaseSync(path),
    /** Leaves of a file what SQLite takes for none of its own. */
    damage: (name: string) =>
      files.set(`${FOLDER}/${name}`, new engine.Database(new Uint8Array(4096).fill(1))),
    /**
     * Nothing gets into the files any more from scripts that end, whatever they were about. Where the
     * application goes on with others, the files may stay open.
     */
    end(areLeftOpen = false) {
      for (const database of opened) database.hasEnded = true;
      if (!areLeftOpen) opened.clear();
    },
  });
}
