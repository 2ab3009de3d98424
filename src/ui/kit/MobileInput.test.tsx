/*
 * Checks what `MobileInput` reports and shows when numbers are typed in various forms, driving it
 * with focus, change and blur events.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { getLabel } from '../../store/labels';
import { MobileInput } from './MobileInput';

// Without unmounting, `getByRole` would find several textboxes and throw.
afterEach(cleanup);

const MISTAKE = getLabel('INCORRECT_NUMBER_MSG');

// An empty field reports null like a short number, yet shows no mistake. The last row starts with
// 91 but has just ten digits, so nothing is stripped.
it.each([
  ['98290 12345', '9829012345', false],
  ['98290 1234', null, true],
  ['', null, false],
  ['+91 98290 12345', '9829012345', false],
  ['+91-98290-12345', '9829012345', false],
  ['0091 9829012345', '9829012345', false],
  ['098290 12345', '9829012345', false],
  ['9182901234', '9182901234', false],
])('of "%s" the caller gets %s', (typed, reported, isWrong) => {
  const onEndEditing = vi.fn();
  const { container } = render(<MobileInput onEndEditing={onEndEditing} />);
  const field = screen.getByRole('textbox');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: typed } });
  fireEvent.blur(field);
  expect(onEndEditing).toHaveBeenCalledExactlyOnceWith(reported);
  expect(container.textContent?.includes(MISTAKE)).toBe(isWrong);
  fireEvent.focus(field);
  expect(container.textContent).not.toContain(MISTAKE);
});

it('takes no more digits than a number has', () => {
  const onChange = vi.fn();
  render(<MobileInput onChange={onChange} />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  fireEvent.change(field, { target: { value: '9829012345' } });
  // An eleventh digit, 7, is put in after 98. Cutting off the end would give 9872901234; the field
  // must keep the earlier number.
  fireEvent.change(field, { target: { value: '98729012345' } });
  expect(field.value).toBe('9829012345');
  expect(onChange).toHaveBeenCalledExactlyOnceWith('9829012345');
});
