import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { container, Stack } from '../navigation';
import { pressBackKey } from './backKey';
import { useBackKey } from './useBackKey';

afterEach(cleanup);

const Nothing = () => null;
const closePanel = vi.fn(() => true);
function Page() {
  useBackKey(closePanel);
  return null;
}

it('leaves the key to the page in front, whichever panels are open behind it', async () => {
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: { component: Page }, Settings: { component: Nothing } }} />
    </NavigationContainer>,
  );
  expect(pressBackKey()).toBe(true);
  await act(async () => container.navigate('Settings'));
  expect(pressBackKey()).toBe(false);
  await act(async () => container.goBack());
  expect(pressBackKey()).toBe(true);
  expect(closePanel).toHaveBeenCalledTimes(2);
});
