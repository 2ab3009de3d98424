import { vi } from 'vitest';
import { Bluetooth } from '../host';
import { tellBluetooth } from '../host/bluetooth/events';
import { BT_CHARACTERISTICS } from './bluetooth/channels';

/** What a tracker answers to a text: lines, or nothing. */
type Answers = (text: string) => readonly string[] | undefined;

/** A phone's Bluetooth in the hands of a test, with a tracker at the other end. */
export const radio = {
  /** All that was sent, without the frame around it. */
  sent: [] as string[],
  attempts: 0,
  /** What the phone does when a link is wanted; it opens it if nothing else is said. */
  connect: (address: string) => radio.open(address),
  answers: (() => undefined) as Answers,
  /** Lines that the board says when a link opens. */
  greeting: [] as readonly string[],

  open(address: string) {
    tellBluetooth('connOnOpen', { address });
    radio.say(address, ...radio.greeting);
  },
  say(address: string, ...lines: readonly string[]) {
    for (const line of lines) {
      tellBluetooth('connOnData', { address, data: `${line}\r\n`, uuid: BT_CHARACTERISTICS.mgr });
    }
  },
  close: (address: string) => tellBluetooth('connOnClose', { address }),
  fail: (address: string) => tellBluetooth('connOnError', { address, message: 'gone' }),
};

Object.assign(Bluetooth, {
  Connect(address: string) {
    radio.attempts++;
    radio.connect(address);
  },
  Disconnect: radio.close,
  SendOverBT(address: string, text: string) {
    radio.sent.push(text.trim());
    radio.say(address, ...(radio.answers(text.trim()) ?? []));
  },
  unpairDevice: vi.fn(),
});

/** Forgets what a test has done to the radio. */
export function resetRadio(): void {
  Object.assign(radio, {
    sent: [],
    attempts: 0,
    connect: (address: string) => radio.open(address),
    answers: () => undefined,
    greeting: [],
  });
}
