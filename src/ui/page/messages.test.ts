import { expect, it, vi } from 'vitest';
import { getConfigForPlanDetails } from './messages';

it('hands the messages of a page to the handlers of their type', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const handler = vi.fn();
  const config = getConfigForPlanDetails({ title: 'Plans' }, [{ action: 'pay', handler }]);
  for (const text of ['{"type":"close"}', 'garbage', 'null', '{"type":"pay","plan":3}']) {
    config.onMessage(text);
  }
  expect(handler.mock.calls).toEqual([[{ type: 'pay', plan: 3 }]]);
  expect(config.title).toBe('Plans');
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});
