import { setTimeout as sleep } from 'node:timers/promises';
import type { Disk } from './disk';
import type { Modules, Platform } from './modules';
import type { Emit } from './network';

/** What somebody does on the page of the payment gateway, as the phone tells of it. */
export type Payer = (options: Record<string, unknown>) => object;

/** The page of the payment gateway, which on Android puts itself in front of the application. */
export const gateway = (platform: Platform, { payer }: Disk, emit: Emit): Modules => ({
  RNRazorpayCheckout: {
    async open(options: Record<string, unknown>) {
      const show = (app_state: string) =>
        platform === 'android' && emit('appStateDidChange', { app_state });
      show('background');
      await sleep(300);
      const answer = payer.act?.(JSON.parse(JSON.stringify(options))) ?? {};
      emit(`Razorpay::PAYMENT_${'code' in answer ? 'ERROR' : 'SUCCESS'}`, answer);
      show('active');
    },
  },
  // Android tells of it without.
  ...(platform === 'android' && { RazorpayEventEmitter: undefined }),
});
