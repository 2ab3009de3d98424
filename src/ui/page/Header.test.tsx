import { cleanup, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, it, vi } from 'vitest';
import { Header } from './Header';

vi.mock('../navigation', () => ({ useGoBack: () => () => {} }));
afterEach(cleanup);

it.each([
  [-20, 'translateY(0px) translateX(0px) scale(1)'],
  [34, 'translateY(-23px) translateX(10px) scale(0.945'],
  [500, 'translateY(-46px) translateX(20px) scale(0.89)'],
])('brings the title up beside the arrow: scrolled by %d', (offset, transform) => {
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <Header label="Papers" scrollOffset={new Animated.Value(offset)} />
    </SafeAreaProvider>,
  );
  expect(screen.getByText('Papers').parentElement?.style.transform).toContain(transform);
});
