import {
  CommonActions,
  createNavigationContainerRef,
  NavigationRouteContext,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  StackActions,
  useNavigation as useNavigationObject,
  useRoute,
} from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useContext, useEffect, useRef } from 'react';
import { type RouteState, resetStack } from './routeState';
import type { RouteName, Routes } from './routes';
import { type Navigators, nestedParams, type Params, wayTo } from './tree';

/** The one navigation container; pages reach it through `useNavigation`, managers by the bus. */
export const container = createNavigationContainerRef<ParamListBase>();

type StackNavigation = NativeStackNavigationProp<ParamListBase>;

type ParamsArgument<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

let declared: Navigators = {};

/** Tells which navigators there are, so that a page is found also where nothing is mounted yet. */
export const declareNavigators = (navigators: Navigators): void => {
  declared = navigators;
};

/** The nearest navigator with this route, from the caller's own up to the root. */
function withRoute(navigation: StackNavigation | undefined, name: string) {
  let nearest = navigation;
  while (nearest && !nearest.getState().routeNames.includes(name)) nearest = nearest.getParent();
  return nearest;
}

/** Whether a page is still there, be it under others. */
const isOpen = (page?: string, state: RouteState | undefined = container.getRootState()): boolean =>
  !!state?.routes.some((route) => route.key === page || (route.state && isOpen(page, route.state)));

/**
 * Opens a page by its name: in the caller's own stack, else in one around it, else wherever it is
 * declared further down. A name that nobody declares changes nothing, and answers false.
 */
export function openPage(name: string, params?: Params, from?: StackNavigation): boolean {
  const nearest = withRoute(from, name);
  if (nearest) {
    nearest.navigate(name, params);
    return true;
  }
  if (!container.isReady()) return false;
  // The root shows one of the declared navigators at a time.
  const routeNames = container.getRootState()?.routeNames ?? [];
  const shown = Object.entries(declared).filter(([route]) => routeNames.includes(route));
  const [first, ...rest] = wayTo(name, Object.fromEntries(shown)) ?? [];
  if (first === undefined) return false;
  container.dispatch(CommonActions.navigate(first, nestedParams(rest, params), { pop: true }));
  return true;
}

/**
 * Leaves nothing but this page in the stack that the root shows, and above it the open ones of the kept
 * names.
 */
export function resetTo(name: RouteName, kept: readonly RouteName[] = []): void {
  const stack = container.isReady() ? container.getRootState()?.routes[0]?.state : undefined;
  if (!stack?.key || !stack.routeNames?.includes(name)) return;
  const above = stack.routes.filter((route) => kept.some((one) => one === route.name));
  const state: PartialState<NavigationState> = {
    index: above.length,
    routes: [{ name }, ...above.map(({ key, name, params }) => ({ key, name, params }))],
  };
  container.dispatch({ ...CommonActions.reset(state), target: stack.key });
}

/** What a page does with the stack that it is in. */
export function useNavigation() {
  const navigation = useNavigationObject<StackNavigation>();
  const own = useContext(NavigationRouteContext)?.key;
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return {
    navigate: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      openPage(name, params as Params | undefined, navigation);
    },
    /** Opens one more page on top, also of a kind that is open already. */
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
      navigation.dispatch(StackActions.push(name, params)),
    /**
     * Puts a page in the place of this one, or of the one around it whose stack has such pages. What was
     * opened on top since stays there; a page that has been left is in nobody's place.
     */
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      // What is just being drawn is not among the open pages yet.
      if (isGone.current && !isOpen(own)) return;
      const stack = withRoute(navigation, name);
      // Without a target whatever lies on top would go.
      stack?.dispatch({ ...StackActions.replace(name, params), target: stack.getState().key });
    },
    /** Leaves nothing but this page in the nearest stack that has it. */
    reset: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      const stack = withRoute(navigation, name);
      if (stack) resetStack(stack, name, params);
    },
    canGoBack: navigation.canGoBack,
    /** A late answer leaves alone a page that the user has opened since. */
    goBack: () => {
      if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
    },
    pop: (count = 1) => navigation.dispatch(StackActions.pop(count)),
    /**
     * Goes back to the page of that name in this stack, or puts one in the place of this page. A late
     * answer leaves alone a page that the user has opened since.
     */
    popTo: <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) => {
      if (navigation.isFocused()) navigation.dispatch(StackActions.popTo(name, params));
    },
    /** True when the stack of this page has a page of that name. */
    has: (name: string) => navigation.getState().routeNames.includes(name),
    /** The parameters of the open pages of that name, in the nearest stack that has such pages. */
    opened: <Name extends RouteName>(name: Name) =>
      (withRoute(navigation, name)?.getState().routes ?? [])
        .filter((route) => route.name === name)
        .map(({ params = NONE }) => params as NonNullable<Routes[Name]>),
    setOptions: navigation.setOptions,
    addListener: navigation.addListener,
    isFocused: navigation.isFocused,
  };
}

const NONE = {};

/** The parameters with which the page was opened; another record each time that it is opened anew. */
export const useParams = <Name extends RouteName>(): Readonly<NonNullable<Routes[Name]>> =>
  (useRoute().params ?? NONE) as NonNullable<Routes[Name]>;
