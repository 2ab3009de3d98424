/*
 * Checks that two pages that use useRideHeader at the same time keep their titles apart. Two
 * navigation containers stand side by side, each with a day page whose sdt, 1 or 2, comes from the
 * initial parameters and ends up in its heading.
 */
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, it } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { Stack, useParams } from '../../../ui/navigation';
import { useRideHeader } from './useRideHeader';

afterEach(cleanup);

function Day() {
  const { sdt } = useParams<'RideLog'>();
  useRideHeader(`Day ${sdt}`);
  return null;
}

it('gives each of two open days its own title', async () => {
  // The hook emits on EE when its page gets the focus, so the service has to be there before the
  // render.
  provide({ EE: new EventEmitter() });
  render(
    [1, 2].map((sdt) => (
      <NavigationContainer key={sdt}>
        <Stack table={{ RideLog: { text: '', component: Day, initialParams: { sdt } } }} />
      </NavigationContainer>
    )),
  );
  await screen.findByRole('heading', { name: 'Day 1' });
  await screen.findByRole('heading', { name: 'Day 2' });
});
