/*
 * Checks that HeaderTitle starts empty and then follows the events sent to it, with a split title
 * taking precedence over a plain one.
 */
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { HeaderTitle } from './HeaderTitle';

beforeEach(() => provide({ EE: new EventEmitter() }));
afterEach(cleanup);

it('shows what its page sends last, two lines before one', () => {
  const { container } = render(<HeaderTitle emitter="SHARED_WITH_ME_ON_TITLE" />);
  // Sending sets state in the component, so act lets the drawing finish before the text is
  // compared.
  const send = (options: object) =>
    act(() => EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_ON_TITLE, options));
  expect(container.textContent).toBe('');
  send({ title: 'one', splitTitle: { title1: 'meera_j', title2: 'Kesar LX' } });
  expect(container.textContent).toBe('meera_jKesar LX');
  // Each message replaces the previous one whole, so the split title is gone without being
  // cleared.
  send({ title: 'one' });
  expect(container.textContent).toBe('one');
});
