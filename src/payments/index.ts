/** The front door of payments: whatever a user buys is paid through here. */
export { fetchAddresses, fetchOrders, removeAddress, saveAddress } from './api';
export { pay } from './checkout';
export type { PaymentGateway } from './gateway';
export { initiateSubscriptionPayment } from './initiate';
