import type { Range } from './fieldIndex';
import { byCreation, type Order } from './order';
import type { Plan } from './plan';
import type { StoredTable } from './table';

/** Up to so many changes are followed one by one; after more the whole table is looked at. */
const FEW = 32;

const NONE = new Uint32Array(0);

/**
 * The slots of the rows that pass a condition, in an order. A view costs nothing until it is read;
 * then it catches up with the changes of its table.
 */
export class View {
  private slots: Uint32Array = NONE;
  private count = 0;
  /** How far the changes of the table have been followed. */
  private place = -1;

  constructor(
    private readonly table: StoredTable,
    private readonly plan?: Plan,
    private readonly order: Order = byCreation,
  ) {}

  /** The slots as they are now, to be used before anything changes. */
  read(): Uint32Array {
    this.follow();
    const { slots, count } = this;
    return count === slots.length ? slots : slots.subarray(0, count);
  }

  get length(): number {
    this.follow();
    return this.count;
  }

  at(position: number): number | undefined {
    this.follow();
    return position < this.count ? this.slots[position] : undefined;
  }

  /** The place of the first slot of which this holds, as it does of all that follow. */
  protected firstWhere(holds: (slot: number) => boolean): number {
    let [from, to] = [0, this.count];
    while (from < to) {
      const middle = (from + to) >>> 1;
      if (holds(this.slots[middle]!)) to = middle;
      else from = middle + 1;
    }
    return from;
  }

  private follow(): void {
    const { changes } = this.table;
    if (this.place === changes.end) return;
    const changed = changes.since(this.place);
    if (changed && changed.length <= FEW) this.move(new Set(changed));
    else this.evaluate();
    this.place = changes.end;
  }

  private evaluate(): void {
    const ranges = this.plan?.ranges();
    this.slots = ranges ? this.pick(ranges) : this.scan();
    this.count = this.slots.length;
    if (this.order !== byCreation) this.slots.sort(this.order);
    else if (ranges) this.slots.sort();
  }

  private scan(): Uint32Array {
    const { alive, size } = this.table;
    const test = this.plan ? this.plan.test : () => true;
    const slots = new Uint32Array(size);
    let count = 0;
    for (let slot = 0; slot < size; slot++) if (alive[slot] && test(slot)) slots[count++] = slot;
    return count === size ? slots : slots.slice(0, count);
  }

  /** Tries the rows in ranges of indexes alone. */
  private pick(ranges: readonly Range[]): Uint32Array {
    const found: number[] = [];
    for (const { index, from, to } of ranges) {
      const slots = index.read();
      for (let i = from; i < to; i++) if (this.plan!.test(slots[i]!)) found.push(slots[i]!);
    }
    return new Uint32Array(ranges.length > 1 ? [...new Set(found)] : found);
  }

  private passes(slot: number): boolean {
    return this.table.alive[slot] === 1 && (!this.plan || this.plan.test(slot));
  }

  private move(changed: ReadonlySet<number>): void {
    for (const slot of changed) {
      const at = this.slots.indexOf(slot);
      if (at < 0 || at >= this.count) continue;
      this.slots.copyWithin(at, at + 1, this.count);
      this.count--;
    }
    for (const slot of changed) if (this.passes(slot)) this.insert(slot);
  }

  private insert(slot: number): void {
    if (this.count === this.slots.length) {
      const wider = new Uint32Array(this.count + 16 + this.count / 8);
      wider.set(this.slots);
      this.slots = wider;
    }
    const at = this.firstWhere((other) => this.order(other, slot) > 0);
    this.slots.copyWithin(at + 1, at, this.count);
    this.slots[at] = slot;
    this.count++;
  }
}
