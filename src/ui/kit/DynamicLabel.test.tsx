import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { DynamicLabel } from './DynamicLabel';

afterEach(cleanup);

it('has one thing to press for each value', () => {
  const { container } = render(
    <DynamicLabel
      name="STARS"
      dynamicArr={[4]}
      dynamicContentProps={{ accessibilityRole: 'link', onPress: () => {} }}
    />,
  );
  expect(screen.getAllByRole('link').map(({ textContent }) => textContent)).toEqual([' 4']);
  expect(container.textContent).toBe('Rating: 4 of 5');
});
