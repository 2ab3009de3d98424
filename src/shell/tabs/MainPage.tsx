import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getFocusedRouteNameFromRoute, type Route, useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { isAppOnly } from '../../store/selected';
import { useSelectedVehicle } from '../../ui/hooks';
import { Stack } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { useLater } from '../useLater';
import { reportFocus } from './reportFocus';
import { TabBar } from './TabBar';
import { APP_ONLY_TABS, MAIN_TABS, type Tab, type TabTable } from './tables';

const { Navigator, Screen } = createBottomTabNavigator();

function TabPages({ pages, headerColor = 'HeaderBackground' }: Tab) {
  const { theme } = useTheme();
  const isFocused = useIsFocused();
  const tab = useRef<View>(null);
  // A browser's keyboard leaves out the tabs that are not seen.
  useEffect(() => {
    if (tab.current) Object.assign(tab.current, { inert: !isFocused });
  }, [isFocused]);
  const headerStyle = { backgroundColor: theme[headerColor] };
  return (
    <View ref={tab} style={styles.tab}>
      <Stack table={pages} options={{ headerStyle }} hasRules />
    </View>
  );
}

/** A tab that has only just been opened knows of its pages a moment later. */
const shownPage = (table: TabTable, tab: Partial<Route<string>> | undefined) =>
  tab && (getFocusedRouteNameFromRoute(tab) ?? Object.keys(table[tab.name ?? '']?.pages ?? {})[0]);

/** The tab that is seen takes so many until it is whole. */
const FRAMES_OF_FIRST_TAB = 4;

/** The pages of the tabs draw themselves again when their own data change. */
const Tabs = memo(function Tabs({ table }: { table: TabTable }) {
  const isLater = useLater(FRAMES_OF_FIRST_TAB);
  return (
    <Navigator
      screenOptions={{ headerShown: false }}
      screenListeners={{
        state: ({ data: { state } }) => reportFocus(shownPage(table, state.routes[state.index])),
      }}
      tabBar={(props) => <TabBar {...props} />}
    >
      {Object.entries(table).map(([name, tab]) => (
        <Screen
          key={name}
          name={name}
          options={{ title: getLabel(tab.title), lazy: !(tab.isEager && isLater) }}
        >
          {() => <TabPages {...tab} />}
        </Screen>
      ))}
    </Navigator>
  );
});

/** The first page of the application: the tabs for the selected vehicle. */
export function MainPage() {
  const vehicle = useSelectedVehicle();
  return isAppOnly(vehicle) ? (
    <Tabs key="app-only" table={APP_ONLY_TABS} />
  ) : (
    <Tabs key="main" table={MAIN_TABS} />
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
