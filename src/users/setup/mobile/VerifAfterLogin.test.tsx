import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { currentUser } from '../../../store/selected';
import { startWithoutServers } from '../../../testing';
import { container, Stack } from '../../../ui/navigation';
import { checkCode } from './api';
import { VerifAfterLogin } from './VerifAfterLogin';

vi.mock('./api', () => ({ checkCode: vi.fn(), sendCode: vi.fn() }));

const { OTP } = REALM_KEY_VALUE_KEYS;
const OWN = '9876543210';
const OTHER = '5555510021';
const Nothing = () => null;

afterEach(cleanup);

const open = () =>
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{
          VerifAfterLogin: { component: VerifAfterLogin },
          LoadVehicle: { component: Nothing },
        }}
      />
    </NavigationContainer>,
  );
const number = () => screen.getByRole<HTMLInputElement>('textbox').value;

it('takes a code that went to another number before a restart', async () => {
  startWithoutServers();
  const { unmount } = open();
  expect(number()).toBe(OWN);
  unmount();

  Realm.setKeyValue(OTP, { ph: `+91${OTHER}` });
  open();
  expect(number()).toBe(OTHER);
  fireEvent.click(screen.getByRole('link', { name: 'Enter it' }));
  const answer = { ok: true, outcome: 'answer', status: 200, data: undefined } as const;
  vi.mocked(checkCode).mockResolvedValue(answer);
  await act(async () =>
    fireEvent.change(screen.getByLabelText('OTP'), { target: { value: '528406' } }),
  );
  expect(checkCode).toHaveBeenCalledWith(`+91${OTHER}`, '528406');
  expect(currentUser()).toMatchObject({ cmob: `+91${OTHER}`, mbv: true });
  expect(container.getCurrentRoute()?.name).toBe('LoadVehicle');
  expect(Realm.getValueFromKeyValue(OTP)).toBeNull();
});
