interface SoldPlan {
  idx: number;
  /** In rupees. */
  amt: number;
  month: number;
  /** Months that come on top. */
  grace?: number;
  /** The trackers that it is for; wired ones by default. */
  hwtyp?: number;
  offer?: { amt: number; month: number; src: string; nm: string; banner?: string };
}

/** How long a data plan can be renewed for; for each kind of tracker the shortest comes first. */
export const DATA_PLANS: readonly SoldPlan[] = [
  { idx: 101, amt: 549, month: 3 },
  { idx: 102, amt: 999, month: 6, grace: 1 },
  {
    idx: 103,
    amt: 2399,
    month: 12,
    offer: {
      amt: 1999,
      month: 13,
      src: 'NEW_YEAR',
      nm: 'New Year offer',
      banner: 'banner-plan.png',
    },
  },
  { idx: 211, amt: 299, month: 3, hwtyp: 2 },
  { idx: 212, amt: 999, month: 12, hwtyp: 2 },
  { idx: 221, amt: 1299, month: 12, hwtyp: 3 },
];
