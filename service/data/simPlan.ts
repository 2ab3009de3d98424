/** What a year of data costs for the SIM card in a tracker, and a longer warranty along with it. */
export const SIM_PLAN = {
  plan: { amt: 699 },
  offer: { toPay: 1499, mrp: 2499, off: 40, month: 24 },
} as const;
