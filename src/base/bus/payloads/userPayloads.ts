import type { PaymentRecord } from './records';

/** Sign-in, session, profile and payments. */
export interface UserPayloads {
  GET_OTP: [code: string];
  KICK: [phone?: { uuid?: string } | null];
  LOGOUT: [];
  LOGOUT_DONE: [];
  EML_VERIFIED: [result: unknown];
  PROFILE_INFO_CHANGED: [];
  ASK_TO_RESTART: [];
  GET_SUBS_DETAILS: [showsExpiry?: boolean];
  RAZORPAY_INIT: [payment: PaymentRecord];
  /** The server has seen the money, at once or later; `about` as in the payment's record. */
  PAYMENT_CONFIRMED: [about?: string];
}
