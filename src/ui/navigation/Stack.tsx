import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { getLabel, type LabelKey } from '../../store/labels';
import { Text } from '../kit/Text';
import { Typography, useTheme } from '../theme';
import { NotBuilt } from './NotBuilt';
import { pageOf } from './routes';

export interface PageOptions extends NativeStackNavigationOptions {
  /** The header's title; a page without one has no header. */
  label?: LabelKey;
  /** A title that is the same in every language. */
  text?: string;
  /** What stands behind the route when it is no page of a feature: a navigator. */
  component?: ComponentType;
}

/** The routes of a stack in their order; the first is the one that it opens on. */
export type StackTable = Readonly<Record<string, PageOptions>>;

const { Navigator, Screen } = createNativeStackNavigator();

const HeaderText = ({ children }: { children?: string }) => {
  const { theme } = useTheme();
  return (
    <Text
      accessibilityRole="header"
      numberOfLines={1}
      style={[Typography.l, Typography.bold, { color: theme.TextPrimary }]}
    >
      {children}
    </Text>
  );
};

/** A stack of pages with the application's headers and transitions. */
export function Stack({ table, options }: { table: StackTable; options?: PageOptions }) {
  const { theme } = useTheme();
  return (
    <Navigator
      screenOptions={{
        headerShown: false,
        headerStyle: { backgroundColor: theme.HeaderBackground },
        headerTintColor: theme.TextPrimary,
        headerTitle: HeaderText,
        headerShadowVisible: false,
        headerBackButtonDisplayMode: 'minimal',
        contentStyle: { backgroundColor: theme.Background },
        animation: 'slide_from_right',
        animationTypeForReplace: 'push',
        ...options,
      }}
    >
      {Object.entries(table).map(([name, { label, text, component, ...page }]) => {
        const title = text ?? (label && getLabel(label));
        return (
          <Screen
            key={name}
            name={name}
            component={component ?? pageOf(name) ?? NotBuilt}
            options={{ ...(title && { title, headerShown: true }), ...page }}
          />
        );
      })}
    </Navigator>
  );
}
