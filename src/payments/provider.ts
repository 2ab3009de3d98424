import { AppState, NativeModules } from 'react-native';
import { isRecord } from '../base/shapes';
import { platform } from '../host';
import type { PaymentGateway } from './gateway';
import { NoGateway } from './NoGateway';

/** In ms, longer than Android takes to bring the page, or its answer once the user has left it. */
const IN_FRONT = 10_000;

/** In ms, longer than it takes until a second tap, or a slow answer to it, asks for another payment. */
const COVERED = 60_000;

/**
 * On Android the page is an application window of its own: whoever is here for so long without an
 * answer won't get one. It opens in silence, or not at all.
 */
function whenBackInVain(giveUp: () => void): () => void {
  if (!platform.isAndroid) return () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  const look = (state: string) => {
    clearTimeout(timer);
    if (state === 'active') timer = setTimeout(giveUp, IN_FRONT);
  };
  look(AppState.currentState);
  const watch = AppState.addEventListener('change', look);
  return () => {
    clearTimeout(timer);
    watch.remove();
  };
}

const isOf = (order: string, proof: unknown) =>
  !isRecord(proof) || (proof.razorpay_order_id ?? order) === order;

let giveUp = () => {};

/** The payment gateway's page, as it is built into phones. */
export const provider: PaymentGateway = {
  giveUp: () => giveUp(),
  async open(options) {
    // Its scripts would end the whole application where the phone's part of them is missing.
    if (!NativeModules.RNRazorpayCheckout) throw new NoGateway('NO_PAYMENT_HERE');
    const { default: checkout } = await import('react-native-razorpay');
    let stop = () => {};
    const silence = new Promise<never>((_, reject) => {
      const end = () => reject(new Error('The payment page has not answered'));
      stop = whenBackInVain(end);
      const since = Date.now();
      // It covers all of ours: who can still press something there does not see it. iPhones tell no more.
      giveUp = () => {
        if (Date.now() - since > COVERED) end();
      };
    });
    // It tells everybody who still listens, also of an earlier order that was given up.
    const answer = checkout
      .open(options)
      .then((proof) => (isOf(options.order_id, proof) ? proof : silence));
    return Promise.race([answer, silence]).finally(stop);
  },
};
