import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { Common, Users } from '../../account';
import { startApplication } from '../../account/testing';
import '..';
import { saveDetails } from './saveDetails';

vi.mock('./saveDetails', () => ({ saveDetails: vi.fn() }));
afterEach(cleanup);

const Nothing = () => null;

it('closes no other page when the answer comes after the user has left', async () => {
  startApplication();
  startWithVehicle();
  Common.startInstance();
  Users.startInstance();
  let answer = (_refusal: undefined): void => {};
  vi.mocked(saveDetails).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{
          First: { component: Nothing },
          Profile: { component: Nothing },
          EditProfile: { text: 'Edit' },
        }}
      />
    </NavigationContainer>,
  );
  await act(async () => container.navigate('Profile'));
  await act(async () => container.navigate('EditProfile'));
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  await act(async () => container.goBack());
  await act(async () => answer(undefined));
  expect(container.getCurrentRoute()?.name).toBe('Profile');
});
