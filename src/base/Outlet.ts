import { settings } from './settings';

/**
 * Where the rooms above plug in what a room can use of them but must not import: receivers of data,
 * chores, dialogs.
 *
 *     export const shellNeeds = new Outlet<ShellNeeds>();   // the room that asks
 *     shellNeeds.plug({ RangeHeader });                     // the room that can help
 *     shellNeeds.get('RangeHeader')                         // absent while nobody has plugged it in
 */
export class Outlet<Plugs extends object> {
  private readonly plugs: Partial<Plugs> = {};
  private readonly missed = new Set<keyof Plugs>();

  /** A name that is plugged in already gets the new plug in place of the old. */
  plug(own: Partial<Plugs>): void {
    Object.assign(this.plugs, own);
  }

  get<Name extends keyof Plugs>(name: Name): Plugs[Name] | undefined {
    if (Object.hasOwn(this.plugs, name)) return this.plugs[name];
    if (settings.buildKind === 'debug' && !this.missed.has(name)) {
      this.missed.add(name);
      console.warn(`Nobody has plugged in "${String(name)}".`);
    }
    return undefined;
  }

  /** All plugs, the earliest first. */
  all(): Plugs[keyof Plugs][] {
    return Object.values(this.plugs) as Plugs[keyof Plugs][];
  }
}
