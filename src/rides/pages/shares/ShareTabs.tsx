/*
 * Lays out two bottom tabs, one for the shares of the user and one for those received, and
 * connects for sharing on the way in. With lazy off, both pages mount at once, so neither waits
 * for its tab to be pressed first. Colours are taken from the theme on each render.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { getLabel } from '../../../store';
import { Icon, Text } from '../../../ui/kit';
import { Typography, useTheme } from '../../../ui/theme';
import { connectSharing } from './connectSharing';
import { MyShares } from './MyShares';
import { ReceivedShares } from './ReceivedShares';

const { Navigator, Screen } = createBottomTabNavigator();

/**
 * The navigator calls tabBarIcon with the tint of the moment, so the glyph name is bound
 * beforehand.
 */
const iconOf =
  (name: GlyphName) =>
  ({ color }: { color: string }) => <Icon name={name} size={22} color={color} />;

/** What the user shares, and what others share with the user. */
export function ShareTabs() {
  const { theme } = useTheme();
  // As a state initializer this runs during the first render, before the tabs mount, and later
  // renders skip it.
  useState(connectSharing);
  return (
    <Navigator
      screenOptions={{
        headerShown: false,
        lazy: false,
        tabBarHideOnKeyboard: true,
        tabBarLabelPosition: 'beside-icon',
        tabBarActiveTintColor: theme.Primary,
        tabBarInactiveTintColor: theme.TextSecondary,
        // Drawing the label here keeps the inactive tint to the icons: an unfocused label takes
        // TextPrimary instead.
        tabBarLabel: ({ focused, children }) => (
          <Text
            numberOfLines={2}
            style={[styles.label, { color: focused ? theme.Primary : theme.TextPrimary }]}
          >
            {children}
          </Text>
        ),
        tabBarStyle: { backgroundColor: theme.HeaderSecondary, borderTopWidth: 0 },
        sceneStyle: { backgroundColor: theme.Background },
      }}
    >
      <Screen
        name="MyShares"
        component={MyShares}
        options={{ title: getLabel('SHARED_BY_ME'), tabBarIcon: iconOf('sharebyme') }}
      />
      <Screen
        name="SharedWithMe"
        component={ReceivedShares}
        options={{ title: getLabel('SHARED_WITH_ME'), tabBarIcon: iconOf('sharewithme') }}
      />
    </Navigator>
  );
}

const styles = StyleSheet.create({ label: { ...Typography.l, flexShrink: 1, marginLeft: 8 } });
