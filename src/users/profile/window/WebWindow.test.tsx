import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { useEffect, useImperativeHandle } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { provide } from '../../../base/services';
import { GetUrl } from '../../../host/address';
import { AppConfig } from '../../../host/config';
import { Fabric } from '../../../log';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { pressBackKey } from '../../../ui/overlay';
import type { PageViewProps } from '../../../ui/page/PageView';
import '..';

const { post } = vi.hoisted(() => ({ post: vi.fn() }));
let say = (_text: string) => {};

vi.mock('../../../ui/page/PageView', () => ({
  PageView({ ref, onLoad, onMessage }: PageViewProps) {
    useImperativeHandle(ref, () => ({ post, stepBack: () => false }));
    // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
    useEffect(onLoad, []);
    say = onMessage;
    return null;
  },
}));

const Nothing = () => null;
const OWN = GetUrl(AppConfig.siteUrl, '/?');

afterEach(cleanup);

it('gives the page the back key as long as the user is there', async () => {
  startWithVehicle();
  provide({ CL: new Fabric() });
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{ Home: { component: Nothing }, WebWindow: {}, Notice: { component: Nothing } }}
      />
    </NavigationContainer>,
  );
  const open = (page: string, params?: object) =>
    act(async () => container.navigate(page, params as undefined));
  await open('WebWindow', { uri: OWN });
  expect([pressBackKey(), post.mock.calls]).toEqual([true, [['backPressed']]]);
  await act(async () => say('{"action":"stepped-back"}'));
  await open('Notice');
  expect(pressBackKey()).toBe(false);
  await act(async () => container.goBack());
  expect(pressBackKey()).toBe(true);
  // The page has done nothing about it.
  await act(async () => pressBackKey());
  expect([container.getCurrentRoute()?.name, post.mock.calls.length]).toEqual(['Home', 2]);

  const leadOn = () =>
    act(async () => say('{"action":"explore-feature","data":{"path":"Notice"}}'));
  await open('WebWindow', { uri: 'https://stranger.example/?' });
  await leadOn();
  expect(container.getCurrentRoute()?.name).toBe('WebWindow');
  await act(async () => container.goBack());
  await open('WebWindow', { uri: OWN });
  await leadOn();
  await act(async () => container.goBack());
  expect([pressBackKey(), post.mock.calls.length]).toEqual([false, 2]);
});
