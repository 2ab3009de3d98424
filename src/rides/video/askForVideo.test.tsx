import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../base/bus';
import { type ModalController, provide } from '../../base/services';
import * as host from '../../host';
import { Fabric } from '../../log';
import { ERROR_CODES } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { askForVideo } from './askForVideo';
import { getCaptureInstance } from './Capture';

vi.mock('../../host', async (real) => ({ ...(await real<object>()), showToast: vi.fn() }));

const close = vi.fn();
const startCapture = vi.fn(async () => {});

beforeEach(() => {
  startWithVehicle();
  vi.clearAllMocks();
  const open = ({ content }: { content: React.ReactElement }) => render(content);
  const MC = { open, update: vi.fn(), close };
  provide({ EE: new EventEmitter(), CL: new Fabric(), MC: MC as unknown as ModalController });
  getCaptureInstance(true).startCapture = startCapture;
  askForVideo({ vid: 7, sdt: 100, name: '3 Jun Wed', vehCap: 'hw', rides: [] });
});
afterEach(cleanup);

const start = (times = 1) =>
  act(async () => {
    for (let i = 0; i < times; i++) fireEvent.click(screen.getByText('Start'));
  });
const call = (name: string) =>
  fireEvent.change(screen.getByRole('textbox'), { target: { value: name } });

it('makes one video, which has a name', async () => {
  call(' ');
  await start();
  expect([startCapture.mock.calls.length, close.mock.calls.length]).toEqual([0, 0]);
  call('To the lake');
  await start(2);
  expect(startCapture).toHaveBeenCalledOnce();
  expect(startCapture).toHaveBeenCalledWith(expect.objectContaining({ name: 'To the lake' }));
  expect(close).toHaveBeenCalledOnce();
});

it('says why there is none', async () => {
  startCapture.mockRejectedValueOnce(ERROR_CODES.CAPTURE_RUNNING);
  await start();
  expect(vi.mocked(host.showToast).mock.lastCall?.[0]).toMatch(/Another video/);
  expect(close).toHaveBeenCalledOnce();
});
