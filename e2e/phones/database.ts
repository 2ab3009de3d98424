import initSqlJs, { type Database, type SqlValue, type Statement } from 'sql.js';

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

  class NativeStatement {
    statement?: Statement;

    run({ file }: NativeDatabase, values: Bound, bytes: Bound) {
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
    private isBusy = false;

    constructor(path: string) {
      this.file = files.get(path) ?? new engine.Database();
      files.set(path, this.file);
    }
    init() {}
    close() {}
    exec(source: string) {
      this.file.exec(source);
      if (/^\s*(BEGIN|COMMIT|ROLLBACK)/i.test(source)) this.isBusy = /^\s*BEGIN/i.test(source);
    }
    isInTransaction() {
      return this.isBusy;
    }
    prepare(made: NativeStatement, source: string) {
      made.statement = this.file.prepare(source);
    }
  }

  bothWays(NativeStatement.prototype);
  bothWays(NativeDatabase.prototype);
  return { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/files' };
}
