import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Pressable, StyleSheet, Text, View } from 'react-native';

const { Navigator, Screen } = createNativeStackNavigator();

const Start = () => (
  <View style={styles.page}>
    <Pressable accessibilityRole="button">
      <Text>Start</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** The least that an application with this toolkit and this navigation can be. */
registerRootComponent(() => (
  <NavigationContainer>
    <Navigator>
      <Screen name="Start" component={Start} />
    </Navigator>
  </NavigationContainer>
));
