/*
 * Mounts real nested stacks in the one shared `container` and checks which page gives way when
 * `replace` is called late, from below others or at once. `Asking` hands its `replace` out to the
 * tests, which can so call it after the page is covered or gone. What is left is read from the
 * root state, written as a string by `pages`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import { container, useNavigation } from './navigation';
import type { RouteState } from './routeState';
import { Stack } from './Stack';

/**
 * Keeps the function of the last drawn `Asking`, also once that page has been unmounted.
 */
let replace: (name: string) => void;
const Asking = () => {
  replace = useNavigation().replace as typeof replace;
  return null;
};
const Page = () => null;
const Inner = () => (
  <Stack
    table={{ Form: { component: Asking }, Card: { component: Page }, Paid: { component: Page } }}
  />
);
/** Leads on as soon as it is there. */
const Leading = () => {
  const lead = useNavigation().replace as typeof replace;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is done once
  useEffect(() => lead('Card'), []);
  return null;
};
const Installation = () => (
  <Stack table={{ Start: { component: Leading }, Card: { component: Page } }} />
);
/**
 * `Orders` and `Emergency` are known to this stack alone, `Form` and `Paid` to the inner one,
 * which decides how far up `replace` has to look.
 */
const outer = {
  Home: { component: Page },
  Insurance: { component: Inner },
  Installation: { component: Installation },
  Emergency: { component: Page },
  Orders: { component: Page },
};

/** The pages that lie on each other, those of a stack within in brackets. */
const pages = (state: RouteState = container.getRootState()!): string =>
  state.routes
    .map(({ name, state: inner }) => (inner ? `${name}(${pages(inner)})` : name))
    .join(' ');

beforeEach(async () => {
  provide({ CL: { logException: vi.fn() } as never });
  render(
    <NavigationContainer ref={container}>
      <Stack table={outer} />
    </NavigationContainer>,
  );
  // Draws `Form`, the first page of the inner stack, and so sets `replace`.
  await act(async () => container.navigate('Insurance'));
});
afterEach(cleanup);

it('puts a page in the place of the one that asks, whatever lies on top by then', async () => {
  await act(async () => container.navigate('Emergency'));
  // The inner stack knows `Card` and is the target of the action, so `Form` goes and `Emergency`
  // stays.
  await act(async () => replace('Card'));
  expect(pages()).toBe('Home Insurance(Card) Emergency');
  // It has been left by now.
  await act(async () => replace('Paid'));
  expect(pages()).toBe('Home Insurance(Card) Emergency');
});

it('puts a page in the place of the stack that asks, where only the outer one has it', async () => {
  await act(async () => container.navigate('Emergency'));
  // The search climbs past the inner stack, and `Insurance` goes with everything in it.
  await act(async () => replace('Orders'));
  expect(pages()).toBe('Home Orders Emergency');
});

it('replaces nothing for a page whose whole stack has been left', async () => {
  // React Navigation reports an action that no navigator handles by `console.error`, so silence
  // shows that none was sent.
  const complain = vi.spyOn(console, 'error');
  await act(async () => container.goBack());
  await act(async () => container.navigate('Emergency'));
  for (const name of ['Card', 'Orders']) await act(async () => replace(name));
  expect(pages()).toBe('Home Emergency');
  expect(complain).not.toHaveBeenCalled();
});

it('replaces a page that leads on at once, also the first one of its stack', async () => {
  // `Leading` asks in its first effect, before it counts as gone, so its key need not be among the
  // open pages.
  await act(async () => container.navigate('Installation'));
  expect(pages()).toBe('Home Insurance(Form) Installation(Card)');
});
