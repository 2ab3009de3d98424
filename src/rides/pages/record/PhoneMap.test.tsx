import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { EB, NativeBL } from '../../../host';
import { LM_STATUS } from '../../../store/constants';
import { PhoneMap } from './PhoneMap';

let isFocused = true;
vi.mock('@react-navigation/native', async (real) => ({
  ...(await real<object>()),
  useIsFocused: () => isFocused,
}));
vi.mock('../../../realtime', () => ({ MapWithIcons: () => null }));

it('follows the phone on the home page only while that is shown', async () => {
  provide({ EE: new EventEmitter() });
  vi.spyOn(NativeBL, 'getLMStatus').mockImplementation((answer) => answer(LM_STATUS.STARTED));
  const tellPhone = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
  const page = render(<PhoneMap isHome vehicle={undefined} />);
  for (const next of [false, true, false]) {
    await act(async () => {});
    isFocused = next;
    page.rerender(<PhoneMap isHome vehicle={undefined} />);
  }
  expect(tellPhone.mock.calls.map(([{ action }]) => action)).toEqual([
    'startLocUpdates',
    'stopLocUpdates',
    'startLocUpdates',
    'stopLocUpdates',
  ]);
});
