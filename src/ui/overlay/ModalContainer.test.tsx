/*
 * Renders the container and drives it through `MC` and the back key, as the rest of the
 * application would. Mounting it puts its own stack behind `MC`, and unmounting gives back the
 * controller from before, so several tests provide one first and look at it afterwards.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { type CL, MC, type ModalController, provide } from '../../base/services';
import { Text } from '../kit/Text';
import { useOverlayBackKey } from './aside';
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
  // Unmounting closes what is still open, which runs its cleanup and withdraws its back key
  // handler.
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
  // The field is uncontrolled: its text lives in the DOM element and is lost once React makes
  // another one.
  field().value = 'Hawa Mahal';
  // An open overlay passes its frame number on, so React keeps the element.
  open();
  expect(field().value).toBe('Hawa Mahal');
  act(() => MC.close('form'));
  // A closing overlay passes nothing on; the new frame number means a new element.
  open();
  expect(field().value).toBe('');
});

const Broken = () => {
  throw new Error('no such record');
};

it('takes away an overlay that cannot be shown, and leaves the others', () => {
  const [logException, onClosed] = [vi.fn(), vi.fn()];
  provide({ CL: { logException } as unknown as typeof CL });
  // React prints errors thrown while drawing, even those that a boundary catches.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  render(<ModalContainer />);
  act(() => MC.open({ key: 'count', content: <Text>3</Text> }));
  // The boundary around this content closes `wish` alone, as each overlay has its own.
  act(() => MC.open({ key: 'wish', content: <Broken />, cleanup: onClosed }));
  expect([logException.mock.calls.length, onClosed.mock.calls.length]).toEqual([1, 1]);
  screen.getByText('3');
  act(() => void pressBackKey());
  expect(pressBackKey()).toBe(false);
  vi.restoreAllMocks();
});

function Notice({ onKey }: { onKey: () => boolean }) {
  useOverlayBackKey(onKey);
  return <Text>Your plan has ended</Text>;
}

it('gives the back key to what is seen, also above a notice that keeps it for itself', () => {
  const onKey = vi.fn(() => true);
  render(<ModalContainer />);
  act(() => MC.open({ key: 'count', isUrgent: true, content: <Text>3</Text> }));
  // Opened later, but set aside at once, since `count` is urgent.
  act(() => MC.open({ key: 'notice', content: <Notice onKey={onKey} /> }));
  act(() => void pressBackKey());
  expect(onKey).not.toHaveBeenCalled();
  // `count` is closing by now, so the notice is seen again; its handler answers true and it stays
  // open.
  act(() => void pressBackKey());
  expect(onKey).toHaveBeenCalledOnce();
  screen.getByText('Your plan has ended');
});

it('hands on what is told at the end of an overlay that closes with the container', () => {
  const open = vi.fn();
  provide({ MC: { open } as unknown as ModalController });
  const page = render(<ModalContainer />);
  const tell = () => MC.open({ key: 'news', content: <Text>Nobody has been called</Text> });
  // The cleanup runs after the former controller is back in `MC`, so `news` reaches that one and
  // not the stack being closed.
  act(() => MC.open({ key: 'count', content: <Text>3</Text>, cleanup: tell }));
  page.unmount();
  expect(open.mock.calls).toMatchObject([[{ key: 'news' }]]);
});
