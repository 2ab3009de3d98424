import { encodeChunk } from './chunk';
import { type StoreError, storeError } from './errors';
import type { Batch, SqlFile, Statement } from './sqlFile';
import type { StoredTable } from './table';

const chunkStatement = (table: StoredTable, no: number): Statement => {
  const chunk = encodeChunk(table, no);
  return chunk
    ? ['REPLACE INTO chunks VALUES (?, ?, ?, ?)', table.name, no, chunk.numbers, chunk.texts]
    : ['DELETE FROM chunks WHERE tableName = ? AND no = ?', table.name, no];
};

/** Hands out what the file lacks, and counts it as stored. */
export function takeUnsaved(tables: Iterable<StoredTable>): Batch {
  const taken = [...tables].flatMap((table) => [...table.unsaved].map((no) => ({ table, no })));
  const batch = taken.map(({ table, no }) => chunkStatement(table, no));
  for (const { table } of taken) table.unsaved.clear();
  return {
    batch,
    putBack: () => {
      for (const { table, no } of taken) table.unsaved.add(no);
    },
  };
}

/**
 * Brings commits into the file, in order. Where writing takes a while, the commits made meanwhile
 * wait and go together.
 */
export class Saver {
  private writing: Promise<void> | undefined;
  private failure: StoreError | undefined;
  /** The file has nothing yet, not even tables. */
  private isNew = false;

  constructor(
    private readonly tables: ReadonlyMap<string, StoredTable>,
    private readonly file: SqlFile,
    /** Hands out what makes the file anew. */
    private readonly takeAll: () => Batch,
    private readonly onFailure: (error: StoreError) => void = () => {},
  ) {
    file.onLeave?.(() => {
      // There may be no time to wait for the batch before.
      this.write();
      return this.saved();
    });
  }

  save(): void {
    if (!this.writing) this.write();
  }

  /** Resolves when everything is in the file; rejects when it cannot get there. */
  async saved(): Promise<void> {
    await this.writing;
    this.save();
    await this.writing;
    if (this.failure) throw this.failure;
  }

  /**
   * Resolves when what has been deleted cannot be read in the file any more. Deleting takes room as well:
   * where there is none, what is left goes into a new file.
   */
  async purge(): Promise<void> {
    const store = async () => {
      await this.saved();
      await this.file.emptyJournal?.();
    };
    try {
      await store();
    } catch (error) {
      if (!this.file.renew || storeError(error).fault !== 'full') throw error;
      this.isNew = true;
      await this.file.renew();
      await store();
    }
  }

  async close(): Promise<void> {
    try {
      await this.saved();
    } finally {
      await this.file.close();
    }
  }

  private write(): void {
    const isAll = this.isNew;
    const { batch, putBack } = isAll ? this.takeAll() : takeUnsaved(this.tables.values());
    if (!batch.length) return;
    this.failure = undefined;
    const done = () => {
      if (isAll) this.isNew = false;
    };
    const failed = (error: unknown) => {
      putBack();
      this.failure = storeError(error);
      this.onFailure(this.failure);
    };
    try {
      const written = this.file.write(batch);
      if (written) this.follow(written.then(done).catch(failed));
      else done();
    } catch (error) {
      failed(error);
    }
  }

  /** Waits for a batch, and then sends what has gathered. After a failure the next commit does. */
  private follow(written: Promise<void>): void {
    const all = Promise.all([this.writing, written]).then(() => {
      if (this.writing !== all) return;
      this.writing = undefined;
      if (!this.failure) this.save();
    });
    this.writing = all;
  }
}
