/** Dealers by the city in which they work; each serves the owners of some makes. */
export const DEALERS = [
  {
    idx: 501,
    name: 'Aravalli Motors',
    makes: [11],
    cid: 290,
    address: { area: 'Raja Park', city: 'Jaipur' },
  },
  {
    idx: 502,
    name: 'Pink City Wheels',
    makes: [11, 12, 13],
    cid: 290,
    address: { area: 'Vaishali Nagar', city: 'Jaipur' },
  },
  {
    idx: 503,
    name: 'Marudhar Auto',
    makes: [11, 12],
    cid: 291,
    address: { area: 'Sardarpura', city: 'Jodhpur' },
  },
] as const;

/** Referral codes: the first brings a dealer, the second only notes who has recommended us. */
export const REFERRALS: Readonly<Record<string, { subId: number; dealerId?: number }>> = {
  'JAIPUR2025@tarvo': { subId: 71, dealerId: 502 },
  'FRIENDS001@tarvo': { subId: 72 },
};
