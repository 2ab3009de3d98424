import { provider } from './provider';
import { testGateway } from './testGateway';

/** What the payment gateway's page needs to know. */
export interface GatewayOptions {
  key: string;
  name: string;
  order_id: string;
  /** In the smallest unit of the currency. */
  amount: number;
  amount_due: number;
  currency: string;
  description?: string;
  notes: { tr_id: string | number; nm: string; eml: string };
  prefill: { name: string; email: string; contact: string };
  readonly: { name: boolean; contact: boolean };
  remember_customer: boolean;
  send_sms_hash: boolean;
  theme: { color: string };
  config?: { display: { language: string | undefined } };
}

export interface PaymentGateway {
  /**
   * Lets the user pay, and resolves with the proof, which only the server can judge. It rejects when
   * the user leaves or the payment fails, and with `NoGateway` when there is nothing to pay with.
   */
  open(options: GatewayOptions): Promise<unknown>;
  /** Somebody asks for another payment: ends the wait for a page that can't be there any more. */
  giveUp?(): void;
}

declare global {
  /** Tests put a gateway of their own here. */
  var paymentGateway: PaymentGateway | undefined;
}

// The builder knows this variable by its name alone, and leaves out what a release never asks for.
const ownGateway = process.env.EXPO_PUBLIC_BUILD_KIND === 'debug' ? testGateway : provider;

const gateway = (): PaymentGateway => globalThis.paymentGateway ?? ownGateway;

export const openGateway = async (options: GatewayOptions): Promise<unknown> =>
  gateway().open(options);
export const giveUpGateway = (): void => gateway().giveUp?.();
