/*
 * Renders the reminder field and the reminder popup on a store without servers. A device record
 * ties vehicle 7 to tracker 70, and its `dm` in May is the date that billing dates are compared
 * with. The field's tests play the part of its form: they rerender with new values, because a
 * reported change shows only once it comes back as a prop. The popup's test renders the content
 * that was handed to the mocked `MC.open`.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Stats } from '../../stats';
import { Realm } from '../../store';
import { MC, startWithoutServers } from '../../testing';
import { Documents } from '../Documents';
import { Reminder } from './Reminder';
import { showDocReminderPopup } from './reminderPopup';

/**
 * Months count from zero, so 4 is May and 5 is June.
 */
const MAY = new Date(2026, 4, 1).getTime();
const JUNE = new Date(2026, 5, 1).getTime();
const vehicle = () => Realm.objectForPrimaryKey('Bikes', 7)!.toJSON();

beforeEach(() => {
  startWithoutServers({ did: 70 });
  Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 1, dm: MAY }));
  Stats.startInstance();
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const onChange = vi.fn();
const form = (values: object) => (
  <Reminder title="Next" values={{ ...values }} vehicle={vehicle()} onChange={onChange} />
);
const box = (name: string) => screen.getByRole('checkbox', { name });

it('shows the way since the date that the form has now, whichever answer comes last', async () => {
  // Holds each pending answer under its start time in milliseconds, so that the test can release
  // them in any order.
  const answers = new Map<number, (metres: number) => void>();
  vi.spyOn(Stats.instance, 'fetchIgnOnDst').mockImplementation((vid, from, callback) => {
    expect(vid).toBe(7);
    answers.set(from * 1000, (distance) => callback(null, { distance, duration: 1 }));
  });
  const { rerender } = render(form({ billDt: MAY }));
  rerender(form({ billDt: JUNE }));
  // June's 612,300 metres make 612.3 km, shown as 000612. May's answer arrives later, but belongs
  // to a date the form has left, and must not replace it.
  await act(async () => answers.get(JUNE)?.(612_300));
  await act(async () => answers.get(MAY)?.(2_000_000));
  expect(screen.getByRole('button', { name: /000612$/ })).toBeTruthy();

  // Nobody knows how far it went before it had the tracker.
  rerender(form({ billDt: MAY - 1 }));
  expect(screen.getByRole('button', { name: /000000$/ })).toBeTruthy();
  expect(box('After a distance').getAttribute('aria-disabled')).toBe('true');
});

it('reports what is ticked, and empties what no longer is', () => {
  vi.useFakeTimers();
  const { rerender } = render(form({}));
  const tick = (name: string) => {
    fireEvent.click(box(name));
    vi.runAllTimers();
    return onChange.mock.lastCall;
  };
  expect(tick('After a time')).toEqual([1, 'durReminder']);
  // Unticking keeps the 2000 in the component, so ticking again reports it and not the first
  // option, 500.
  rerender(form({ dstReminder: 2000 }));
  expect(tick('After a distance')).toEqual(['', 'dstReminder']);
  rerender(form({}));
  expect(tick('After a distance')).toEqual([2000, 'dstReminder']);
});

it('puts a reminder off until a midnight, and offers that only when the servers allow it', () => {
  // Half an hour before midnight tells calendar days from spans of 24 hours: three days on is the
  // start of 13 March, not 23:30.
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 23, 30) });
  const acknowledge = vi.fn(async () => ({ ok: true as const, data: '' }));
  Documents.startInstance();
  Documents.instance.acknowledgeReminder = acknowledge;
  const buttons = (snooze: boolean) => {
    cleanup();
    MC.open.mockClear();
    showDocReminderPopup({ idx: 5, type: 1, title: 'Service', body: 'It is due.', snooze });
    render(MC.open.mock.lastCall![0].content);
    return screen.getAllByRole('button');
  };
  expect(buttons(false)).toHaveLength(1);
  // The button for later stands before the one that dismisses.
  fireEvent.click(buttons(true)[0]!);
  expect(acknowledge).toHaveBeenCalledWith(
    expect.objectContaining({ idx: 5, type: 1 }),
    new Date(2026, 2, 13).getTime(),
  );
});
