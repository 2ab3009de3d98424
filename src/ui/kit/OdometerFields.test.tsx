/*
 * Renders the odometer boxes in a form that hands each entered code back as a prop, and checks
 * that the focus moves on after a digit but stays after a letter.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, it } from 'vitest';
import { OdometerFields } from './OdometerFields';

afterEach(cleanup);

function Form() {
  const [code, setCode] = useState('');
  return <OdometerFields code={code} onCodeFilled={setCode} />;
}

it('goes on to the next box while its form keeps the digits, and takes no letters', () => {
  render(<Form />);
  const boxes = screen.getAllByRole<HTMLInputElement>('textbox');
  // Types into whichever box has the focus, so each step builds on where the last one left it.
  const type = (text: string) =>
    fireEvent.change(document.activeElement!, { target: { value: text } });
  boxes[0]?.focus();
  type('4');
  expect(document.activeElement).toBe(boxes[1]);
  type('x');
  expect(document.activeElement).toBe(boxes[1]);
  type('2');
  expect(boxes.map(({ value }) => value).join('')).toBe('42');
});
