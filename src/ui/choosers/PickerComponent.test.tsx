/*
 * Draws the picker beside a modal container and checks that its open list follows new rows, and
 * that the field still shows the user's choice when the rows change once more.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, it, vi } from 'vitest';
import { ModalContainer } from '../overlay';
import { PickerComponent } from './PickerComponent';

afterEach(cleanup);

it('lists rows that arrive while the user is choosing', () => {
  const onValueChange = vi.fn();
  const drawn = (...names: string[]) => (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ModalContainer />
      <PickerComponent
        rowData={names.map((nm, idx) => ({ idx, nm }))}
        itemLabel="nm"
        onValueChange={onValueChange}
      />
    </SafeAreaProvider>
  );
  const { rerender } = render(drawn('Jaipur'));
  fireEvent.click(screen.getByRole('combobox'));
  // The list is already open at this point, so Kota can reach it only through the effect that
  // sends fresh content to the modal.
  rerender(drawn('Jaipur', 'Kota'));
  fireEvent.click(screen.getByRole('menuitem', { name: 'Kota' }));
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith({ idx: 1, nm: 'Kota' });
  rerender(drawn('Jaipur', 'Kota', 'Ajmer'));
  expect(screen.getByRole('combobox').textContent).toContain('Kota');
});
