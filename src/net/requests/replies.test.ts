import { expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import type { Fabric } from '../../log';
import { getParsedResponse } from './replies';

it('reads a reply, and logs one that cannot be read without its secrets', () => {
  const CL = { logCrashMessage: vi.fn(), logException: vi.fn() };
  provide({ CL: CL as unknown as Fabric });
  const onError = vi.fn();
  expect(getParsedResponse({ status: 200, response: '{"data":1}' })).toEqual({ data: 1 });
  expect(getParsedResponse({ status: 200, response: '' }, 'tag', onError)).toBeUndefined();
  expect(onError).not.toHaveBeenCalled();
  const response = '{"token":"s3cret","data":';
  expect(getParsedResponse({ status: 200, response }, 'tag', onError)).toBeUndefined();
  expect(onError).toHaveBeenCalledOnce();
  expect(CL.logCrashMessage.mock.lastCall![0]).toMatch(/^Response: (?!.*s3cret)/);
  expect(CL.logException).toHaveBeenCalledWith('tag json parse error', expect.any(SyntaxError));
});
