import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { getLabel } from '../../store';
import { Stack } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { isAppOnly, useSelectedVehicle } from '../selectedVehicle';
import { TabBar } from './TabBar';
import { APP_ONLY_TABS, MAIN_TABS, type Tab, type TabTable } from './tables';

const { Navigator, Screen } = createBottomTabNavigator();

function TabPages({ pages, headerColor = 'HeaderBackground' }: Tab) {
  const { theme } = useTheme();
  const headerStyle = { backgroundColor: theme[headerColor] };
  return <Stack table={pages} options={{ headerStyle }} hasRules />;
}

const Tabs = ({ table }: { table: TabTable }) => (
  <Navigator screenOptions={{ headerShown: false }} tabBar={(props) => <TabBar {...props} />}>
    {Object.entries(table).map(([name, tab]) => (
      <Screen key={name} name={name} options={{ title: getLabel(tab.title), lazy: !tab.isEager }}>
        {() => <TabPages {...tab} />}
      </Screen>
    ))}
  </Navigator>
);

/** The first page of the application: the tabs for the selected vehicle. */
export function MainPage() {
  const vehicle = useSelectedVehicle();
  return isAppOnly(vehicle) ? (
    <Tabs key="app-only" table={APP_ONLY_TABS} />
  ) : (
    <Tabs key="main" table={MAIN_TABS} />
  );
}
