import type { Range } from './fieldIndex';
import { byCreation, type Order } from './order';
import type { Plan } from './plan';
import type { StoredTable } from './table';

/** Up to so many changes are followed one by one; after more the whole table is looked at. */
const FEW = 32;

/**
 * The slots of the rows that pass a condition, in an order. A view costs nothing until it is read;
 * then it catches up with the changes of its table.
 */
export class View {
  private slots: number[] = [];
  /** The slots are put in order when somebody wants to know it. */
  private isOrdered = true;
  /** How far the changes of the table have been followed. */
  private place = -1;

  constructor(
    private readonly table: StoredTable,
    private readonly plan?: Plan,
    private readonly order: Order = byCreation,
  ) {}

  /** The slots as they are now, in any order. Like those of `read`, to be used before a change. */
  gather(): readonly number[] {
    const { changes } = this.table;
    if (this.place === changes.end) return this.slots;
    const changed = changes.since(this.place);
    if (changed && changed.length <= FEW) this.move(new Set(changed));
    else this.evaluate();
    this.place = changes.end;
    return this.slots;
  }

  /** The slots as they are now, in their order. */
  read(): readonly number[] {
    this.gather();
    this.arrange();
    return this.slots;
  }

  /** The place of the first slot of which this holds, as it does of all that follow. */
  protected firstWhere(holds: (slot: number) => boolean): number {
    let from = 0;
    let to = this.slots.length;
    while (from < to) {
      const middle = (from + to) >>> 1;
      if (holds(this.slots[middle]!)) to = middle;
      else from = middle + 1;
    }
    return from;
  }

  private arrange(): void {
    if (!this.isOrdered) this.slots.sort(this.order);
    this.isOrdered = true;
  }

  private evaluate(): void {
    const ranges = this.plan?.ranges();
    this.slots = ranges ? this.pick(ranges) : this.scan();
    this.isOrdered = !ranges && this.order === byCreation;
  }

  private scan(): number[] {
    const { alive, size } = this.table;
    const test = this.plan ? this.plan.test : () => true;
    const found: number[] = [];
    for (let slot = 0; slot < size; slot++) if (alive[slot] && test(slot)) found.push(slot);
    // A copy has no room left over from growing, and a view may be kept for ever.
    return found.slice();
  }

  /** Tries the rows in ranges of indexes alone. */
  private pick(ranges: readonly Range[]): number[] {
    const found: number[] = [];
    for (const { index, from, to } of ranges) {
      const slots = index.read();
      for (let i = from; i < to; i++) if (this.plan!.test(slots[i]!)) found.push(slots[i]!);
    }
    return ranges.length > 1 ? [...new Set(found)] : found;
  }

  private move(changed: ReadonlySet<number>): void {
    this.arrange();
    for (const slot of changed) {
      const at = this.slots.indexOf(slot);
      if (at >= 0) this.slots.splice(at, 1);
    }
    for (const slot of changed) {
      if (!this.table.alive[slot] || this.plan?.test(slot) === false) continue;
      const at = this.firstWhere((other) => this.order(other, slot) > 0);
      this.slots.splice(at, 0, slot);
    }
  }
}
