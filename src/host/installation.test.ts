import { beforeEach, expect, it, vi } from 'vitest';

// The whole toolkit would take seconds to load at each start.
vi.mock('react-native', () => ({ Appearance: {} }));

/** What the host says of the phone when its scripts load, as at a start at this address. */
async function start(address = '/') {
  window.history.replaceState(null, '', address);
  vi.resetModules();
  const { deviceInfo } = await import('./phone/deviceInfo');
  const { platform } = await import('./phone/platform');
  const { secretKey } = await import('./storage/secretKey');
  return { device: deviceInfo, platform, key: secretKey() };
}

beforeEach(() => localStorage.clear());

it('keeps its id and its key for the life of the installation', async () => {
  const [first, second] = [await start(), await start()];
  expect(first.device.uniqueId).toHaveLength(32);
  expect(second.device.uniqueId).toBe(first.device.uniqueId);
  expect(first.key).toHaveLength(32);
  expect(second.key).toEqual(first.key);

  localStorage.clear();
  const another = await start();
  expect(another.device.uniqueId).not.toBe(first.device.uniqueId);
  expect(another.key).not.toEqual(first.key);
});

it('counts as Android until the address asks for iOS, which is remembered', async () => {
  const seen = [];
  for (const address of ['/', '/?platform=ios', '/', '/?platform=android', '/']) {
    const { platform, device } = await start(address);
    seen.push(`${platform.os} ${platform.version} ${device.systemName}`);
  }
  const [android, ios] = ['android 35 Android', 'ios 18 iOS'];
  expect(seen).toEqual([android, ios, ios, android, android]);
});
