/**
 * The navigators as they are declared, whether they are mounted or not: route names, each with the
 * navigator behind it, or nothing where there is a page.
 */
export interface Navigators {
  readonly [route: string]: Navigators | undefined;
}

/** The way down to a route that is declared somewhere below, in the order of declaration. */
export function wayTo(name: string, navigators: Navigators): string[] | undefined {
  if (name in navigators) return [name];
  for (const [route, nested] of Object.entries(navigators)) {
    const way = nested && wayTo(name, nested);
    if (way) return [route, ...way];
  }
  return undefined;
}

export type Params = Readonly<Record<string, unknown>>;

/** The parameters that lead a navigator's first route on to the last, which gets its own. */
export function nestedParams(
  [next, ...way]: readonly string[],
  params?: Params,
): Params | undefined {
  if (next === undefined) return params;
  // The first page of each navigator on the way lies beneath, so that there is a way back. One that
  // is open already comes to the front again, and only the page itself is opened anew.
  const isNavigator = way.length > 0;
  return { screen: next, params: nestedParams(way, params), initial: false, pop: isNavigator };
}
