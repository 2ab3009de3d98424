import {
  type BottomTabBarProps,
  type BottomTabNavigationProp,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { platform } from '../../host';
import { getLabel } from '../../store';
import { Swipeable, Text, Touchable } from '../../ui/kit';
import { pageFor, Stack, type StackTable } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { StatsNavigator } from './StatsNavigator';

/** Tells the pages that the phone has recorded what they show. */
const BY_PHONE = { initialParams: { isAO: true } };

export const PHONE_STATISTICS = {
  Stats: { component: StatsNavigator, ...BY_PHONE },
  StatsRange: { animation: 'slide_from_bottom', ...BY_PHONE },
} satisfies StackTable;

const PhoneStatistics = () => <Stack table={PHONE_STATISTICS} />;

const { Navigator, Screen } = createBottomTabNavigator();
type Navigation = BottomTabNavigationProp<ParamListBase>;

/** Goes on to the next tab, or back to the one before. */
function toNeighbour(navigation: Navigation, step: 1 | -1): void {
  const { index, routeNames } = navigation.getState();
  const next = routeNames[index + step];
  if (next) navigation.navigate(next);
}

function Bar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  return (
    <View role="tablist" style={styles.bar}>
      {state.routes.map(({ key, name }, i) => {
        const isFocused = i === state.index;
        return (
          <Touchable
            key={key}
            role="tab"
            aria-selected={isFocused}
            onPress={() => navigation.navigate(name)}
            style={styles.tab}
          >
            <Text style={[styles.label, isFocused && styles.active]}>
              {descriptors[key]?.options.title}
            </Text>
            {isFocused && <View style={[styles.indicator, { width: width / 3 - 40 }]} />}
          </Touchable>
        );
      })}
    </View>
  );
}

/** Recording a ride, the rides so far and their statistics, side by side. */
export const TopTabs = () => (
  <Navigator
    backBehavior="none"
    tabBar={(props) => <Bar {...props} />}
    screenOptions={{ headerShown: false, tabBarPosition: 'top', animation: 'fade' }}
    screenLayout={({ navigation, route, children }) =>
      // The map of a recording takes the finger's moves for itself.
      platform.isAndroid && route.name === 'RideRecord' ? (
        children
      ) : (
        <Swipeable onSwipe={(step) => toNeighbour(navigation, step)} style={shape.page}>
          {children}
        </Swipeable>
      )
    }
  >
    <Screen
      name="RideRecord"
      component={pageFor('RideRecord')}
      options={{ title: getLabel('RECORD_RIDES') }}
    />
    <Screen
      name="DemoRides"
      component={pageFor('DemoRides')}
      options={{ title: getLabel('PAST_RIDES_TAB') }}
      {...BY_PHONE}
    />
    <Screen
      name="DemoStats"
      component={PhoneStatistics}
      options={{ title: getLabel('STATS_HEADER') }}
      {...BY_PHONE}
    />
  </Navigator>
);

const shape = StyleSheet.create({ page: { flex: 1 } });

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: { flexDirection: 'row', backgroundColor: theme.HeaderBackground },
    tab: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
    label: {
      ...Typography.m,
      ...Typography.medium,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    active: { color: theme.Primary },
    indicator: {
      position: 'absolute',
      left: 20,
      bottom: 0,
      height: 3,
      borderTopLeftRadius: 10,
      borderTopRightRadius: 10,
      backgroundColor: theme.Primary,
    },
  });
