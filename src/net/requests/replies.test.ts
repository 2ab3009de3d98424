import { expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import type { Fabric } from '../../log';
import { getParsedResponse } from './replies';

it('reads a reply, and logs one that cannot be read without what it says', () => {
  const CL = { logCrashMessage: vi.fn(), logException: vi.fn() };
  provide({ CL: CL as unknown as Fabric });
  const onError = vi.fn();
  expect(getParsedResponse({ status: 200, response: '{"data":1}' })).toEqual({ data: 1 });
  expect(getParsedResponse({ status: 200, response: '' }, 'tag', onError)).toBeUndefined();
  expect(onError).not.toHaveBeenCalled();
  const response = '{"nm":"Asha","data":';
  expect(getParsedResponse({ status: 200, response }, 'tag', onError)).toBeUndefined();
  expect(onError).toHaveBeenCalledOnce();
  expect(CL.logCrashMessage.mock.lastCall![0]).toBe('Response: 20 characters with nm,data');
  expect(CL.logException).toHaveBeenCalledWith('tag json parse error', expect.any(SyntaxError));
});
