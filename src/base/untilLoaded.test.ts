import { expect, it, vi } from 'vitest';
import { untilLoaded } from './untilLoaded';

it('asks again for a script that has not come, and not for one that fails', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const absent = Object.assign(new Error('Loading failed'), { name: 'AsyncRequireError' });
  const load = vi.fn().mockRejectedValueOnce(absent).mockRejectedValueOnce(absent);
  const loading = untilLoaded(load.mockResolvedValue('the part'));
  await vi.runAllTimersAsync();
  await expect(loading).resolves.toBe('the part');
  expect(load).toHaveBeenCalledTimes(3);

  const broken = vi.fn().mockRejectedValue(new TypeError('no such module'));
  await expect(untilLoaded(broken)).rejects.toThrow('no such module');
  expect(broken).toHaveBeenCalledOnce();
});
