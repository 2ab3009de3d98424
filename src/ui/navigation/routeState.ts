/** What the helpers read of a navigator's state; a screen that is a navigator has its own below. */
export interface RouteState {
  index?: number;
  routes: readonly Route[];
}
interface Route {
  key?: string;
  name: string;
  params?: object;
  state?: RouteState;
}

/** The active routes, from the outermost navigator to the screen that is shown. */
function activePath(state: RouteState | undefined): Route[] {
  const active = state?.routes[state.index ?? state.routes.length - 1];
  return active ? [active, ...activePath(active.state)] : [];
}

export const getCurrentRoute = (state?: RouteState): Route | null =>
  activePath(state).at(-1) ?? null;

export const getCurrentRouteName = (state?: RouteState): string | undefined =>
  getCurrentRoute(state)?.name;

export const checkIfPartOfRoute = (state: RouteState | undefined, name: string): boolean =>
  activePath(state).some((route) => route.name === name);

interface Navigator {
  reset(state: { index: number; routes: { name: string; params: object }[] }): void;
}

/** Leaves one screen in the navigator, with nothing to go back to. */
export const resetStack = (navigator: Navigator, name: string, params: object = {}): void =>
  navigator.reset({ index: 0, routes: [{ name, params }] });
