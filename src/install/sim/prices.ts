import type { Vehicles } from '../../vehicles';

export type Offer = Vehicles['simWarrantyComboDetails'];

/** What is to be paid for the SIM card, with the longer warranty if it is wanted; in rupees. */
export const totalOf = (amount: number, { toPay = 0 }: Offer, isWanted: boolean): number =>
  amount + (isWanted ? toPay : 0);
