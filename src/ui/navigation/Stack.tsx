import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { getLabel, type LabelKey } from '../../store/labels';
import { useTheme } from '../theme';
import { BackButton } from './BackButton';
import { CommonHeader, HeaderTitle, type TitleEvent } from './HeaderTitle';
import { TITLE_PLACES } from './headerPlaces';
import { PageBoundary } from './PageBoundary';
import { pageOf } from './routes';
import { Settling } from './Settling';

interface PageOptions extends NativeStackNavigationOptions {
  /** The header's title; a page without one has no header. */
  label?: LabelKey;
  /** A title that is the same in every language; an empty one is for the page to fill. */
  text?: string;
  /** The event by which the page itself gives the title. */
  titleEvent?: TitleEvent;
  /** What stands behind the route when it is no page of a feature: a navigator. */
  component?: ComponentType;
  /** The parameters of a page that was opened without any. */
  initialParams?: object;
}

/** The routes of a stack in their order; the first is the one that it opens on. */
export type StackTable = Readonly<Record<string, PageOptions>>;

const { Navigator, Screen } = createNativeStackNavigator();

/** The page that a feature has put behind a route. A stack with a route that lacks one fails and names it. */
export const pageFor = (route: string): ComponentType => pageOf(route)!;

function titleOptions({ label, text, titleEvent }: PageOptions): NativeStackNavigationOptions {
  if (titleEvent) {
    const headerTitle = () => <HeaderTitle emitter={titleEvent} />;
    return { headerShown: true, headerTitle };
  }
  const title = text ?? (label && getLabel(label));
  return title === undefined ? {} : { headerShown: true, title };
}

interface StackProps {
  table: StackTable;
  options?: PageOptions;
  /** A hairline parts the headers from their pages. */
  hasRules?: boolean;
}

/** A stack of pages with the application's headers and transitions. */
export function Stack({ table, options, hasRules = false }: StackProps) {
  const { theme } = useTheme();
  const ground = { backgroundColor: theme.Background };
  const ruled = { ...ground, borderTopWidth: 0.5, borderTopColor: theme.BatteryStroke };
  return (
    <Navigator
      layout={({ state, children }) => (
        <Settling page={state.routes[state.index]?.key}>{children}</Settling>
      )}
      screenLayout={({ children }) => <PageBoundary>{children}</PageBoundary>}
      screenOptions={{
        headerShown: false,
        headerStyle: { backgroundColor: theme.HeaderBackground },
        headerTintColor: theme.TextPrimary,
        headerTitle: ({ children }) => <CommonHeader>{children}</CommonHeader>,
        ...TITLE_PLACES,
        headerShadowVisible: false,
        headerLeft: ({ canGoBack }) => canGoBack && <BackButton />,
        animation: 'slide_from_right',
        animationTypeForReplace: 'push',
        ...options,
      }}
    >
      {Object.entries(table).map(([name, page]) => {
        const { label, text, titleEvent, component, initialParams, ...own } = page;
        const title = titleOptions(page);
        const contentStyle = hasRules && title.headerShown ? ruled : ground;
        return (
          <Screen
            key={name}
            name={name}
            component={component ?? pageFor(name)}
            initialParams={initialParams}
            options={{ contentStyle, ...title, ...own }}
          />
        );
      })}
    </Navigator>
  );
}
