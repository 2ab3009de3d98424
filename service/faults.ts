/** Something that goes wrong on purpose. */
export interface Fault {
  /** The operation's path or the socket's action, or how it begins; everything when left out. */
  at?: string;
  /** Waits as many milliseconds first. */
  late?: number;
  /**
   * Then refuses, answers with something unreadable, cuts the connection or never answers. With `loss` an
   * operation is done, and only its answer gets lost.
   */
  how?: 'refuse' | 'garbage' | 'cut' | 'silence' | 'loss';
  /** What a refusal says. */
  status?: number;
  data?: unknown;
  /** How often it happens; for ever when left out. */
  times?: number;
}

export class Faults {
  readonly #active = new Set<Fault>();

  get active(): readonly Fault[] {
    return [...this.#active];
  }

  add(fault: Fault): () => void {
    const added = { ...fault };
    this.#active.add(added);
    return () => this.#active.delete(added);
  }

  clear() {
    this.#active.clear();
  }

  /** What befalls this operation or action now, after any delay. */
  async strike(name: string): Promise<Fault | undefined> {
    const fault = this.active.find(({ at = '' }) => name.startsWith(at));
    if (!fault) return undefined;
    if (fault.times && --fault.times === 0) this.#active.delete(fault);
    if (fault.late) await new Promise((resolve) => setTimeout(resolve, fault.late));
    return fault.how ? fault : undefined;
  }
}
