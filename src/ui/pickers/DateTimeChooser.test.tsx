import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AsideContext } from '../overlay/aside';

vi.mock('@react-native-community/datetimepicker', () => ({ default: () => 'the dialog' }));

const { DateTimeChooser } =
  await vi.importActual<typeof import('./DateTimeChooser')>('./DateTimeChooser.tsx');

afterEach(cleanup);

it('takes Android’s own dialog away when something more urgent has the screen', () => {
  const shown = (isAside: boolean) => (
    <AsideContext value={isAside}>
      <DateTimeChooser type="date" date={new Date()} onPick={() => {}} onCancel={() => {}} />
    </AsideContext>
  );
  const { container, rerender } = render(shown(false));
  expect(container.textContent).toBe('the dialog');
  rerender(shown(true));
  expect(container.textContent).toBe('');
});
