import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, it } from 'vitest';
import type { Country } from '../../store/constants';
import { ModalContainer } from '../overlay';
import { ISDPicker } from './ISDPicker';

afterEach(cleanup);

function Form() {
  const [country, setCountry] = useState<Country>();
  return <ISDPicker isdObj={country} onValueChange={setCountry} />;
}

it('goes on showing the code that was chosen once the form has taken it over', () => {
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ModalContainer />
      <Form />
    </SafeAreaProvider>,
  );
  const field = screen.getByRole('combobox');
  expect(field.textContent).toContain('Code');
  fireEvent.click(field);
  fireEvent.click(screen.getByRole('menuitem', { name: /India/ }));
  expect(field.textContent).toContain('+91');
});
