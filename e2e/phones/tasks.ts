import type { Emitter } from './Emitter';

/** So long after all is done with Android forgets scripts that it has begun for a position, in ms. */
const FORGOTTEN_AFTER = 2000;

/** Hands the application what its task in the background is for. */
export class Tasks {
  private readonly open = new Set<string>();
  private forgetting = Promise.resolve();
  private isForgotten = false;

  constructor(
    private readonly module: Emitter & Record<string, unknown>,
    /** The phone has begun the scripts for a position. */
    private readonly isBegun: boolean,
  ) {
    module.notifyTaskFinishedAsync = async (_name: string, { eventId }: { eventId: string }) => {
      this.open.delete(eventId);
      if (this.isBegun && !this.open.size) this.forgetting = this.forget();
    };
  }

  /** Also when the user has opened the application meanwhile. */
  private async forget(): Promise<void> {
    await new Promise((resolve) => setTimeout(resolve, FORGOTTEN_AFTER));
    this.isForgotten ||= !this.open.size;
  }

  /** The answer tells whether the application has done with it. */
  async hand(taskName: string, data: object): Promise<() => boolean> {
    await this.forgetting;
    const eventId = crypto.randomUUID();
    this.open.add(eventId);
    const executionInfo = { eventId, taskName };
    if (!this.isForgotten)
      this.module.emit('TaskManager.executeTask', { data, error: null, executionInfo });
    return () => !this.open.has(eventId);
  }
}
