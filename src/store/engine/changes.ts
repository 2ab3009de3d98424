/** How many changes are kept; whoever lags further behind has to look at the whole table anew. */
const LIMIT = 1024;

/**
 * The slots of a table that changed, in order. Results and indexes remember how far they have read,
 * and catch up when they are asked for something: none is registered here, so none can leak.
 */
export class Changes {
  /** The place after the last change. */
  end = 0;
  private slots: number[] = [];
  private readTo = 0;

  add(slot: number): void {
    const { slots } = this;
    if (this.end > this.readTo && slots[slots.length - 1] === slot) return;
    if (slots.length === LIMIT) slots.length = 0;
    slots.push(slot);
    this.end++;
  }

  /** The slots changed since a place; undefined when that is too long ago. */
  since(place: number): number[] | undefined {
    this.readTo = this.end;
    const count = this.end - place;
    return count <= this.slots.length ? this.slots.slice(this.slots.length - count) : undefined;
  }

  /** Every slot may have changed. */
  forget(): void {
    this.slots.length = 0;
    this.end++;
  }
}
