import { settings } from '../base/settings';
import { within } from '../host/within';
import { onBackKey } from '../ui/overlay/backKey';
import type { PaymentGateway } from './gateway';
import { NoGateway } from './NoGateway';

type Checkout = new (options: object) => { open(): void; close(): void };

declare global {
  /** The payment gateway's script puts it here. */
  var Razorpay: Checkout | undefined;
}

/** In ms. */
const PATIENCE = 30_000;

/** The script comes when somebody pays for the first time, and is asked for again if it did not. */
async function bring(): Promise<Checkout> {
  if (!globalThis.Razorpay) {
    const script = document.createElement('script');
    const loading = new Promise((resolve, reject) => {
      script.onload = resolve;
      script.onerror = reject;
    });
    script.src = settings.paymentScript;
    document.head.append(script);
    await within(PATIENCE, loading);
    if (!globalThis.Razorpay) script.remove();
  }
  if (!globalThis.Razorpay) throw new NoGateway('NO_PAYMENT_PAGE');
  return globalThis.Razorpay;
}

/** The payment gateway's page, as it lays itself over those of a browser. */
export const provider: PaymentGateway = {
  async open(options) {
    const Page = await bring();
    let stop = () => {};
    return new Promise((resolve, reject) => {
      // A payment that has failed can be tried again there, so only leaving ends it.
      const ondismiss = () => reject(new Error('The user has left'));
      const page = new Page({ ...options, handler: resolve, modal: { ondismiss } });
      // The pages below it hear the browser's back button, too.
      stop = onBackKey(() => {
        page.close();
        ondismiss();
        return true;
      });
      page.open();
    }).finally(() => stop());
  },
};
