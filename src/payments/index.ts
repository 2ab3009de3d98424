/** The front door of payments: whatever a user buys is paid through here. */
export { pay } from './checkout';
export { confirmWaiting, unconfirmedPayments } from './confirmation';
export type { PaymentGateway } from './gateway';
export { buy, initiateSubscriptionPayment, subjects } from './initiate';
export { forgetTries } from './ledger';
export { PayButton } from './PayButton';
export { type PaymentStage, usePayment } from './usePayment';
