import { type NavigationState, type PartialState, StackActions } from '@react-navigation/native';
import { container } from '../../ui/navigation';

type State = NavigationState | PartialState<NavigationState>;

/** The stack that begins with the home of the statistics; of two, the one that the user is in. */
function findStack(state: State | undefined): State | undefined {
  if (!state) return undefined;
  const { routes, index = 0 } = state;
  if (routes[0]?.name === 'StatsHome') return state;
  for (const route of [routes[index], ...routes]) {
    const found = findStack(route?.state);
    if (found) return found;
  }
  return undefined;
}

/** Closes the pages that are about parts of a range, so that only so many stay of the statistics. */
export function cutDrillDown(keep: 1 | 2): void {
  const { key, routes = [] } = findStack(container.getRootState()) ?? {};
  if (key && routes.length > keep) {
    container.dispatch({ ...StackActions.pop(routes.length - keep), target: key });
  }
}
