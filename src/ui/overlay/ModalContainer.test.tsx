import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { MC, type ModalController, provide } from '../../base/services';
import { Text } from '../kit/Text';
import { pressBackKey } from './backKey';
import { ModalContainer } from './ModalContainer';

afterEach(cleanup);

it('is the modal controller for as long as it is there', () => {
  const before = { open: vi.fn() } as unknown as ModalController;
  provide({ MC: before });
  const { container, unmount } = render(<ModalContainer />);
  const onClosed = vi.fn();
  act(() => MC.open({ key: 'notice', content: <Text>Saved</Text>, cleanup: onClosed }));
  expect(container.textContent).toBe('Saved');
  unmount();
  expect(MC).toBe(before);
  expect(onClosed).toHaveBeenCalledOnce();
  expect(pressBackKey()).toBe(false);
});

it('starts an overlay afresh that is opened again while it fades out', () => {
  render(<ModalContainer />);
  const field = () => screen.getByRole<HTMLInputElement>('textbox');
  const open = () => act(() => MC.open({ key: 'form', content: <input /> }));
  open();
  field().value = 'Hawa Mahal';
  open();
  expect(field().value).toBe('Hawa Mahal');
  act(() => MC.close('form'));
  open();
  expect(field().value).toBe('');
});
