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
  const opened = new Set<NativeDatabase>();

  class NativeStatement {
    statement?: Statement;

    run({ file, hasEnded }: NativeDatabase, values: Bound, bytes: Bound) {
      if (hasEnded) return { firstRowValues: [], lastInsertRowId: 0, changes: 0 };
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
    hasEnded = false;
    private isBusy = false;

    constructor(path: string) {
      this.file = files.get(path) ?? new engine.Database();
      files.set(path, this.file);
      opened.add(this);
    }
    init() {}
    close() {}
    exec(source: string) {
      if (this.hasEnded) return;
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
  /** Nothing gets into the files any more from those who have them open, whatever they were about. */
  const end = () => {
    for (const database of opened) database.hasEnded = true;
    opened.clear();
  };
  return { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/files', end };
}
