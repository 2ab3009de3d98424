let last = 0;

/** What the phone's modules can reach of the views that are shown, by the numbers of these. */
export class Handles<View> {
  private readonly views = new Map<number, View>();

  /** Makes a view reachable until the returned function is called. */
  register(view: View): { handle: number; unregister: () => void } {
    const handle = ++last;
    this.views.set(handle, view);
    return { handle, unregister: () => this.views.delete(handle) };
  }

  get(handle: number): View | undefined {
    return this.views.get(handle);
  }
}
