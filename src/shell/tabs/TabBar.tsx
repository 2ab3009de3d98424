/*
 * Draws the tab bar from the navigator's state and turns presses into navigation. A press is
 * offered to the navigator's listeners first, then announced on the application's own bus, and
 * after that it either asks the open page to scroll up or switches the tab. The bar keeps no state
 * of its own: which glyph is filled follows from the index that the navigator passes in.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { Icon, TouchableScale } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';

/**
 * The keys are the route names from the tab tables, so a tab added there needs an entry here too.
 */
const GLYPHS: Readonly<Record<string, string>> = {
  HomeStack: 'home',
  RidesStack: 'rides',
  Statistics: 'stats',
  AccountStack: 'user',
  ProductsStack: 'box',
};

/** The bar below the tabs: a glyph for each. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { theme, styles } = useTheme(makeStyles);
  const press = (route: (typeof state.routes)[number], isFocused: boolean) => {
    const { defaultPrevented } = navigation.emit({
      type: 'tabPress',
      target: route.key,
      canPreventDefault: true,
    });
    // Sent before the checks below, so listeners on the bus hear of a press on the open tab and of
    // one whose default was prevented.
    EE.emitEvent(EVENT_TYPES.TAB_BAR_PRESSED, route.name);
    // The open tab has nowhere to go, so its press ends here, without navigation or a line in the
    // log.
    if (isFocused) {
      EE.emitEvent(EVENT_TYPES.SCROLL_TO_TOP);
      return;
    }
    if (defaultPrevented) return;
    // The key of this navigator's state as target keeps the action with these tabs instead of
    // leaving the search for the route to whichever navigator is focused.
    navigation.dispatch({
      ...CommonActions.navigate(route.name, route.params),
      target: state.key,
    });
    CL.logCustom(CL.analyticsEvents.button_click.tabBar_ + route.name);
  };
  return (
    <LinearGradient
      role="tablist"
      colors={[theme.StatusGradient2, theme.StatusGradient1]}
      style={styles.bar}
    >
      {state.routes.map((route, i) => {
        const isFocused = i === state.index;
        const glyph = GLYPHS[route.name];
        return (
          <View key={route.key} style={styles.cell}>
            <TouchableScale
              role="tab"
              accessibilityLabel={descriptors[route.key]?.options.title}
              aria-selected={isFocused}
              activeScale={0.92}
              disableBg
              onPress={() => press(route, isFocused)}
              style={styles.glyph}
            >
              <Icon
                name={isFocused ? glyph : `${glyph}-outline`}
                size={22}
                color={isFocused ? theme.Primary : theme.InactiveTab}
              />
            </TouchableScale>
          </View>
        );
      })}
    </LinearGradient>
  );
}

/**
 * Shared by the bar and the glyph's touchable, so that the area to press fills the bar from top to
 * bottom.
 */
const HEIGHT = 50;
const RADIUS = 20;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      height: HEIGHT,
      borderTopLeftRadius: RADIUS,
      borderTopRightRadius: RADIUS,
      borderWidth: 0.5,
      borderBottomWidth: 0,
      borderColor: theme.BorderShadow,
    },
    cell: { flex: 1 },
    glyph: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  });
