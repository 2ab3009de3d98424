/*
 * The small application that ours is measured against: a native stack with a single screen. That
 * screen is one button, for timing the start, or, when the address asks for it, a long plain list
 * to scroll.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';

const { Navigator, Screen } = createNativeStackNavigator();

const Start = () => (
  <View style={styles.page}>
    <Pressable accessibilityRole="button">
      <Text>Start</Text>
    </Pressable>
  </View>
);

/**
 * One row for each day of a year. At 200 points a row they make 73,000, enough for the 5 × 101 ×
 * 80 = 40,400 points that scrolling.ts moves on.
 */
const DAYS = Array.from({ length: 365 }, (_, day) => `Day ${day + 1}`);

/** Shown with `?list` in the address. */
const List = () => (
  <FlatList
    data={DAYS}
    renderItem={({ item }) => (
      <Pressable accessibilityRole="button" style={styles.row}>
        <Text>{item}</Text>
      </Pressable>
    )}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { height: 200, padding: 16 },
});

/** The least that an application with this toolkit and this navigation can be. */
registerRootComponent(() => (
  <NavigationContainer>
    <Navigator>
      <Screen name="Start" component={window.location.search === '?list' ? List : Start} />
    </Navigator>
  </NavigationContainer>
));
