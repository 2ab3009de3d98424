import { AppState, NativeModules } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import type { GatewayOptions } from './gateway';
import { NoGateway } from './NoGateway';
import { provider } from './provider';

const options = { key: 'k', order_id: 'o1', amount: 49_900 } as GatewayOptions;
const checkout = { open: vi.fn() };
const PROOF = { razorpay_payment_id: 'p1', razorpay_order_id: 'o1', razorpay_signature: 's' };

interface Page {
  handler(proof: object): void;
  modal: { ondismiss(): void };
}

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  globalThis.Razorpay = undefined;
  delete NativeModules.RNRazorpayCheckout;
});

it('brings the script to a browser when somebody pays, and again when it did not come', async () => {
  const scripts = () => [...document.head.querySelectorAll('script')];
  const failed = provider.open(options);
  expect(scripts().map(({ src }) => src)).toEqual([expect.stringMatching(/checkout\.js$/)]);
  scripts()[0]!.dispatchEvent(new Event('error'));
  await expect(failed).rejects.toBeInstanceOf(NoGateway);
  expect(scripts()).toEqual([]);

  const given: Page[] = [];
  const paid = provider.open(options);
  globalThis.Razorpay = class {
    constructor(page: object) {
      given.push(page as Page);
    }
    open() {}
    close() {}
  };
  scripts()[0]!.dispatchEvent(new Event('load'));
  await vi.waitUntil(() => given.length);
  given[0]!.handler(PROOF);
  expect(await paid).toEqual(PROOF);
  expect(given[0]).toMatchObject(options);

  const left = provider.open(options);
  await vi.waitUntil(() => given.length === 2);
  given[1]!.modal.ondismiss();
  await expect(left).rejects.toThrow('left');
  expect(scripts()).toHaveLength(1);
});

/** What phones have in place of the script. */
async function onPhone() {
  vi.doMock('react-native-razorpay', () => ({ default: checkout }));
  return (await vi.importActual<typeof import('./provider')>('./provider.ts')).provider;
}

it('opens nothing on a phone without the native part', async () => {
  const phone = await onPhone();
  await expect(phone.open(options)).rejects.toBeInstanceOf(NoGateway);
  expect(checkout.open).not.toHaveBeenCalled();
});

it('gives up on Android only once the user is back, and takes no other order’s answer', async () => {
  vi.useFakeTimers();
  const phone = await onPhone();
  NativeModules.RNRazorpayCheckout = {};
  let tell = (_state: string) => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell = listener as typeof tell;
    return { remove() {} } as never;
  });
  let answer = (_proof: object) => {};
  checkout.open.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  const ends: unknown[] = [];
  const pay = async () => {
    phone.open(options).then(
      (proof) => ends.push(proof),
      (error) => ends.push(error.message),
    );
    await vi.advanceTimersByTimeAsync(1000);
    tell('background');
    await vi.advanceTimersByTimeAsync(600_000);
  };
  await pay();
  answer(PROOF);
  tell('active');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ends).toEqual([PROOF]);

  await pay();
  answer({ ...PROOF, razorpay_order_id: 'o0' });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ends).toHaveLength(1);
  tell('active');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ends).toEqual([PROOF, 'The payment page has not answered']);
});

it('gives up a page without an answer when somebody asks for another payment much later', async () => {
  vi.useFakeTimers();
  const phone = await onPhone();
  NativeModules.RNRazorpayCheckout = {};
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  checkout.open.mockReturnValue(new Promise(() => {}));
  const end = vi.fn();
  phone.open(options).catch(end);
  for (const [seconds, ends] of [
    [30, 0],
    [31, 1],
  ] as const) {
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    phone.giveUp?.();
    await vi.advanceTimersByTimeAsync(0);
    expect(end).toHaveBeenCalledTimes(ends);
  }
});
