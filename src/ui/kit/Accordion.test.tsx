import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Accordion } from './Accordion';

afterEach(cleanup);

it('leaves a section open when the caller makes the sections anew', () => {
  const handlePress = vi.fn();
  const drawn = () => (
    <Accordion sections={[{ title: 'Why?', description: 'Because.' }]} handlePress={handlePress} />
  );
  const { container, rerender } = render(drawn());
  fireEvent.click(screen.getByRole('button'));
  rerender(drawn());
  expect(container.textContent).toContain('Because.');
  fireEvent.click(screen.getByRole('button'));
  expect(container.textContent).not.toContain('Because.');
  expect(handlePress.mock.calls.map(([open]) => open.length)).toEqual([1, 0]);
});

it('shows the sections that there are, also when two have had one title', () => {
  const drawn = (...titles: string[]) => (
    <Accordion sections={titles.map((title) => ({ title, description: '' }))} />
  );
  const { container, rerender } = render(drawn('Theft', 'Theft', 'Fire'));
  rerender(drawn('Fire'));
  expect(container.textContent).toMatch(/^\W*Fire\W*$/);
});
