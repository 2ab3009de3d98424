/*
 * Builds a bottom tab bar with two pages: the user's own shares and those received from others.
 * Both pages mount at once rather than on first visit, since `lazy` is off, and tints and
 * backgrounds follow the current theme.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import type { GlyphName } from '../../base/glyphs';

import { getLabel } from '../../store';
import { Icon } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import { connectSharing } from './connectSharing';
import { MyShares } from './MyShares';
import { ReceivedShares } from './ReceivedShares';

/**
 * Made once outside the component: a navigator created during render would be a new component type
 * each time and remount both pages.
 */
const { Navigator, Screen } = createBottomTabNavigator();

const iconOf =
  (name: GlyphName) =>
  ({ color }: { color: string }) => <Icon name={name} size={22} color={color} />;

/** What the user shares, and what others share with the user. */
export function ShareTabs() {
  const { theme } = useTheme();
  // As a state initializer this runs during the first render, before the tab pages mount, and not
  // again on later renders.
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
        tabBarLabelStyle: { ...Typography.m, marginLeft: 12 },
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
