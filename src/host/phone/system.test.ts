import { beforeEach, expect, it, vi } from 'vitest';

type Intent = { data?: string; packageName?: string };
const startActivity = vi.hoisted(() => vi.fn<(action: string, intent: Intent) => Promise<void>>());

vi.mock('expo', () => ({}));
vi.mock('expo-application', () => ({ applicationId: 'example.app' }));
vi.mock('expo-clipboard', () => ({}));
vi.mock('expo-file-system', () => ({}));
vi.mock('expo-sharing', () => ({}));
vi.mock('expo-intent-launcher', () => ({ startActivityAsync: startActivity }));
vi.mock('../position/source', () => ({ pauseTask() {} }));

const { system } = await vi.importActual<typeof import('./system')>('./system.ts');

beforeEach(() => {
  startActivity.mockReset().mockResolvedValue();
});

it('hands an address as it is to Chrome, and to nobody else', async () => {
  const address = 'https://site.example/login?cookie=a%3D1';
  expect(await system.openInChrome(address)).toBe(true);
  expect(startActivity.mock.calls).toEqual([
    ['android.intent.action.VIEW', expect.objectContaining({ data: address })],
  ]);
  expect(startActivity.mock.calls[0]![1].packageName).toBe('com.android.chrome');
  startActivity.mockRejectedValue(new Error('No such activity'));
  expect(await system.openInChrome(address)).toBe(false);
});
