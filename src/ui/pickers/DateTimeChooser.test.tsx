/*
 * Draws the chooser with the platform's dialog mocked, sets it aside and brings it back, and
 * checks which dismissals count as the user's cancelling.
 */
import { cleanup, render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AsideContext } from '../overlay/aside';

const dialog = vi.fn((_: { onChange: (event: { type: string }) => void }) => 'the dialog');
vi.mock('@react-native-community/datetimepicker', () => ({ default: dialog }));

/**
 * Names the `.tsx` file outright, so this one is loaded and not its `.web` neighbour.
 */
const { DateTimeChooser } =
  await vi.importActual<typeof import('./DateTimeChooser')>('./DateTimeChooser.tsx');

afterEach(cleanup);

it('takes Android’s own dialog away while something more urgent has the screen', () => {
  const onCancel = vi.fn();
  const shown = (isAside: boolean) => (
    <AsideContext value={isAside}>
      <DateTimeChooser type="date" date={new Date()} onPick={() => {}} onCancel={onCancel} />
    </AsideContext>
  );
  // While set aside nothing is drawn, so this reaches the handler of the earlier drawing, which
  // learns the present state through a ref.
  const dismiss = () => dialog.mock.lastCall![0].onChange({ type: 'dismissed' });
  const { container, rerender } = render(shown(false));
  expect(container.textContent).toBe('the dialog');
  rerender(shown(true));
  expect(container.textContent).toBe('');
  dismiss();
  expect(onCancel).not.toHaveBeenCalled();
  rerender(shown(false));
  dismiss();
  expect(onCancel).toHaveBeenCalledOnce();
});
