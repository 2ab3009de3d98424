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
  notes: { tr_id: string; nm: string; eml: string };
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
   * the user leaves or the payment fails.
   */
  open(options: GatewayOptions): Promise<unknown>;
}

declare global {
  /** Whoever brings the gateway's own software puts it here, and so do tests. */
  var paymentGateway: PaymentGateway | undefined;
}

/** Nothing can be paid here, as opposed to a user who does not want to. */
export class NoGateway extends Error {}

// The builder knows this variable by its name alone, and leaves out what a release never asks for.
const ownGateway = () => (process.env.EXPO_PUBLIC_BUILD_KIND === 'debug' ? testGateway : undefined);

export async function openGateway(options: GatewayOptions): Promise<unknown> {
  const gateway = globalThis.paymentGateway ?? ownGateway();
  if (!gateway) throw new NoGateway('This device has no payment gateway');
  return gateway.open(options);
}
